import { itemSymbol } from '../kit/symbols';
import type { Recipes } from '../picture';

/** What stands for a whole kind of things: in places that are still empty, and where a single thing has no icon. */
const kinds = {
  silver: 'two-coins',
  gold: 'ingot',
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

export default Object.fromEntries(
  Object.entries(kinds).map(([name, symbol]) => [name, itemSymbol(symbol)]),
) as Recipes<keyof typeof kinds>;
