import { moduleOf } from '#framework/Module';
import { PassGameController } from './PassGameController';
import { PassGameModel } from './PassGameModel';
import { PassGameView } from './PassGameView';

/** Passes that bosses hold in waves. */
export default moduleOf('PassGame', PassGameModel, PassGameView, PassGameController);
