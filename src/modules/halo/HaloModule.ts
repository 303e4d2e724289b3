import { moduleOf } from '#framework/Module';
import { HaloController } from './HaloController';
import { HaloModel } from './HaloModel';
import { HaloView } from './HaloView';

/** Blessing halos. */
export default moduleOf('Halo', HaloModel, HaloView, HaloController);
