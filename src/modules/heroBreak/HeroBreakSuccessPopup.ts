/*
 * Plays the end of a breakthrough on layers that share one centre: lights fly in from a circle
 * onto the golden card, a flash covers the swap, and the new card stands there with its words.
 * Fresh data restarts the show from its first step. The timer and an early tap both lead to the
 * same burst, which first stops whatever is under way. Hiding the popup stops it as well, so that
 * no tween or timer goes on behind it.
 */
import { HeroCard } from '#controls/heroes/HeroCard';
import { backdrop, brushText, closeHint, ground, kit, qualityColor } from '#controls/kit';
import { popup } from '#controls/Popup';
import { ResultCard } from '#controls/rewards/ResultCard';
import { COPIES, GOLDEN } from '#data/breakthrough';
import type { ResourceValue } from '#data/messages/common';
import { ease } from '#engine/Ease';
import { box, caption, dialog, each, image, view } from '#engine/layout';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { GameConfig } from '#managers/GameConfig';

const MIDDLE = { x: 320, y: 520 } as const;
/**
 * The After card is placed by its corner and not by an anchor: x is 320 - 52 * 2.5 = 190 and y is
 * 520 - 64 * 2.5 = 360.
 */
const SCALE = 2.5;
/** How far away the materials appear, and how long each flies. */
const FAR = 290;
const FLIGHT = 420;
/**
 * The light at index 0 leaves after 90 and lands at 90 + 420 = 510, the one at index 1 lands at
 * 600.
 */
const APART = 90;
/** The last one has arrived. */
const BURST = COPIES * APART + FLIGHT;

const middle = { ...MIDDLE, anchorX: 0.5, anchorY: 0.5 } as const;

/** A hero has broken through: what was handed in flies into the golden card, which bursts and is red. */
export class HeroBreakSuccessPopup extends popup(
  viewOf(
    dialog(
      'HeroBreakSuccessPopup',
      { width: 640, height: 1136 },
      ground('overlay', { top: -300, bottom: -300 }),
      backdrop(),
      view('After', ResultCard, {
        x: MIDDLE.x - 52 * SCALE,
        y: MIDDLE.y - 64 * SCALE,
        scaleX: SCALE,
        scaleY: SCALE,
      }),
      view('Before', HeroCard, { ...middle, scaleX: SCALE * 1.12, scaleY: SCALE * 1.12 }),
      each([1, 2, 3, 4, 5, 6], (light) =>
        image(`Light${light}`, { skin: kit('star_big'), width: 64, height: 64, ...middle, tappable: false }),
      ),
      image('Flash', { skin: kit('rays'), width: 160, height: 160, ...middle, tappable: false }),
      box(
        'Words',
        { left: 0, right: 0, top: 0, bottom: 0, tappable: false },
        brushText('Title', { text: caption('herobreak_done'), centerX: 0, y: 210, fontSize: 76 }),
        brushText('Name', { centerX: 0, y: 730, fontSize: 48 }),
      ),
      closeHint('CloseTips'),
    ),
  ),
  { life: 'kept', opening: false, closing: false, outlasts: true },
) {
  static Show = (hero: ResourceValue) => HeroBreakSuccessPopup.open(hero);
  declare Data: ResourceValue;
  #isRunning = false;

  override initUI(): void {
    this.CloseTips.bottom = 240;
  }

  override commitData(): void {
    const item = itemOf(this.Data);
    this.Before.Data = { id: this.Data.id, quality: GOLDEN };
    this.After.Data = this.Data;
    // An item that is not found leaves the name empty and falls back to the golden colour.
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? GOLDEN, 'ink');
    this.#start();
  }

  get #lights() {
    return numbered<HeroBreakSuccessPopup, 'Light'>(this, 'Light', 1, COPIES);
  }

  #start(): void {
    this.#isRunning = true;
    this.After.visible = this.Words.visible = this.CloseTips.visible = this.Flash.visible = false;
    Object.assign(this.Before, { visible: true, alpha: 0 });
    Tween.to(this.Before, { alpha: 1 }, 200);
    this.#lights.forEach((light, index) => {
      // Index 0 gives -90 degrees, the top of the circle: x = 320 and y = 520 - 290 = 230.
      const angle = (index / COPIES) * 2 * Math.PI - Math.PI / 2;
      const from = { x: MIDDLE.x + FAR * Math.cos(angle), y: MIDDLE.y + FAR * Math.sin(angle) };
      Object.assign(light, { ...from, alpha: 0, visible: true });
      Tween.to(light, { alpha: 1 }, 150);
      const arrived = (): unknown => (light.visible = false);
      Tween.to(light, { ...MIDDLE }, FLIGHT, ease.strongIn, arrived, (index + 1) * APART);
    });
    sound.playSound(GameConfig.getSoundPath('evolution'));
    timer.once(BURST, this, this.burst);
  }

  protected burst(): void {
    this.#finish();
    // This must follow #finish, which hides the flash.
    Object.assign(this.Flash, { visible: true, alpha: 1, scaleX: 1, scaleY: 1 });
    Tween.to(this.Flash, { alpha: 0, scaleX: 8, scaleY: 8 }, 600, ease.quadOut);
    // Fades in up to the alpha that the words have at this moment, so #finish has to set it to 1
    // first.
    Tween.from(this.Words, { alpha: 0 }, 400);
    sound.playSound(GameConfig.getSoundPath('levelup'));
  }

  #finish(): void {
    // Tweens are cleared before the end state is set, or a fade still running would overwrite it.
    this.#stop();
    this.Before.visible = this.Flash.visible = false;
    for (const light of this.#lights) light.visible = false;
    this.After.visible = this.Words.visible = this.CloseTips.visible = true;
    this.Words.alpha = 1;
  }

  #stop(): void {
    this.#isRunning = false;
    // After a burst by tap, the pending timer would otherwise set off a second one.
    timer.clearAll(this);
    for (const node of [this.Before, this.Flash, this.Words, ...this.#lights]) Tween.clear(node);
  }

  /** A tap shows the end at once, the next one closes. */
  override close(): void {
    if (this.#isRunning) this.burst();
    else super.close();
  }

  override hide(): void {
    this.#stop();
    super.hide();
  }
}
