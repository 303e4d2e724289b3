/*
 * Offers one package, the pass, and shows how long a pass already held will last. The fixed texts
 * and amounts are written once from the offer's table row, while `commitData` picks between
 * buying, holding and renewing from the player's data. Payment events do not change the page
 * themselves: they ask for the character again, and `RefreshUserData` then redraws the page. The
 * price and the payment both come from the charge that the offer names.
 */
import { Slot } from '#data/Slot';
import { ease } from '#engine/Ease';
import { box, caption, each, hbox, image } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text, writeTexts } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { Countdown } from '#controls/Countdown';
import { ground, heading, mainButton, numberText, paperText, softText } from '#controls/kit';
import { chargeOf } from '#helpers/charges';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { pageLayout } from '#controls/window';

/** The pass among the packages. */
const PASS = 6002;
/**
 * In seconds, like the time left that it is compared and rounded with.
 */
const DAY = 24 * 60 * 60;
/** So soon before its end it can be renewed. */
const RENEWAL = 2 * 60 * 60;

/**
 * The layout looks up icon and text here by the name of each tile, so a name added to its list
 * needs an entry here.
 */
const privileges = {
  QyCkin: { key: 'transaction_mrqdwcmf', icon: 'images/City/CheckIn.png' },
  QyJy: { key: 'transaction_wjjyfb', icon: 'images/City/Transaction.png' },
  QyWh: { key: 'transaction_mfmrfy', icon: 'images/City/Shop.png' },
  QySx: { key: 'transaction_jdsjsxf', icon: 'images/City/RechargePopup.png' },
} as const;

/** A line of the offer: what it is, how much, and in what. */
const line = <const Name extends string>(name: Name, place: number) =>
  hbox(
    '',
    {
      left: 24 + (place % 2) * 290,
      top: 16 + Math.floor(place / 2) * 44,
      height: 32,
      gap: 6,
      align: 'middle',
    },
    softText(name),
    numberText(`${name}Num`),
    softText(`${name}Lab`),
  );

/** Sells the pass that makes trading cheaper for thirty days. */
export class TradeCardPopup extends popup(
  viewOf(
    pageLayout(
      'TradeCardPopup',
      { title: caption('transaction_mytxz') },
      box(
        'TweeBox',
        { left: 20, right: 20, y: 80, height: 540 },
        heading('MyTitle', { text: caption('transaction_ktmytxzqy'), centerX: 0, top: 4 }),
        each(['QyCkin', 'QyJy', 'QyWh', 'QySx'], (name, place) =>
          box(
            '',
            { left: place * 147, top: 44, width: 139, height: 158 },
            ground('row'),
            image('', { skin: privileges[name].icon, centerX: 0, top: 18, width: 88, height: 88 }),
            paperText(name, {
              text: caption(privileges[name].key),
              centerX: 0,
              bottom: 14,
              fontSize: 20,
              bold: true,
            }),
          ),
        ),
        box(
          '',
          { left: 0, right: 0, top: 214, height: 200 },
          ground('hollow'),
          each(['Gmsl', 'Gmgl', 'Mrqd', 'Gmfb', 'Gmsx', 'Gmsj', 'Gmwh'], line),
        ),
        box(
          'IsOpenBuy',
          { left: 0, right: 0, bottom: 32, height: 34 },
          heading('Time', { centerX: 0, centerY: 0 }),
        ),
        numberText('IsRenew', { text: caption('transaction_mykgq'), centerX: 0, bottom: 90 }),
        mainButton('Yes', '', { centerX: 0, bottom: 16, width: 240, height: 66 }),
      ),
    ),
  ),
  asPage,
) {
  static Show = () => showPage(TradeCardPopup);
  /** A day counts until it is over. */
  #left = new Countdown(this, (seconds) => {
    // Rounding up to whole days keeps a started day in the count: 90000 seconds are 1.04 days and
    // show as 2 days, or 172800 seconds.
    this.Time.text = text('transaction_sysj', StringHelper.formatTime7(Math.ceil(seconds / DAY) * DAY));
  });

  override initUI(): void {
    // The order of the rewards matters: the first is shown as `Gmsl` and the second as `Gmgl`.
    // Without an offer or a reward the amount falls back to 0.
    const [gold, orders] = ResourceHelper.itemStrToValue(this.#offer?.rewards) ?? [];
    const { formatNumber } = StringHelper;
    writeTexts(this, {
      Mrqd: 'transaction_qd1',
      MrqdNum: 'transaction_qd2',
      MrqdLab: 'transaction_qd3',
      Gmgl: 'transaction_gm1',
      GmglLab: 'transaction_gm2',
      Gmsl: 'transaction_gm1',
      GmslLab: 'transaction_gm3',
      Gmfb: 'transaction_mrgm1',
      GmfbNum: 'transaction_mrgm2',
      Gmwh: 'transaction_mfmrfy',
      Gmsx: 'transaction_sxf1',
      Gmsj: 'transaction_yxqi',
      GmsjNum: 'transaction_ygy',
    });
    // `Gmsl` and `Gmgl` share one leading text, so the amount and the text after it tell them
    // apart.
    this.GmslNum.text = formatNumber(gold?.num ?? 0);
    this.GmglNum.text = formatNumber(orders?.num ?? 0);
    // Written here and not read from the offer, so it does not follow changes in the table.
    this.GmsxNum.text = '4%';
  }

  override initEvent(): void {
    this.Yes.addEventListener('click', this, this.buy);
    this.addEventListener('added', this, this.arrive);
    const { instance } = GlobalModel;
    // The time left is part of the character's data, so a fresh copy is asked for while the page
    // is in use.
    keepAsking(this, () => instance.doUpdateCharacter());
    // It holds from its payment on.
    this.hear(instance, 'rechargeTaken', () => instance.doUpdateCharacter());
    // Where a platform takes the money, nothing else tells of it.
    this.hear(instance, 'monthlyBuyCard', () => instance.doUpdateCharacter());
    // The requests above come together here: whichever of them brought new data, the same redraw
    // follows.
    this.hear(instance, 'RefreshUserData', this.commitData);
  }

  override commitData(): void {
    // Three states follow from these two values. Without a pass the button shows the price; with
    // more than two hours left the button is hidden and the time is shown; with 7200 seconds or
    // less the button returns as a renewal.
    const { endurace, endu_left_time: left } = DataManager.userValue;
    const isHeld = endurace === 1;
    const isEnding = isHeld && left <= RENEWAL;
    // Stopped before the text is cleared, or a running countdown could fill it again.
    this.#left.stop();
    this.Time.text = '';
    this.IsOpenBuy.visible = !isEnding;
    this.IsRenew.visible = isEnding;
    this.Yes.visible = !isHeld || isEnding;
    this.Yes.label = isEnding ? text('transaction_xfann') : text('transaction_dsy', this.#charge?.price);
    // Only a pass that is not yet up for renewal counts down, which matches the hidden button.
    if (isHeld && !isEnding) this.#left.start(left);
  }

  protected arrive(): void {
    GlobalModel.instance.redChange(Slot.marketPass, 0);
    // The resting place has to be read before it is overwritten. From the layout's 80 the box
    // jumps to 50, unseen, and glides back to 80 within a second.
    const { y } = this.TweeBox;
    Object.assign(this.TweeBox, { y: 50, alpha: 0 });
    Tween.to(this.TweeBox, { y, alpha: 1 }, 1000, ease.strongOut);
  }

  protected buy(): void {
    const charge = this.#charge;
    // Without a charge for the offer a press does nothing. The charge is found through the offer's
    // `charge_id`.
    if (charge) GlobalModel.instance.doRecharge(charge.id, 0, PASS, 0, this.#offer!.name);
  }

  get #offer() {
    // The row may be missing, so its readers use optional access and fall back to empty values.
    return DataManager.getJsonItem('JsonChargeGift', PASS);
  }
  get #charge() {
    return chargeOf(this.#offer?.charge_id);
  }
}
