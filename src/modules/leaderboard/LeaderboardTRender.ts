/*
 * Draws one tab of the ranking list. The row's id leads through kindOf to a caption and a slot,
 * and the red mark is lit when ext_icon holds exactly 1 at that slot; selection comes ready-made
 * with the data.
 */
import { hubTab, showHubTab } from '#controls/hubTab';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { kindOf } from './kinds';

export interface LeaderboardData {
  /** The row of JsonRankList. */
  id: number;
  select: boolean;
}

/** The tab of one ranking. */
export class LeaderboardTRender extends viewOf(
  hubTab('LeaderboardTRender', { tab: 'BtnSelect', caption: 'Name', width: 77 }),
) {
  declare Data: LeaderboardData;

  override commitData(): void {
    const { id, select: isSelected } = this.Data;
    const { tab, slot } = kindOf(id);
    const isRed = DataManager.userValue.ext_icon[slot] === 1;
    showHubTab(this.BtnSelect, this.Name, this.Red, { name: text(tab), isSelected, isRed });
  }
}
