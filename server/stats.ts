/*
 * Works out what a worn piece adds to attack, hp and the two defences, with one formula for each
 * sort of piece. Equipment starts from its table row, stones from lists of attributes written as
 * text, and the rest from quality and training alone. The piece is only read, and each call
 * returns a new object.
 */
import stones from '#content/tables/JsonFushiNew';
import equipment from '#content/tables/JsonItemArm';
import type { Piece } from './things';

/** What a piece adds to the hero who wears it. */
export interface Stats {
  attack: number;
  hp: number;
  pdef: number;
  mdef: number;
}

const GEM = 20;

/** A piece of equipment raises one attribute, and its gems one each. */
export function equipmentStats({ id, level, refineLevel, enchant, gems }: Piece): Stats {
  const row = equipment[id]!;
  const trained = 1 + refineLevel * 0.05 + enchant * 0.02;
  // Growth counts in hundredths per level. Base 100, growth 250 and level 20 make 150; refined 10
  // times and enchanted 25 times, that doubles to 300. Gems are added afterwards, so training
  // doesn't raise them.
  const at = (base = 0, grow = 0): number => Math.floor((base + (grow * level) / 100) * trained);
  const [attackGem = 0, hpGem = 0, pdefGem = 0, mdefGem = 0] = gems;
  return {
    attack: at(row.base_attack, row.grow_attack) + attackGem * GEM,
    hp: at(row.base_hp, row.grow_hp) + hpGem * GEM * 10,
    pdef: at(row.base_physical_defend, row.grow_physical_defend) + pdefGem * GEM,
    mdef: at(row.base_magic_defend, row.grow_magic_defend) + mdefGem * GEM,
  };
}

const attributes: Partial<Record<number, keyof Stats>> = { 1: 'hp', 2: 'attack', 4: 'pdef', 5: 'mdef' };

export function stoneStats({ id, level }: Piece): Stats {
  const stats = { attack: 0, hp: 0, pdef: 0, mdef: 0 };
  const { attr, add_attr } = stones[id]!;
  for (const [text, times] of [
    [attr, 1],
    [add_attr, level],
  ] as const) {
    // Pairs of "attribute,value" joined by "|". With "1,100" as `attr`, "1,20" as `add_attr` and
    // level 3, hp gets 100 + 60. Attributes without a name above are skipped.
    for (const [attribute = 0, value = 0] of text.split('|').map((pair) => pair.split(',').map(Number))) {
      const name = attributes[attribute];
      if (name) stats[name] += value * times;
    }
  }
  return stats;
}

/** Treasures, artifacts, mounts and halos raise everything, by their quality and training. */
export function evenStats(quality: number, { level, refineLevel, star, trans }: Piece): Stats {
  const size = Math.floor(quality ** 2 * (4 + level + refineLevel * 2 + star * 5 + trans * 0.5));
  return { attack: size, hp: size * 10, pdef: size, mdef: size };
}
