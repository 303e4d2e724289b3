import { Module } from '#framework/Module';
import { CompetitionController } from './CompetitionController';
import { CompetitionModel } from './CompetitionModel';
import { CompetitionView } from './CompetitionView';

/** Seven days of contests among the players of a server. */
export default class CompetitionModule extends Module<
  'SevenDayCompetition',
  CompetitionModel,
  CompetitionView,
  CompetitionController
> {
  constructor() {
    super('SevenDayCompetition');
  }

  protected override make() {
    return {
      model: new CompetitionModel(),
      view: CompetitionView.create<CompetitionView>(),
      controller: new CompetitionController(),
    };
  }
}
