import { moduleOf } from '#framework/Module';
import { TemperamentController } from './TemperamentController';
import { TemperamentModel } from './TemperamentModel';
import { TemperamentView } from './TemperamentView';

/** Battle formations that make all heroes stronger. */
export default moduleOf('Temperament', TemperamentModel, TemperamentView, TemperamentController);
