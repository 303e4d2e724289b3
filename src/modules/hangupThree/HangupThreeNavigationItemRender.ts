/*
 * Draws one cell of a side list from the entry in Data. commitData fills the whole cell anew,
 * stopping the countdown, emptying the time and starting or removing the glow, so nothing of an
 * earlier entry stays behind. Where readyAt is set, the countdown then writes the time label
 * through #drawTime.
 */
import { Countdown } from '#controls/Countdown';
import { colors, redDot } from '#controls/kit';
import { FrameAnimation } from '#engine/FrameAnimation';
import { button, dialog, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import { type HomeEntry, isRed, openingOf, pictureOf } from './entries';

const HOUR = 3600;
/** The picture makes room for a time below it. */
const whole = { scale: 1, top: 0 };
const small = { scale: 0.72, top: -7 };
const outlined = { stroke: 3, strokeColor: '#17120d', fontSize: 18, centerX: 0 } as const;

/** One entry in the lists at the screen's edges. */
export class HangupThreeNavigationItemRender extends viewOf(
  dialog(
    'HangupThreeNavigationItemRender',
    { width: 80, height: 74 },
    button(
      'button',
      { width: 54, height: 54, anchorX: 0.5, anchorY: 0.5, centerX: 0, top: 0 },
      redDot('Red', { right: -5, top: 0 }),
    ),
    label('labelname', { ...outlined, color: colors.ink.text, top: 51 }),
    label('Time', { ...outlined, color: colors.ink.good, top: 32 }),
    label('IsLevel', {
      fontSize: 18,
      color: colors.ink.soft,
      align: 'center',
      valign: 'middle',
      leading: -5,
      width: 80,
      height: 52,
      tappable: false,
    }),
  ),
) {
  declare Data: HomeEntry;
  #countdown = new Countdown(this, (seconds) => this.#drawTime(seconds));
  #glow: FrameAnimation | undefined;

  override commitData(): void {
    const { label: caption, readyAt, Special } = this.Data;
    this.labelname.text = caption;
    this.Red.visible = isRed(this.Data);
    this.button.skin = pictureOf(this.Data);
    this.IsLevel.text = openingOf(this.Data);
    // Stopped before the label is emptied, so a countdown for the previous entry cannot write its
    // time into this one.
    this.#countdown.stop();
    this.Time.text = '';
    const isTimed = readyAt !== undefined;
    Object.assign(this.button, isTimed ? small : whole);
    // readyAt is in milliseconds, the countdown in seconds: 90000 ahead starts it at 90, and a
    // moment already past starts it at 0.
    if (isTimed) this.#countdown.start(Math.max(0, readyAt - Date.now()) / 1000);
    if (Special === 1) void this.#shine();
    else this.#glow?.removeSelf();
  }

  /**
   * Hours are rounded down: 7300 seconds gives 2, while 3599 still goes through formatTime4.
   */
  #drawTime(seconds: number): void {
    // Neighbours are near.
    if (seconds <= 0) this.Time.text = text('common_klj');
    else if (seconds < HOUR) this.Time.text = StringHelper.formatTime4(seconds);
    else this.Time.text = text('hangup_hours', Math.floor(seconds / HOUR));
  }

  /**
   * The animation is made once per cell and kept. Its atlas is loaded only while count is 0, and
   * commitData does not wait for that.
   */
  async #shine(): Promise<void> {
    const glow = (this.#glow ??= Object.assign(new FrameAnimation(), {
      tappable: false,
      scale: 0.5,
      x: 3,
      y: -8,
    }));
    this.addChildAt(glow, 0);
    if (glow.count || (await glow.loadAtlas(GameConfig.getAnimationPath('DungeonBoxLightEffects'))))
      glow.play();
  }
}
