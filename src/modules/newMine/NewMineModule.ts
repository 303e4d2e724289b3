import { SitesController } from '#controls/sites/SitesController';
import { moduleOf } from '#framework/Module';
import { NewMineModel } from './NewMineModel';
import { NewMineView } from './NewMineView';

/** The veins: players mine them, and raid those of others. (`mine` are mines that are held.) */
export default moduleOf('NewMine', NewMineModel, NewMineView, SitesController);
