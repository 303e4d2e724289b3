import { heroes } from '#content/heroes';
import { looks } from '#content/looks';
import { RoleValue } from '#data/messages/common';
import { serverOf, strangerIds } from './characters';
import { guildOf, memberOf } from './guilds';
import { heroesOf, newHero, type OwnedHero, powerOf, statsOf } from './heroes';
import { profileOf } from './profile';
import type { Player, World } from './state';

/** A player who exists only on this server, so that rankings, cards and towns are not empty. */
export interface Stranger {
  id: number;
  nickname: string;
  level: number;
  fashionId: number;
  vip: number;
  heroes: OwnedHero[];
}

const surnames = ['赵', '钱', '孙', '李', '周', '吴', '郑', '王', '冯', '陈'];
const names = ['子龙', '长风', '清扬', '破虏', '无忌', '听雨', '惊鸿', '踏雪', '问天', '逐月'];

/** No two are alike, and neighbours share nothing. */
const nicknameOf = (index: number): string =>
  surnames[index % surnames.length]! + names[(index + Math.floor(index / surnames.length)) % names.length]!;

/** From the strongest to the weakest. */
export const strangers: readonly Stranger[] = strangerIds.map((id, index) => {
  const level = Math.max(80 - Math.floor(index * 1.6), 1);
  return {
    id,
    nickname: nicknameOf(index),
    level,
    fashionId: looks[index % looks.length]!,
    vip: Math.max(8 - Math.floor(index / 4), 0),
    heroes: lineUp(index, level),
  };
});

/** Six heroes whose quality follows the player's level. */
function lineUp(index: number, level: number): OwnedHero[] {
  const quality = Math.min(2 + Math.floor(level / 15), 7);
  const fitting = heroes.filter((hero) => hero.quality <= quality && hero.quality >= quality - 1);
  return Array.from({ length: 6 }, (_, place) => {
    const { id } = fitting[(index * 7 + place) % fitting.length]!;
    return { ...newHero(id), pid: strangerIds[0]! + index * 10 + place, level };
  });
}

export const strangerWith = (id: number): Stranger | undefined => strangers[strangerIds.indexOf(id)];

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

function roleOfStranger(world: World, stranger: Stranger): RoleValue {
  const { id, nickname, level, fashionId, vip, heroes: fighting } = stranger;
  const guild = guildOf(world, id);
  return new RoleValue({
    ...{ id, nickname, level, fashionId, vip, sex: 1, serverId: 1, curTitle: 0 },
    ...{ familyName: guild?.name ?? '', familyPlace: memberOf(guild, id)?.place ?? 0 },
    battleNum: fighting.reduce((sum, hero) => sum + powerOf(statsOf(hero)), 0),
  });
}

/** The heroes whom a player shows to others. */
export function lineUpOf(world: World, id: number): OwnedHero[] {
  const player = world.players.get(id);
  if (!player) return strangerWith(id)?.heroes ?? [];
  const { heroes: owned, teams, current } = heroesOf(player);
  return teams[current - 1]!.up.flatMap((pid) => owned.find((hero) => hero.pid === pid) ?? []);
}
