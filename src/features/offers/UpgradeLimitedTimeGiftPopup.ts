/*
 * Sells gifts that are on offer for a limited time. The getter for the gifts joins the offers in
 * GlobalModel with their rows in JsonUpgradeGift, and commitData draws the chosen one with its
 * countdown. A purchase carries a number made from the row id, by which onDelivered recognises its
 * own gift, takes it off the list and shows the rewards. The guide id given at opening is passed
 * on when the popup closes or with those rewards.
 */
import type { TableRow } from '#data/content';
import { caption, dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ChipRender } from '#controls/ChipRender';
import { countdownLabel } from '#controls/Countdown';
import { GuidePopup } from '#controls/GuidePopup';
import { HItemListRender } from '#controls/items/strips';
import { dialogPaper, heading, mainButton, numberText, softText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { chargeOf } from '#helpers/charges';

/** In purchases the numbers of these gifts begin here. */
const FIRST = 330_300;
/**
 * An actTime with this value means no countdown, and the gift can be bought without a time check.
 */
const ENDLESS = -1;

/** Gifts that a new level has brought on offer, each for a few hours. */
export class UpgradeLimitedTimeGiftPopup extends popup(
  viewOf(
    dialog(
      'UpgradeLimitedTimeGiftPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('common_upgradegift'), width: 580, height: 470, close: 'BtnClose' },
        list('TabList', {
          itemRender: ChipRender,
          vertical: false,
          gapX: 8,
          left: 28,
          right: 28,
          top: 84,
          height: 48,
        }),
        heading('Content', { centerX: 0, top: 152 }),
        softText('Tips', { text: caption('common_buyget'), centerX: 0, top: 190 }),
        view('RewardList', HItemListRender, { x: 40, y: 222 }),
        numberText('Time', { centerX: 0, top: 336, fontSize: 20 }),
        mainButton('Buy', '', { centerX: 0, bottom: 28, width: 240 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  /** With the story that waits behind it, 0 for none. */
  static Show = (guideId: number) => UpgradeLimitedTimeGiftPopup.open(guideId);
  declare Data: number;
  /**
   * The choice is kept as a row id and not as a tab index, so it still points to the same gift
   * after others have gone.
   */
  #chosen = 0;
  #hasPaid = false;
  #left = countdownLabel(
    this.Time,
    () => GlobalModel.instance.doGetUpgradeGift(),
    (seconds) => StringHelper.formatTime1(seconds) + text('puList_hlbxs'),
  );

  override initUI(): void {
    this.RewardList.isCenter = true;
  }

  override initEvent(): void {
    const { instance } = GlobalModel;
    onPick(this.TabList, this, (_tab, index) => {
      this.#chosen = this.#gifts[index]?.row.id ?? 0;
      this.commitData();
    });
    this.Buy.addEventListener('click', this, this.buy);
    keepAsking(this, () => instance.doGetUpgradeGift());
    this.hear(instance, 'UpgradeGiftSuccessEvent', this.onGifts);
    this.hear(instance, 'rechargeTaken', this.onPaid);
    this.hear(instance, 'monthlyBuyCard', this.onDelivered);
  }

  override onOpened(): void {
    // A payment made during an earlier opening must not make this one close as soon as an empty
    // list arrives.
    this.#hasPaid = false;
  }

  protected onPaid(): void {
    this.#hasPaid = true;
    GlobalModel.instance.doGetUpgradeGift();
  }

  /**
   * An empty list closes the popup only after a payment. Without one, commitData says that the
   * offers are over.
   */
  protected onGifts(): void {
    // The last gift was paid for, and arrives later.
    if (this.#hasPaid && !this.#gifts.length) this.close();
    else this.commitData();
  }

  override commitData(): void {
    const gifts = this.#gifts;
    // When the chosen gift is gone, the one with the highest id takes its place: with 1, 2 and 3
    // on offer and 2 delivered, 3 is shown. An empty list gives undefined, which hides price, time
    // and button.
    const gift = gifts.find(({ row }) => row.id === this.#chosen) ?? gifts.at(-1);
    this.#chosen = gift?.row.id ?? 0;
    this.TabList.array = gifts.map(({ row }) => ({ name: row.name, selected: row.id === this.#chosen }));
    this.Content.text = gift ? text('puList_ddjs', gift.row.level) : text('common_upgradegiftover');
    this.Tips.visible = this.Time.visible = this.Buy.visible = gift !== undefined;
    this.RewardList.setData(undefined, gift?.row.reward, 500);
    this.Buy.label = gift ? `￥${gift.row.pirce}` : '';
    const isEndless = gift?.offer.actTime === ENDLESS;
    // Has to come before the check on Buy, which reads the seconds of this countdown.
    if (gift && !isEndless) this.#left.start(secondsLeft(gift.offer, gift.offer.actTime));
    else this.#left.stop();
    // Clears a time that an earlier gift may have left in the label.
    if (isEndless) this.Time.text = '';
    this.Buy.disabled = !gift || !chargeOf(gift.row.charge_id) || (!isEndless && this.#left.seconds <= 0);
  }

  /** A story may have waited for the player to decide. */
  override close(): void {
    super.close();
    const { instance } = GlobalModel;
    if (!instance.isFbMax) return;
    // Cleared before the guide is shown, so that closing again does not show it a second time.
    instance.isFbMax = false;
    GuidePopup.Show(this.Data);
  }

  protected buy(): void {
    const row = this.#row;
    const charge = chargeOf(row?.charge_id);
    // Row 12 is sent as 330312. Without a row or a charge nothing is bought.
    if (row && charge) GlobalModel.instance.doRecharge(charge.id, row.pirce, FIRST + row.id, 0, row.name);
  }

  protected onDelivered(_id: string, _money: number, _gold: number, params: number, rewards: string): void {
    const { upgradeGiftInfoResponse: info } = GlobalModel.instance;
    // The other half of the numbering in buy: 330312 less 330300 is gift 12. A delivery whose
    // number fits no gift on offer is ignored.
    const isOwn = info?.values.some(({ giftId }) => giftId === params - FIRST);
    if (!info || !isOwn) return;
    // Taken off at once, so that a drawing before the next answer no longer offers it.
    info.values = info.values.filter(({ giftId }) => giftId !== params - FIRST);
    // The story that waits behind the offer begins when the player has seen what came.
    const values = ResourceHelper.itemStrToValue(rewards);
    RewardPopup.Show(values, text('puList_gmcg'), text('puList_jl'), { guideId: this.Data });
    GlobalModel.instance.doGetUpgradeGift();
    // Calling close here would run the override above, which can show the guide that the rewards
    // popup has already been given.
    this.hide();
  }

  get #row(): TableRow<'JsonUpgradeGift'> | undefined {
    return DataManager.getJsonItem('JsonUpgradeGift', this.#chosen);
  }

  /** What is on offer, in the order of the levels. */
  get #gifts() {
    // Offers whose row is missing from the table are dropped, so the rest of the class can rely on
    // a row. The list is built anew on each read, which is why commitData takes it once.
    return (GlobalModel.instance.upgradeGiftInfoResponse?.values ?? [])
      .flatMap((offer) => {
        const row = DataManager.getJsonItem('JsonUpgradeGift', offer.giftId);
        return row ? [{ offer, row }] : [];
      })
      .toSorted((one, other) => one.row.id - other.row.id);
  }
}
