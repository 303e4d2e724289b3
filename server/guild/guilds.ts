import levels from '#content/tables/JsonGuildLevelup';
import { global } from '#data/addresses/global';
import { GuildChange, GuildPlace, JoinBy } from '#data/guild';
import { updateTeam } from '../belongings/teamBonus';
import { daily, midnight, now } from '../core/clock';
import { refuse } from '../core/handlers';
import { profileOf, pushValues } from '../core/profile';
import { updateRedDots } from '../core/redDots';
import { entering } from '../core/Session';
import { type Player, record, type World } from '../core/state';
import { guildStrangerIds } from '../players/characters';
import { Deed, lastDeedOf, log } from './log';

export interface Member {
  id: number;
  /** One of `GuildPlace`. */
  place: number;
  /** All that the member has ever given. */
  donated: number;
  /** When a made-up member has last done something. */
  seen?: number;
}

/** Features keep their own state with a guild as with a player: `record('guildDungeon', (_guild: Guild) => ({ floor: 1 }))`. */
export interface Guild {
  readonly records: Record<string, object>;
  id: number;
  name: string;
  desc: string;
  level: number;
  exp: number;
  /** One of `JoinBy`. */
  applyType: number;
  /** The level that somebody needs, or the power. */
  applyNum: number;
  members: Member[];
  applicants: number[];
}

const HIGHEST_LEVEL = Math.max(...Object.keys(levels).map(Number));
/** Seconds before somebody who has left can join or found another guild. */
const PAUSE = 60;

/** The first three are led by made-up players; every fourth of these has no guild. */
const first = [
  { name: '桃园', desc: '桃园结义 生死与共', level: 3, applyType: JoinBy.level, applyNum: 1 },
  { name: '铜雀', desc: '铜雀春深 静待良才', level: 2, applyType: JoinBy.consent, applyNum: 1 },
  { name: '虎牢', desc: '虎牢关前 谁与争锋', level: 1, applyType: JoinBy.power, applyNum: 100_000 },
];
const guildsOf = record('guilds', (_world: World) => ({
  last: first.length,
  list: first.map((guild, index): Guild => {
    const ids = guildStrangerIds.filter((_id, place) => place % (first.length + 1) === index + 1);
    const members = ids.map((id, rank) => ({
      id,
      place: Math.min(rank + 1, GuildPlace.member),
      donated: (ids.length - rank) * 120,
    }));
    return { records: {}, id: index + 1, ...guild, exp: 120, members, applicants: [] };
  }),
}));
const leftOf = record('guildLeft', () => ({ time: 0 }));

export const guildsIn = (world: World): readonly Guild[] => guildsOf(world).list;
export const guildWith = (world: World, id: number): Guild | undefined =>
  guildsIn(world).find((guild) => guild.id === id);
export const memberOf = (guild: Guild | undefined, id: number): Member | undefined =>
  guild?.members.find((member) => member.id === id);
/** The guild of any character, real or not. */
export const guildOf = (world: World, id: number): Guild | undefined =>
  guildsIn(world).find((guild) => memberOf(guild, id));

/** The player's guild and own entry there. Who has none, or no right to what only officers may do, is refused. */
export function membership(
  player: Player,
  lowest: number = GuildPlace.member,
): { guild: Guild; own: Member } {
  const guild = guildOf(player.world, player.id);
  const own = memberOf(guild, player.id);
  if (!guild || !own) return refuse('您还没有加入军团');
  return own.place <= lowest ? { guild, own } : refuse('您没有权限');
}

/** Whether a guild that a player leads can ask for this. */
export const isCondition = ({ applyType, applyNum }: Pick<Guild, 'applyType' | 'applyNum'>): boolean =>
  (applyType === JoinBy.level || applyType === JoinBy.consent) && applyNum >= 1 && applyNum <= 100;

/** Whether somebody is what the guild asks for. */
export const isFit = (
  { level, battleNum = 0 }: Readonly<{ level: number; battleNum?: number }>,
  { applyType, applyNum }: Guild,
): boolean => (applyType === JoinBy.power ? battleNum : level) >= applyNum;

export const roomOf = ({ level }: Guild): number => levels[level]!.num;
export const neededExp = ({ level }: Guild): number => (level < HIGHEST_LEVEL ? level * 500 : 0);
export const pauseOf = (player: Player): number => Math.max(0, leftOf(player).time + PAUSE - now());

/** All members who are in the game, so that they can be told something. */
export const present = (world: World, { members }: Guild): Player[] =>
  members.flatMap(({ id }) => world.players.get(id) ?? []).filter(({ session }) => session);

/** What follows when a player has a guild again: `joining.push((player, guild) => …)`. */
export const joining: ((player: Player, guild: Guild) => void)[] = [];
function welcome(world: World, guild: Guild, id: number): void {
  const player = world.players.get(id);
  for (const follow of player ? joining : []) follow(player!, guild);
}

/** Applications are settled when somebody joins a guild, and when an officer says no. */
export function apply(world: World, guild: Guild, id: number): void {
  if (!guild.applicants.includes(id)) guild.applicants.push(id);
  showRedDots(world, guild);
}

export function withdraw(world: World, id: number, from = guildsIn(world)): void {
  for (const guild of from.filter(({ applicants }) => applicants.includes(id))) {
    guild.applicants = guild.applicants.filter((other) => other !== id);
    showRedDots(world, guild);
  }
}

/** What one member does can concern all others. */
export function showRedDots(world: World, guild: Guild): void {
  for (const player of present(world, guild)) updateRedDots(player);
}

export function found(player: Player, wish: Pick<Guild, 'name' | 'desc' | 'applyType' | 'applyNum'>): void {
  const guilds = guildsOf(player.world);
  const members = [{ id: player.id, place: GuildPlace.president, donated: 0 }];
  guilds.last += 1;
  const guild: Guild = { records: {}, id: guilds.last, level: 1, exp: 0, applicants: [], ...wish, members };
  guilds.list.push(guild);
  log(guild, Deed.member, '创建了军团', player.id);
  withdraw(player.world, player.id);
  settle(player.world, player.id);
  welcome(player.world, guild, player.id);
}

export function join(world: World, guild: Guild, id: number, time?: number): void {
  // Whoever left only today has done something already.
  const donated = contributionOf(guild, id);
  guild.members.push({ id, place: GuildPlace.member, donated, ...(time && { seen: time }) });
  log(guild, Deed.member, '加入了军团', id, time);
  withdraw(world, id);
  settle(world, id, GuildChange.accepted, guild);
  welcome(world, guild, id);
}

/** An officer says no. */
export function reject(world: World, guild: Guild, id: number): void {
  withdraw(world, id, [guild]);
  settle(world, id, GuildChange.refused, guild);
}

export function remove(world: World, guild: Guild, id: number, time?: number): void {
  guild.members = guild.members.filter((member) => member.id !== id);
  log(guild, Deed.member, '离开了军团', id, time);
  settle(world, id, GuildChange.removed, guild);
}

const posts: Record<number, string> = {
  [GuildPlace.president]: '成为了团长',
  [GuildPlace.vice]: '被任命为副团长',
  [GuildPlace.member]: '不再担任副团长',
};

/** There is one president: who hands that over becomes a member. */
export function appoint(world: World, guild: Guild, id: number, place: number): void {
  const isPresident = place === GuildPlace.president;
  const old = guild.members.find((member) => isPresident && member.place === place);
  if (old) old.place = GuildPlace.member;
  memberOf(guild, id)!.place = place;
  log(guild, Deed.member, posts[place]!, id);
  settle(world, id, isPresident ? GuildChange.president : GuildChange.place, guild);
  if (old) settle(world, old.id, GuildChange.place, guild);
}

/** What a guild still owes its members when it ends: `dissolving.push((world, guild) => …)`. */
export const dissolving: ((world: World, guild: Guild) => void)[] = [];

export function dissolve(world: World, guild: Guild): void {
  for (const pay of dissolving) pay(world, guild);
  const guilds = guildsOf(world);
  guilds.list = guilds.list.filter((other) => other !== guild);
  for (const { id } of guild.members) settle(world, id, GuildChange.dissolved, guild);
}

export function gainExp(guild: Guild, exp: number, time?: number): void {
  guild.exp += exp;
  for (let needed = neededExp(guild); needed > 0 && guild.exp >= needed; needed = neededExp(guild)) {
    guild.exp -= needed;
    guild.level += 1;
    log(guild, Deed.guild, `军团升到了${guild.level}级`, undefined, time);
  }
}

/** How far the guild is, as replies tell it to what has brought it there. */
export const growthOf = (guild: Guild) => ({
  familyLevel: guild.level,
  familyExp: guild.exp,
  familyExpMax: neededExp(guild),
});

const contributions = daily('guildContributions', (_guild: Guild) => ({ of: {} as Record<number, number> }));
/** What a member has done for the guild today. */
export const contributionOf = (guild: Guild, id: number): number => contributions(guild).of[id] ?? 0;
/** Counts what a member does for the guild. The member's own points are given by `give`. */
export function contribute(guild: Guild, id: number, points: number): void {
  memberOf(guild, id)!.donated += points;
  contributions(guild).of[id] = contributionOf(guild, id) + points;
}

/** When a character was last there as far as the guild knows: whoever has done something for it was. */
export function seenInGuild(world: World, id: number): number {
  const guild = guildOf(world, id);
  if (!guild) return 0;
  const { seen = 0 } = memberOf(guild, id)!;
  return Math.max(seen, lastDeedOf(guild, id), contributionOf(guild, id) ? midnight() : 0);
}

/** Whatever the other members look at shows at once what the player has changed. */
export function showOthers(
  { id, world }: Pick<Player, 'id' | 'world'>,
  guild: Guild | undefined = guildOf(world, id),
): void {
  for (const other of guild ? present(world, guild) : [])
    if (other.id !== id) settle(world, other.id, GuildChange.place, guild);
}

/** Tells the player what has happened to their membership. */
function settle(world: World, id: number, type?: number, guild?: Guild): void {
  const player = world.players.get(id);
  if (!player) return;
  const place = enrol(player);
  updateTeam(player);
  if (type === GuildChange.removed || type === GuildChange.dissolved) leftOf(player).time = now();
  if (type !== undefined)
    player.push(global.pushFamilyApply, {
      type,
      place,
      familyId: guild?.id ?? 0,
      familyName: guild?.name ?? '',
    });
  pushValues(player, 'family_id', 'family_place');
}

/** Writes the membership into the player's own record and gives the place. */
function enrol(player: Player): number {
  const guild = guildOf(player.world, player.id);
  const place = memberOf(guild, player.id)?.place ?? 0;
  Object.assign(profileOf(player), {
    family_id: guild?.id ?? 0,
    family_name: guild?.name ?? '',
    family_place: place,
  });
  return place;
}
entering.push(enrol);
