import { STARS_A_FLOOR } from '#data/floors';
import { floorCount } from '../floors';
import { amount, inSilver, masterOrder, recruitOrder } from '../items';
import { table } from '../table';

interface StarReward {
  /** Stars that it takes, and the row that follows. */
  star_need: number;
  next_star: number;
  reward1: string;
  /** Above 0: the reward can be upgraded to this one, for gold (1) or silver (3). */
  upgrad_can: number;
  reward2: string;
  upgrad_type: number;
  upgrad_price: number;
}

const STEP = 20;
const steps = Array.from({ length: (floorCount * STARS_A_FLOOR) / STEP }, (_, index) => (index + 1) * STEP);

/** Rewards for stars gathered on the floors. */
export default table<StarReward>(
  Object.fromEntries(
    steps.map((stars, index) => [
      stars,
      {
        star_need: stars,
        next_star: stars + STEP,
        reward1: index % 2 === 0 ? amount('item', recruitOrder, 2) : inSilver(50_000),
        upgrad_can: index === 0 ? 0 : 1,
        reward2: index % 2 === 0 ? amount('item', masterOrder, 2) : amount('item', 13004),
        ...(index % 3 === 2
          ? { upgrad_type: 3, upgrad_price: 20_000 * (index + 1) }
          : { upgrad_type: 1, upgrad_price: 50 + index * 10 }),
      },
    ]),
  ),
);
