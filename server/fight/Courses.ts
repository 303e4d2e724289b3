/*
 * Collects what happens in a fight as a numbered list of courses. `entry` copies a warrior's
 * health and rage at the moment of the call, so it has to be called after the change it reports.
 * Those entries are handed to `add`, or made by `addRound` itself, and travel inside the course.
 */
import { BattleAction } from '#data/battles';
import type { Values } from '#data/codec';
import { BattleActionValue, BattleCourseValue } from '#data/messages/modules/battle';
import type { Warrior } from './Warrior';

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

/**
 * What `add` can tell of a course. Without an actor or target, the fields that name one are left
 * out.
 */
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
    // The index is taken before the push, so the first course gets 1. Numbers stay without gaps as
    // long as courses are only appended.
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
    // A round has no actor, so the fields for one carry its number and the limit.
    this.list.push(
      new BattleCourseValue({
        index: this.list.length + 1,
        action: BattleAction.nextRound,
        operCharacterId: round,
        operServerId: rounds,
        killerUpdate: order.map((warrior) => entry(warrior, 0)),
      }),
    );
  }
}
