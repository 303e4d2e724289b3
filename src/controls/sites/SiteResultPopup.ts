/*
 * Lists the goods of the player's own site and the raids on it, read from the model's info when
 * the data is committed. Both closing buttons lead to the same end: close asks the model to
 * collect and then closes the popup. There is no way to look and leave the goods for later through
 * these buttons.
 */
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { GoodsItemRender3 } from '../items/lines';
import { claimButton, dialogPaper, heading, qualityColor, softText } from '../kit';
import { popup } from '../Popup';
import type { SitesModel } from './SitesModel';
import { SiteLineRender } from './SiteLineRender';

/** What the own site has yielded, and who has raided it. Closing it collects, too. */
export class SiteResultPopup extends popup(
  viewOf(
    dialog(
      'SiteResultPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', height: 480 },
        heading('MineName', { centerX: 0, top: 88 }),
        list('RewardList', {
          itemRender: GoodsItemRender3,
          left: 44,
          right: 44,
          top: 128,
          height: 88,
          repeatX: 3,
          gapX: 12,
          gapY: 4,
        }),
        softText('Tips', { centerX: 0, top: 280 }),
        list('RecordList', {
          itemRender: SiteLineRender,
          left: 34,
          right: 34,
          top: 228,
          height: 136,
          gapY: 2,
        }),
        claimButton('Receive', '', { centerX: 0, bottom: 34 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Receive'] },
) {
  static Show = (model: SitesModel) => SiteResultPopup.open(model);
  declare Data: SitesModel;

  override initUI(): void {
    this.RewardList.renderHandler = (cell) => {
      // IsShow has to be set before the cell draws, so the list's own handling is replaced by
      // these two steps.
      Object.assign(cell, { IsShow: true });
      cell.commitData();
    };
  }

  override commitData(): void {
    const model = this.Data;
    const own = model.info?.own;
    // Without an own site, kind 0 is looked up; a missing row gives an empty name and the colour
    // of quality 1.
    const row = model.rowOf(own?.kind ?? 0);
    this.Title.text = model.text('result');
    this.Receive.label = model.text('receive');
    this.MineName.text = row?.name ?? '';
    this.MineName.color = qualityColor(row?.quality ?? 1, 'paper');
    this.RewardList.array = own?.values ?? [];
    // SiteLineRender takes finished strings, so time, raider and wording are joined here.
    this.RecordList.array = (own?.raids ?? []).map(
      ({ attackTime, playerName }) =>
        `${StringHelper.formatTime5(attackTime)} ${playerName}${model.text('robbedtips')}`,
    );
    // The tip lies over the area of the record list, so it is emptied as soon as there is a raid
    // to list.
    this.Tips.text = own?.raids.length ? '' : model.text('completetips');
  }

  override close(): void {
    // Collecting also marks the model as collecting, which keeps SitesView from opening this popup
    // again before the server has answered.
    this.Data.collect();
    super.close();
  }
}
