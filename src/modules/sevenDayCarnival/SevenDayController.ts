/*
 * Wires the model's replies to the view and asks for the shown day. refresh, which also runs on
 * each gain, puts the activity and the day into the model before it sends the request. A claim
 * comes back with an outcome that decides between showing rewards and asking again.
 */
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { Outcome, type SevenDayModel } from './SevenDayModel';
import type { SevenDayView } from './SevenDayView';

const ACTIVITY = 1062;

export class SevenDayController extends Controller<SevenDayModel, SevenDayView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('removed', this, this.onviewRemove);
    view.hear(GlobalModel.instance, 'gained', this.refresh, this);
    model.addEventListener('accSevenCarnivalUpSuu', view, view.invalidNow);
    model.addEventListener('accSevenCarnivalUpSuuNo', view, view.closeButton);
    model.addEventListener('accSevenCarnivaGetlUpSuu', this, this.onClaimed);
  }

  /** The activity names the day to open at; later the player has chosen one. */
  override refresh(): void {
    const { model } = this;
    const entry = DataManager.PuList?.findLast(({ activityId }) => activityId === ACTIVITY);
    const { pid = 0, activityId = 0, isTotal = 0, ctime = 0 } = entry ?? {};
    // A chosen day wins over ctime: with sDay 5 and ctime 3 day 5 stays, with sDay 0 day 3 is
    // taken.
    model.pdi(pid, activityId, isTotal, model.sDay || ctime);
    model.doAccSevenCarnival(model.sDay);
  }

  protected onviewRemove(): void {
    this.view.clear();
    // This puts sDay back to 0, so a reply for the old day that is still on its way gets dropped.
    this.model.clear();
  }

  protected onClaimed(rewards: readonly ResourceValue[], outcome: number): void {
    // For the two sets the outcome is the set's own kind, so the numbers of Outcome and SetKind
    // have to agree.
    if (outcome === Outcome.rewards) this.view.rewReturn(rewards);
    else if (outcome === Outcome.askAgain) this.model.doAccSevenCarnival(this.model.sDay);
  }
}
