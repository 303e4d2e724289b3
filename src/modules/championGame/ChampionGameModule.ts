import { moduleOf } from '#framework/Module';
import { ChampionGameController } from './ChampionGameController';
import { ChampionGameModel } from './ChampionGameModel';
import { ChampionGameView } from './ChampionGameView';

export default moduleOf('ChampionGame', ChampionGameModel, ChampionGameView, ChampionGameController);
