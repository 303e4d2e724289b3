import { GuildPlace, JoinBy } from '#data/guild';
import { midnight, now } from '../core/clock';
import { record, type World } from '../core/state';
import { guildStrangerIds, strangerIds } from '../players/characters';
import { roleOf } from '../players/strangers';
import { apply, type Guild, guildOf, guildsIn, isFit, join, remove, roomOf, showOthers } from './guilds';

/** What a made-up member does for the guild at some time today. Features add what they offer: `pastimes.push((guild, id, time) => …)`. */
export const pastimes: ((guild: Guild, id: number, time: number, world: World) => void)[] = [];

/** So many seconds pass from one to the next. */
const PACE = 1800;
/** Every so many of them somebody comes or goes. */
const CHANGE = 8;
/** Places that made-up players leave to real ones. */
const FREE = 3;
/** So many made-up players stay without a guild until one that a player leads takes them. */
const UNBOUND = 8;

const lifeOf = record('guildLife', (_world: World) => ({ until: midnight() }));

/**
 * Made-up members have gone on while nobody looked, right up to now: told later, somebody would leave before they came. They
 * also find a guild that a player has just founded, which would stay empty otherwise.
 */
export function liveOn(world: World): void {
  for (const guild of guildsIn(world)) admit(world, guild);
  const life = lifeOf(world);
  life.until = Math.max(life.until, midnight());
  for (; life.until <= now(); life.until += PACE) {
    const turn = life.until / PACE;
    for (const guild of guildsIn(world)) {
      const members = guild.members.filter(({ id }) => strangerIds.includes(id));
      const one = members[turn % members.length];
      if (one) {
        one.seen = life.until;
        pastimes[turn % pastimes.length]!(guild, one.id, life.until, world);
      }
      if ((turn + guild.id) % CHANGE > 0) continue;
      if (guild.members.length + FREE < roomOf(guild)) come(world, guild, life.until);
      else if (!isLedByPlayer(world, guild)) leave(world, guild, life.until);
    }
  }
}

function come(world: World, guild: Guild, time: number): void {
  const free = candidates(world, guild);
  if (free.length > (isLedByPlayer(world, guild) ? 0 : UNBOUND)) enter(world, guild, free[0]!, time);
}

/** Made-up players who could join, and don't wait for another guild's answer. */
export function candidates(world: World, guild: Guild): number[] {
  const waiting = guildsIn(world).flatMap(({ applicants }) => applicants);
  return guildStrangerIds.filter(
    (id) => !guildOf(world, id) && !waiting.includes(id) && isFit(roleOf(world, id)!, guild),
  );
}

/** A made-up player joins, or waits until a real president agrees. */
export function enter(world: World, guild: Guild, id: number, time: number): void {
  if (guild.applyType === JoinBy.consent && isLedByPlayer(world, guild)) apply(world, guild, id);
  else join(world, guild, id, time);
}

function leave(world: World, guild: Guild, time: number): void {
  const idle = guild.members.findLast(
    ({ id, place }) => place === GuildPlace.member && strangerIds.includes(id),
  );
  if (idle) remove(world, guild, idle.id, time);
}

/** Who comes when a player calls for members: if nobody is free, somebody leaves a guild that no player leads. */
export function recruitsFor(world: World, guild: Guild): number[] {
  const free = candidates(world, guild);
  if (free.length) return free;
  return guildsIn(world)
    .filter((other) => other.id !== guild.id && !isLedByPlayer(world, other))
    .flatMap(({ members }) => members)
    .filter(({ id, place }) => place === GuildPlace.member && strangerIds.includes(id))
    .map(({ id }) => id)
    .filter((id) => isFit(roleOf(world, id)!, guild));
}

/** Made-up presidents take everybody in; real ones decide by themselves. */
export function admit(world: World, guild: Guild): void {
  if (isLedByPlayer(world, guild)) return;
  for (const id of guild.applicants.slice(0, roomOf(guild) - guild.members.length)) {
    join(world, guild, id);
    showOthers({ id, world }, guild);
  }
}

const isLedByPlayer = (world: World, { members }: Guild): boolean =>
  members.some(({ id, place }) => place === GuildPlace.president && world.players.has(id));
