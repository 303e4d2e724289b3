import { goOnAt } from '#controls/GuidePopup';
import { Controller } from '#framework/Controller';
import { GlobalModel } from '#managers/GlobalModel';
import type { FitnessModel } from './FitnessModel';
import type { FitnessView } from './FitnessView';

export class FitnessController extends Controller<FitnessModel, FitnessView> {
  override initialize(): void {
    const { model, view } = this;
    view.hear(model, 'changed', view.invalidNow);
    view.hear(model, 'trained', view.showTrained);
    view.hear(model, 'refused', view.stop);
    // Floors that are won above it bring stars.
    view.hear(GlobalModel.instance, 'gained', model.doFitness, model);
  }

  override refresh(): void {
    this.view.stop();
    this.model.doFitness();
    // The way here may be a step of its own.
    goOnAt(11102);
    goOnAt(11103);
  }
}
