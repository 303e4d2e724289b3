/*
 * Exports what symbolsIn makes of JsonFuShi and its `head_icon` column.
 */
import JsonFuShi from '../../tables/JsonFuShi';
import { symbolsIn } from '../kit/symbols';

export default symbolsIn(JsonFuShi, 'head_icon');
