/*
 * Exports what symbolsIn makes of JsonTemperamentsFargment and its `fargment_pic` column.
 */
import JsonTemperamentsFargment from '../../tables/JsonTemperamentsFargment';
import { symbolsIn } from '../kit/symbols';

export default symbolsIn(JsonTemperamentsFargment, 'fargment_pic');
