import { moduleOf } from '#framework/Module';
import { PassGameController } from './PassGameController';
import { PassGameModel } from './PassGameModel';
import { PassGameView } from './PassGameView';

export default moduleOf('PassGame', PassGameModel, PassGameView, PassGameController);
