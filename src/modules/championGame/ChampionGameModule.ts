import { moduleOf } from '#framework/Module';
import { ChampionGameController } from './ChampionGameController';
import { ChampionGameModel } from './ChampionGameModel';
import { ChampionGameView } from './ChampionGameView';

/** The championship: every season the best players meet in rounds that all can watch and bet on. */
export default moduleOf('ChampionGame', ChampionGameModel, ChampionGameView, ChampionGameController);
