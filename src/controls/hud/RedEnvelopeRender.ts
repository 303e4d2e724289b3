/*
 * Lets an envelope fall down the modal layer at a random x and pays it out when tapped. A tap ends
 * the fall, requests the reward through `GlobalModel`, sends up a separate strip with the contents
 * and shakes the envelope until it fades. The envelope destroys itself either way: at the end of
 * the fall if nobody tapped it, otherwise after the fade.
 */
import type { PushDropRedInfo } from '#data/messages/red';
import { ease } from '#engine/Ease';
import { dialog, image } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { Mathf } from '#helpers/Mathf';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { HItemListRender4 } from '../items/strips';
import { kit } from '../kit';

const FALL = 15_000;

/** A gift of money that falls over all screens. A tap takes it. */
export class RedEnvelopeRender extends viewOf(
  dialog(
    'RedEnvelopeRender',
    { width: 60, height: 80, anchorX: 0.5, anchorY: 0.5, tappable: true },
    image('', { skin: kit('red'), width: 60, height: 80 }),
  ),
) {
  declare Data: PushDropRedInfo | undefined;

  static drop(info: PushDropRedInfo): void {
    const envelope = this.create<RedEnvelopeRender>();
    envelope.Data = info;
    envelope.x = Mathf.randRange(50, 550);
    envelope.y = -100;
    LayerManager.modal?.addChild(envelope);
    Tween.to(envelope, { y: GameConfig.winHeight + 200 }, FALL, ease.linear, () => envelope.destroy());
  }

  override initEvent(): void {
    // Bound once, so an envelope requests its reward a single time.
    this.once('click', this, this.onTap);
  }

  protected onTap(): void {
    // The fall must end first, or it would keep moving `y` during the shake and destroy the
    // envelope at its own end.
    Tween.clear(this);
    this.tappable = false;
    if (this.Data) {
      GlobalModel.instance.doGetPushRedRew(this.Data.characterId, this.Data.redId);
      this.#showRewards(this.Data);
    }
    this.#shake([30, -30, 30, 0], [70, 140, 140, 70]);
  }

  /** They fly to the player's money. */
  #showRewards({ values }: PushDropRedInfo): void {
    const strip = HItemListRender4.create<HItemListRender4>();
    strip.on = 'ink';
    strip.isCenter = true;
    strip.isClick = false;
    strip.setData(values, '', GameConfig.winWidth);
    Object.assign(strip, { x: this.x - 280, y: this.y, tappable: false });
    // Added to the layer and not to the envelope, because its 1400 ms outlast the envelope's 420
    // ms of shaking and 300 ms of fading.
    LayerManager.modal?.addChild(strip);
    Tween.to(strip, { y: strip.y - 20 }, 400, ease.linear, () => {
      const money = { x: 420, y: -50, scaleX: 0, scaleY: 0, alpha: 0 };
      Tween.to(strip, money, 1000, ease.strongInOut, () => strip.destroy());
    });
  }

  #shake([rotation, ...angles]: number[], [ms = 0, ...times]: number[]): void {
    // Each call uses up the first angle and time and passes on the rest. The test is for undefined
    // because 0 is a real angle, the one that sets the envelope upright.
    if (rotation === undefined)
      Tween.to<RedEnvelopeRender>(this, { alpha: 0 }, 300, ease.linear, () => this.destroy());
    else Tween.to<RedEnvelopeRender>(this, { rotation }, ms, ease.linear, () => this.#shake(angles, times));
  }
}
