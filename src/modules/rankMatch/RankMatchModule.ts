import { moduleOf } from '#framework/Module';
import { RankMatchController } from './RankMatchController';
import { RankMatchModel } from './RankMatchModel';
import { RankMatchView } from './RankMatchView';

export default moduleOf('RankMatch', RankMatchModel, RankMatchView, RankMatchController);
