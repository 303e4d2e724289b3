import { SitesController } from '#controls/sites/SitesController';
import { moduleOf } from '#framework/Module';
import { GranaryModel } from './GranaryModel';
import { GranaryView } from './GranaryView';

export default moduleOf('Granary', GranaryModel, GranaryView, SitesController);
