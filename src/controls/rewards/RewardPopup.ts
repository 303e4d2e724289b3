import type { ResourceValue } from '#data/messages/common';
import { ease } from '#engine/Ease';
import { sound } from '#engine/Sound';
import { animation, box, dialog, image } from '#engine/layout';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import { type PopupEffect, viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { mergeRewards } from '#helpers/rewards';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { UICustomEffect } from '#managers/UICustomEffect';
import { GuidePopup } from '../GuidePopup';
import { fit } from '../items/itemCell';
import { brushText, closeHint, ground, kit, paperText } from '../kit';
import { whenUnoccupied } from '../page';
import { popup } from '../Popup';
import { showPopup } from '../popups';
import { rewardList, showRewards } from './rewardList';

/** Above and below the rows. */
const AROUND = 130;
const ROOM_FOR_TITLE = 110;

/** After it has grown, it stays for so long before a tap can close it. */
const GLANCE = 200;

/** Taps until then were meant for what stood there before: the player has not seen the rewards yet. */
const growAndStay: PopupEffect = (view, done) => {
  view.tappable = false;
  const seen = (): void => {
    view.tappable = undefined;
    done();
  };
  UICustomEffect.scalePopupEffect(view, () => Tween.to(view, { alpha: 1 }, GLANCE, ease.linear, seen));
};

/** The steps of the tutorial that wait for rewards to be shown, and to be closed. */
const steps = { shown: 10202, closed: 10203 };

interface RewardOptions {
  /** Runs when the player has closed it. */
  closed?: () => void;
  /** Opens the notice of a new level afterwards, which shows this old one. */
  isOpen?: boolean;
  isLevel?: number;
  /** The step at which the tutorial goes on when it has waited for the gift of a new level. */
  guideId?: number;
  /** The story of the player's rank follows. */
  isTarget?: boolean;
}

/** Shows what the player has received. A tap anywhere closes it. */
export class RewardPopup extends popup(
  viewOf(
    dialog(
      'RewardPopup',
      { width: 640, height: 1136 },
      box(
        'CloseBg',
        { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
        box(
          'BoxImg',
          { width: 540, centerX: 0, centerY: 0 },
          image('Rays', {
            skin: kit('rays'),
            width: 620,
            height: 620,
            anchorX: 0.5,
            anchorY: 0.5,
            centerX: 0,
            top: -350,
          }),
          ground('panel'),
          brushText('RewardTitle', {
            centerX: 0,
            top: -76,
            fontSize: 72,
            color: '#ffe08a',
            stroke: 6,
            strokeColor: '#7a1a0c',
          }),
          paperText('RewardText', {
            left: 40,
            right: 40,
            top: 44,
            fontSize: 24,
            align: 'center',
            wrap: true,
          }),
          rewardList({ bottom: 40 }),
          closeHint('CloseTips'),
        ),
      ),
      animation('Turn', {
        tracks: {
          Rays: {
            rotation: [
              [0, 0],
              [1800, 360],
            ],
          },
        },
      }),
    ),
  ),
  { opening: growAndStay, closing: false, closedBy: ['CloseBg'], outlasts: true },
) {
  static Show(
    values: readonly ResourceValue[] | undefined,
    title = '',
    text = '',
    options: RewardOptions = {},
  ) {
    if (!values?.length) return;
    GlobalModel.instance.isTarget = options.isTarget ?? false;
    // A late answer may take the place of the present for a new level, whose notice still follows.
    const { isOpen = false, isLevel = 0 } = this.current()?.Data.options ?? {};
    if (isOpen) Object.assign(options, { isOpen, isLevel });
    this.open({ values: mergeRewards(values), title, text, options });
  }
  /** For what comes by itself, such as a late payment: the player reads it after what is open now. */
  static ShowNext(values: readonly ResourceValue[], title: string, text: string): void {
    const open = this.current();
    if (!open) {
      this.Show(values, title, text);
      return;
    }
    const next = (): void => this.ShowNext(values, title, text);
    // What follows from closing it comes first.
    open.once('removed', next, () => timer.once(0, next, next));
  }
  /** Lets the open popup lead to the notice of a new level. */
  static instance(isLevel = 0, isOpen = false): RewardPopup | undefined {
    const shown = this.current();
    if (shown) Object.assign(shown.Data.options, { isLevel, isOpen });
    return shown;
  }
  declare Data: { values: ResourceValue[]; title: string; text: string; options: RewardOptions };

  override initUI(): void {
    this.Turn.play(0, true);
  }

  override commitData(): void {
    const { values, title, text } = this.Data;
    this.RewardTitle.text = title;
    fit(this.RewardTitle, 560, [72, 36]);
    this.RewardText.text = text;
    this.BoxImg.height = showRewards(this.RewardList, values) + AROUND;
    this.BoxImg.centerY = CustomPopUpManager.isShown('MapPopup') ? this.#aboveMap() : 0;
    if (DataManager.userValue.step_point === steps.shown) GuidePopup.instance.onDelayGuide();
    sound.playSound(GameConfig.getSoundPath('levelup'));
  }

  override close(): void {
    const { options } = this.Data;
    if (DataManager.userValue.step_point === steps.closed) {
      if (GuidePopup.instance.isShow) GuidePopup.instance.onDelayGuide();
      else GuidePopup.Hide();
    }
    super.close();
    options.closed?.();
  }

  /** Also runs when a feature takes it away. */
  override hide(): void {
    if (!this.isOpen) return;
    const { isOpen, isLevel = 0 } = this.Data.options;
    this.#tellStory();
    super.hide();
    if (!isOpen) return;
    speaker.hideMap();
    // A question may come first, which leads to a fight.
    whenUnoccupied(() => void showPopup('UpgradeMainPopup', isLevel));
  }

  #tellStory(): void {
    const { instance } = GlobalModel;
    const { guideId } = this.Data.options;
    if (instance.isFbMax) {
      instance.isFbMax = false;
      if (!guideId) return;
      GuidePopup.Hide();
      GuidePopup.Show(guideId);
    } else if (instance.isTarget) {
      instance.isTarget = false;
      void showPopup('PlotPopup', [2, DataManager.officerLevel]);
    }
  }

  /** The world map fills the lower part of the screen. */
  #aboveMap(): number {
    const highest = (this.height - this.BoxImg.height) / 2 - ROOM_FOR_TITLE;
    return -Math.min(375, highest);
  }
}
