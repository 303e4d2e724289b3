/*
 * Exports what symbolsIn makes of JsonFood and its `head_icon` column.
 */
import JsonFood from '../../tables/JsonFood';
import { symbolsIn } from '../kit/symbols';

export default symbolsIn(JsonFood, 'head_icon');
