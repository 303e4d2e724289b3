import { Module } from '#framework/Module';
import { SevenDayController } from './SevenDayController';
import { SevenDayModel } from './SevenDayModel';
import { SevenDayView } from './SevenDayView';

/** The carnival of the first seven days. */
export default class SevenDayModule extends Module<
  'SevenDayCarnival',
  SevenDayModel,
  SevenDayView,
  SevenDayController
> {
  constructor() {
    super('SevenDayCarnival');
  }

  protected override make() {
    return {
      model: new SevenDayModel(),
      view: SevenDayView.create<SevenDayView>(),
      controller: new SevenDayController(),
    };
  }
}
