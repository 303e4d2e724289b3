/*
 * Connects the contest screen with its model. A refresh looks up the activity, hands its keys and
 * day to the model and then requests that day. What comes back travels through the model's events,
 * which redraw the view or announce the end. Removing the view clears both sides.
 */
import { Controller } from '#framework/Controller';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { CompetitionModel } from './CompetitionModel';
import type { CompetitionView } from './CompetitionView';

const ACTIVITY = 1064;

export class CompetitionController extends Controller<CompetitionModel, CompetitionView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('removed', this, this.onViewRemove);
    view.hear(GlobalModel.instance, 'gained', this.refresh, this);
    model.addEventListener('accSevenConTestInfoUpSuu', view, view.invalidNow);
    model.addEventListener('accSevenConTestInfoEnd', view, view.endAcc);
  }

  /** The activity names the day to open at; later the player has chosen one. */
  override refresh(): void {
    const { model } = this;
    const entry = DataManager.PuList?.findLast(({ activityId }) => activityId === ACTIVITY);
    const { pid = 0, activityId = 0, isTotal = 0, ctime = 0 } = entry ?? {};
    // Day 0 means that none is chosen yet: with `days` 0 and `ctime` 3 the model asks for day 3,
    // with `days` 5 it stays on 5. The keys and the day must be stored before the request reads
    // them.
    model.pdi(pid, activityId, isTotal, model.days || ctime);
    model.doAccSevenConTestInfo(model.days);
  }

  protected onViewRemove(): void {
    this.view.clear();
    this.model.clear();
  }
}
