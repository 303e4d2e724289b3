import { moduleOf } from '#framework/Module';
import { BattleController } from './BattleController';
import { BattleModel } from './BattleModel';
import { BattleView } from './BattleView';
import { resultScenes } from './results/screens';

/** Every battle of the game. It is there from the start, so that none is missed, and shows itself when one begins. */
export default moduleOf('Battle', BattleModel, BattleView, BattleController, { scenes: resultScenes });
