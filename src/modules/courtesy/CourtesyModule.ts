import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { CourtesyController } from './CourtesyController';
import { CourtesyView } from './CourtesyView';

/** The hub of daily tasks, passes and activities. */
export default moduleOf('Courtesy', Model, CourtesyView, CourtesyController);
