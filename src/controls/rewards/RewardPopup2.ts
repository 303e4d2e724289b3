/*
 * Lists received items briefly above the screen and removes itself. `Show` merges equal rewards
 * and opens the popup with them, `commitData` sizes and fills the list, and `onOpened` starts the
 * countdown to `hide`. Having no overlay and not being tappable, it needs no action from the
 * player.
 */
import type { ResourceValue } from '#data/messages/common';
import { sound } from '#engine/Sound';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { mergeRewards } from '#helpers/rewards';
import { GameConfig } from '#managers/GameConfig';
import { UICustomEffect } from '#managers/UICustomEffect';
import { UpdateManager } from '#managers/UpdateManager';
import { GoodsItemRender8 } from '../items/lines';
import { popup } from '../Popup';

const STAY = 1000;
/**
 * Holds a row of 30 and the gap of 10 derived from it in the list.
 */
const PITCH = 40;

/** Tells what was received in passing; goes by itself and keeps nobody from tapping on. */
export class RewardPopup2 extends popup(
  viewOf(
    dialog(
      'RewardPopup2',
      { width: 640, height: 1136, zOrder: 20, tappable: false },
      list('RewardList', {
        itemRender: GoodsItemRender8,
        gapY: PITCH - 30,
        width: 400,
        centerX: 0,
        centerY: -155,
      }),
    ),
  ),
  {
    life: 'many',
    overlay: false,
    opening: UICustomEffect.alphaPopupEffect,
    closing: UICustomEffect.yPosDown100CloseEffect,
  },
) {
  static Show(values: readonly ResourceValue[]): void {
    if (values.length) this.open(mergeRewards(values));
  }
  declare Data: ResourceValue[];

  override commitData(): void {
    // Set from the number of merged rewards: three make 3 * 40 = 120.
    this.RewardList.height = this.Data.length * PITCH;
    this.RewardList.array = this.Data;
    sound.playSound(GameConfig.getSoundPath('levelup'));
  }

  override onOpened(): void {
    UpdateManager.instance.delayCall(this, this.hide, STAY);
  }
}
