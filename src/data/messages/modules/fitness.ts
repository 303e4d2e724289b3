// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

export interface FitnessResponse extends Message, Optional<'level' | 'star' | 'curAttr' | 'allAttr'> {
  actionResult?: ActionResult;
  level: number;
  star: number;
  curAttr?: string;
  allAttr?: string;
}
export const FitnessResponse = /* @__PURE__ */ messageClass<FitnessResponse>(
  'com.modules.fitness.data.vo.FitnessResponse',
  '!actionResult@ level star curAttr$ allAttr$',
  () => [ActionResult],
);
