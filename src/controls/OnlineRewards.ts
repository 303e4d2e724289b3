/*
 * Counts down to the next reward and lets the player claim it, plainly or after an advert. The
 * state lies in `GlobalModel.instance.onlineRewardsInfo`; events of the model lead to
 * `commitData`, which starts or stops the countdown and redraws the buttons. A claim sets a flag
 * and sends the request; the event that answers it shows the rewards and asks for the next wait.
 * The advert goes the same way with one step before it: its own event must come back before the
 * claim is sent.
 */
import type { ResourceValue } from '#data/messages/common';
import { box, caption, dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from '#platform/PlatformManager';
import { countdownLabel } from './Countdown';
import { HItemListRender } from './items/strips';
import { claimButton, colors, ground, heading, plainButton, softText } from './kit';
import { keepAsking } from './Popup';
import { pulse } from './pulse';
import { RewardPopup } from './rewards/RewardPopup';

/** The kind of advert that doubles these rewards. */
const ADVERT = 5;

/** Rewards for who stays: each comes after a longer wait. The home screen and the activities show them. */
export class OnlineRewards extends viewOf(
  dialog(
    'OnlineRewards',
    { left: 0, right: 0, height: 480 },
    softText('NextAward', {
      text: caption('onlinerewards_nextaward'),
      centerX: 0,
      top: 0,
      fontSize: 22,
      visible: false,
    }),
    heading('CountDown', { centerX: 0, top: 34, fontSize: 48, color: colors.paper.good }),
    box(
      'RewardBox',
      { left: 30, right: 30, top: 116, height: 150 },
      ground('row'),
      view('RewardList', HItemListRender, { x: 10, y: 25 }),
      heading('Nothing', { centerX: 0, centerY: 0 }),
    ),
    claimButton('ReceivePrize', caption('onlinerewards_receiveprize'), {
      centerX: 0,
      top: 300,
      width: 240,
      height: 70,
      visible: false,
    }),
    plainButton('AdvertisementReceive', caption('common_doublereward'), {
      centerX: 130,
      top: 305,
      width: 180,
      visible: false,
    }),
    softText('AdvertisementTips', {
      text: caption('common_advertisementdoublerewardtips'),
      centerX: 0,
      top: 386,
      fontSize: 18,
      visible: false,
    }),
    softText('Tips', { text: caption('onlinerewards_pleasebeprompt'), centerX: 0, bottom: 20 }),
  ),
) {
  /** Where an advert doubles them. */
  canDouble = (): boolean => GameConfig.os !== 'wx' && PlatformManager.instance.hasAdverts;
  /**
   * A wait of 5 seconds reads as a time, one of 0 as the text `common_klj`.
   */
  #left = countdownLabel(
    this.CountDown,
    () => this.drawButtons(),
    (seconds) => (seconds > 0 ? StringHelper.formatTime1(seconds) : text('common_klj')),
  );
  /** Only who has asked for a reward shows it. */
  #isClaiming = false;
  /**
   * Set from the tap until the next event for this kind of advert, so that an advert started
   * elsewhere claims nothing here.
   */
  #isWatching = false;
  /** What was known when the last reward came: it says nothing of the next one. */
  #claimed: typeof GlobalModel.instance.onlineRewardsInfo;

  override initUI(): void {
    this.RewardList.isCenter = true;
  }

  override initEvent(): void {
    const { instance } = GlobalModel;
    this.ReceivePrize.addEventListener('click', this, this.claim, [0]);
    this.AdvertisementReceive.addEventListener('click', this, this.watch);
    keepAsking(this, () => instance.doOnlineRewards());
    this.hear(instance, 'OnlineRewardsUpSuccessEvent', this.commitData);
    this.hear(instance, 'OnlineRewardsReceiveUpSuccessEvent', this.onClaimed);
    this.hear(instance, 'AdvertEventModel', this.onWatched);
  }

  override commitData(): void {
    const info = GlobalModel.instance.onlineRewardsInfo;
    const hasMore = Boolean(info?.rewards);
    for (const node of [this.CountDown, this.RewardList]) node.visible = hasMore;
    // Stays empty until an answer has come; only an answer without rewards says that there is
    // nothing.
    this.Nothing.text = info && !hasMore ? text('onlinerewards_nothing') : '';
    if (info && hasMore) {
      // The list begins 10 from the left edge of the box, so 20 less than the box leaves 10 on the
      // right as well.
      this.RewardList.setData(undefined, info.rewards, this.RewardBox.width - 20);
      this.#left.start(secondsLeft(info, info.ctime));
    } else this.#left.stop();
    this.drawButtons();
  }

  /**
   * A claimed reward still has its old info, whose wait is over, so time alone would offer it
   * again. The comparison is by identity: the next reward counts only once the model holds another
   * info object.
   */
  get #isReady(): boolean {
    const info = GlobalModel.instance.onlineRewardsInfo;
    return Boolean(info?.rewards) && info !== this.#claimed && secondsLeft(info!, info!.ctime) <= 0;
  }

  /**
   * Derives every button from the present state, so it can be called at any time. While the wait
   * runs, the claim button is visible but disabled and says so in its label.
   */
  protected drawButtons(): void {
    const info = GlobalModel.instance.onlineRewardsInfo;
    const isReady = this.#isReady;
    const hasAdvert = isReady && this.canDouble();
    this.NextAward.visible = Boolean(info?.rewards) && !isReady;
    this.ReceivePrize.visible = Boolean(info?.rewards);
    this.ReceivePrize.disabled = !isReady;
    this.ReceivePrize.label = text(isReady ? 'onlinerewards_receiveprize' : 'onlinerewards_notreached');
    // Makes room for the second button: 240 wide around -110 reaches from -230 to 10, and the
    // advert button, 180 wide around 130, from 40 to 220.
    this.ReceivePrize.centerX = hasAdvert ? -110 : 0;
    this.AdvertisementReceive.visible = this.AdvertisementTips.visible = hasAdvert;
    pulse(this.ReceivePrize, isReady);
  }

  protected claim(isAdv: 0 | 1): void {
    this.#isClaiming = true;
    GlobalModel.instance.doOnlineRewardsRecrive(isAdv);
  }

  /**
   * Several of these views may hear the same event; the flag lets only the one that was tapped
   * open the popup. `#claimed` has to be set before `drawButtons`, or the button would stay
   * enabled until the next info comes.
   */
  protected onClaimed(values: ResourceValue[]): void {
    if (!this.#isClaiming) return;
    this.#isClaiming = false;
    this.#claimed = GlobalModel.instance.onlineRewardsInfo;
    this.drawButtons();
    RewardPopup.Show(values, text('gain_receivesuccess'), text('gain_getrewards'));
    GlobalModel.instance.doOnlineRewards();
  }

  protected watch(): void {
    this.#isWatching = true;
    PlatformManager.instance.Advert({ type: ADVERT, exData: 1 });
  }

  protected onWatched(type: number): void {
    // Other kinds of advert leave the flag alone, so the one awaited here can still arrive.
    if (type !== ADVERT || !this.#isWatching) return;
    this.#isWatching = false;
    // A second tap may have started a second one.
    if (this.#isReady) this.claim(1);
  }
}
