import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';
import { buffsIn } from './effects';
import type { Fighter } from './Fighter';
import { skillCell } from './skillCells';

export type Skill = TableRow<'JsonSkill'>;

/** "affect_type" of a buff that draws all attacks on its hero. */
const TAUNT = '3,5';
const COLUMN = 3;

/** Whom a hero may use a skill on. `isFree` leaves the choice among friends to the player. */
export function targetsOf(
  skill: Skill,
  actor: Fighter,
  fighters: readonly Fighter[],
  isFree: boolean,
): Fighter[] {
  const cell = skillCell(skill.skill_cell_group.split(',')[0]!);
  if (!cell) return [];
  const { side, range, rule, order, sub } = cell.target;
  const enemies = fighters.filter((fighter) => fighter.side === 2);
  if (side === 1) {
    const taunting = enemies.find(({ attr }) => buffsIn(attr.buff).some(isTaunt));
    if (taunting) return [taunting];
  }
  const own = fighters.filter((fighter) => fighter.side === 1);
  const pool = side === 1 ? enemies : side === 2 ? own : [...own, ...enemies];
  const alive = pool.filter(({ isAlive }) => isAlive);
  const inRange =
    range === 1
      ? column(alive, true)
      : range === 2
        ? column(alive, false)
        : range === 3
          ? alive.filter((fighter) => fighter !== actor)
          : alive;
  if (rule === 1) {
    if (sub === 1 || sub === 5) return column(alive, true);
    if (sub === 2 || sub === 3) return column(alive, range !== 2);
  }
  if (rule === 2 && !(side === 2 && isFree)) return extreme(inRange, order, health);
  if (rule === 3) return extreme(inRange, order, attack);
  if (rule === 4) return alive;
  if (rule === 8) return [actor];
  return inRange;
}

const isTaunt = (buff: string): boolean =>
  DataManager.getJsonItem('JsonSkillBuff', buff)?.affect_type.startsWith(TAUNT) ?? false;

/** The heroes who face the enemy, or those behind them; where nobody is left, the others. */
function column(fighters: readonly Fighter[], isFront: boolean): Fighter[] {
  const standing = fighters.filter(({ hero }) => hero.upPos <= COLUMN === isFront);
  return standing.length ? standing : [...fighters];
}

const health = ({ attr, hero }: Fighter): number => (attr.hp ?? 0) / (hero.maxHp || 1);
const attack = ({ attr }: Fighter): number => (attr.pattack ?? 0) + (attr.mattack ?? 0);

/** The one with the highest value (order 1) or the lowest (2); of equal ones the later. */
function extreme(fighters: readonly Fighter[], order: number, valueOf: (of: Fighter) => number): Fighter[] {
  if (order !== 1 && order !== 2) return [];
  const sign = order === 1 ? 1 : -1;
  const best = Math.max(...fighters.map((fighter) => sign * valueOf(fighter)));
  return fighters.filter((fighter) => sign * valueOf(fighter) === best).slice(-1);
}
