/*
 * Ties the halo model to its view. Opening the screen asks for the present step, and the model's
 * events lead to a redraw, to a move on the ladder or to a reward popup. After a blessing the
 * ladder waits until that popup is closed; the model already holds the new step by then.
 */
import { LoadBar1 } from '#controls/dialogs/LoadBar1';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import { text } from '#helpers/text';
import type { HaloModel } from './HaloModel';
import type { HaloView } from './HaloView';

export class HaloController extends Controller<HaloModel, HaloView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('added', this, () => returnPath.arrive('Halo'));
    // returnPath is passed as the caller too, so that leave runs with its own object as this.
    view.addEventListener('removed', returnPath, returnPath.leave);
    model.addEventListener('getHaloSuccesEvent', view, view.invalidNow);
    model.addEventListener('getHaloStartTopSuccesEvent', view, view.move);
    model.addEventListener('getHaloStartSuccesEvent', this, this.onBlessed);
  }

  override refresh(): void {
    // A blessing whose answer was lost with the connection holds nobody up.
    LoadBar1.Hide();
    this.model.doGetHalo();
  }

  /** First the player sees what came, then where the next blessing begins. */
  protected onBlessed(ids: number[]): void {
    // Each id becomes a value with num 1, so a halo drawn twice is handed over as two values.
    const values = ids.map((id) => new ResourceValue({ bid: ResourceType.GenuineEnergyBid, id, num: 1 }));
    RewardPopup.Show(values, text('halo_get'), text('halo_getitems'), { closed: () => this.view.move() });
  }
}
