import { moduleOf } from '#framework/Module';
import { ExpeditionController } from './ExpeditionController';
import { ExpeditionModel } from './ExpeditionModel';
import { ExpeditionView } from './ExpeditionView';

/** Heroes are sent on errands, for hours. */
export default moduleOf('Expedition', ExpeditionModel, ExpeditionView, ExpeditionController);
