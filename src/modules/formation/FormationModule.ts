import { Module } from '#framework/Module';
import { FormationModel } from './FormationModel';

/** Teams and the training of heroes. Its model is there from the start, since other features ask it. */
export default class FormationModule extends Module<'Formation', FormationModel> {
  constructor() {
    super('Formation');
  }

  protected make() {
    return { model: new FormationModel() };
  }
}
