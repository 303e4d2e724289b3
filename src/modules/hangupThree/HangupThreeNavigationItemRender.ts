import { Countdown } from '#controls/Countdown';
import { colors, ground, redDot } from '#controls/kit';
import { FrameAnimation } from '#engine/FrameAnimation';
import { box, button, dialog, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { type HomeEntry, isRed } from './entries';

const outlined = { stroke: 3, strokeColor: '#17120d', fontSize: 18, centerX: 0 } as const;

/** One entry in the lists at the screen's edges. */
export class HangupThreeNavigationItemRender extends viewOf(
  dialog(
    'HangupThreeNavigationItemRender',
    { width: 80, height: 79 },
    button(
      'button',
      { width: 58, height: 58, anchorX: 0.5, anchorY: 0.5, centerX: 0, top: 0 },
      redDot('Red'),
    ),
    label('labelname', { ...outlined, color: colors.ink.text, top: 55 }),
    label('Time', { ...outlined, color: colors.ink.good, top: 34 }),
    box(
      'IsImg',
      { width: 80, height: 26, centerX: 0, top: 18, tappable: false },
      ground('toast'),
      label('IsLevel', { fontSize: 18, color: colors.ink.soft, centerX: 0, centerY: 0 }),
    ),
  ),
) {
  declare Data: HomeEntry;
  #countdown = new Countdown(this, (seconds) => this.#drawTime(seconds));
  #glow: FrameAnimation | undefined;

  override commitData(): void {
    const { skin, label: text, readyAt, id, Special } = this.Data;
    this.button.skin = `images/City/${skin}.png`;
    this.labelname.text = text;
    this.Red.visible = isRed(this.Data);
    this.#drawLock(id);
    this.#countdown.stop();
    this.Time.text = '';
    if (readyAt !== undefined) this.#countdown.start(Math.max(0, readyAt - Date.now()) / 1000);
    if (Special === 1) void this.#shine();
    else this.#glow?.removeSelf();
  }

  #drawTime(seconds: number): void {
    this.Time.text = seconds > 0 ? StringHelper.formatTime1(seconds) : DataManager.GetLanguage('common_klj');
  }

  #drawLock(id: number): void {
    const level = DataManager.getJsonItem('JsonOpenConditions', id)?.open_point ?? 0;
    const isLocked = level > DataManager.userValue.level;
    this.IsImg.visible = isLocked;
    this.button.alpha = isLocked ? 0.55 : 1;
    if (isLocked)
      this.IsLevel.text = StringHelper.stringFormat(DataManager.GetLanguage('limitLevel_djkf'), [level]);
  }

  async #shine(): Promise<void> {
    const glow = (this.#glow ??= Object.assign(new FrameAnimation(), {
      tappable: false,
      scale: 0.8,
      x: -20,
      y: -22,
    }));
    this.addChild(glow);
    if (glow.count || (await glow.loadAtlas(GameConfig.getAnimationPath('DungeonBoxLightEffects'))))
      glow.play();
  }
}
