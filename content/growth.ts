import { gearStats } from '#data/gearStats';
import { amount, inSilver, list } from './items';
import { eachQuality, levelsOf, qualities, rows, table, type Quality, type Table } from './table';

type CostByQuality = Record<`cons_${Quality}`, string>;
/** "attribute,value" that a piece of this level has besides its stats; empty for none. */
type GainByQuality = Record<`attr_spe_${Quality}` | `attr_awake_${Quality}`, string>;
/** What a piece has gained in all with this level, as attributes "id,value" joined by "|". */
type ByQuality = Record<`attr_${Quality}`, string>;
type ByType = Record<`attr_type_${MountType}`, string>;

interface Cost {
  /** Items for the step to the next level; empty at the top. */
  cost: string;
  /** The stage that the level belongs to, and its place in it. */
  step: number;
  layer_level: number;
}

const STAGE = 10;
const HIGHEST_LEVEL = 60;

interface Star {
  /** Pieces of the same kind that the next star takes. */
  cons_num: number;
  /** An attribute that comes with this star alone; empty for none. */
  extra_attr: string;
}

interface Strength {
  /** How often the piece can be trained at this level. */
  trans_num: number;
  /** The level that allows the next training. */
  trans_lock_num: number;
}

const step = (item: number, count: number, coins: number): string =>
  list(amount('item', item, count), inSilver(coins));

/** A point of attack or defence is worth ten of life. */
const LIFE = 10;

/** All four stats raised by the same measure, or by one of their own. */
export const raising = (size: number, { attack = 1, pdef = 1, mdef = 1, hp = 1 } = {}): string =>
  list(
    `${gearStats.attack},${size * attack}`,
    `${gearStats.pdef},${size * pdef}`,
    `${gearStats.mdef},${size * mdef}`,
    `${gearStats.hp},${size * hp * LIFE}`,
  );

type MountType = 1 | 2 | 3;
/** What mounts are good at: attack, defence, endurance. */
const strengths = { 1: { attack: 2 }, 2: { pdef: 2, mdef: 2 }, 3: { hp: 2 } };

const byQuality = (size: number): ByQuality => eachQuality('attr', (quality) => raising(size * quality));
const byType = (size: number): ByType => ({
  attr_type_1: raising(size, strengths[1]),
  attr_type_2: raising(size, strengths[2]),
  attr_type_3: raising(size, strengths[3]),
});

/**
 * Levels of artifacts and mounts: what the next one costs, by the piece's quality. With every tenth level one attribute
 * grows, and halfway between them another.
 */
const strengthening = <Attributes extends object>(
  item: number,
  special: number,
  awakened: number,
  attributes: (size: number) => Attributes,
): Table<CostByQuality & GainByQuality & Strength & Attributes & { id: number }> =>
  table(
    rows(0, 100, (level) => ({
      trans_num: (level + 1) * 5,
      trans_lock_num: Math.min(level + 1, 100),
      ...attributes(level * 5),
      ...eachQuality('attr_spe', (quality) => gain(special, quality * Math.floor(level / STAGE))),
      ...eachQuality('attr_awake', (quality) =>
        gain(awakened, quality * Math.floor((level + STAGE / 2) / STAGE)),
      ),
      ...eachQuality('cons', (quality) => step(item, (level + 1) * quality, (level + 1) * quality * 1000)),
    })),
  );

const gain = (attribute: number, size: number): string =>
  size > 0 ? `${attribute},${size * 3 * (attribute === gearStats.hp ? LIFE : 1)}` : '';

export const artifactLevels = (item: number) =>
  strengthening(item, gearStats.hp, gearStats.attack, byQuality);
export const mountLevels = (item: number) => strengthening(item, gearStats.pdef, gearStats.mdef, byType);

export const refining = (item: number): Table<CostByQuality & ByQuality & { id: number }> =>
  table(
    rows(0, 30, (level) => ({
      ...byQuality(level * 10),
      ...eachQuality('cons', (quality) =>
        step(item, (level + 1) * quality * 2, (level + 1) * quality * 5000),
      ),
    })),
  );

const stars = <Attributes extends object>(
  attributes: (size: number) => Attributes,
): Table<Star & Attributes & { id: number }> =>
  table(
    rows(0, 5, (star) => ({
      cons_num: 1,
      ...attributes(star * 40),
      extra_attr: star % 2 ? `${gearStats.attack},${star * 60}` : '',
    })),
  );
export const artifactStars = stars(byQuality);
export const mountStars = stars(byType);

/** Levels of treasures and stones, by quality and level. */
export const levels = (item: number): Table<Cost> =>
  levelsOf(qualities, 0, HIGHEST_LEVEL, (quality, level) => ({
    cost: level < HIGHEST_LEVEL ? step(item, (level + 1) * quality, (level + 1) * quality * 800) : '',
    step: Math.floor(level / STAGE),
    layer_level: level % STAGE,
  }));
