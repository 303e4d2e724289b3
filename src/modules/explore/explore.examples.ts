/*
 * Offers the levy module as an example opened by itself.
 */
import { openModule } from '../../inspect/modules';
import ExploreModule from './ExploreModule';

export default {
  Explore: () => openModule(ExploreModule),
};
