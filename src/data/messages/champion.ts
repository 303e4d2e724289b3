// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';

export interface PushPinnacleSettInfo extends Message, Optional<'rank' | 'matchNum' | 'winNum'> {
  rank: number;
  matchNum: number;
  winNum: number;
}
export const PushPinnacleSettInfo = /* @__PURE__ */ messageClass<PushPinnacleSettInfo>(
  'com.data.vo.champion.PushPinnacleSettInfo',
  'rank matchNum winNum',
);
