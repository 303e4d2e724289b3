import { moduleOf } from '#framework/Module';
import { RankMatchController } from './RankMatchController';
import { RankMatchModel } from './RankMatchModel';
import { RankMatchView } from './RankMatchView';

/** Ranked matches against players of the same level. */
export default moduleOf('RankMatch', RankMatchModel, RankMatchView, RankMatchController);
