import { floorCount } from '#content/floors';
import conditions from '#content/tables/JsonOpenConditions';
import levels from '#content/tables/JsonRankMatchLevel';
import offices from '#content/tables/JsonTarget';
import tasks from '#content/tables/JsonTargetTask';
import { heroesOf } from './heroes';
import { powerIn } from './ladder';
import { profileOf } from './profile';
import type { World } from './state';
import { strangerWith } from './strangers';

// What players have come to. Invented ones have done what fits their level.

const HIGHEST = Object.keys(levels).length;
/** Invented players begin with ranked matches when real ones do. At this level they have reached everything. */
const MASTER = 95;
const NOVICE = conditions[125]!.open_point - 1;

/** The level in ranked matches, a row of JsonRankMatchLevel; 0 for who has never fought one. */
export function matchLevelIn(world: World, id: number): number {
  const player = world.players.get(id);
  if (player) return profileOf(player).godjade;
  const share = ((strangerWith(id)?.level ?? 0) - NOVICE) / (MASTER - NOVICE);
  return Math.min(Math.max(Math.round(share * HIGHEST), 0), HIGHEST);
}

/** How many floors the player has passed. Invented ones stand where the enemies are about as strong as they are. */
export function floorsIn(world: World, id: number): number {
  const player = world.players.get(id);
  if (player) return profileOf(player).floor_star;
  const share = Math.min((strangerWith(id)?.level ?? 0) / MASTER, 1);
  return Math.round(floorCount * share ** 1.15);
}

/** The official rank, a row of JsonTarget: everybody rises as soon as all tasks of the present one are done. */
export function officeIn(world: World, id: number): number {
  const player = world.players.get(id);
  const { level, heroes } = player
    ? { level: profileOf(player).level, heroes: heroesOf(player).heroes.length }
    : { level: strangerWith(id)?.level ?? 0, heroes: Infinity };
  const reached = [level, floorsIn(world, id), heroes, powerIn(world, id)];
  const isDone = ({ task1, task2, task3, task4 }: (typeof offices)[string]): boolean =>
    [task1, task2, task3, task4].every((task, index) => reached[index]! >= tasks[task]!.need);
  return Object.values(offices).find((office) => !isDone(office))?.id ?? Object.keys(offices).length;
}
