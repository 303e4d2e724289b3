import floors from '#content/tables/JsonFamilyBOSS';
import { rowAt } from '#data/places';
import { amountsOf } from '../amounts';
import { now } from '../core/clock';
import { record, type World } from '../core/state';
import { strangerIds } from '../players/characters';
import { attackers, blowsOf, type Damage, lifeAt, payPlaces, strike, totalOf } from '../rankings';
import { season } from '../seasons';
import { contribute, dissolving, type Guild, guildsIn } from './guilds';
import { pastimes } from './life';
import { Deed, log } from './log';

export interface Floor {
  damage: Damage;
  /** What each member has done in the last fight, and how often each was honoured for it. */
  blows: Damage;
  honours: Record<number, number>;
}

const WEEK = 7;
const CONTRIBUTION = 99908;
const TOP = Object.keys(floors).length;
/** The part of a boss's life that a made-up member takes. */
const BLOW = 0.03;
const BOOST_TIME = 1800;
const RALLY_PAUSE = 3600;

const begin = () => ({
  floor: 1,
  floors: {} as Record<number, Floor>,
  boosts: 0,
  boostedUntil: 0,
  ralliedAt: 0,
});
/** A guild climbs from one boss to the next, and begins anew every week. */
const dungeonOf = record('guildDungeon', (_guild: Guild) => begin());

/** Whoever has fought the boss that is still there at the end is paid as if he had fallen. */
function conclude(world: World, guild: Guild): void {
  if (!isOver(guild)) pay(world, guild, reachedBy(guild));
  Object.assign(dungeonOf(guild), begin());
}

export const dungeonWeek = season('guildDungeonWeek', {
  days: WEEK,
  pay(world) {
    for (const guild of guildsIn(world)) conclude(world, guild);
  },
});
dissolving.push((world, guild) => {
  dungeonWeek.settle(world);
  conclude(world, guild);
});

const lifeOf = (id: number): number => lifeAt(floors[id]!.hero_level) * 2;

/** Made-up members have begun with the first one. */
const newFloor = ({ members }: Guild, id: number): Floor => ({
  damage: blowsOf(
    members.flatMap((member) => (id === 1 && strangerIds.includes(member.id) ? member.id : [])).slice(0, 4),
    lifeOf(id),
  ),
  blows: {},
  honours: {},
});

/** The floor that the guild has reached. Its last boss stays beaten until the next week. */
export const reachedBy = (guild: Guild): number => dungeonOf(guild).floor;
export const floorOf = (guild: Guild, id: number): Floor =>
  (dungeonOf(guild).floors[id] ??= newFloor(guild, id));
export function lifeOn(guild: Guild, id: number): { life: number; left: number } {
  const life = lifeOf(id);
  return { life, left: Math.max(0, life - totalOf(floorOf(guild, id).damage)) };
}
export const isOver = (guild: Guild): boolean => reachedBy(guild) === TOP && lifeOn(guild, TOP).left === 0;

/** A member has struck the boss of the floor that the guild has reached. */
export function wear(world: World, guild: Guild, member: number, hurt: number, time = now()): void {
  dungeonWeek.settle(world);
  const dungeon = dungeonOf(guild);
  const id = dungeon.floor;
  const { damage, blows } = floorOf(guild, id);
  const { name, battleRew } = floors[id]!;
  strike(damage, member, hurt);
  blows[member] = hurt;
  contribute(guild, member, amountsOf(battleRew).find((one) => one.id === CONTRIBUTION)?.num ?? 0);
  if (lifeOn(guild, id).left > 0) return;
  log(guild, Deed.dungeon, `击杀了第${id}层的${name}`, member, time);
  pay(world, guild, id);
  if (id < TOP) dungeon.floor += 1;
}

function pay(world: World, guild: Guild, id: number): void {
  const row = floors[id]!;
  const tiers = ([1, 2, 3, 4, 5] as const).map((tier) => ({
    places: row[`ReankNum${tier}`],
    reward: row[`Reward${tier}`],
  }));
  payPlaces(
    world,
    attackers(world, floorOf(guild, id).damage).map(({ role }) => role.id),
    {
      title: '军团副本',
      text: (place) => `你在讨伐${row.name}时伤害排名第${place}，奖励请查收。`,
      rewardOf: (place) => rowAt(tiers, place, ({ places }) => places)?.reward,
    },
  );
}

/** How often the guild was cheered on, for how many more seconds it helps, and until when nobody can be called again. */
export function spiritOf(guild: Guild) {
  const { boosts, boostedUntil, ralliedAt } = dungeonOf(guild);
  const boostLeft = Math.max(0, boostedUntil - now());
  return {
    boosts: boostLeft ? boosts : 0,
    boostLeft,
    rallyPause: Math.max(0, ralliedAt + RALLY_PAUSE - now()),
  };
}
export function cheer(guild: Guild): void {
  const { boosts } = spiritOf(guild);
  Object.assign(dungeonOf(guild), { boosts: boosts + 1, boostedUntil: now() + BOOST_TIME });
}
export const noteRally = (guild: Guild): void => void (dungeonOf(guild).ralliedAt = now());

pastimes.push((guild, member, time, world) => {
  if (!isOver(guild)) wear(world, guild, member, Math.round(lifeOf(reachedBy(guild)) * BLOW), time);
});
