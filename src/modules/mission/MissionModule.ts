import { moduleOf } from '#framework/Module';
import { MissionController } from './MissionController';
import { MissionModel } from './MissionModel';
import { MissionView } from './MissionView';

/** Daily tasks and achievements. */
export default moduleOf('Mission', MissionModel, MissionView, MissionController);
