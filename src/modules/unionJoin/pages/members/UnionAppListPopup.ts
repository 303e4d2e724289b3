/*
 * Lists the applications to the guild and lets an officer settle them one at a time. Data is the
 * page of the members, whose model sends the requests and whose counts tell whether there is room.
 * The list is fetched by ask, also when 'unionPushEvent' is heard, while an answered row is taken
 * out locally by #answer; both ways end in #show. After an answer the page behind is asked again
 * too.
 */
import type { AskingPage } from '#controls/askingPage';
import { dialogPaper, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { hearCells, showRows } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { unionJoin } from '#data/addresses/unionJoin';
import { GuildPlace } from '#data/guild';
import type { FamilyApplyListValue, FamilyMainMemberInfoResponse } from '#data/messages/modules/unionJoin';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { UnionAppListRender } from './UnionAppListRender';

/** Who wants to join the guild. Opened by the page of the members. */
export class UnionAppListPopup extends popup(
  viewOf(
    dialog(
      'UnionAppListPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('union_ssqlb'), width: 600, height: 620 },
        list('AppList', {
          left: 28,
          right: 28,
          top: 92,
          bottom: 32,
          itemRender: UnionAppListRender,
          repeatX: 1,
          gapY: 8,
        }),
        softText('zwrsq', { text: caption('union_zxzwrsq'), fontSize: 24, centerX: 0, centerY: 20 }),
      ),
    ),
  ),
) {
  declare Data: AskingPage<FamilyMainMemberInfoResponse>;

  override initEvent(): void {
    // Hidden until the first reply, so that nobody is told the list is empty before that is known.
    this.zwrsq.visible = false;
    hearCells(this.AppList, 'agree', this, this.agree);
    hearCells(this.AppList, 'refuse', this, this.refuse);
    keepAsking(this, this.ask);
    this.hear(GlobalModel.instance, 'unionPushEvent', this.ask);
  }

  protected ask(): void {
    // Whoever leads the guild no more has nothing to decide here.
    if (DataManager.userValue.family_place === GuildPlace.member) return this.hide();
    this.Data.model.askServer(unionJoin.unionApplyListInfoReq, {}, ({ values }) => {
      // Rows that arrive after the popup has been closed are dropped.
      if (this.isOpen) this.#show(values);
    });
  }

  protected agree(row: FamilyApplyListValue): void {
    const { num, max } = this.Data.Data;
    // Only agreeing needs room: with 30 of 30 members an alert is shown and nothing is sent,
    // whereas refuse goes ahead without this check.
    if (num >= max) LabelAlert.Show(text('union_lianmrenshu'));
    else this.#answer(row, 1);
  }
  protected refuse(row: FamilyApplyListValue): void {
    this.#answer(row, 0);
  }

  /**
   * For agree, 1 takes the applicant in and 0 turns them down.
   */
  #answer(row: FamilyApplyListValue, agree: number): void {
    const settled = (): void => {
      // Reads the list when the reply comes, not when the button was tapped, so that rows settled
      // in between do not return. The row is found by identity, not by its id.
      this.#show((this.AppList.array as FamilyApplyListValue[]).filter((other) => other !== row));
      // The page may have left the stage while the request was under way; only one that is still
      // there is asked for its new counts.
      if (this.Data.stage) this.Data.ask();
    };
    // The request names the applicant by the id in role, so a row must have its role to be
    // answered.
    const request = { characterId: row.role!.id, agree };
    // The last argument is the way out when the answer is not accepted: the row is not dropped,
    // but the whole list is fetched anew.
    this.Data.model.askServer(unionJoin.familyApplyConfirmReq, request, settled, () => this.ask());
  }

  #show(rows: readonly FamilyApplyListValue[]): void {
    showRows(this.AppList, rows);
    this.zwrsq.visible = rows.length === 0;
  }
}
