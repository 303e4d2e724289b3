// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';

export interface CrusadeDamageRankInfo extends Message, Optional<'characterId' | 'serverId' | 'rank' | 'hurtNum' | 'nickName'> {
  characterId: number;
  serverId: number;
  rank: number;
  hurtNum: number;
  nickName?: string;
}
export const CrusadeDamageRankInfo = /* @__PURE__ */ messageClass<CrusadeDamageRankInfo>(
  'com.data.vo.boss.CrusadeDamageRankInfo',
  'characterId serverId rank hurtNum nickName$',
);
