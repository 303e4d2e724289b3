import type { ArtifactValue, PetgodValue, StoneNewValue, TreasureValue } from '#data/messages/stone';
import { gearStats, type GearStat } from '#data/gearStats';
import { ResourceType } from '#data/ResourceType';
import { attributeOf, pairsIn, type Attribute } from '#helpers/attributes';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { artifacts, type GrownKind, mounts } from './grown';

export type GearPiece = TreasureValue | StoneNewValue | ArtifactValue | PetgodValue;

/** The numbers under which screens ask for a kind of gear. */
export const GearKind = { stone: 0, treasure: 1, artifact: 2, mount: 3 } as const;

/** What pickers and popups know of a kind of gear. */
interface Kind {
  bid: number;
  owned: () => readonly GearPiece[];
  idOf: (piece: GearPiece) => number;
  /** A hero wears one piece of each sort. */
  sortOf?: (piece: GearPiece) => number | undefined;
  /** The first number in which two pieces differ says which one is better. */
  ranks: readonly ((piece: GearPiece) => number)[];
  /** Its name with what it is good for, how far it has come, and with whom it has a bond. */
  describe: (piece: GearPiece) => readonly [name: string, level: string, bond: string];
}

const stoneRow = (piece: GearPiece) =>
  DataManager.getJsonItem('JsonFushiNew', (piece as StoneNewValue).stoneId);
const treasureRow = (piece: GearPiece) =>
  DataManager.getJsonItem('JsonTreasure', (piece as TreasureValue).treasureId);

/** Among the attributes of a stone, its special one. */
const EFFECT = 4;
export const effectOf = (attributes: string | undefined) => pairsIn(attributes)[EFFECT];

export const treasureStage = (quality: number, level: number) =>
  DataManager.getJsonItem('JsonTreasureUpLevel', `${quality}_${level}`);

type Grown = ArtifactValue | PetgodValue;

/** Artifacts and mounts differ in little but their tables. */
const grown = ({ bid, table, refining }: GrownKind, owned: Kind['owned']): Kind => {
  const idOf = (piece: GearPiece): number =>
    'artifactId' in piece ? piece.artifactId : (piece as PetgodValue).petgodId;
  const rowOf = (piece: GearPiece) => DataManager.getJsonItem(table, idOf(piece));
  return {
    bid,
    owned,
    idOf,
    ranks: [
      (piece) => rowOf(piece)?.quality ?? 0,
      ...(['level', 'refineLevel', 'star', 'trans'] as const).map(
        (value) => (piece: GearPiece) => (piece as Grown)[value],
      ),
    ],
    describe(piece) {
      const { level, refineLevel, star } = piece as Grown;
      const name = text(
        'formation_newswnrs',
        itemOf({ bid, id: idOf(piece) })?.name,
        level,
        refineLevel,
        star,
        text(refining),
      );
      const partners = heroNames(rowOf(piece)?.union).join('、');
      return [name, '', text('formation_newswjbhbs', partners || text('formation_newsww'))];
    },
  };
};

/** Heroes that no table knows are left out. */
const heroNames = (ids = ''): string[] =>
  ids.split(',').flatMap((id) => {
    const name = DataManager.getJsonItem('JsonHero', id)?.name;
    return name ? StringHelper.unicodeDecode(name) : [];
  });

export const gearKinds: Readonly<Record<number, Kind>> = {
  [GearKind.stone]: {
    bid: ResourceType.StoneNewBid,
    owned: () => DataManager.Dharms,
    idOf: (piece) => (piece as StoneNewValue).stoneId,
    sortOf: (piece) => stoneRow(piece)?.minor_type,
    ranks: [(piece) => stoneRow(piece)?.order ?? 0, ({ level }) => level],
    describe(piece) {
      const { name = '' } = itemOf({ bid: ResourceType.StoneNewBid, id: stoneRow(piece)?.id ?? 0 }) ?? {};
      const effect = attributeOf(effectOf(stoneRow(piece)?.attr)?.[0] ?? 0, 0)?.name ?? '';
      return [`${name}(${effect})`, text('formation_newfsdj', piece.level), ''];
    },
  },
  [GearKind.treasure]: {
    bid: ResourceType.TreasureBid,
    owned: () => DataManager.Weapons,
    idOf: (piece) => (piece as TreasureValue).treasureId,
    sortOf: (piece) => treasureRow(piece)?.minor_type,
    ranks: [(piece) => treasureRow(piece)?.order ?? 0, ({ level }) => level],
    describe(piece) {
      const row = treasureRow(piece);
      const { step, layer_level } = treasureStage(row?.quality ?? 1, piece.level) ?? {};
      const [name, sort] = [row?.name ?? '', row?.type_desc ?? ''].map(StringHelper.unicodeDecode);
      return [`${name}(${sort})`, text('formation_newfbjjdj', step, layer_level), ''];
    },
  },
  [GearKind.artifact]: grown(artifacts, () => DataManager.Artifactss),
  [GearKind.mount]: grown(mounts, () => DataManager.Petgods),
};

/** Something was spent on it. */
export const isTrained = (piece: GearPiece): boolean => {
  const { level, refineLevel = 0, star = 0, trans = 0 } = piece as Partial<Grown>;
  return (level ?? 0) + refineLevel + star + trans > 0;
};

const stats = Object.keys(gearStats) as GearStat[];

/** What a piece adds to its wearer, with what a table's text would add to that. */
export function statsOf(piece: Readonly<Record<GearStat, number>>, more = ''): Attribute[] {
  const gains = new Map(pairsIn(more));
  return stats.flatMap(
    (stat) => attributeOf(gearStats[stat], piece[stat] + (gains.get(gearStats[stat]) ?? 0)) ?? [],
  );
}

/** What tables promise, as if a piece had nothing else. */
export const statsIn = (attributes: string): Attribute[] =>
  statsOf({ attack: 0, pdef: 0, mdef: 0, hp: 0 }, attributes);
