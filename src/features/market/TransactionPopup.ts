/*
 * Offers two large pictures, one for buying and one for selling, and leads on to the matching
 * place. Buying goes to the map, where a town is chosen first, while selling opens the page of the
 * player's own shop directly. The popup takes no data; it asks for the market info each time it is
 * added and hides itself once a way is chosen.
 */
import type { TextKey } from '#data/content';
import { box, button, caption, dialog, group } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GlobalModel } from '#managers/GlobalModel';
import { goTo } from '#controls/goTo';
import { brushText, dialogPaper, ground, inkText, outline, pictureButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import { TransactionSellPopup } from './TransactionSellPopup';

/** What can be done behind a picture, and what for. */
const sign = <const Name extends string>(action: string, name: Name, key: TextKey) =>
  group(
    brushText('', { text: action, left: 26, top: 16, fontSize: 44, ...outline(6) }),
    box(
      '',
      { right: 14, bottom: 12, width: 270, height: 44 },
      ground('toast'),
      inkText(name, { text: caption(key), centerX: 0, centerY: 0, fontSize: 20 }),
    ),
  );

/** The way into the market: to buy or to sell. */
export class TransactionPopup extends popup(
  viewOf(
    dialog(
      'TransactionPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '交易坊', width: 560, height: 660, close: 'Backdrop' },
        pictureButton('Close', 'btn_close', { right: -6, top: 8 }),
        button(
          'Shopping',
          { skin: 'sprites/Transaction/tran_my.png', centerX: 0, top: 88, width: 491, height: 252 },
          sign('购买', 'LabelBuy', 'transaction_labelbuy'),
        ),
        button(
          'SellThings',
          { skin: 'sprites/Transaction/tran_m.png', centerX: 0, top: 358, width: 491, height: 252 },
          sign('出售', 'LabelSell', 'transaction_labelsell'),
        ),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Backdrop'] },
) {
  static Show = () => TransactionPopup.open();

  override initEvent(): void {
    // Handlers are registered here once, but the request hangs on 'added', so a popup that is kept
    // and shown again asks anew instead of relying on the info from its first showing.
    this.addEventListener('added', this, () => GlobalModel.instance.doBusinessInfo());
    this.Shopping.addEventListener('click', this, this.buy);
    this.SellThings.addEventListener('click', this, this.sell);
  }

  /** Goods are bought in the towns of the map. */
  protected buy(): void {
    this.hide();
    goTo('MapPopup');
  }

  /**
   * No town is needed here, unlike in buy: the requests of the player's shop name none.
   */
  protected sell(): void {
    TransactionSellPopup.Show();
    this.hide();
  }
}
