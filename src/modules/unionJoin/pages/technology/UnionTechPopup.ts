/*
 * Lists the guild's technologies and raises one on request. commitData reads from the guild's
 * level how far they may rise and gives that same limit to each row. A row reports "raise", raise
 * tests the limit once more and asks the server, and the change callback then brings the shown
 * data up to date.
 */
import { askingPage } from '#controls/askingPage';
import { paperText, softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { unionJoin } from '#data/addresses/unionJoin';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { type Technology, UnionTechRender } from './UnionTechRender';

/** What members learn together, for the heroes of all. */
export default class UnionTechPopup extends askingPage(
  unionJoin.familyArrayInfoReq,
  viewOf(
    dialog(
      'UnionTechPopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      list('TechList', {
        left: 2,
        right: 2,
        top: 0,
        bottom: 108,
        itemRender: UnionTechRender,
        repeatX: 1,
        gapY: 8,
      }),
      softText('TechDesc', { text: caption('union_sm'), left: 4, bottom: 68 }),
      softText('TechDesc1', { text: caption('union_sm1'), left: 4, bottom: 40 }),
      softText('TechDesc2', { text: caption('union_sm2'), left: 300, bottom: 68 }),
      softText('TechDesc3', { text: caption('union_sm3'), left: 300, bottom: 40 }),
      paperText('TechCont', { left: 4, bottom: 6 }),
    ),
  ),
) {
  declare model: UnionJoinModel;

  override initEvent(): void {
    hearCells(this.TechList, 'raise', this, this.raise);
  }

  override commitData(): void {
    // Before the guild's record is there, level 1 is taken.
    const { level = 1 } = this.model.familyMainInfo?.family ?? {};
    // Without a table row the limit is 0, so no technology can be raised.
    const limit = DataManager.getJsonItem('JsonGuildLevelup', level)?.tech_limit ?? 0;
    this.TechCont.text = text('union_wdgx', DataManager.userValue.donate_num);
    showRows(
      this.TechList,
      this.Data.familyArray.map((array) => ({ array, limit })),
    );
  }

  protected raise({ array: { arrayType, arrayLevel }, limit }: Technology): void {
    // UnionTechRender reports a technology at its limit without looking at the cost, so that this
    // toast can give the reason. With a limit of 5, level 4 goes on to the server and level 5
    // stops here.
    if (arrayLevel >= limit) return speaker.toast(text('union_newxyjtdj'));
    this.act(
      unionJoin.familyArrayUpReq,
      { arrayType },
      {
        change: (shown) => {
          // Found by its type within the data handed to the callback, not by a position kept from
          // before the request. If the type is no longer there, nothing is raised, but the toast
          // still comes.
          const raised = shown.familyArray.find((array) => array.arrayType === arrayType);
          if (raised) raised.arrayLevel += 1;
          speaker.toast(text('union_kjsjcg'));
        },
      },
    );
  }
}
