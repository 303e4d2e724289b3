/*
 * Offers the training module as an example opened by itself.
 */
import { openModule } from '../../inspect/modules';
import FitnessModule from './FitnessModule';

export default {
  Fitness: () => openModule(FitnessModule),
};
