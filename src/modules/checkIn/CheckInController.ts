/*
 * Joins the sign-in calendar's model and view. refresh asks for the calendar, the model's events
 * lead to a redraw or to the view's own handling of a reward, and a refusal fetches the calendar
 * again. The model is emptied when the view leaves and when it comes back.
 */
import { GuidePopup } from '#controls/GuidePopup';
import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import { type CheckInModel, SignMode } from './CheckInModel';
import type { CheckInView } from './CheckInView';

const ADVERT = 3;

export class CheckInController extends Controller<CheckInModel, CheckInView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('removed', model, model.clean);
    // An answer may have come after the last visit.
    view.addEventListener('added', model, model.clean);
    view.addEventListener('added', view, view.clear);
    view.hear(GlobalModel.instance, 'monthlyBuyCard', this.redraw, this);
    view.hear(GlobalModel.instance, 'AdvertEvent', this.onAdvert, this);
    model.addEventListener('checkInUpSuccessEvent', this, this.redraw);
    model.addEventListener('signNormaUpSuccessEvent', view, view.checkInReturn);
    model.addEventListener('signNormaUpSuccessEventno', this, this.onRefused);
  }

  override refresh(): void {
    this.model.doCheckIn();
  }

  protected redraw(): void {
    this.view.invalidNow();
  }

  /** The calendar may be of yesterday. */
  protected onRefused(): void {
    GuidePopup.Hide();
    // The answer can come after the screen has closed, and then there is nothing to bring up to
    // date.
    if (this.view.stage) this.refresh();
  }

  protected onAdvert(type: number, day: unknown, success: boolean): void {
    // Adverts of other kinds and ones that failed are passed over. The day comes untyped and is
    // made a number.
    if (type === ADVERT && success) this.model.doSignNorma(Number(day), SignMode.advert);
  }
}
