/*
 * Draws one floor of the tower as a row, with its holder, its rewards and what the player can do
 * about it. commitData derives everything from Data: whether the floor is the player's own, and
 * whether curFloor has come far enough. The row starts no fight itself; the button dispatches its
 * record and leaves the rest to whoever listens.
 */
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { HItemListRender4 } from '#controls/items/strips';
import { colors, heading, kit, mainButton, paperText, softText } from '#controls/kit';
import type { TowerRoleValue } from '#data/messages/modules/trialTower';
import { box, caption, hbox, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { masterName } from './TrialTowerModel';

export interface Held {
  holder: TowerRoleValue;
  isOwn: boolean;
  /** The floor that the player fights next: those up to it can be held. */
  curFloor: number;
}

/** A floor that can be held, with its master. It fires "occupy" with its record. */
export class TowerMasterRender extends viewOf(
  box(
    'TrialTowernderRewardPreviewRender',
    { width: 584, height: 90 },
    image('Ground', { left: 0, right: 0, top: 0, bottom: 0 }),
    heading('RankNum', { left: 20, top: 12 }),
    hbox(
      'NameBox',
      { left: 128, top: 0, height: 52, gap: 4, align: 'middle', tappable: true },
      softText('NameDesc', { text: caption('trialTower_newmc') }),
      paperText('Name'),
    ),
    softText('RewDesc', { text: '结算奖励：', left: 20, top: 52 }),
    view('RewBox', HItemListRender4, { left: 120, top: 46 }),
    hbox(
      'NumBox',
      { right: 20, top: 14, height: 30, gap: 6, align: 'middle' },
      softText('NumDesc'),
      paperText('Num', { fontSize: 20, bold: true }),
    ),
    mainButton('BtnBattle', '占领', { right: 14, centerY: 0, width: 116 }),
  ),
) {
  declare Data: Held;

  override initEvent(): void {
    this.BtnBattle.addEventListener('click', this, () => this.dispatchEvent('occupy', [this.Data]));
    this.NameBox.addEventListener('click', this, this.showMaster);
  }

  override commitData(): void {
    const { holder, isOwn, curFloor } = this.Data;
    const { floorId: floor, id } = holder;
    // The floor that is fought next counts as reached: with a curFloor of 10, floors 5 and 10 can
    // be taken and 15 cannot.
    const isReached = curFloor >= floor;
    this.Ground.skin = kit(isOwn ? 'row_selected' : 'row');
    this.RankNum.text = text('trialTower_newslzlcz', floor);
    this.Name.text = id ? masterName(holder) : text('trialTower_newxwyd');
    // The underline marks a name that answers a tap; showMaster ignores a holder with the id 0 in
    // the same way.
    this.Name.underline = id > 0;
    this.Name.color = colors.paper[id ? 'text' : 'good'];
    // The 320 applies in the very case in which BtnBattle is visible, and 440 in all others, so
    // the two conditions have to change together.
    this.RewBox.setData(
      undefined,
      DataManager.getJsonItem('JsonTower', floor)?.special_rewards,
      isReached && !isOwn ? 320 : 440,
      40,
    );
    this.BtnBattle.visible = isReached && !isOwn;
    this.NumDesc.text = isReached ? '' : text('trialTower_newxtg');
    // A floor of the player's own gets its note first, whatever curFloor says. Otherwise a reached
    // floor leaves the text empty, as the button stands there, and one not yet reached names the
    // floor to get to.
    if (isOwn) this.Num.text = text('trialTower_newndwz');
    else this.Num.text = isReached ? '' : text('trialTower_newdjc', floor);
    this.Num.color = colors.paper[isOwn ? 'good' : 'bad'];
  }

  protected showMaster(): void {
    const { holder } = this.Data;
    if (holder.id) LineupPreView.Show(holder.id, masterName(holder));
  }
}
