/*
 * Lists the members by the damage they did to one boss, with the first three on a podium and the
 * player's own result at the foot. The caller supplies the model and the floor, which stay the
 * same for every request. Each answer redraws all of it, and honouring somebody asks again so that
 * the rows show the new counts.
 */
import { dialogPaper, ground, heading, numberText, softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyHurtValue } from '#data/messages/modules/unionJoin';
import { box, caption, dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { Podium, type Seat } from '../../Podium';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { UnionCopyRankingRender } from './UnionCopyRankingRender';

/** Who has done the most to the boss of a floor. */
export class UnionCopyRankingPopup extends popup(
  viewOf(
    dialog(
      'UnionCopyRankingPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('union_scshpm'), width: 624, height: 720 },
        view('Podium', Podium, { left: 18, top: 84 }),
        list('MiList', {
          left: 20,
          right: 20,
          top: 260,
          bottom: 86,
          itemRender: UnionCopyRankingRender,
          repeatX: 1,
          gapY: 6,
        }),
        softText('zwrsq', { text: caption('union_zanwushj'), centerX: 0, top: 400, fontSize: 24 }),
        box(
          '',
          { left: 18, right: 18, bottom: 22, height: 54 },
          ground('row_selected'),
          softText('MiTixt', { text: caption('union_scwdpm'), left: 18, centerY: 0 }),
          numberText('MiRanking', { left: 116, centerY: 0 }),
          heading('MiUName', { left: 200, centerY: 0 }),
          numberText('MiBatt', { right: 18, centerY: 0 }),
        ),
      ),
    ),
  ),
) {
  declare Data: { model: UnionJoinModel; floor: number };

  override initEvent(): void {
    // Hidden until the first answer, so that an empty list is not called empty while the data is
    // still on its way.
    this.zwrsq.visible = false;
    hearCells(this.MiList, 'honour', this, this.honour);
    keepAsking(this, this.ask);
  }

  protected ask(): void {
    // The popup may be closed before the answer comes, so isOpen is tested before anything is
    // drawn.
    const { model, floor } = this.Data;
    model.askServer(unionJoin.familyCopyRankReq, { floor }, ({ values }) => {
      if (this.isOpen) this.#show(values);
    });
  }

  /**
   * Comes from a row's button. The entry must have a role, since its id tells the server whom to
   * honour.
   */
  protected honour({ role }: FamilyHurtValue): void {
    const { model, floor } = this.Data;
    model.askServer(unionJoin.familyCopyWorsReq, { pid: role!.id, floor }, () => {
      speaker.toast(text('union_mbcg'));
      this.ask();
    });
  }

  #show(values: FamilyHurtValue[]): void {
    showRows(this.MiList, values);
    this.zwrsq.visible = values.length === 0;
    // Fewer than three entries give fewer seats. They are taken in the order of the answer, which
    // is not sorted here.
    this.Podium.Data = values.slice(0, 3).map(seatOf);
    const { id, nickname } = DataManager.userValue;
    // The player may be missing from the answer; then a text stands in for the rank and the damage
    // reads as 0.
    const own = values.find(({ role }) => role?.id === id);
    this.MiRanking.text = own ? String(own.rank) : text('union_zxwsb');
    this.MiUName.text = nickname;
    this.MiBatt.text = StringHelper.formatNumber7(Number(own?.hurtNum ?? 0));
  }
}

/**
 * An entry without a role still gets a seat, with id 0 and no name, and carries the full entry
 * along as `shown`.
 */
const seatOf = (shown: FamilyHurtValue): Seat => ({
  id: shown.role?.id ?? 0,
  nickname: shown.role?.nickname ?? '',
  shown,
});
