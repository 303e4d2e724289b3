/*
 * Exports what symbolsIn makes of JsonItemArm and its `head_icon` column.
 */
import JsonItemArm from '../../tables/JsonItemArm';
import { symbolsIn } from '../kit/symbols';

export default symbolsIn(JsonItemArm, 'head_icon');
