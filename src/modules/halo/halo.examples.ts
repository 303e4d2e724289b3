/*
 * Opens the halo screen as an example, with no further preparation.
 */
import { openModule } from '../../inspect/modules';
import HaloModule from './HaloModule';

export default {
  Halo: () => openModule(HaloModule),
};
