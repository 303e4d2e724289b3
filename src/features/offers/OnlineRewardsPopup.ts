import type { ResourceValue } from '#data/messages/common';
import { box, caption, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { PlatformManager } from '#platform/PlatformManager';
import { countdownLabel } from '#controls/Countdown';
import { HItemListRender } from '#controls/items/strips';
import { claimButton, colors, ground, heading, plainButton, softText } from '#controls/kit';
import { asPage, showPage } from '#controls/page';
import { keepAsking, popup } from '#controls/Popup';
import { pulse } from '#controls/pulse';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { pageLayout } from '#controls/window';

/** The kind of advert that doubles these rewards. */
const ADVERT = 5;

/** Rewards for who stays: each comes after a longer wait. */
export class OnlineRewardsPopup extends popup(
  viewOf(
    pageLayout(
      'OnlineRewardsPopup',
      { title: '在线奖励' },
      softText('NextAward', { text: caption('onlinerewards_nextaward'), centerX: 0, top: 110, fontSize: 22 }),
      heading('CountDown', { centerX: 0, top: 144, fontSize: 48, color: colors.paper.good }),
      box(
        'RewardBox',
        { left: 40, right: 40, top: 226, height: 150 },
        ground('row'),
        view('RewardList', HItemListRender, { x: 20, y: 25 }),
        heading('Nothing', { centerX: 0, centerY: 0 }),
      ),
      claimButton('ReceivePrize', caption('onlinerewards_receiveprize'), {
        centerX: 0,
        top: 420,
        width: 240,
        height: 70,
      }),
      plainButton('AdvertisementReceive', caption('common_doublereward'), {
        centerX: 130,
        top: 425,
        width: 180,
      }),
      softText('AdvertisementTips', {
        ...{ text: caption('common_advertisementdoublerewardtips'), centerX: 0, top: 506, fontSize: 18 },
      }),
      softText('Tips', { text: caption('onlinerewards_pleasebeprompt'), centerX: 0, bottom: 40 }),
    ),
  ),
  { life: 'kept', ...asPage },
) {
  static Show = () => showPage(OnlineRewardsPopup);
  #left = countdownLabel(this.CountDown, () => this.drawButtons());

  override initUI(): void {
    this.RewardList.isCenter = true;
  }

  override initEvent(): void {
    const { instance } = GlobalModel;
    this.ReceivePrize.addEventListener('click', this, () => instance.doOnlineRewardsRecrive(0));
    this.AdvertisementReceive.addEventListener('click', this, () =>
      PlatformManager.instance.Advert({ type: ADVERT, exData: 1 }),
    );
    keepAsking(this, () => instance.doOnlineRewards());
    this.hear(instance, 'OnlineRewardsUpSuccessEvent', this.commitData);
    this.hear(instance, 'OnlineRewardsReceiveUpSuccessEvent', this.claimed);
    this.hear(instance, 'AdvertEventModel', (type: number) => {
      if (type === ADVERT) instance.doOnlineRewardsRecrive(1);
    });
  }

  override commitData(): void {
    const info = GlobalModel.instance.onlineRewardsInfo;
    const hasMore = Boolean(info?.rewards);
    for (const node of [this.NextAward, this.CountDown, this.RewardList]) node.visible = hasMore;
    this.Nothing.text = info && !hasMore ? text('onlinerewards_nothing') : '';
    if (info && hasMore) {
      this.RewardList.setData(undefined, info.rewards, 500);
      this.#left.start(secondsLeft(info, info.ctime));
    } else this.#left.stop();
    this.drawButtons();
  }

  protected drawButtons(): void {
    const info = GlobalModel.instance.onlineRewardsInfo;
    const isReady = Boolean(info?.rewards) && secondsLeft(info!, info!.ctime) <= 0;
    const hasAdvert = isReady && GameConfig.os === 'qq';
    this.ReceivePrize.visible = Boolean(info?.rewards);
    this.ReceivePrize.disabled = !isReady;
    this.ReceivePrize.label = text(isReady ? 'onlinerewards_receiveprize' : 'onlinerewards_notreached');
    this.ReceivePrize.centerX = hasAdvert ? -110 : 0;
    this.AdvertisementReceive.visible = this.AdvertisementTips.visible = hasAdvert;
    pulse(this.ReceivePrize, isReady);
  }

  protected claimed(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('gain_receivesuccess'), text('gain_getrewards'));
    GlobalModel.instance.doOnlineRewards();
  }
}
