/*
 * Connects the model of the daily dungeons with their window. Entering, gains reported by
 * GlobalModel and finished sweeps all lead to a fresh request, and its reply comes back as
 * "changed", which redraws the window.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { timer } from '#engine/Timer';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { DailyTreasureModel } from './DailyTreasureModel';
import type { DailyTreasureView } from './DailyTreasureView';

const guides: readonly number[] = [12102, 12202, 12302, 12402, 13102];
const DRAWN = 50;

export class DailyTreasureController extends Controller<DailyTreasureModel, DailyTreasureView> {
  override initialize(): void {
    const { model, view } = this;
    model.addEventListener('changed', this, this.onChange);
    model.addEventListener('swept', this, this.onSwept);
    view.hear(GlobalModel.instance, 'gained', this.refresh, this);
    view.addEventListener('removed', this, () => timer.clear(this, this.guide));
  }

  override refresh(): void {
    this.model.doDailyTreasure();
  }

  protected onChange(): void {
    this.view.invalidNow();
    // The guide runs 50 milliseconds after the redraw is asked for, and only if the window is on
    // stage; removing the window cancels it.
    if (this.view.stage) timer.once(DRAWN, this, this.guide);
  }

  protected onSwept(rewards: ResourceValue[]): void {
    RewardPopup.Show(rewards, text('dailyTreasure_sdsu'), text('dailyTreasure_sdjl'));
    // A sweep reply brings only rewards, so the tries left have to be asked for again.
    this.model.doDailyTreasure();
  }

  protected guide(): void {
    // Other steps of the guide are left alone.
    if (guides.includes(DataManager.userValue.step_point)) GuidePopup.instance.onDelayGuide();
  }
}
