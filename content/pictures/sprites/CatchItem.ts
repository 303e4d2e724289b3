/*
 * Exports what symbolsIn makes of JsonItemCatch and its `head_icon` column.
 */
import JsonItemCatch from '../../tables/JsonItemCatch';
import { symbolsIn } from '../kit/symbols';

export default symbolsIn(JsonItemCatch, 'head_icon');
