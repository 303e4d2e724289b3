/*
 * Ties the mine model's events to the view and to popups. A change redraws the window, while an
 * attempt to take a mine or a departure from one gives feedback and then has the page asked for
 * again.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { sound } from '#engine/Sound';
import { Controller } from '#framework/Controller';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { GameConfig } from '#managers/GameConfig';
import type { MineModel } from './MineModel';
import { MineSeePopup } from './MineSeePopup';
import type { MineView } from './MineView';

export class MineController extends Controller<MineModel, MineView> {
  override initialize(): void {
    const { model, view } = this;
    view.hear(model, 'changed', view.invalidNow);
    model.addEventListener('tried', this, this.onTried);
    model.addEventListener('left', this, this.onLeft);
  }

  override refresh(): void {
    // Comes before the view asks, because it clears isTold and any waiting action; afterwards it
    // could wipe out what the asking had just set.
    this.model.beginVisit();
    this.view.ask();
  }

  protected onTried(won: boolean): void {
    // A failed attempt gets no message here, but the page is still renewed, since the mine may
    // have changed hands.
    if (won) {
      sound.playSound(GameConfig.getSoundPath('normal_button'));
      speaker.toast(text('mine_snatchsuccess'));
    }
    this.#lookAnew();
  }

  protected onLeft(gains: ResourceValue[]): void {
    RewardPopup.Show(gains, text('mine_get'), text('mine_getreward'));
    this.#lookAnew();
  }

  /**
   * The popup goes first, as the mine it shows may be out of date. Answers can arrive after the
   * window has left the stage, and then nothing is asked.
   */
  #lookAnew(): void {
    MineSeePopup.Hide();
    if (this.view.stage) this.view.ask();
  }
}
