// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';

/**
 * The outcome that replies in the other message files carry as `actionResult`. A field marked # in
 * the layout, such as `gold`, is typed as possibly undefined, while a plain one such as `exp` is
 * not: check the former before calculating with it.
 */
export interface ActionResult extends Message, Optional<'gold' | 'silver' | 'orders' | 'exp' | 'maxExp' | 'level' | 'coldTime'> {
  status: number;
  result: boolean;
  /**
   * Marked ! in the layout, yet its type still admits undefined, so a reader has to handle that.
   */
  msg?: string;
  gold?: number;
  silver?: number;
  orders?: number;
  exp: number;
  maxExp: number;
  level?: number;
  coldTime?: number;
}
/**
 * The second type argument pairs the two properties whose names the layout spells with an
 * underscore. It is erased when compiled, so a renamed field needs both the pair and the string
 * changed.
 */
export const ActionResult = /* @__PURE__ */ messageClass<ActionResult, { maxExp: 'max_exp'; coldTime: 'cold_time' }>(
  'com.data.vo.ActionResult',
  '!status !result? !msg$ gold# silver# orders# exp max_exp level# cold_time#',
);

export interface ResourceValue extends Message, Optional<'tid' | 'bid' | 'ctype' | 'id' | 'num' | 'heroName'> {
  tid: number;
  bid: number;
  ctype?: string;
  id: number;
  num: number;
  heroName?: string;
}
export const ResourceValue = /* @__PURE__ */ messageClass<ResourceValue>(
  'com.data.vo.ResourceValue',
  'tid bid ctype$ id num heroName$',
);

export interface RoleValue extends Message, Optional<'id' | 'nickname' | 'level' | 'sex' | 'fashionId' | 'battleNum' | 'familyName' | 'familyPlace' | 'vip' | 'herosId' | 'latlng' | 'serverId' | 'curTitle'> {
  id: number;
  nickname?: string;
  level: number;
  sex: number;
  fashionId: number;
  battleNum?: number;
  familyName?: string;
  familyPlace: number;
  vip: number;
  herosId?: string;
  latlng?: string;
  serverId: number;
  curTitle: number;
}
export const RoleValue = /* @__PURE__ */ messageClass<RoleValue, { familyName: 'family_name'; familyPlace: 'family_place' }>(
  'com.data.vo.RoleValue',
  'id nickname$ level sex fashionId battleNum# family_name$ family_place vip herosId$ latlng$ serverId curTitle',
);
