import { moduleOf } from '#framework/Module';
import { CompetitionController } from './CompetitionController';
import { CompetitionModel } from './CompetitionModel';
import { CompetitionView } from './CompetitionView';

/** Seven days of contests among the players of a server. */
export default moduleOf('SevenDayCompetition', CompetitionModel, CompetitionView, CompetitionController);
