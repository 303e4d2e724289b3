import { HallController } from '#controls/hall/hall';
import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { PlayView } from './PlayView';

/** The hall of the challenges against the game. */
export default moduleOf('Play', Model, PlayView, HallController);
