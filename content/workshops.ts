import { amount, list } from './items';

// What the forge and the seal workshop of the city work with. Their things lie in the bag.

/** What is worked up there. */
export const material = {
  charcoal: 12201,
  iron: 12202,
  steel: 12203,
  sandalwood: 12204,
  cinnabar: 12205,
  jade: 12206,
} as const;

/** Learnt from the bag; each allows some things to be made. */
export const drawing = { arms: 13202, armour: 13203, famousArms: 13204 } as const;
export const prescription = { wood: 13211, metal: 13212, jade: 13213 } as const;

/** Grades of anvils and of seal moulds, of which a workshop has one each. */
export const grades = ['一品', '二品', '三品', '四品', '五品'] as const;
const FIRST_ANVIL = 13231;
const FIRST_MOULD = 13241;
export const anvils = grades.map((_, index) => FIRST_ANVIL + index);
export const moulds = grades.map((_, index) => FIRST_MOULD + index);

export interface Recipe {
  name: string;
  quality: number;
  /** The drawing or prescription that teaches it. */
  make_id: number;
  /** "kind,id,count|…" for one piece; four at most. */
  make_cost: string;
  /** How many pieces of a hundred succeed, by the station: "station,percent|…" */
  make_rate: string;
  /** Seconds for one piece. */
  cd: number;
  /** The level that the workshop's master needs. */
  need_mlevel: number;
}

/** The better a thing, the harder it is; a better station helps. */
export const ratesOn = (stations: readonly number[], quality: number): string =>
  stations.map((id, grade) => `${id},${Math.min(100, 100 - quality * 10 + grade * 12)}`).join('|');

export const materials = (counts: Partial<Record<keyof typeof material, number>>): string =>
  list(
    ...Object.entries(counts).map(([name, count]) =>
      amount('item', material[name as keyof typeof material], count),
    ),
  );
