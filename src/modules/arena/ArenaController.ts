/*
 * Links the arena's model and view. `refresh` asks for the ladder, the model reports each change
 * with "changed", and the view is then marked for drawing; "rewarded" opens the reward popup
 * instead.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { ArenaModel } from './ArenaModel';
import type { ArenaView } from './ArenaView';

/** The step of the tutorial that points at a fight. */
const LESSON = 12602;

export class ArenaController extends Controller<ArenaModel, ArenaView> {
  override initialize(): void {
    const { model } = this;
    model.addEventListener('changed', this, this.onChange);
    model.addEventListener('rewarded', this, this.onRewarded);
  }

  override refresh(): void {
    this.model.doGetArena();
  }

  protected onChange(): void {
    this.view.invalidNow();
    // The model can also change while the view is not on the stage, and then the guide would have
    // nothing to point at.
    if (this.view.stage && DataManager.userValue.step_point === LESSON) GuidePopup.instance.onDelayGuide();
  }

  protected onRewarded(rewards: ResourceValue[]): void {
    RewardPopup.Show(rewards, text('arena_get'), text('arena_getreward'));
  }
}
