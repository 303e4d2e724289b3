import { Controller } from '#framework/Controller';
import type { FitnessModel } from './FitnessModel';
import type { FitnessView } from './FitnessView';

export class FitnessController extends Controller<FitnessModel, FitnessView> {
  override initialize(): void {
    const { model, view } = this;
    view.hear(model, 'changed', view.invalidNow);
    view.hear(model, 'trained', view.showTrained);
    view.hear(model, 'refused', view.stop);
  }

  override refresh(): void {
    this.view.stop();
    this.model.doFitness();
  }
}
