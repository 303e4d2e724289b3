import type { BattleActionValue, BattleCourseValue } from '#data/messages/modules/battle';
import type { BattlePlayback } from '../BattlePlayback';
import { applyAtOnce } from './effects';
import { tidOf } from './Fighter';
import { skillCell } from './skillCells';

type Course = BattleCourseValue;

export const actorOf = (course: Course): string =>
  tidOf(course.operServerId, course.operCharacterId, course.atkHeroId, course.atkHeroPos);
export const targetOf = (course: Course): string =>
  tidOf(course.targetServerId, course.targetCharacterId, course.targetHeroId, course.targetHeroPos);
export const heroOf = (entry: BattleActionValue): string =>
  tidOf(entry.serverId, entry.characterId, entry.heroId, entry.heroPos);

/** The row of JsonSkillCell that a course plays; 0 for none. */
export const cellOf = (course: Course): number =>
  course.atkHeroNormalSkill || course.atkHeroRageSkill || course.atkHeroAwakeSkill;

/** Everything in the course happens at once. */
export function takeEffect(course: Course, battle: BattlePlayback): void {
  const cell = skillCell(cellOf(course));
  for (const entry of [...course.killerUpdate, ...course.beKillerUpdate]) {
    const fighter = battle.find(heroOf(entry));
    if (!fighter) continue;
    const effect = applyAtOnce(entry, fighter, battle.find(actorOf(course)) ?? fighter, cell);
    // In the crowd of an army only critical hits are shown large.
    if (effect.number && battle.isArmy) effect.number.isCrit = false;
    battle.tell(effect);
  }
}
