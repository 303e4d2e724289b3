import { idOfHero } from '../heroes';
import { advancePill, amount, breakthroughPill, inGold, inSilver, list, recruitOrder } from '../items';
import { numbered, table } from '../table';

type Tier = 1 | 2 | 3 | 4 | 5;

/** One reward for a few places of the ranking. */
type Tiers = Record<`ReankNum${Tier}` | `Reward${Tier}`, string>;

interface Floor extends Tiers {
  name: string;
  heros_Id: number;
  /** Its stars, which its colour follows. */
  boss_quality: number;
  hero_level: number;
  /** What a fight with it brings, beside silver for the damage; and what its last blow does. */
  battleRew: string;
  killRew: string;
}

const floors: [name: string, quality: number, level: number][] = [
  ['华雄', 3, 20],
  ['颜良', 4, 35],
  ['徐晃', 5, 50],
  ['典韦', 6, 70],
  ['吕布', 7, 90],
];

const CONTRIBUTION = 99908;

const tiersOf = (floor: number): Tiers => {
  const reward = (size: number): string =>
    list(inSilver(10_000 * size * floor), amount('item', advancePill, size * floor));
  return {
    ReankNum1: '1',
    Reward1: list(inGold(30 * floor), reward(5)),
    ReankNum2: '2',
    Reward2: list(inGold(20 * floor), reward(4)),
    ReankNum3: '3',
    Reward3: list(inGold(10 * floor), reward(3)),
    ReankNum4: '4~10',
    Reward4: reward(2),
    ReankNum5: '11~50',
    Reward5: reward(1),
  };
};

/** The floors of a guild's dungeon, each kept by one boss. */
export default table<Floor>(
  numbered(1, floors, ([name, boss_quality, hero_level], index) => ({
    name,
    boss_quality,
    hero_level,
    heros_Id: idOfHero(name),
    battleRew: list(inSilver(1), amount('resource', CONTRIBUTION, 10 * (index + 1))),
    killRew: list(
      inGold(20 * (index + 1)),
      amount('item', index < 2 ? recruitOrder : breakthroughPill, index + 1),
    ),
    ...tiersOf(index + 1),
  })),
);
