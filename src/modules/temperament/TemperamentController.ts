/*
 * Passes the model's answers on to the view and has the model fetch everything on a refresh. The
 * view's "added" event sets a flag that the next full answer uses up, so the first answer can pick
 * the page while later ones redraw the page in sight.
 */
import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import type { TemperamentModel } from './TemperamentModel';
import type { TemperamentView } from './TemperamentView';

export class TemperamentController extends Controller<TemperamentModel, TemperamentView> {
  /** The first answer after an opening turns to the tactic that is in use. */
  #isOpening = false;

  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', returnPath, returnPath.leave);
    model.addEventListener('getTemperament', this, this.onUpdataTemperament);
    model.addEventListener('getStrengthtemperament', view, view.showStrengthened);
    model.addEventListener('getSelecttemperament', view, view.showSelected);
    model.addEventListener('getUnlocktemperament', view, view.showUnlocked);
  }

  override refresh(): void {
    this.model.doGetTemperament();
  }

  protected onViewStart(): void {
    returnPath.arrive('Temperament');
    this.#isOpening = true;
  }

  protected onUpdataTemperament(): void {
    if (this.#isOpening) this.view.showActive();
    else this.view.invalidNow();
    // Cleared after each full answer, so a refetch in mid-visit keeps the page that the player has
    // turned to.
    this.#isOpening = false;
  }
}
