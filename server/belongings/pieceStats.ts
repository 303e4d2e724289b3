import artifacts from '#content/tables/JsonArtifact';
import artifactRefine from '#content/tables/JsonArtifactRefine';
import artifactStars from '#content/tables/JsonArtifactStar';
import artifactLevels from '#content/tables/JsonArtifactStrength';
import enchanting from '#content/tables/JsonEquipEnchant';
import gems from '#content/tables/JsonEquipGemstone';
import refining from '#content/tables/JsonEquipRefine';
import strengthening from '#content/tables/JsonEquipStrength';
import suits from '#content/tables/JsonEquipSuitNew';
import stones from '#content/tables/JsonFushiNew';
import equipment from '#content/tables/JsonItemArm';
import mounts from '#content/tables/JsonPetgod';
import mountRefine from '#content/tables/JsonPetgodRefine';
import mountStars from '#content/tables/JsonPetgodStar';
import mountLevels from '#content/tables/JsonPetgodStrength';
import treasures from '#content/tables/JsonTreasure';
import { gainColumns, milestoneColumns } from '#data/equipSlots';
import { gearStats, type GearStat } from '#data/gearStats';
import { ResourceType } from '#data/ResourceType';

/** One piece that a hero can wear. Each kind uses some of the fields. */
export interface Piece {
  pid: number;
  id: number;
  /** Who wears it, and in which slot. */
  heroPid: number;
  pos: number;
  level: number;
  exp: number;
  refineLevel: number;
  star: number;
  trans: number;
  enchant: number;
  /** Levels of its gems: attack, life, physical and magic defence. */
  gems: number[];
  /** 1 once it can't be traded: equipment that nobody buys, and what was worn. */
  isBind: number;
}

/** What a piece adds to the hero who wears it. */
export type GearStats = Record<GearStat, number>;

const names = Object.keys(gearStats) as GearStat[];
const statOf = new Map<string, GearStat>(names.map((name) => [String(gearStats[name]), name]));

/** Adds up what tables promise as "attribute,value" joined by "|". Screens read the same texts. */
export function sumOf(...texts: (string | undefined)[]): GearStats {
  const sums: GearStats = { attack: 0, pdef: 0, mdef: 0, hp: 0 };
  for (const text of texts) {
    if (!text) continue;
    for (const pair of text.split('|')) {
      const [attribute = '', value = 0] = pair.split(',');
      const stat = statOf.get(attribute);
      if (stat) sums[stat] += Number(value);
    }
  }
  return sums;
}

/** The same as tables write it. */
export const attributesOf = (stats: GearStats): string =>
  names.map((name) => `${gearStats[name]},${stats[name]}`).join('|');

/** What one level or step gives, as often as there are some. */
export const multiplied = (attributes: string, times: number): string =>
  attributes
    .split('|')
    .map((pair) => pair.split(',').map(Number))
    .map(([id, value = 0]) => `${id},${value * times}`)
    .join('|');

/** A column of all rows up to a level. */
export const reached = (
  level: number,
  column: (level: number) => string | undefined,
): (string | undefined)[] => Array.from({ length: level + 1 }, (_, index) => column(index));

/** Fine equipment is of a grade, which raises its main attribute by so many percent. */
export const gradePercent = (quality: number): number => Math.max(quality - 4, 0) * 5;
const raisedBy = (percent: number, value: number): number => value + Math.floor((value * percent) / 100);

const ofKind: Partial<Record<number, (piece: Piece) => GearStats>> = {
  [ResourceType.EquipBid]({
    id,
    level,
    refineLevel,
    enchant,
    gems: [attack = 0, hp = 0, pdef = 0, mdef = 0],
  }) {
    const { quality, minor_type, attr } = equipment[id]!;
    const slot = gainColumns[minor_type - 1]!;
    const main = sumOf(attr, strengthening[`${quality}_${level}`]?.[slot]);
    return sumOf(
      ...names.map((name) => `${gearStats[name]},${raisedBy(gradePercent(quality), main[name])}`),
      refining[`${quality}_${refineLevel}`]?.[slot],
      ...reached(refineLevel, (at) => refining[`${quality}_${at}`]?.[milestoneColumns[minor_type - 1]!]),
      enchanting[`${quality}_${enchant}`]?.[slot],
      ...[gems[attack]?.atk_attr, gems[hp]?.hp_attr, gems[pdef]?.def_attr, gems[mdef]?.mdef_attr],
    );
  },
  [ResourceType.TreasureBid]: ({ id, level }) =>
    sumOf(treasures[id]!.attr, multiplied(treasures[id]!.add_attr, level)),
  [ResourceType.StoneNewBid]: ({ id, level }) =>
    sumOf(stones[id]!.attr, multiplied(stones[id]!.add_attr, level)),
  [ResourceType.ArtifactBid]({ id, level, refineLevel, star, trans }) {
    const { quality, attr } = artifacts[id]!;
    const column = `attr_${quality}` as 'attr_1';
    return sumOf(
      attr,
      artifactLevels[level]?.[column],
      ...awakened(artifactLevels, quality, level),
      artifactRefine[refineLevel]?.[column],
      artifactStars[star]?.[column],
      ...reached(star, (at) => artifactStars[at]?.extra_attr),
      multiplied(cultivated, trans),
    );
  },
  [ResourceType.PetgodBid]({ id, level, refineLevel, star, trans }) {
    const { quality, type, attr } = mounts[id]!;
    const column = `attr_type_${type}` as 'attr_type_1';
    return sumOf(
      attr,
      mountLevels[level]?.[column],
      ...awakened(mountLevels, quality, level),
      mountRefine[refineLevel]?.[`attr_${quality}` as 'attr_1'],
      mountStars[star]?.[column],
      ...reached(star, (at) => mountStars[at]?.extra_attr),
      multiplied(cultivated, trans),
    );
  },
};

/** The characteristics of every tenth level, and the talents halfway between them. */
const awakened = (levels: typeof artifactLevels | typeof mountLevels, quality: number, level: number) =>
  reached(level, (at) => {
    if (at % 10 === 0) return levels[at]?.[`attr_spe_${quality}` as 'attr_spe_1'];
    return at % 5 === 0 ? levels[at]?.[`attr_awake_${quality}` as 'attr_awake_1'] : undefined;
  });

/** What one cultivation of an artifact or a mount brings. */
const cultivated = names.map((name) => `${gearStats[name]},${name === 'hp' ? 20 : 2}`).join('|');

/** Halos and old stones raise everything, by their quality and training. */
function evenStats(quality: number, { level, refineLevel, star, trans }: Piece): GearStats {
  const size = Math.floor(quality ** 2 * (4 + level + refineLevel * 2 + star * 5 + trans * 0.5));
  return { attack: size, hp: size * 10, pdef: size, mdef: size };
}

/** What a piece of any kind adds: previews, replies, the hero's totals and fights all take it from here. */
export const pieceStats = (kind: number, quality: number, piece: Piece): GearStats =>
  ofKind[kind]?.(piece) ?? evenStats(quality, piece);

/** What the sets add of which a hero wears two pieces or more. */
export function suitStats(worn: readonly Piece[]): GearStats {
  const counts = new Map<number, number>();
  for (const { id } of worn) {
    const { suit } = equipment[id]!;
    counts.set(suit, (counts.get(suit) ?? 0) + 1);
  }
  return sumOf(
    ...[...counts].flatMap(([suit, count]) => {
      const { ast_attr1, ast_attr2, ast_attr3 } = suits[suit] ?? {};
      // The first field is the number of pieces.
      return [ast_attr1, ast_attr2, ast_attr3]
        .slice(0, count - 1)
        .map((bonus) => bonus?.split('|').slice(1).join('|'));
    }),
  );
}
