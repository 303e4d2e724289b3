import { moduleOf } from '#framework/Module';
import { PassController } from './PassController';
import { PassModel } from './PassModel';
import { PassView } from './PassView';

/** The battle pass. */
export default moduleOf('Pass', PassModel, PassView, PassController);
