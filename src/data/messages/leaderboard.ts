// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../codec';
import { ActionResult, RoleValue } from './common';
import { EquipValue } from './equip';
import { GenuineValue } from './halo';
import { HeroValue } from './hero';
import { ArtifactValue, PetgodValue, StoneNewValue, StoneValue, TreasureValue } from './stone';

/**
 * characterId is marked ! in the descriptor. Fields with that mark stay out of the Optional list,
 * which is why this interface extends Message alone.
 */
export interface CheckPlayerInfoRequest extends Message {
  characterId: number;
}
export const CheckPlayerInfoRequest = /* @__PURE__ */ messageClass<CheckPlayerInfoRequest>(
  'com.data.vo.leaderboard.CheckPlayerInfoRequest',
  '!characterId',
);

export interface CheckPlayerInfoResponse extends Message, Optional<'floor' | 'arena' | 'role'> {
  actionResult?: ActionResult;
  floor: number;
  arena: number;
  role?: RoleValue;
  heros: HeroCheckInfo[];
}
/**
 * Classes are matched to the @ entries from left to right: actionResult, role, then heros. The
 * list sits in an arrow function because HeroCheckInfo is a const declared further down, and
 * reading it while this statement runs would throw a ReferenceError.
 */
export const CheckPlayerInfoResponse = /* @__PURE__ */ messageClass<CheckPlayerInfoResponse>(
  'com.data.vo.leaderboard.CheckPlayerInfoResponse',
  '!actionResult@ floor arena role@ *heros@',
  () => [ActionResult, RoleValue, HeroCheckInfo],
);

export interface HeroCheckInfo extends Message, Optional<'intimacyLevel' | 'teamPos' | 'heroValue'> {
  intimacyLevel: number;
  teamPos: number;
  heroValue?: HeroValue;
  equipValue: EquipValue[];
  genuineValue: GenuineValue[];
  stoneValue: StoneValue[];
  treasureValue: TreasureValue[];
  stonenewValue: StoneNewValue[];
  artifactValue: ArtifactValue[];
  petgodValue: PetgodValue[];
}
/**
 * The eight @ entries take their classes by order, HeroValue first and PetgodValue last.
 * intimacyLevel and teamPos carry no @, so they use no slot in the list.
 */
export const HeroCheckInfo = /* @__PURE__ */ messageClass<HeroCheckInfo>(
  'com.data.vo.leaderboard.HeroCheckInfo',
  'intimacyLevel teamPos heroValue@ *equipValue@ *genuineValue@ *stoneValue@ *treasureValue@ *stonenewValue@ *artifactValue@ *petgodValue@',
  () => [HeroValue, EquipValue, GenuineValue, StoneValue, TreasureValue, StoneNewValue, ArtifactValue, PetgodValue],
);
