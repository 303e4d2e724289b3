// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult } from './common';

export interface FoodInfoResponse extends Message {
  actionResult?: ActionResult;
  items: FoodValue[];
}
export const FoodInfoResponse = /* @__PURE__ */ messageClass<FoodInfoResponse>(
  'com.data.vo.food.FoodInfoResponse',
  '!actionResult@ *items@',
  () => [ActionResult, FoodValue],
);

export interface FoodValue extends Message, Optional<'pid' | 'foodId' | 'num'> {
  pid: number;
  foodId: number;
  num: number;
}
export const FoodValue = /* @__PURE__ */ messageClass<FoodValue>(
  'com.data.vo.food.FoodValue',
  'pid foodId num',
);
