/*
 * Shows how long the player was away and what that earned, and offers the income plain, doubled or
 * quintupled. The plain and quintuple buttons go straight to claim; the double one does so only
 * where the channel has no adverts. Otherwise it starts an advert, whose outcome comes back as an
 * AdvertEvent of the shared GlobalModel. Either way ends in doHangupReward and hides the popup.
 * Prices are worked out from the time away, once for display and again at the tap.
 */
import {
  backdrop,
  claimButton,
  kit,
  mainButton,
  numberText,
  paperText,
  plainButton,
  plainFrame,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { showGoldPrice } from '#controls/quantity/countPopup';
import { rewardList, showRewards } from '#controls/rewards/rewardList';
import { hasGold } from '#controls/sources/UseItemAlert';
import { LONGEST_AWAY } from '#data/floors';
import { box, caption, dialog, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { amountAt } from '#helpers/prices';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { offersAdverts } from '#platform/channels';
import { PlatformManager } from '#platform/PlatformManager';
import type { HangupThreeModel } from '../../HangupThreeModel';
import { text } from '#helpers/text';

/**
 * In seconds, the unit of mtime.
 */
const HOUR = 3600;
/** From the upper edge to the rewards, and from them to the lower edge. */
const ABOVE = 162;
/**
 * Also the bottom margin of the reward list, so the list and the height of the box must keep using
 * the same number.
 */
const BELOW = 156;

/** How often the income can be claimed, with the rows that have the price of an hour. */
const claims = {
  free: { type: 1 },
  double: { type: 2, price: 7024 },
  quintuple: { type: 3, price: 7025 },
} as const;
/** The kind of advert that pays for a claim. */
const ADVERT = 1;

/** What the player's heroes have earned while the player was away. */
export class HangupThreeOfflinePopup extends popup(
  viewOf(
    dialog(
      'HangupThreeOfflinePopup',
      { width: 640, height: 1136 },
      backdrop('Behind'),
      box(
        'BoxImg',
        { width: 540, centerX: 0, centerY: 0, tappable: true },
        plainFrame(caption('hangup_lxjl')),
        hbox(
          '',
          { centerX: 0, top: 88, height: 30, gap: 4, align: 'middle' },
          paperText('TimeDesc', { text: caption('hangup_dqlxsj') }),
          numberText('Time'),
        ),
        hbox(
          '',
          { centerX: 0, top: 122, height: 26, gap: 4, align: 'middle' },
          softText('TopDesc', { text: caption('hangup_lxzcjl') }),
          softText('TopTime'),
        ),
        rewardList({ bottom: BELOW }),
        softText('SbDesc', { text: caption('hangup_bscer'), centerX: 0, bottom: 118 }),
        softText('WbDesc', { text: caption('hangup_bscwu'), centerX: 166, bottom: 118 }),
        plainButton('Btn_mf', caption('hangup_free'), {
          centerX: -166,
          bottom: 52,
          width: 152,
          labelSize: 22,
        }),
        claimButton(
          'Btn_sb',
          caption('hangup_sbjl'),
          { centerX: 0, bottom: 52, width: 152, labelSize: 22 },
          image('Advert', { skin: kit('icon_film'), width: 28, height: 28, left: 12, centerY: 0 }),
        ),
        mainButton('Btn_wb', caption('hangup_wbjl'), { centerX: 166, bottom: 52, width: 152, labelSize: 22 }),
        numberText('SbGold', { centerX: 0, bottom: 22, fontSize: 20 }),
        numberText('WbGold', { centerX: 166, bottom: 22, fontSize: 20 }),
      ),
    ),
  ),
  { outlasts: true },
) {
  static Show = (model: HangupThreeModel) => HangupThreeOfflinePopup.open(model);
  declare Data: HangupThreeModel;
  /** Watching an advert pays for the double claim. */
  #hasAdverts = offersAdverts(GameConfig.LOGIN_PLATFORM);

  override initUI(): void {
    this.TopTime.text = StringHelper.formatTime13(LONGEST_AWAY);
    this.Advert.visible = this.#hasAdverts;
    this.SbGold.visible = !this.#hasAdverts;
    // Moves the label aside for the film icon, which takes up 12 to 40 from the left edge.
    if (this.#hasAdverts) this.Btn_sb.labelPadding = [0, 0, 0, 30];
  }

  override initEvent(): void {
    // The last argument is handed to claim, which therefore serves both this button and the
    // quintuple one.
    this.Btn_mf.addEventListener('click', this, this.claim, [claims.free]);
    this.Btn_sb.addEventListener('click', this, this.onBtnDouble);
    this.Btn_wb.addEventListener('click', this, this.claim, [claims.quintuple]);
    // GlobalModel is shared, so the popup listens only while it is displayed; otherwise a removed
    // popup would still claim after an advert.
    this.addEventListener('added', this, () =>
      GlobalModel.instance.addEventListener('AdvertEvent', this, this.onAdvert),
    );
    this.addEventListener('removed', this, () =>
      GlobalModel.instance.removeEventListener('AdvertEvent', this, this.onAdvert),
    );
  }

  override commitData(): void {
    const { gj } = DataManager.userValue;
    // Without a record of the time away nothing is redrawn.
    if (!gj) return;
    const rewards = ResourceHelper.itemStrToValue(gj.reward) ?? [];
    // Drops entries in which one of the three is missing or 0.
    const shown = rewards.filter(({ bid, id, num }) => bid && id && num);
    // showRewards fills the list and gives back the height that it needs: for 200 the box becomes
    // 162 + 200 + 156 = 518 high.
    this.BoxImg.height = ABOVE + showRewards(this.RewardList, shown) + BELOW;
    this.Time.text = StringHelper.formatTime13(gj.mtime);
    for (const [line, { price }] of [
      [this.SbGold, claims.double],
      [this.WbGold, claims.quintuple],
    ] as const)
      showGoldPrice(line, text('hangup_xhdsyb', priceOf(price)), priceOf(price));
  }

  protected claim({ type, price }: { type: number; price?: number }): void {
    // The price is a table row, not an amount. The plain claim has none and skips the check; a
    // paid one without enough gold stops here, with the popup still open.
    if (price && !hasGold(priceOf(price))) return;
    this.Data.doHangupReward(type);
    this.hide();
  }

  protected onBtnDouble(): void {
    // Nothing is claimed yet. The claim type travels along as exData and returns in onAdvert.
    if (this.#hasAdverts) PlatformManager.instance.Advert({ type: ADVERT, exData: claims.double.type });
    else this.claim(claims.double);
  }

  protected onAdvert(type: number, exData: unknown, isWatched: boolean): void {
    // The type here is the kind of advert, not of claim. Other kinds and adverts not watched to
    // the end leave the popup as it is.
    if (type !== ADVERT || !isWatched) return;
    // The 1 tells a claim paid by an advert from one made through claim, which passes no second
    // argument.
    this.Data.doHangupReward(Number(exData), 1);
    this.hide();
  }
}

/** What it costs for the present time away, every hour begun counted. */
function priceOf(row: number): number {
  // 28800 seconds cost 8 hours and 28801 cost 9. Time beyond LONGEST_AWAY costs nothing more, and
  // without a record the price is 0.
  const hours = Math.ceil(Math.min(DataManager.userValue.gj?.mtime ?? 0, LONGEST_AWAY) / HOUR);
  return hours * amountAt(row);
}
