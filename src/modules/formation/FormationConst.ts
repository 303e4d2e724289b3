/*
 * Names the formation's requests and events in one table and derives from it the type of what each
 * event carries. Values that end in "Event" are picked out as event names; those listed in Telling
 * get the values given there, and the others carry nothing. A new event constant with that ending
 * is therefore typed by itself, and needs an entry in Telling only if it carries something.
 */
import type { ResourceValue } from '#data/messages/common';
import type {
  HeroEvolveRequest,
  HeroEvolveResponse,
  HeroLevelUpRequest,
  HeroLevelUpResponse,
  HeroReliveNextRequest,
  HeroReliveNextResponse,
  HeroUpRequest,
  HeroUpStarRequest,
  HeroUpStarResponse,
} from '#data/messages/hero';

/** Names of the formation's requests (of which `formation` in #data/addresses knows all else) and events. */
export const FormationConst = {
  DEST: 2,
  HERO_UP_REQ: 'heroUp',
  HERO_LEVEL_UP_REQ: 'heroLevelUp',
  HERO_RELIVE_UP_REQ: 'heroReliveUp',
  HERO_EQUIP_REQ: 'heroEquip',
  HERO_CHA_WASH_REQ: 'heroChaWash',
  HERO_GROWN_UP_REQ: 'heroGrownUp',
  HERO_INTIMACY_UP_REQ: 'heroIntimacyUp',
  HERO_EVOLVE_REQ: 'heroEvolveUp',
  HERO_TEAM_CHANGE_REQ: 'heroTeamChange',
  HERO_TEAM_NAME_REQ: 'heroTeamName',
  HERO_TEAM_UNLOCK_REQ: 'heroTeamUnlock',
  HERO_TEAM_POS_REQ: 'heroTeamPos',
  HERO_HALO_REQ: 'heroHalo',
  HERO_STONE_FUSHI_REQ: 'heroStoneFuShi',
  HERO_LEVEL_UP_RATE_REQ: 'heroLevelUpRate',
  HERO_RELIVE_NEXT_REQ: 'heroReliveNextUp',
  HERO_UP_STARREW_REQ: 'heroUpStarRewUp',
  HERO_RELIFE_REQ: 'heroRelifeReq',
  HERO_RELIFE_BACK_REQ: 'heroRelifeBackReq',
  HERO_WEAPON_REQ: 'heroWeaponReq',
  HERO_DHARM_REQ: 'herodharmReq',
  HERO_FETISH_REQ: 'heroFetishReq',
  HERO_MOUNT_REQ: 'heroMountReq',
  HERO_EQUIP_ONE_LEVEL_REQ: 'heroEquipOneLevel',

  HERO_UP_SUCCESS_EVENT: 'heroUpSuccessEvent',
  HERO_LEVEL_UP_SUCCESS_EVENT: 'heroLevelUpSuccessEvent',
  HERO_LEVEL_UP_RATE_SUCCESS_EVENT: 'heroLevelUpRateSuccessEvent',
  HERO_LEVEL_UP_FAIL_EVENT: 'heroLevelUpFailEvent',
  HERO_RELIVE_UP_SUCCESS_EVENT: 'heroReliveUpSuccessEvent',
  HERO_RELIVE_NEXT_SUCCESS_EVENT: 'heroReliveNextSuccessEvent',
  HERO_EQUIP_SUCCESS_EVENT: 'heroEquipSuccessEvent',
  HERO_EQUIP_ONE_LEVEL_EVENT: 'heroEquipOneLevelSuccessEvent',
  HERO_EQUIP_CHA_WASH_EVENT: 'heroChaWashSuccessEvent',
  HERO_EQUIP_GROWN_UP_EVENT: 'heroGrownUpSuccessEvent',
  HERO_HERO_INTIMACY_UP_EVENT: 'heroIntimacyUpSuccessEvent',
  HERO_HERO_EVOLVE_EVENT: 'heroEvolveSuccessEvent',
  HERO_EVOLVED_EVENT: 'heroEvolvedEvent',
  HERO_UP_STARREW_EVENT: 'heroUpStarRewUpEvent',
  HERO_RELIFE_EVENT: 'heroRelifeEvent',
  HERO_TEAM_CHANGE_SUCCESS_EVENT: 'heroTeamChangeSuccessEvent',
  HERO_TEAM_NAME_SUCCESS_EVENT: 'heroTeamNameSuccessEvent',
  HERO_TEAM_UNLOCK_SUCCESS_EVENT: 'heroTeamUnlockSuccessEvent',
  HERO_TEAM_POS_SUCCESS_EVENT: 'heroTeamPosSuccessEvent',
  HERO_STONE_FUSHI_SUCCESS_EVENT: 'heroStoneFuShiSuccessEvent',
  HERO_HALO_SUCCESS_EVENT: 'heroHaloSuccessEvent',
  HERO_HALO_UNLOAD_SUCCESS_EVENT: 'heroHaloUnloadSuccessEvent',
  HERO_WEAPON_EVENT: 'heroWeaponEvent',
  HERO_DHARM_EVENT: 'herodharmEvent',
  HERO_FETISH_EVENT: 'heroFetishEvent',
  HERO_MOUNT_EVENT: 'heroMountEvent',
  HERO_NO_RLEVEL: 'heroNoRlevel',
} as const;

/**
 * The match is on the values, not on the keys: 'heroUpSuccessEvent' is taken, while 'heroUp',
 * 'heroNoRlevel' and the number 2 are left out. It depends on the table being const, since plain
 * strings would leave nothing to extract.
 */
type Event = Extract<(typeof FormationConst)[keyof typeof FormationConst], `${string}Event`>;

/** What the events carry that say more than their name. */
interface Telling {
  heroUpSuccessEvent: [request: HeroUpRequest];
  /** A preview only tells what the next level would bring. */
  heroLevelUpSuccessEvent: [isPreview: boolean, reply: HeroLevelUpResponse, request?: HeroLevelUpRequest];
  /**
   * Carries the reply and request for stars, although its name speaks of evolving; the types for
   * evolving belong to heroEvolvedEvent.
   */
  heroEvolveSuccessEvent: [isPreview: boolean, reply: HeroUpStarResponse, request: HeroUpStarRequest];
  /** The hero in its next form; a preview only shows it. */
  heroEvolvedEvent: [reply: HeroEvolveResponse, request: HeroEvolveRequest];
  /**
   * Listeners get the list of returned resources along with the pid, so they can show it without
   * asking for it.
   */
  heroReliveUpSuccessEvent: [pid: number, returned: ResourceValue[]];
  heroReliveNextSuccessEvent: [reply: HeroReliveNextResponse, request: HeroReliveNextRequest];
  heroUpStarRewUpEvent: [pid: number, returned: ResourceValue[]];
  heroRelifeEvent: [pid: number, returned: ResourceValue[]];
  /**
   * Only the pid comes along, so a listener has to take the new values from elsewhere.
   */
  heroGrownUpSuccessEvent: [pid: number];
  heroIntimacyUpSuccessEvent: [pid: number];
  heroEquipOneLevelSuccessEvent: [spentSilver: number];
  heroFetishEvent: [change: number];
  heroMountEvent: [change: number];
}

/**
 * Exclude keeps the two halves apart. Otherwise an event such as heroMountEvent would have to be a
 * tuple of one number and an empty one at the same time, which no value can be. The keys of
 * Telling must match the constants' values letter for letter: a misspelt one would count as an
 * extra event, and the real one would stay empty.
 */
export type FormationEvents = Telling & Record<Exclude<Event, keyof Telling>, []>;
