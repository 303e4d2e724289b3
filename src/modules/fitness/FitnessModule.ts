import { moduleOf } from '#framework/Module';
import { FitnessController } from './FitnessController';
import { FitnessModel } from './FitnessModel';
import { FitnessView } from './FitnessView';

/** The training ground, where all heroes grow together. */
export default moduleOf('Fitness', FitnessModel, FitnessView, FitnessController);
