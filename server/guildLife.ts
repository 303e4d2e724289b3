import { GuildPlace } from '#data/guild';
import { strangerIds } from './characters';
import { midnight, now } from './clock';
import { type Guild, guildOf, guildsIn, join, remove, roomOf } from './guilds';
import { record, type World } from './state';

/** What a made-up member does for the guild at some time today. Features add what they offer: `pastimes.push((guild, id, time) => …)`. */
export const pastimes: ((guild: Guild, id: number, time: number, world: World) => void)[] = [];

/** So many seconds pass from one to the next. */
const PACE = 1800;
/** Every so many of them somebody comes or goes. */
const CHANGE = 8;
/** Places that made-up players leave to real ones. */
const FREE = 3;

const lifeOf = record('guildLife', (_world: World) => ({ until: midnight() }));

/**
 * Made-up members have gone on while nobody looked, right up to now: told later, somebody would leave before they came. A
 * guild of real players is left to them.
 */
export function liveOn(world: World): void {
  const life = lifeOf(world);
  life.until = Math.max(life.until, midnight());
  for (; life.until <= now(); life.until += PACE) {
    const turn = life.until / PACE;
    for (const guild of guildsIn(world)) {
      const members = guild.members.filter(({ id }) => strangerIds.includes(id));
      const one = members[turn % members.length];
      if (!one) continue;
      one.seen = life.until;
      if ((turn + guild.id) % CHANGE > 0) pastimes[turn % pastimes.length]!(guild, one.id, life.until, world);
      else if (guild.members.length + FREE >= roomOf(guild)) leave(world, guild, life.until);
      else come(world, guild, life.until);
    }
  }
}

function come(world: World, guild: Guild, time: number): void {
  const free = strangerIds.find((id) => !guildOf(world, id));
  if (free) join(world, guild, free, time);
}

function leave(world: World, guild: Guild, time: number): void {
  const idle = guild.members.findLast(
    ({ id, place }) => place === GuildPlace.member && strangerIds.includes(id),
  );
  if (idle) remove(world, guild, idle.id, time);
}
