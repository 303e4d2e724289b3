/*
 * Ties the model's events to the view and requests the info on refresh. "arrived" goes through
 * show, which may take over the server's difficulty before it redraws, while "changed" just
 * redraws.
 */
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import type { PassGameModel } from './PassGameModel';
import type { PassGameView } from './PassGameView';

export class PassGameController extends Controller<PassGameModel, PassGameView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('arrived', view, view.show);
    model.addEventListener('changed', view, view.invalidNow);
    model.addEventListener('swept', this, this.onSwept);
  }

  /** Whoever comes back sees the difficulty that was open; a new visit begins where the server says. */
  override refresh(): void {
    this.model.doPassBattleGetInfo(this.view.selected);
  }

  /**
   * The model stores the remaining attempts before it dispatches, so this redraw already has the
   * new number.
   */
  protected onSwept(rewards: ResourceValue[]): void {
    this.view.invalidNow();
    RewardPopup.Show(rewards, text('passgame_kstf'), text('passgame_hdyxwp'));
  }
}
