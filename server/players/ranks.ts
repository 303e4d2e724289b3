import { floorCount } from '#content/floors';
import conditions from '#content/tables/JsonOpenConditions';
import levels from '#content/tables/JsonRankMatchLevel';
import offices from '#content/tables/JsonTarget';
import tasks from '#content/tables/JsonTargetTask';
import { global } from '#data/addresses/global';
import { PushResourceValue } from '#data/messages/push';
import { heroesOf } from '../belongings/heroes';
import { profileOf } from '../core/profile';
import { answered } from '../core/Session';
import { type Player, record, type World } from '../core/state';
import { powerIn } from '../ladder';
import { give } from '../rewards';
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

/** Nobody falls from a rank once it is reached. */
const officeOf = record('office', ({ id, world }: Player) => ({ rank: earnedOffice(world, id) }));

/** The official rank, a row of JsonTarget. */
export function officeIn(world: World, id: number): number {
  const player = world.players.get(id);
  return player ? officeOf(player).rank : earnedOffice(world, id);
}

// The client shows what the table promises for each new rank.
answered.push((player) => {
  const office = officeOf(player);
  const earned = earnedOffice(player.world, player.id);
  if (earned <= office.rank) return;
  const risen = Object.values(offices).filter(({ id }) => id > office.rank && id <= earned);
  office.rank = earned;
  for (const { reward } of risen) give(player, reward);
  const rank = new PushResourceValue({ type: 'officer_level', value: String(earned) });
  player.push(global.pushResource, { pushResourceList: [rank] });
});

/** Everybody rises as soon as all tasks of the present rank are done. */
function earnedOffice(world: World, id: number): number {
  const player = world.players.get(id);
  const { level, heroes } = player
    ? { level: profileOf(player).level, heroes: heroesOf(player).heroes.length }
    : { level: strangerWith(id)?.level ?? 0, heroes: Infinity };
  const reached = [level, floorsIn(world, id), heroes, powerIn(world, id)];
  const isDone = ({ task1, task2, task3, task4 }: (typeof offices)[string]): boolean =>
    [task1, task2, task3, task4].every((task, index) => reached[index]! >= tasks[task]!.need);
  return Object.values(offices).find((office) => !isDone(office))?.id ?? Object.keys(offices).length;
}
