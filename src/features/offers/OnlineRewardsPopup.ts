/*
 * Puts the shared OnlineRewards control on a page of its own and tells it when doubling may be
 * offered; canDouble is a function, so the platform is looked up at the moment the control asks.
 */
import { OnlineRewards } from '#controls/OnlineRewards';
import { asPage, showPage } from '#controls/page';
import { popup } from '#controls/Popup';
import { pageLayout } from '#controls/window';
import { view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { GameConfig } from '#managers/GameConfig';

/** The rewards for staying online, opened from the home screen. */
export class OnlineRewardsPopup extends popup(
  viewOf(
    pageLayout('OnlineRewardsPopup', { title: '在线奖励' }, view('Rewards', OnlineRewards, { top: 110 })),
  ),
  { life: 'kept', ...asPage },
) {
  static Show = () => showPage(OnlineRewardsPopup);

  override initUI(): void {
    this.Rewards.canDouble = () => GameConfig.os === 'qq';
  }
}
