import { heroes } from '#content/heroes';
import { looks } from '#content/looks';
import { RoleValue } from '#data/messages/common';
import { serverOf } from './characters';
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
  familyName: string;
  heroes: OwnedHero[];
}

const FIRST_ID = 900_001;
const surnames = ['赵', '钱', '孙', '李', '周', '吴', '郑', '王', '冯', '陈'];
const names = ['子龙', '长风', '清扬', '破虏', '无忌', '听雨', '惊鸿', '踏雪', '问天', '逐月'];
/** Made-up guilds, by their numbers; 0 is none. */
export const guilds = ['', '桃园', '铜雀', '虎牢'];

/** No two are alike, and neighbours share nothing. */
const nicknameOf = (index: number): string =>
  surnames[index % surnames.length]! + names[(index + Math.floor(index / surnames.length)) % names.length]!;

/** From the strongest to the weakest. */
export const strangers: readonly Stranger[] = Array.from({ length: 50 }, (_, index) => {
  const level = Math.max(80 - Math.floor(index * 1.6), 1);
  return {
    id: FIRST_ID + index,
    nickname: nicknameOf(index),
    level,
    fashionId: looks[index % looks.length]!,
    vip: Math.max(8 - Math.floor(index / 4), 0),
    familyName: guilds[index % guilds.length]!,
    heroes: lineUp(index, level),
  };
});

/** Six heroes whose quality follows the player's level. */
function lineUp(index: number, level: number): OwnedHero[] {
  const quality = Math.min(2 + Math.floor(level / 15), 7);
  const fitting = heroes.filter((hero) => hero.quality <= quality && hero.quality >= quality - 1);
  return Array.from({ length: 6 }, (_, place) => {
    const { id } = fitting[(index * 7 + place) % fitting.length]!;
    return { ...newHero(id), pid: FIRST_ID + index * 10 + place, level };
  });
}

export const strangerWith = (id: number): Stranger | undefined => strangers[id - FIRST_ID];

/** What others see of a player, real or not. */
export function roleOf(world: World, id: number): RoleValue | undefined {
  const player = world.players.get(id);
  const stranger = strangerWith(id);
  if (player) return roleOfPlayer(player);
  return stranger && roleOfStranger(stranger);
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

const roleOfStranger = ({ id, nickname, level, fashionId, vip, familyName, heroes: fighting }: Stranger) =>
  new RoleValue({
    ...{ id, nickname, level, fashionId, vip, familyName, sex: 1, serverId: 1, curTitle: 0 },
    familyPlace: familyName ? 3 : 0,
    battleNum: fighting.reduce((sum, hero) => sum + powerOf(statsOf(hero)), 0),
  });

/** The heroes whom a player shows to others. */
export function lineUpOf(world: World, id: number): OwnedHero[] {
  const player = world.players.get(id);
  if (!player) return strangerWith(id)?.heroes ?? [];
  const { heroes: owned, teams, current } = heroesOf(player);
  return teams[current - 1]!.up.flatMap((pid) => owned.find((hero) => hero.pid === pid) ?? []);
}
