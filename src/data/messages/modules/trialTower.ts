// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

/**
 * token and cpid are both listed in Optional here, unlike the token of the synthesis requests,
 * which carries a !.
 */
export interface TowerFightRequest extends Message, Optional<'floor' | 'token' | 'cpid'> {
  floor: number;
  token?: string;
  cpid?: string;
}
export const TowerFightRequest = /* @__PURE__ */ messageClass<TowerFightRequest>(
  'com.modules.trialTower.data.vo.TowerFightRequest',
  'floor token$ cpid$',
);

/**
 * Adds characterId to the fields of TowerFightRequest. A value of this type therefore has every
 * field the smaller request declares, but the two are sent under different message names.
 */
export interface TowerFightRoleRequest extends Message, Optional<'floor' | 'characterId' | 'token' | 'cpid'> {
  floor: number;
  characterId: number;
  token?: string;
  cpid?: string;
}
export const TowerFightRoleRequest = /* @__PURE__ */ messageClass<TowerFightRoleRequest>(
  'com.modules.trialTower.data.vo.TowerFightRoleRequest',
  'floor characterId token$ cpid$',
);

export interface TowerInfoResponse extends Message, Optional<'curFloor' | 'mineFLoor' | 'fightTime'> {
  actionResult?: ActionResult;
  curFloor: number;
  /**
   * The capital L is part of the property name and appears the same way in the descriptor and in
   * Optional, so a read of mineFloor does not compile.
   */
  mineFLoor: number;
  fightTime: number;
  towerRoles: TowerRoleValue[];
}
export const TowerInfoResponse = /* @__PURE__ */ messageClass<TowerInfoResponse>(
  'com.modules.trialTower.data.vo.TowerInfoResponse',
  '!actionResult@ curFloor mineFLoor fightTime *towerRoles@',
  () => [ActionResult, TowerRoleValue],
);

/**
 * One element of towerRoles in TowerInfoResponse; floorId ties the role to a floor.
 */
export interface TowerRoleValue extends Message, Optional<'floorId' | 'id' | 'nickname'> {
  floorId: number;
  id: number;
  nickname?: string;
}
export const TowerRoleValue = /* @__PURE__ */ messageClass<TowerRoleValue>(
  'com.modules.trialTower.data.vo.TowerRoleValue',
  'floorId id nickname$',
);
