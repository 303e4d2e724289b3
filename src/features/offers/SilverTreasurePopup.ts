/*
 * Shows three offers of silver: a free one that comes back after a wait, one for gold, and one for
 * gold that also needs a VIP level. The offers are looked up by id in GlobalModel's silverValues,
 * both when they are drawn and when one is bought, so a purchase is judged by the current values
 * and not by the labels. Requests go out through GlobalModel, and its events bring the answers
 * back: fresh offers are drawn by commitData, while a purchase leads to another request for the
 * offers.
 */
import type { ResourceValue } from '#data/messages/common';
import type { ShopSilverValue } from '#data/messages/shop';
import { box, caption, dialog, group, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from '#platform/PlatformManager';
import { Countdown } from '#controls/Countdown';
import { claimButton, colors, dialogPaper, ground, heading, kit, plainButton, softText } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { pulse } from '#controls/pulse';
import { vipName } from '#helpers/vip';
import { hasGold } from '#controls/sources/UseItemAlert';

/**
 * These ids serve twice: they are matched with the id of a value in silverValues, and sent
 * unchanged as the purchase to make.
 */
const offer = { free: 1, paid: 2, forVips: 3 };
/** The kind of advert that doubles the free silver. */
const ADVERT = 6;

/** An offer: the silver, a line about it, and room for its button. */
const row = <const Num extends string, const Line extends string>(num: Num, line: Line, top: number) =>
  group(
    box('', { left: 26, right: 26, top, height: 112 }, ground('row')),
    image('', { skin: kit('icon_silver'), left: 44, top: top + 32, width: 48, height: 48 }),
    heading(num, { left: 108, top: top + 24 }),
    softText(line, { left: 108, top: top + 62 }),
  );

/** Silver: some for free every few hours, more for gold. */
export class SilverTreasurePopup extends popup(
  viewOf(
    dialog(
      'SilverTreasurePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('commom_silverexchange'), width: 580, height: 490, close: 'BtnClose' },
        row('Num1', 'ReceiveTips', 92),
        row('Num2', 'SurplusNum1', 214),
        row('Num3', 'SurplusNum2', 336),
        claimButton('Receive', '', { right: 44, top: 119, width: 150, height: 58 }),
        plainButton('AdvertisementReceive', caption('common_doublereward'), {
          right: 200,
          top: 119,
          width: 120,
          height: 58,
          labelSize: 20,
        }),
        softText('AdvertisementTips', {
          text: caption('common_advertisementdoublerewardtips'),
          centerX: 0,
          bottom: 12,
        }),
        plainButton('DiamondsBuy', '', { right: 44, top: 241, width: 150, height: 58 }),
        plainButton('VIPBuy', '', { right: 44, top: 363, width: 150, height: 58 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (_mode = 0) => SilverTreasurePopup.open();
  /**
   * Nonzero seconds show on the button as a time, zero as the caption for claiming. The other
   * callback asks for the offers again, because the button is unlocked by the state in the answer
   * and not by this clock.
   */
  #wait = new Countdown(
    this,
    (seconds) => (this.Receive.label = seconds ? StringHelper.formatTime1(seconds) : text('shop_receive')),
    () => GlobalModel.instance.doGetShopSilver(),
  );

  override initEvent(): void {
    const { instance } = GlobalModel;
    this.Receive.addEventListener('click', this, () => instance.doGetBuyShopSilver(offer.free));
    // The click starts the advert and claims nothing; the claim is sent by the AdvertEventModel
    // listener below.
    this.AdvertisementReceive.addEventListener('click', this, () =>
      PlatformManager.instance.Advert({ type: ADVERT, exData: 1 }),
    );
    this.DiamondsBuy.addEventListener('click', this, this.buy, [offer.paid]);
    this.VIPBuy.addEventListener('click', this, this.buy, [offer.forVips]);
    keepAsking(this, () => instance.doGetShopSilver());
    this.hear(instance, 'getShopSliverSuccess', this.commitData);
    // A new level brings more.
    this.hear(instance, 'gained', () => instance.doGetShopSilver());
    // Nothing is drawn here. The request leads to getShopSliverSuccess, which draws the new counts
    // and the new wait.
    this.hear(instance, 'getBuyShopSliverSuccess', () => instance.doGetShopSilver());
    // Adverts of other kinds may be reported by the same event, so the type is compared first. The
    // extra 1 sets this claim apart from the plain one sent by Receive.
    this.hear(instance, 'AdvertEventModel', (type: number) => {
      if (type === ADVERT) instance.doGetBuyShopSilver(offer.free, 1);
    });
    this.hear(instance, 'receiveGlod', (values: ResourceValue[], isCrit: number) =>
      speaker.toast(text(isCrit ? 'common_silvercrit' : 'shop_receiveglod', values[0]?.num)),
    );
    this.hear(instance, 'buyglod', (values: ResourceValue[], left: number) =>
      speaker.toast(text('shop_getglod', values[0]?.num, left)),
    );
  }

  override commitData(): void {
    this.ReceiveTips.text = text('common_silverrewardcrittips');
    this.#drawFree(offerOf(offer.free));
    for (const [id, Num, Surplus, Buy] of [
      [offer.paid, this.Num2, this.SurplusNum1, this.DiamondsBuy],
      [offer.forVips, this.Num3, this.SurplusNum2, this.VIPBuy],
    ] as const) {
      // The value is undefined until the offers are there; the row then gets an empty amount and
      // an empty price.
      const value = offerOf(id);
      const left = purchasesLeft(value);
      // A missing offer counts as level 0 and so bars nobody, which is what lets vipName read
      // value!.vip below. With an offer for level 4 and a player at 2, the row names the required
      // level in place of the purchases left.
      const isBarred = (value?.vip ?? 0) > DataManager.userValue.vip;
      Num.text = silverOf(value);
      Surplus.text = isBarred
        ? text('shop_viplimit', vipName(value!.vip))
        : text('common_surplus') + String(left);
      Surplus.color = colors.paper[left > 0 && !isBarred ? 'good' : 'bad'];
      Buy.label = value ? `${value.gold}${text('shop_diamonds')}` : '';
    }
  }

  /**
   * The two buttons stay enabled when an offer is barred or used up, so the conditions are tested
   * here and answered with a toast. The order decides which message is seen: level first, then
   * purchases left, and gold once both have passed.
   */
  protected buy(id: number): void {
    const value = offerOf(id);
    if (!value) return;
    if (value.vip > DataManager.userValue.vip) speaker.toast(text('shop_vip'));
    else if (purchasesLeft(value) <= 0) speaker.toast(text('shop_nonetimes'));
    else if (hasGold(value.gold)) GlobalModel.instance.doGetBuyShopSilver(id);
  }

  /**
   * State 1 is what makes the free silver claimable. Button, pulse and advert follow from it
   * together, and the advert also needs the qq platform.
   */
  #drawFree(value: ShopSilverValue | undefined): void {
    const isReady = value?.state === 1;
    this.Num1.text = silverOf(value);
    this.Receive.disabled = !isReady;
    this.AdvertisementReceive.visible = this.AdvertisementTips.visible = isReady && GameConfig.os === 'qq';
    pulse(this.Receive, isReady);
    if (value && !isReady) this.#wait.start(secondsLeft(value, value.ctime));
    else {
      // Without the stop, a countdown begun for an earlier answer could write its time over the
      // caption set next.
      this.#wait.stop();
      this.Receive.label = text('shop_receive');
    }
  }
}

const offerOf = (id: number): ShopSilverValue | undefined =>
  GlobalModel.instance.silverValues?.find((value) => value.id === id);

const silverOf = (value: ShopSilverValue | undefined): string =>
  value ? `${text('common_silverlabel')}x${StringHelper.formatNumber(value.num)}` : '';

/**
 * The allowance comes from the table row of the player's own VIP level, the count from the offer.
 * An allowance of 5 with 3 bought leaves 2; with 7 bought the result is 0 and not -2. A missing
 * row or offer counts as 0.
 */
function purchasesLeft(value: ShopSilverValue | undefined): number {
  const rights = DataManager.getJsonItem('JsonVip', DataManager.userValue.vip);
  return Math.max((rights?.Goldcoin_time ?? 0) - (value?.buyNum ?? 0), 0);
}
