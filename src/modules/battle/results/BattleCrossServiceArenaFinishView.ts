import { qualityColor, qualitySkin } from '#controls/kit';
import type { ResourceValue } from '#data/messages/common';
import { ease } from '#engine/Ease';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { Tween } from '#engine/Tween';
import { sceneView } from '#engine/View';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { rewardScreen } from './RewardScreen';
import { ways } from './ways';

interface Card {
  image: Image;
  name: Label;
}

/** What the server marks the reward with that the player gets, whichever card is turned. */
const WON = 1;

/** Ends a fight whose winner turns one of three cards before leaving. */
export class BattleCrossServiceArenaFinishView extends rewardScreen(
  sceneView<typeof import('../ui/BattleCrossServiceArenaFinishView.scene').default>(
    'modules/battle/ui/BattleCrossServiceArenaFinishView',
  ),
  ways.arena,
) {
  #hasToChoose = false;

  override initUI(): void {
    super.initUI();
    for (const label of [this.CloseLabel, this.CloseLabel1])
      label.text = DataManager.GetLanguage('common_clickclose');
  }

  override initEvent(): void {
    super.initEvent();
    for (const [index, { image }] of this.#cards.entries())
      image.addEventListener('click', this, this.onClickReward, [index + 1]);
  }

  override draw(): void {
    super.draw();
    this.#choose(this.isWon);
    for (const { image, name } of this.#cards) {
      image.skin = qualitySkin('item_bg', 1);
      Object.assign(name, { text: '点击选择', color: '#ffffff' });
    }
  }

  /** Shows what lies under the cards; the chosen one has the player's reward. */
  onClickReward(chosen: number): void {
    if (!this.#hasToChoose) return;
    const lucky = this.result?.luckyRewards ?? [];
    const others = lucky.filter(({ tid }) => tid !== WON);
    for (const [index, card] of this.#cards.entries()) {
      const isChosen = index + 1 === chosen;
      const reward = isChosen ? lucky.findLast(({ tid }) => tid === WON) : others.shift();
      if (reward) this.#turn(card, reward, isChosen);
    }
    this.#choose(false);
  }

  override onClickConfirm(): void {
    if (!this.#hasToChoose) super.onClickConfirm();
  }

  get #cards(): readonly Card[] {
    return [
      { image: this.Reward1, name: this.RewardName1 },
      { image: this.Reward2, name: this.RewardName2 },
      { image: this.Reward3, name: this.RewardName3 },
    ];
  }

  #choose(hasTo: boolean): void {
    this.#hasToChoose = hasTo;
    this.Confirm.disabled = hasTo;
    this.CloseLabel.alpha = hasTo ? 0 : 1;
  }

  #turn({ image, name }: Card, reward: ResourceValue, isChosen: boolean): void {
    const item = itemOf(reward);
    if (!item) return;
    image.skin = qualitySkin('item_bg', isChosen ? Math.max(item.quality, 2) : 1);
    name.text = `${item.name}\nx${StringHelper.formatNumber(reward.num)}`;
    name.color = qualityColor(item.quality, 'ink');
    Tween.clear(image);
    Tween.from(image, { scaleX: 0 }, 260, ease.backOut);
  }
}
