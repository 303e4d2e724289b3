import { Module } from '#framework/Module';
import { CheckInController } from './CheckInController';
import { CheckInModel } from './CheckInModel';
import { CheckInView } from './CheckInView';

/** Signing in every day. */
export default class CheckInModule extends Module<'CheckIn', CheckInModel, CheckInView, CheckInController> {
  constructor() {
    super('CheckIn');
  }

  protected override make() {
    return {
      model: new CheckInModel(),
      view: CheckInView.create<CheckInView>(),
      controller: new CheckInController(),
    };
  }
}
