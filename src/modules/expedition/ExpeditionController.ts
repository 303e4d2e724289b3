import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { ResourceValue } from '#data/messages/common';
import { Controller } from '#framework/Controller';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import type { ExpeditionModel } from './ExpeditionModel';
import type { ExpeditionView } from './ExpeditionView';

export class ExpeditionController extends Controller<ExpeditionModel, ExpeditionView> {
  override initialize(): void {
    this.view.hear(this.model, 'changed', this.view.invalidNow);
    this.view.hear(GlobalModel.instance, 'ForMationEvent', this.view.invalidNow);
    this.model.addEventListener('collected', this, this.showRewards);
  }

  override refresh(): void {
    this.view.invalidNow();
    this.model.doHeroExpedition();
  }

  protected showRewards(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('arena_get'), text('arena_getreward'));
  }
}
