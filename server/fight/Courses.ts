import type { Values } from '#data/codec';
import { BattleActionValue, BattleCourseValue } from '#data/messages/modules/battle';
import type { Warrior } from './Warrior';

/** The kinds of courses and of what happens in them, as the client plays them. */
export const Action = {
  nextRound: -8,
  turnStart: -3,
  turnOver: -2,
  heal: 2,
  rageUp: 3,
  rageDown: 4,
  addBuff: 5,
  removeBuff: 6,
  strike: 7,
  strikeBack: 8,
  callSkill: 9,
  poison: 10,
  burn: 11,
  confusion: 14,
} as const;

type Entry = Values<BattleActionValue>;

/** What has happened to one hero; it carries what the hero has afterwards. */
export const entry = (on: Warrior, action: number, values: Entry = {}): BattleActionValue =>
  new BattleActionValue({
    serverId: on.serverId,
    characterId: on.characterId,
    heroId: on.contender.id,
    heroPos: on.contender.place,
    action,
    curHp: on.hp,
    curRage: on.rage,
    ...(!on.isAlive && { isDie: 'Y' }),
    ...values,
  });

interface Told {
  actor?: Warrior | undefined;
  target?: Warrior | undefined;
  cell?: number;
  skill?: number;
  acting?: BattleActionValue[];
  struck?: BattleActionValue[];
}

/** The courses of a fight, numbered from 1. */
export class Courses {
  readonly list: BattleCourseValue[] = [];

  add(action: number, { actor, target, cell = 0, skill = 0, acting = [], struck = [] }: Told): void {
    this.list.push(
      new BattleCourseValue({
        index: this.list.length + 1,
        action,
        ...(actor && {
          operServerId: actor.serverId,
          operCharacterId: actor.characterId,
          atkHeroId: actor.contender.id,
          atkHeroPos: actor.contender.place,
        }),
        ...(target && {
          targetServerId: target.serverId,
          targetCharacterId: target.characterId,
          targetHeroId: target.contender.id,
          targetHeroPos: target.contender.place,
        }),
        atkHeroNormalSkill: cell,
        atkHeroRageSkill: skill,
        killerUpdate: acting,
        beKillerUpdate: struck,
      }),
    );
  }

  /** A round tells its number, how many there can be, and who acts in which order. */
  addRound(round: number, rounds: number, order: readonly Warrior[]): void {
    this.list.push(
      new BattleCourseValue({
        index: this.list.length + 1,
        action: Action.nextRound,
        operCharacterId: round,
        operServerId: rounds,
        killerUpdate: order.map((warrior) => entry(warrior, 0)),
      }),
    );
  }
}
