/*
 * Invents players from their places in two lists of ids and answers questions about them and real
 * players alike. Both lists are built once, when the module loads, and belong to no world; names,
 * levels and servers follow from the place alone, so they needn't be saved. Lookups by id try the
 * real players of the world first and fall back to the invented ones.
 */
import { heroes } from '#content/heroes';
import { looks } from '#content/looks';
import { RoleValue } from '#data/messages/common';
import { powerOf } from '#data/power';
import { foreignerIds, serverOf, strangerIds } from './characters';
import { guildOf, memberOf } from './guilds';
import { heroesOf, newHero, type OwnedHero, statsOf } from './heroes';
import { profileOf } from './profile';
import type { Player, World } from './state';

/** A player who exists only on this server, so that rankings, cards and towns are not empty. */
export interface Stranger {
  id: number;
  serverId: number;
  nickname: string;
  level: number;
  fashionId: number;
  vip: number;
  heroes: OwnedHero[];
}

/**
 * Ten by ten names last for 100 strangers. After each round of surnames the second names shift by
 * one: index 0 is 赵子龙, index 10 is 赵长风.
 */
const surnames = ['赵', '钱', '孙', '李', '周', '吴', '郑', '王', '冯', '陈'];
const names = ['子龙', '长风', '清扬', '破虏', '无忌', '听雨', '惊鸿', '踏雪', '问天', '逐月'];
const foreignSurnames = ['诸葛', '司马', '夏侯', '公孙', '令狐', '慕容', '上官', '欧阳'];
const foreignNames = ['惊雷', '望舒', '凌霄', '断水', '归鸿', '照夜', '沉舟', '横槊', '卧云', '破军'];

/** No two are alike, and neighbours share nothing. */
const nicknameOf = (index: number, first: readonly string[], last: readonly string[]): string =>
  first[index % first.length]! + last[(index + Math.floor(index / first.length)) % last.length]!;

/**
 * The vip level falls by one every four places: 8 for index 0 to 3, 7 for 4 to 7, and 0 from 32
 * on.
 */
const invent = (id: number, index: number, level: number) => ({
  ...{ id, level },
  fashionId: looks[index % looks.length]!,
  vip: Math.max(8 - Math.floor(index / 4), 0),
  heroes: lineUp(id, index, level),
});

/** From the strongest to the weakest. */
export const strangers: readonly Stranger[] = strangerIds.map((id, index) => ({
  ...invent(id, index, Math.max(80 - Math.floor(index * 1.6), 1)),
  serverId: 1,
  nickname: nicknameOf(index, surnames, names),
}));

/**
 * Foreigners are dealt out in turn to servers 2 to 8, since 1 is the strangers' own.
 */
const FOREIGN_SERVERS = 7;

/** Players of other servers, from the strongest to the weakest. They are met only where servers compete. */
export const foreigners: readonly Stranger[] = foreignerIds.map((id, index) => ({
  ...invent(id, index + 3, Math.max(100 - Math.floor(index * 1.6), 6)),
  serverId: 2 + (index % FOREIGN_SERVERS),
  nickname: nicknameOf(index, foreignSurnames, foreignNames),
}));

/** Six heroes whose quality follows the player's level. */
function lineUp(id: number, index: number, level: number): OwnedHero[] {
  // Rises by one every 15 levels, up to 7 from level 75. At level 50 it is 5, and heroes of
  // quality 4 and 5 fit.
  const quality = Math.min(2 + Math.floor(level / 15), 7);
  const fitting = heroes.filter((hero) => hero.quality <= quality && hero.quality >= quality - 1);
  return Array.from({ length: 6 }, (_, place) => {
    // Neighbours start seven heroes apart and take six in a row: index 0 takes 0 to 5, index 1
    // takes 7 to 12. Past the end it begins again at the front.
    const hero = newHero(fitting[(index * 7 + place) % fitting.length]!.id);
    // Ten numbers are set aside for each id, so no two invented heroes share a `pid` as long as a
    // line-up has at most ten places.
    return { ...hero, pid: id * 10 + place, level };
  });
}

/**
 * An id that isn't in a list has index -1, which finds nothing, so the search moves on. This needs
 * both arrays to keep the order of their id lists.
 */
export const strangerWith = (id: number): Stranger | undefined =>
  strangers[strangerIds.indexOf(id)] ?? foreigners[foreignerIds.indexOf(id)];

/** What others see of a player, real or not. */
export function roleOf(world: World, id: number): RoleValue | undefined {
  const player = world.players.get(id);
  const stranger = strangerWith(id);
  if (player) return roleOfPlayer(player);
  return stranger && roleOfStranger(world, stranger);
}

function roleOfPlayer(player: Player): RoleValue {
  const { nickname, level, sex, fashionId, battleNum, family_name, family_place, vip, curTitle } =
    profileOf(player);
  return new RoleValue({
    ...{ id: player.id, nickname, level, sex, fashionId, battleNum, vip, curTitle },
    familyName: family_name,
    familyPlace: family_place,
    serverId: serverOf(player),
  });
}

/**
 * An invented player has no profile: the power is summed from the heroes at each call, and the
 * guild is looked up in the world, as it can differ from one world to another. Without a guild the
 * name is empty and the place 0.
 */
function roleOfStranger(world: World, stranger: Stranger): RoleValue {
  const { id, serverId, nickname, level, fashionId, vip, heroes: fighting } = stranger;
  const guild = guildOf(world, id);
  return new RoleValue({
    ...{ id, nickname, level, fashionId, vip, serverId, sex: 1, curTitle: 0 },
    ...{ familyName: guild?.name ?? '', familyPlace: memberOf(guild, id)?.place ?? 0 },
    battleNum: fighting.reduce((sum, hero) => sum + powerOf(statsOf(hero)), 0),
  });
}

/** The heroes whom a player shows to others. */
export function lineUpOf(world: World, id: number): OwnedHero[] {
  const player = world.players.get(id);
  if (!player) return strangerWith(id)?.heroes ?? [];
  const { heroes: owned, teams, current } = heroesOf(player);
  // `current` counts teams from 1. The heroes come in the order of the team, and a `pid` that
  // matches no owned hero is left out, so the result can be shorter than the team.
  return teams[current - 1]!.up.flatMap((pid) => owned.find((hero) => hero.pid === pid) ?? []);
}
