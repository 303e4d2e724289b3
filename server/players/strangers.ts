import { heroes, identities } from '#content/heroes';
import { looks } from '#content/looks';
import { RoleValue } from '#data/messages/common';
import { powerOf } from '#data/power';
import { ResourceType } from '#data/ResourceType';
import {
  heroesOf,
  newHero,
  type OwnedHero,
  type Rates,
  ratesWith,
  type Stats,
  totalsWith,
} from '../belongings/heroes';
import type { GearStats, Piece } from '../belongings/pieceStats';
import { foundPiece, outfitOf, statsOfPiece, stoneRates } from '../belongings/things';
import { profileOf } from '../core/profile';
import type { Player, World } from '../core/state';
import { resonanceOf } from '../fight/resonance';
import { guildOf, memberOf } from '../guild/guilds';
import { newestServer } from '../servers';
import { foreignerIds, regularIds, serverOf, strangerIds } from './characters';

/**
 * A player who exists only on this server, so that rankings, cards and towns are not empty. Each is about as strong as real
 * players are at that level.
 */
export interface Stranger {
  id: number;
  serverId: number;
  nickname: string;
  level: number;
  fashionId: number;
  vip: number;
  heroes: OwnedHero[];
}

const surnames = ['赵', '钱', '孙', '李', '周', '吴', '郑', '王', '冯', '陈'];
const names = ['子龙', '长风', '清扬', '破虏', '无忌', '听雨', '惊鸿', '踏雪', '问天', '逐月'];
const regularSurnames = Array.from('林徐马朱胡郭何高罗梁宋唐许邓韩曹彭曾萧田');
const regularNames = ['云起', '青崖', '怀瑾', '未央', '折戟', '临渊', '秋水', '孤舟', '扶苏', '定边'];
const foreignSurnames = ['诸葛', '司马', '夏侯', '公孙', '令狐', '慕容', '上官', '欧阳'];
const foreignNames = ['惊雷', '望舒', '凌霄', '断水', '归鸿', '照夜', '沉舟', '横槊', '卧云', '破军'];

/** The heroes of new players are nobody else's. */
const famous = heroes.filter((hero) => !identities.includes(hero));

/** No two are alike, and neighbours share nothing. */
export const nicknameOf = (index: number, first: readonly string[], last: readonly string[]): string =>
  first[index % first.length]! + last[(index + Math.floor(index / first.length)) % last.length]!;

export const invent = (id: number, index: number, level: number) => ({
  id,
  level,
  fashionId: looks[index % looks.length]!,
  vip: Math.max(8 - Math.floor(index / 4), 0),
  heroes: lineUp(id, index, level),
});

/** From the strongest to the weakest. */
export const strangers: readonly Stranger[] = strangerIds.map((id, index) => ({
  ...invent(id, index, Math.max(80 - Math.floor(index * 1.6), 1)),
  serverId: newestServer,
  nickname: nicknameOf(index, surnames, names),
}));

const BEST_REGULAR = 95;
const LAST_REGULAR = 15;

/** Few are far ahead, and most have begun a short while ago. */
export const regulars: readonly Stranger[] = regularIds.map((id, index) => {
  const share = (index / (regularIds.length - 1)) ** 0.4;
  return {
    ...invent(id, index + 5, Math.round(BEST_REGULAR - (BEST_REGULAR - LAST_REGULAR) * share)),
    serverId: newestServer,
    nickname: nicknameOf(index, regularSurnames, regularNames),
  };
});

const FOREIGN_SERVERS = 7;

/** Players of other servers, from the strongest to the weakest. They are met only where servers compete. */
export const foreigners: readonly Stranger[] = foreignerIds.map((id, index) => ({
  ...invent(id, index + 3, Math.max(100 - Math.floor(index * 1.6), 6)),
  serverId: 2 + (index % FOREIGN_SERVERS),
  nickname: nicknameOf(index, foreignSurnames, foreignNames),
}));

/** Six heroes whose quality and training follow the player's level. */
function lineUp(id: number, index: number, level: number): OwnedHero[] {
  const quality = Math.min(2 + Math.floor(level / 15), 7);
  const fitting = famous.filter((hero) => hero.quality <= quality && hero.quality >= quality - 1);
  return Array.from({ length: 6 }, (_, place) => {
    const hero = newHero(fitting[(index * 7 + place) % fitting.length]!.id);
    // One hero after the other rises, or all players of a level would be far ahead of those below them.
    const advance = Math.max(Math.floor((level + 2 * place - 5) / 15), 0);
    return { ...hero, pid: id * 10 + place, level, advance };
  });
}

interface Outfit {
  pieces: readonly [kind: number, piece: Piece][];
  gains: readonly GearStats[];
  rates: Rates;
}

const outfits = new Map<number, Outfit>();

const BEST_QUALITY = 7;
const LEVELS_A_QUALITY = 12;

/** What the heroes of invented players wear at a level: the older the player, the more of it is of the next quality. */
function outfitAt(level: number): Outfit {
  const known = outfits.get(level);
  if (known) return known;
  const reached = Math.min(Math.max(0.5 + level / LEVELS_A_QUALITY, 1), BEST_QUALITY);
  const quality = Math.floor(reached);
  const plain = outfitOf(quality);
  const better = outfitOf(quality + 1).slice(0, Math.floor((reached - quality) * plain.length));
  const worn = [
    ...better,
    ...plain.filter(({ kind, pos }) => !better.some((piece) => piece.kind === kind && piece.pos === pos)),
  ];
  const pieces = worn.map(({ kind, id, pos }, index): [number, Piece] => [
    kind,
    { ...foundPiece(kind, id), pos, level: Math.floor((level + (index % 4)) / 4) },
  ]);
  const stones = pieces.filter(([kind]) => kind === ResourceType.StoneNewBid);
  const outfit = {
    pieces,
    gains: pieces.map(([kind, piece]) => statsOfPiece(kind, piece)),
    rates: ratesWith(stones.map(([, stone]) => stoneRates(stone))),
  };
  outfits.set(level, outfit);
  return outfit;
}

/** What an invented player's hero wears. */
export const inventedPieces = ({ level, pid }: OwnedHero): [kind: number, piece: Piece][] =>
  outfitAt(level).pieces.map(([kind, piece]) => [kind, { ...piece, heroPid: pid }]);

/** The totals of an invented player's hero with all that it wears. */
export const inventedTotals = (hero: OwnedHero): Stats => totalsWith(hero, outfitAt(hero.level).gains);

export const inventedRates = ({ level }: OwnedHero): Rates => outfitAt(level).rates;

const powers = new WeakMap<Stranger, number>();

/** What others read of an invented player's strength: that with which the heroes fight. */
export function strengthOf(stranger: Stranger): number {
  const known = powers.get(stranger);
  if (known !== undefined) return known;
  const sum = stranger.heroes.reduce((total, hero) => total + powerOf(inventedTotals(hero)), 0);
  const strength = Math.floor(sum * resonanceOf(stranger.heroes));
  powers.set(stranger, strength);
  return strength;
}

const byId = new Map([...strangers, ...regulars, ...foreigners].map((stranger) => [stranger.id, stranger]));
/** Adds invented players whom one feature alone needs. */
export const meet = (more: readonly Stranger[]): void =>
  more.forEach((stranger) => byId.set(stranger.id, stranger));
export const strangerWith = (id: number): Stranger | undefined => byId.get(id);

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
    id: player.id,
    nickname,
    level,
    sex,
    fashionId,
    battleNum,
    vip,
    curTitle,
    familyName: family_name,
    familyPlace: family_place,
    serverId: serverOf(player),
  });
}

function roleOfStranger(world: World, stranger: Stranger): RoleValue {
  const { id, serverId, nickname, level, fashionId, vip } = stranger;
  const guild = guildOf(world, id);
  return new RoleValue({
    id,
    nickname,
    level,
    fashionId,
    vip,
    serverId,
    sex: 1,
    curTitle: 0,
    familyName: guild?.name ?? '',
    familyPlace: memberOf(guild, id)?.place ?? 0,
    battleNum: strengthOf(stranger),
  });
}

/** The heroes whom a player shows to others. */
export function lineUpOf(world: World, id: number): OwnedHero[] {
  const player = world.players.get(id);
  if (!player) return strangerWith(id)?.heroes ?? [];
  const { heroes: owned, teams, current } = heroesOf(player);
  return teams[current - 1]!.up.flatMap((pid) => owned.find((hero) => hero.pid === pid) ?? []);
}

const LONGEST_NAME = 7;

/** Why nobody can take this name, if so. */
export function nameProblem(world: World, name: string): string | undefined {
  if (!name) return 'create_namenotnull';
  if (!/^[\p{L}\p{N}]+$/u.test(name)) return 'common_punctuation';
  if (name.length > LONGEST_NAME) return '名字最长七个字';
  const owners = [...strangers, ...regulars, ...[...world.players.values()].map(profileOf)];
  return owners.some(({ nickname }) => nickname === name) ? '该名字已被使用' : undefined;
}
