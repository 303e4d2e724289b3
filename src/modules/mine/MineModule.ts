import { moduleOf } from '#framework/Module';
import { MineController } from './MineController';
import { MineModel } from './MineModel';
import { MineView } from './MineView';

export default moduleOf('Mine', MineModel, MineView, MineController);
