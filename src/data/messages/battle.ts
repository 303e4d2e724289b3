// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';

export interface PushPlayerBattleNumResponse extends Message, Optional<'battleNum'> {
  battleNum?: string;
}
export const PushPlayerBattleNumResponse = /* @__PURE__ */ messageClass<PushPlayerBattleNumResponse>(
  'com.data.vo.battle.PushPlayerBattleNumResponse',
  'battleNum$',
);
