/*
 * Announces that the guild is looking for members, either free of charge or for a price.
 * commitData picks one of the two looks from the player's ext_First flag and draws the price, and
 * send later checks that same CostLine before it asks the server. The conditions come from whoever
 * opens the popup and are written into the guild's record once the call has gone out.
 */
import { CostLine } from '#controls/cost';
import type { Conditions } from '#controls/joinConditions';
import { costLine, dialogPaper, mainButton, paperText, plainButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import { unionJoin } from '#data/addresses/unionJoin';
import { caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { amountAt, priceAt } from '#helpers/prices';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { UnionJoinModel } from '../../UnionJoinModel';

/**
 * A key for priceAt and amountAt, not an amount.
 */
const PRICE = 7019;
/** The first call of a player's life costs nothing. */
const FREE_CALL = 7;

/** Calls for members, for everybody on the server to read. */
export class UnionRecruitSendPopup extends popup(
  viewOf(
    dialog(
      'UnionRecruitSendPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('union_scts'), width: 560, height: 350 },
        paperText('HfText2', { left: 44, right: 44, top: 98, wrap: true, align: 'center' }),
        paperText('IsNo', { left: 44, right: 44, top: 98, wrap: true, align: 'center' }),
        costLine({ name: 'XhText', count: 'XhNum', centerX: 0, top: 164 }),
        paperText('Ismf', { centerX: 0, top: 174 }),
        softText('NumText', { centerX: 0, top: 216 }),
        plainButton('BtnYes', caption('union_scrqx'), { left: 66, bottom: 34, width: 190 }),
        mainButton('BtnRecruit', caption('union_fbzmlo'), { right: 66, bottom: 34, width: 190 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'BtnYes'] },
) {
  declare Data: { model: UnionJoinModel; conditions: Conditions };
  #price = new CostLine(this.XhText, this.XhNum);

  override initEvent(): void {
    this.BtnRecruit.addEventListener('click', this, this.send);
  }

  override commitData(): void {
    const { rscnum = 0, rsmaxnum = 0 } = this.Data.model.familyMainInfo ?? {};
    const isFree = DataManager.userValue.ext_First[FREE_CALL] === 1;
    // send calls check() without a price, so it depends on what was drawn here last.
    this.#price.draw(isFree ? undefined : priceAt(PRICE));
    // HfText2 and IsNo stand in the same spot, so one of the two has to be empty.
    this.HfText2.text = isFree ? '' : text('union_scrsfhf') + text('union_scrhfzsfblt', amountAt(PRICE));
    this.IsNo.text = isFree ? text('union_youmfciggts') : '';
    this.Ismf.text = isFree ? text('union_youmfggfb') : '';
    // Calls still left: with 2 of 5 used it shows 3. Without the guild's info both counts are 0,
    // and so is the result.
    this.NumText.text = `${text('union_scsycs')}${rsmaxnum - rscnum}`;
  }

  protected send(): void {
    const { model, conditions } = this.Data;
    const { familyMainInfo: info } = model;
    // The count is tested before the price, so whoever has no calls left hears that first. Missing
    // info is treated like a used-up count.
    if (!info || info.rscnum >= info.rsmaxnum) return void LabelAlert.Show(text('union_zxfbcsbz'));
    if (!this.#price.check()) return;
    model.askServer(unionJoin.unionMainRecruitSendReq, conditions, () => {
      // Repeats on the client what the call has used up, so that the next opening shows the price
      // and one call fewer. After a paid call the flag was not 1 anyway, so setting 0 does not
      // change the outcome.
      DataManager.userValue.ext_First[FREE_CALL] = 0;
      info.rscnum += 1;
      Object.assign(info.family ?? {}, conditions);
      LabelAlert.Show(text('union_zxzmcg'));
      this.hide();
    });
  }
}
