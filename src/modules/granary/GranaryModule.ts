import { SitesController } from '#controls/sites/SitesController';
import { moduleOf } from '#framework/Module';
import { GranaryModel } from './GranaryModel';
import { GranaryView } from './GranaryView';

/** The altars: players build them, and raid those of others. */
export default moduleOf('Granary', GranaryModel, GranaryView, SitesController);
