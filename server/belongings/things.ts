import capacities from '#content/tables/JsonCapacity';
import runeStones from '#content/tables/JsonFuShi';
import stones from '#content/tables/JsonFushiNew';
import equipment from '#content/tables/JsonItemArm';
import treasures from '#content/tables/JsonTreasure';
import treasureLevels from '#content/tables/JsonTreasureUpLevel';
import type { Message, Values } from '#data/codec';
import { ResourceType } from '#data/ResourceType';
import { type Player, record } from '../core/state';
import {
  currentTeam,
  figureOf,
  heroesOf,
  heroWith,
  type OwnedHero,
  type Rates,
  ratesBy,
  wornBy,
} from './heroes';
import { type Kind, pieceKinds, stackKinds } from './kinds';
import {
  attributesOf,
  type GearStats,
  gradePercent,
  type Piece,
  pieceStats,
  suitStats,
  sumOf,
} from './pieceStats';

/** Things of one kind that lie in one place and are only counted. */
export interface Stack {
  pid: number;
  id: number;
  num: number;
}

const thingsOf = record('things', () => ({
  nextPid: 100,
  stacks: {} as Record<number, Stack[]>,
  pieces: {} as Record<number, Piece[]>,
}));

/** How much the bags hold, by the rows of JsonCapacity. */
export const capacitiesOf = record('capacities', () =>
  Object.fromEntries(Object.values(capacities).map(({ id, num }) => [id, num])),
);

/** A number for a new record; none of the player's others has it. */
export const newPid = (player: Player): number => thingsOf(player).nextPid++;

/** What the player owns of a kind, by its number in `ResourceType`. */
export const stacksOf = (player: Player, kind: number): Stack[] => (thingsOf(player).stacks[kind] ??= []);
export const piecesOf = (player: Player, kind: number): Piece[] => (thingsOf(player).pieces[kind] ??= []);

export const countOf = (player: Player, kind: number, id: number): number =>
  stacksOf(player, kind).find((stack) => stack.id === id)?.num ?? 0;

const wornOf = (player: Player, kind: number, heroPid: number): Piece[] =>
  piecesOf(player, kind).filter((piece) => piece.heroPid === heroPid);

/** Everything that a hero wears, with its kind. */
export const wornPieces = (player: Player, heroPid: number): [kind: number, piece: Piece][] =>
  Object.keys(pieceKinds).flatMap((kind) =>
    wornOf(player, Number(kind), heroPid).map((piece): [number, Piece] => [Number(kind), piece]),
  );

wornBy.push((player, heroPid) =>
  wornPieces(player, heroPid).map(([kind, piece]) => statsOfPiece(kind, piece)),
);
wornBy.push((player, heroPid) => [suitStats(wornOf(player, ResourceType.EquipBid, heroPid))]);

/** The special attribute of a stone stands behind those that all of them have. */
const effectIn = (attributes: string): number[] => attributes.split('|')[4]!.split(',').map(Number);
/** What it changes, by its row of JsonNumericCell. */
const effects: Partial<Record<number, keyof Rates>> = {
  5: 'hitRate',
  8: 'dodgeRate',
  9: 'critRate',
  10: 'resistcritRate',
  13: 'blockRate',
  14: 'resistblockRate',
};
export function stoneRates({ id, level }: Pick<Piece, 'id' | 'level'>): Partial<Rates> {
  const [effect = 0, first = 0] = effectIn(stones[id]!.attr);
  const [, step = 0] = effectIn(stones[id]!.add_attr);
  return { [effects[effect]!]: first + step * Math.max(level - 1, 0) };
}
ratesBy.push((player, heroPid) => wornOf(player, ResourceType.StoneNewBid, heroPid).map(stoneRates));

/** The rows of JsonSkillAwake that a hero's treasures have awakened. */
export const awakenedSkills = (player: Player, heroPid: number): number[] =>
  wornOf(player, ResourceType.TreasureBid, heroPid).flatMap(({ id, level }) => {
    const { quality, buff } = treasures[id]!;
    const stage = treasureLevels[`${quality}_${level}`]?.step;
    const skills = buff.split('|').map((awakened) => awakened.split(',').map(Number));
    return skills.find(([from]) => from === stage)?.[1] ?? [];
  });

wornBy.push((player, heroPid) => {
  const lineUp = currentTeam(player).up.map((pid) => figureOf(heroWith(player, pid)?.id ?? 0));
  return wornPieces(player, heroPid)
    .flatMap(([kind, piece]) => bondOf(kind, piece) ?? [])
    .filter(({ heroes }) => heroes.every((id) => lineUp.includes(figureOf(id))))
    .map(({ gain }) => sumOf(gain));
});

/** Artifacts and mounts bring their wearer more while certain heroes stand in the line-up together. */
function bondOf(kind: number, { id }: Piece): { heroes: number[]; gain: string } | undefined {
  const { union, union_attr } = pieceKinds[kind]!.table[id] as Partial<Record<string, string>>;
  return union && union_attr ? { heroes: union.split(',').map(Number), gain: union_attr } : undefined;
}

/** Whose stats can change with the line-up. */
export const bondedHeroes = (player: Player): OwnedHero[] =>
  heroesOf(player).heroes.filter((hero) =>
    wornPieces(player, hero.pid).some(([kind, piece]) => bondOf(kind, piece)),
  );

export function newPiece(player: Player, kind: number, id: number): Piece {
  const piece = { ...foundPiece(kind, id), pid: newPid(player) };
  piecesOf(player, kind).push(piece);
  return piece;
}

/** A piece as it is found, owned by nobody. */
export const foundPiece = (kind: number, id: number): Piece => ({
  pid: 0,
  id,
  heroPid: 0,
  pos: 0,
  // Rune stones and halos begin at level 1.
  level: kind === ResourceType.StoneBid || kind === ResourceType.GenuineEnergyBid ? 1 : 0,
  exp: 0,
  refineLevel: 0,
  star: 0,
  trans: 0,
  enchant: 0,
  gems: [0, 0, 0, 0],
  isBind: Number(kind === ResourceType.EquipBid && !equipment[id]!.isSubmit),
});

/** One piece of this quality for each slot of a hero, all kinds included. */
export const outfitOf = (quality: number): { kind: number; id: number; pos: number }[] =>
  Object.entries(pieceKinds).flatMap(([kind, { table }]) =>
    Object.entries(table as Record<string, { quality: number; minor_type?: number }>)
      .filter(([, row]) => row.quality === quality)
      .map(([id, row]) => ({ kind: Number(kind), id: Number(id), pos: row.minor_type ?? 1 })),
  );

/** What a piece adds to its wearer. */
export const statsOfPiece = (kind: number, piece: Piece): GearStats =>
  pieceStats(kind, qualityOf(kind, piece.id), piece);

export function qualityOf(kind: number, id: number): number {
  const row = (pieceKinds[kind] ?? stackKinds[kind])?.table[id] as { quality?: number } | undefined;
  return row?.quality ?? 1;
}

/** The record of a thing as the client keeps it. */
export function valueOf(kind: number, thing: Stack | Piece): Message {
  const { value, id } = (stackKinds[kind] ?? pieceKinds[kind])!;
  if ('num' in thing) return new value({ ...thing, [id]: thing.id } as object);
  const stats = statsOfPiece(kind, thing);
  return new value({
    ...thing,
    ...stats,
    attribute: attributesOf(stats),
    [id]: thing.id,
    num: 1,
    gemstone: thing.gems.join(),
    ...gradeOf(kind, thing.id),
    mainAttr: runeStones[thing.id]?.main_num,
    expMax: thing.level * 100,
  } as object);
}

/** The grade of fine equipment, and what it adds in percent. */
function gradeOf(kind: number, id: number): { strength: number; strengthAttr: string } {
  const quality = qualityOf(kind, id);
  const percent = kind === ResourceType.EquipBid ? gradePercent(quality) : 0;
  return percent
    ? { strength: 297 + quality, strengthAttr: String(percent) }
    : { strength: 0, strengthAttr: '' };
}

/** Tells the player of new and changed things. */
export function pushThings(player: Player, kind: number, things: readonly (Stack | Piece)[]): void {
  const { address, name } = (stackKinds[kind] ?? pieceKinds[kind])!.push;
  player.push(address, { [name]: things.map((thing) => valueOf(kind, thing)) } as object);
}

/** All things of a kind, as the client asks for them. */
export function listOf(player: Player, number: number, kind: Kind): Values<Message> {
  const things = number in stackKinds ? stacksOf(player, number) : piecesOf(player, number);
  return {
    [kind.list.name]: things.map((thing) => valueOf(number, thing)),
    maxNum: kind.capacity && capacitiesOf(player)[kind.capacity],
  } as object;
}

/** Takes pieces away for good. No push removes one, so the player gets the whole list anew. */
export function removePieces(player: Player, kind: number, pids: readonly number[]): void {
  const all = piecesOf(player, kind);
  thingsOf(player).pieces[kind] = all.filter(({ pid }) => !pids.includes(pid));
  player.push(pieceKinds[kind]!.list.address, listOf(player, kind, pieceKinds[kind]!));
}
