/*
 * Builds battle records by hand for tests that need exact courses instead of a computed fight. A
 * Who names a hero on either side; happens describes what befalls one, course puts such events
 * into a step of the battle, and battleOf joins heroes and courses into a full record. Values
 * passed by the caller are spread last, so they replace the defaults. battleOf writes the index,
 * counting from 1, into the given course objects themselves, so one object can not serve at two
 * places.
 */
import type { Values } from '#data/codec';
import {
  BattleActionValue,
  BattleCourseValue,
  BattleHeroAttributeValue,
  BattleHeroValue,
  BattleInfoResponse,
  BattleUserValue,
} from '#data/messages/modules/battle';

/** One hero: the side's character, the hero's id and its place. */
export interface Who {
  characterId: number;
  heroId: number;
  place: number;
}
/**
 * Places may repeat between the sides, since the character's id keeps them apart: 1001 is the
 * player's, 900001 the opponent's.
 */
export const mine = (place: number, heroId = 10401): Who => ({ characterId: 1001, heroId, place });
export const foe = (place: number, heroId = 10412): Who => ({ characterId: 900_001, heroId, place });
/**
 * The leading 1 is the server id that all records here use. mine(2) gives "1-1001-10401-2".
 */
export const tid = ({ characterId, heroId, place }: Who): string => `1-${characterId}-${heroId}-${place}`;

export const happens = (to: Who, action: number, values: Values<BattleActionValue> = {}): BattleActionValue =>
  new BattleActionValue({
    serverId: 1,
    characterId: to.characterId,
    heroId: to.heroId,
    heroPos: to.place,
    action,
    ...values,
  });

/**
 * The hero who acts and the one aimed at, the number of the skill's cell, and what happens to the
 * acting and to the struck side.
 */
interface Told {
  by?: Who;
  at?: Who;
  cell?: number;
  acting?: BattleActionValue[];
  struck?: BattleActionValue[];
}

/**
 * Without by or at the spread adds nothing, so the fields of that hero keep the defaults of the
 * message.
 */
export const course = (action: number, { by, at, cell = 0, acting = [], struck = [] }: Told = {}) =>
  new BattleCourseValue({
    action,
    ...(by && {
      operServerId: 1,
      operCharacterId: by.characterId,
      atkHeroId: by.heroId,
      atkHeroPos: by.place,
    }),
    ...(at && {
      targetServerId: 1,
      targetCharacterId: at.characterId,
      targetHeroId: at.heroId,
      targetHeroPos: at.place,
    }),
    atkHeroNormalSkill: cell,
    killerUpdate: acting,
    beKillerUpdate: struck,
  });

/**
 * Full health is 1000 of 1000. An hp in attr lowers only the current health, as maxHp stands
 * outside of it.
 */
const hero = (
  { characterId, heroId, place }: Who,
  attr: Values<BattleHeroAttributeValue> = {},
): BattleHeroValue =>
  new BattleHeroValue({
    serverId: 1,
    characterId,
    heroId,
    upPos: place,
    maxHp: 1000,
    attr: new BattleHeroAttributeValue({
      normalskillId: '1001',
      rageskillId: '1002',
      rage: 2,
      hp: 1000,
      status: 1,
      speed: 1000,
      ...attr,
    }),
  });

/** A battle of the player 1001 against the character 900001; courses are numbered by their order. */
export const battleOf = (
  own: readonly (Who & Values<BattleHeroAttributeValue>)[],
  enemies: readonly (Who & Values<BattleHeroAttributeValue>)[],
  courses: BattleCourseValue[] = [],
  values: Values<BattleInfoResponse> = {},
): BattleInfoResponse =>
  new BattleInfoResponse({
    atkPlayers: [new BattleUserValue({ characterId: 1001, nickname: '玄德', isCaptain: true })],
    defPlayers: [new BattleUserValue({ characterId: 900_001, nickname: '守将', isCaptain: true })],
    atkHeros: own.map(({ characterId, heroId, place, ...attr }) =>
      hero({ characterId, heroId, place }, attr),
    ),
    defHeros: enemies.map(({ characterId, heroId, place, ...attr }) =>
      hero({ characterId, heroId, place }, attr),
    ),
    battleCourses: courses.map((one, index) => Object.assign(one, { index: index + 1 })),
    battleKey: '3_1001_1',
    battleType: 3,
    win: 1,
    ...values,
  });
