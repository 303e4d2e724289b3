import { moduleOf } from '#framework/Module';
import { GashaponController } from './GashaponController';
import { GashaponModel } from './GashaponModel';
import { GashaponView } from './GashaponView';

/** Drawing heroes and equipment. */
export default moduleOf('Gashapon', GashaponModel, GashaponView, GashaponController);
