/*
 * Presents a single drawn thing in two stages. commitData fills the card, the portrait and the
 * words, hides the words and the closing hint, and starts the Reveal, whose callback #tell brings
 * them out. The popup is kept between draws, so commitData also has to undo what the last draw and
 * its tweens left behind. close stands between the two stages: while the Reveal runs it only
 * finishes that, and otherwise it really closes.
 */
import { goOnAt } from '../GuidePopup';
import { backdrop, brushText, closeHint, ground, inkText, qualityColor } from '../kit';
import { popup } from '../Popup';
import { ResultCard } from '../rewards/ResultCard';
import { Reveal } from '../rewards/Reveal';
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { ease } from '#engine/Ease';
import { box, caption, dialog, image, view } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';

/** The colour of a hero's card is seen for so long. */
const SUSPENSE = 480;

/** The one thing that was drawn, in great size. A tap shows it at once, the next one closes. */
export class GashaponOneSuccessPopup extends popup(
  viewOf(
    dialog(
      'GashaponOneSuccessPopup',
      { width: 640, height: 1136 },
      ground('overlay', { top: -300, bottom: -300 }),
      backdrop(),
      brushText('Title', { text: caption('gashapon_congratulations'), centerX: 0, y: 250, fontSize: 64 }),
      view('Content', ResultCard, { x: 190, y: 384, scaleX: 2.5, scaleY: 2.5 }),
      image('Portrait', { centerX: 0, y: 334, width: 300, height: 420, tappable: false }),
      box(
        'Words',
        { left: 60, right: 60, y: 766, height: 140, tappable: false },
        brushText('Name', { centerX: 0, top: 0, fontSize: 46 }),
        inkText('Info', { left: 0, right: 0, top: 66, align: 'center', wrap: true, leading: 6 }),
      ),
      closeHint('CloseTips'),
    ),
  ),
  { life: 'kept', opening: false, closing: false, outlasts: true },
) {
  static Show = (value: ResourceValue) => GashaponOneSuccessPopup.open(value);
  declare Data: ResourceValue;
  /**
   * One Reveal serves all draws of the kept popup and is started anew by each commitData.
   */
  #reveal = new Reveal(() => this.#tell());

  override initUI(): void {
    this.CloseTips.bottom = 170;
  }

  override commitData(): void {
    const { bid, id } = this.Data;
    const item = itemOf({ bid, id });
    const hero = bid === ResourceType.HeroBid ? DataManager.getJsonItem('JsonHero', id) : undefined;
    // Only a hero has a portrait. #tell later looks at this skin to decide whether the small card
    // gives way.
    this.Portrait.skin = hero ? GameConfig.getHeroBreandImagePath(hero.model_id) : '';
    this.Portrait.alpha = 0;
    // Ends a tween that may be left from the draw before, which would otherwise work against the
    // new one.
    Tween.clear(this.Portrait);
    // The fade waits 480 and takes 200, so the portrait is fully there at 680 unless #tell comes
    // first.
    Tween.to(this.Portrait, { alpha: 1 }, 200, ease.linear, undefined, SUSPENSE);
    this.Content.Data = this.Data;
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'ink');
    this.Info.text = item?.info ?? '';
    for (const node of [this.Words, this.CloseTips]) node.visible = false;
    this.#reveal.start([this.Content]);
    goOnAt(10103, 10703);
  }

  #tell(): void {
    for (const node of [this.Words, this.CloseTips]) node.visible = true;
    // A tap may bring this about while the portrait still waits or fades. Without ending the
    // tween, it could go on changing the alpha that is set next.
    Tween.clear(this.Portrait);
    this.Portrait.alpha = 1;
    // The portrait takes the place of the small card.
    if (this.Portrait.skin) this.Content.Card.alpha = 0;
    // The words start from 0 each time, so an older fade must not run on beside the new one.
    Tween.clear(this.Words);
    this.Words.alpha = 0;
    Tween.to(this.Words, { alpha: 1 }, 250);
  }

  override close(): void {
    if (this.#reveal.isRunning) {
      this.#reveal.finish();
      return;
    }
    super.close();
    // Reached only when the popup really closes; the tap that cuts the Reveal short has returned
    // above.
    goOnAt(10104, 10704);
  }
}
