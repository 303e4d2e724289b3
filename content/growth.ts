import { amount, inSilver, list } from './items';
import { eachQuality, levelsOf, qualities, rows, table, type Quality, type Table } from './table';

type CostByQuality = Record<`cons_${Quality}`, string>;
/** "attribute,value" that a piece of this level has besides its stats; empty for none. */
type GainByQuality = Record<`attr_spe_${Quality}` | `attr_awake_${Quality}`, string>;

interface Cost {
  /** Items for the step to the next level. */
  cost: string;
  /** The stage that the level belongs to, and its place in it. */
  step: number;
  layer_level: number;
}

const STAGE = 10;

interface Star {
  /** Pieces of the same kind that the next star takes. */
  cons_num: number;
}

interface Strength {
  /** How often the piece can be trained at this level. */
  trans_num: number;
}

const step = (item: number, count: number, coins: number): string =>
  list(amount('item', item, count), inSilver(coins));

/**
 * Levels of artifacts and mounts: what the next one costs, by the piece's quality. With every tenth level one attribute
 * grows, and halfway between them another.
 */
export const strengthening = (
  item: number,
  special: number,
  awakened: number,
): Table<CostByQuality & GainByQuality & Strength & { id: number }> =>
  table(
    rows(0, 100, (level) => ({
      trans_num: (level + 1) * 5,
      ...eachQuality('attr_spe', (quality) => gain(special, quality * Math.floor(level / STAGE))),
      ...eachQuality('attr_awake', (quality) =>
        gain(awakened, quality * Math.floor((level + STAGE / 2) / STAGE)),
      ),
      ...eachQuality('cons', (quality) => step(item, (level + 1) * quality, (level + 1) * quality * 1000)),
    })),
  );

/** In tenths of a percent. */
const gain = (attribute: number, size: number): string => (size > 0 ? `${attribute},${size * 10}` : '');

export const refining = (item: number): Table<CostByQuality & { id: number }> =>
  table(
    rows(0, 30, (level) =>
      eachQuality('cons', (quality) => step(item, (level + 1) * quality * 2, (level + 1) * quality * 5000)),
    ),
  );

export const stars: Table<Star & { id: number }> = table(rows(0, 5, (star) => ({ cons_num: star + 1 })));

/** Levels of treasures and stones, by quality and level. */
export const levels = (item: number): Table<Cost> =>
  levelsOf(qualities, 0, 60, (quality, level) => ({
    cost: step(item, (level + 1) * quality, (level + 1) * quality * 800),
    step: Math.floor(level / STAGE),
    layer_level: level % STAGE,
  }));
