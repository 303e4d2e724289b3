import { moduleOf } from '#framework/Module';
import { ExploreController } from './ExploreController';
import { ExploreModel } from './ExploreModel';
import { ExploreView } from './ExploreView';

/** Silver is levied in the country. */
export default moduleOf('Explore', ExploreModel, ExploreView, ExploreController);
