import { SitesController } from '#controls/sites/SitesController';
import { moduleOf } from '#framework/Module';
import { NewMineModel } from './NewMineModel';
import { NewMineView } from './NewMineView';

export default moduleOf('NewMine', NewMineModel, NewMineView, SitesController);
