/*
 * Draws one prize as a hero card or an item and stages its appearance. Setting the data picks the
 * view and ends in `finish`, so a card is whole unless told otherwise; for suspense, `conceal` and
 * then `reveal` are called after the data is set. These three share the alpha of the card, the
 * rays and the secrets, and each clears the running tweens first, so that the last call wins.
 */
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { ease } from '#engine/Ease';
import { animation, box, dialog, image, view } from '#engine/layout';
import type { Node } from '#engine/Node';
import { sound } from '#engine/Sound';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { GameConfig } from '#managers/GameConfig';
import { HeroCard } from '../heroes/HeroCard';
import { GoodsItemRender } from '../items/GoodsItemRender';
import { showItem } from '../items/itemCell';
import { kit } from '../kit';

const FALL = { height: 110, ms: 300 };
/** The colour is seen for so long before the card tells what it is. */
const SUSPENSE = 220;
/** What shines. */
const RARE = 6;

/** Something won by luck. It falls in as a bare card in the colour of its quality, and then shows what it is. */
export class ResultCard extends viewOf(
  dialog(
    'ResultCard',
    { width: 104, height: 128 },
    image('Rays', {
      skin: kit('rays'),
      width: 230,
      height: 230,
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      centerY: 0,
      tappable: false,
    }),
    box(
      'Card',
      { width: 104, height: 128 },
      view('Hero', HeroCard, { x: 5, y: 2, scaleX: 1.12, scaleY: 1.12 }),
      view('Item', GoodsItemRender, { x: 2, y: 14 }),
    ),
    animation('Turn', {
      tracks: {
        Rays: {
          rotation: [
            [0, 0],
            [900, 360],
          ],
        },
      },
    }),
  ),
) {
  declare Data: ResourceValue | undefined;

  override initEvent(): void {
    this.Hero.addEventListener('click', this, () => this.Data && showItem(this.Data));
  }

  override commitData(): void {
    const { Data: value } = this;
    // No value, or one without a known item, counts as quality 1 and gets no rays.
    const quality = value ? (itemOf(value)?.quality ?? 1) : 1;
    const isHero = value?.bid === ResourceType.HeroBid;
    this.Hero.visible = isHero;
    this.Item.visible = value !== undefined && !isHero;
    if (isHero) this.Hero.Data = { id: value.id, quality };
    else this.Item.Data = value;
    this.Rays.visible = quality >= RARE;
    // The rays turn only while they can be seen; a card reused for a lesser prize stops them.
    if (this.Rays.visible) this.Turn.play(0, true);
    else this.Turn.stop();
    // A card that gets new data halfway through a reveal would otherwise keep half-faded parts.
    this.finish();
  }

  /** Everything but the colour. */
  get #secrets(): readonly Node[] {
    // Relies on the order of children: the first one of each view stays visible as the colour.
    // Both views are covered, whichever is shown.
    return [...this.Hero.children.slice(1), ...this.Item.BoxWin.children.slice(1)];
  }

  /** Takes it away until it is revealed. */
  conceal(): void {
    this.#stop();
    this.Card.alpha = 0;
    this.Rays.alpha = 0;
  }

  /**
   * Falls from 0 to 300 ms; the rays fade in from 300 to 600, the secrets from 520 (300 + 220) to
   * 720. The alpha of the rays is not reset here, so they fade in only after `conceal`.
   */
  reveal(): void {
    this.#stop();
    Object.assign(this.Card, { alpha: 0, y: -FALL.height });
    Tween.to(this.Card, { alpha: 1, y: 0 }, FALL.ms, ease.quadOut);
    const untilTold = FALL.ms + SUSPENSE;
    for (const secret of this.#secrets) {
      secret.alpha = 0;
      Tween.to(secret, { alpha: 1 }, 200, ease.linear, undefined, untilTold);
    }
    Tween.to(this.Rays, { alpha: 1 }, 300, ease.linear, undefined, FALL.ms);
    sound.playSound(GameConfig.getSoundPath('build_up'));
  }

  /** Shows it whole at once. */
  finish(): void {
    this.#stop();
    Object.assign(this.Card, { alpha: 1, y: 0 });
    this.Rays.alpha = 1;
    for (const secret of this.#secrets) secret.alpha = 1;
  }

  #stop(): void {
    // Tweens left running would overwrite the values that the caller sets next.
    for (const node of [this.Card, this.Rays, ...this.#secrets]) Tween.clear(node);
  }
}
