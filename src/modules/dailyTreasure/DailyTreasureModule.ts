import { Module } from '#framework/Module';
import { DailyTreasureController } from './DailyTreasureController';
import { DailyTreasureModel } from './DailyTreasureModel';
import { DailyTreasureView } from './DailyTreasureView';

export default class DailyTreasureModule extends Module<
  'DailyTreasure',
  DailyTreasureModel,
  DailyTreasureView,
  DailyTreasureController
> {
  constructor() {
    super('DailyTreasure');
  }

  protected override make() {
    return {
      model: new DailyTreasureModel(),
      view: DailyTreasureView.create<DailyTreasureView>(),
      controller: new DailyTreasureController(),
    };
  }
}
