import { amount, inGold, inSilver, list } from '../items';
import { table } from '../table';

interface Tier {
  /** What everybody gets, and what the super pass adds. */
  nRew: string;
  sRew: string;
}

/** Tiers of the battle pass, by the player's level that reaches them. */
const tiers = [1, ...Array.from({ length: 40 }, (_, index) => (index + 1) * 5)];

const normal = [inSilver(20_000), amount('item', 12074, 3), inGold(20), amount('item', 12082)] as const;
const special = [
  list(inGold(80), amount('item', 12082)),
  list(inGold(80), amount('item', 12130)),
  list(inGold(80), amount('item', 12074, 10)),
] as const;

export default table<Tier>(
  Object.fromEntries(
    tiers.map((level, index) => [
      level,
      { nRew: index === 0 ? '' : normal[index % normal.length]!, sRew: special[index % special.length]! },
    ]),
  ),
);
