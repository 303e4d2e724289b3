import { Module } from '#framework/Module';
import { PassController } from './PassController';
import { PassModel } from './PassModel';
import { PassView } from './PassView';

/** The battle pass. */
export default class PassModule extends Module<'Pass', PassModel, PassView, PassController> {
  constructor() {
    super('Pass');
  }

  protected override make() {
    return { model: new PassModel(), view: PassView.create<PassView>(), controller: new PassController() };
  }
}
