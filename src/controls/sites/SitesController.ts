/*
 * Joins the sites' model to their view: changes redraw the view, and raids and collected goods
 * open the reward popup. Each refresh asks for the player's info and for the rivals separately.
 */
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import { RewardPopup } from '../rewards/RewardPopup';
import type { SitesModel } from './SitesModel';
import type { SitesView } from './SitesView';

export class SitesController extends Controller<SitesModel, SitesView> {
  override initialize(): void {
    this.view.hear(this.model, 'changed', this.view.invalidNow);
    this.model.addEventListener('raided', this, this.onRaided);
    this.model.addEventListener('collected', this, this.showRewards);
  }

  override refresh(): void {
    this.model.ask();
    this.model.askForRivals();
  }

  /**
   * A failed raid arrives with an empty list. The new info is asked for just while the view is on
   * the stage.
   */
  protected onRaided(values: ResourceValue[]): void {
    this.showRewards(values);
    if (this.view.stage) this.model.ask();
  }

  protected showRewards(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('mail_get'), text('mail_getreward'));
  }
}
