import { floorCount, isAtTheGates, placeOf } from '../floors';
import { amount, inGold, inSilver, list, recruitOrder } from '../items';
import { table } from '../table';

interface FloorGift {
  /** The title of the five floors that end here. */
  floor_name: string;
  /** Floors to pass. */
  star: number;
  /** The reward; what follows a "#" is not shown. */
  gift: string;
}

const everyFifth = Array.from({ length: floorCount / 5 }, (_, index) => (index + 1) * 5);

/** Rewards for the first floor and for every five. */
export default table<FloorGift>(
  Object.fromEntries(
    [1, ...everyFifth].map((floor) => [
      floor,
      {
        floor_name: `${placeOf(floor)[0]}${isAtTheGates(floor) ? '前营' : '中军'}`,
        star: floor,
        gift: list(
          inGold(50 + Math.floor(floor / 5) * 10),
          inSilver(floor * 2000),
          amount('item', recruitOrder, floor % 10 === 0 ? 3 : 1),
        ),
      },
    ]),
  ),
);
