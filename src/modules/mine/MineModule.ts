import { moduleOf } from '#framework/Module';
import { MineController } from './MineController';
import { MineModel } from './MineModel';
import { MineView } from './MineView';

/** Mines that players hold against each other. (`newMine` are veins.) */
export default moduleOf('Mine', MineModel, MineView, MineController);
