/*
 * Exports what symbolsIn makes of JsonSkill and its `skill_icon` column.
 */
import JsonSkill from '../../tables/JsonSkill';
import { symbolsIn } from '../kit/symbols';

export default symbolsIn(JsonSkill, 'skill_icon');
