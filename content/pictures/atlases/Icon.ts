/*
 * Collects the symbols for items, skills and kinds of things into one atlas. Table rows supply
 * symbol names, which become recipes under sprite paths, and the fixed kinds become recipes under
 * bare names. Both groups are built once, when the module loads, and then merged.
 */
import JsonFood from '../../tables/JsonFood';
import JsonFuShi from '../../tables/JsonFuShi';
import JsonItemArm from '../../tables/JsonItemArm';
import JsonItemCatch from '../../tables/JsonItemCatch';
import JsonItemDirect from '../../tables/JsonItemDirect';
import JsonResBase from '../../tables/JsonResBase';
import JsonSkill from '../../tables/JsonSkill';
import JsonTemperamentsFargment from '../../tables/JsonTemperamentsFargment';
import type { Table } from '../../table';
import { itemSymbol } from '../kit/symbols';
import type { Recipe, Recipes } from '../picture';

/** What stands for a whole kind of things: in places that are still empty, and where a single thing has no icon. */
const kinds = {
  silver: 'two-coins',
  gold: 'gold-nuggets',
  diamond: 'cut-diamond',
  hero_soul: 'soul',
  exp: 'upgrade',
  hero: 'swordman',
  weapon: 'broadsword',
  armour: 'breastplate',
  helmet: 'crested-helmet',
  boots: 'boots',
  book: 'white-book',
  treasure: 'emerald-necklace',
  artifact: 'holy-grail',
  mount: 'horse-head',
  halo: 'sun',
  stone: 'rune-stone',
  food: 'bowl-of-rice',
  chest: 'open-treasure-chest',
  key: 'key',
  ticket: 'tied-scroll',
  fragment: 'jigsaw-piece',
  potion: 'round-potion',
  gift: 'present',
} as const;

/**
 * `Object.fromEntries` forgets which keys it was given, so the cast puts the names of `kinds` back
 * and a misspelt kind fails at type checking.
 */
const ofKinds = Object.fromEntries(
  Object.entries(kinds).map(([name, symbol]) => [name, itemSymbol(symbol)]),
) as Recipes<keyof typeof kinds>;

/** The symbols that the rows of a table name, under the paths by which the game asks for them. */
function ofRows<Row extends object>(
  folder: string,
  rows: Table<Row>,
  column: keyof Row & string,
): [string, Recipe][] {
  // Many rows can share a symbol, and the set leaves one recipe for each. `String` lets a column
  // of numbers serve as well as one of names.
  const symbols = new Set(Object.values(rows).map((row) => String(row[column])));
  // The symbol's name is also the file's name: a row whose `head_icon` is "key" asks for
  // sprites/ItemIcon/key.png.
  return [...symbols].map((symbol) => [`sprites/${folder}/${symbol}.png`, itemSymbol(symbol)]);
}

/**
 * Two tables write to ItemIcon. Where they name the same symbol the path is the same too, and the
 * later entry replaces an equal one.
 */
const ofTables: Recipes = Object.fromEntries([
  ...ofRows('ItemIcon', JsonItemDirect, 'head_icon'),
  ...ofRows('ItemIcon', JsonResBase, 'head_icon'),
  ...ofRows('EquipIcon', JsonItemArm, 'head_icon'),
  ...ofRows('CatchItem', JsonItemCatch, 'head_icon'),
  ...ofRows('FoodIcon', JsonFood, 'head_icon'),
  ...ofRows('StoneIcon', JsonFuShi, 'head_icon'),
  ...ofRows('SkillIcon', JsonSkill, 'skill_icon'),
  ...ofRows('Temperament', JsonTemperamentsFargment, 'fargment_pic'),
]);

/**
 * Paths and bare names cannot collide. The cast shows callers only the kinds; the paths are there
 * at run time but not in the type.
 */
export default { ...ofTables, ...ofKinds } as typeof ofKinds;
