import { HallController } from '#controls/hall/hall';
import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { PlayView } from './PlayView';

export default moduleOf('Play', Model, PlayView, HallController);
