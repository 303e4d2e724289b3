import { FLOOR_BASE } from '#data/floors';
import { floorCount } from '../floors';
import {
  advancePill,
  amount,
  experience,
  inGold,
  inSilver,
  inSouls,
  list,
  recruitOrder,
  refiningStone,
} from '../items';
import { rows, table } from '../table';

interface FloorIncome {
  /** For passing it the first time, in each of the three difficulties. */
  floor_drop_fix_1: string;
  floor_drop_fix_2: string;
  floor_drop_fix_3: string;
  /** Idle income of an hour: silver, experience and hero souls; and what may be found. */
  drop_fix_hour: string;
  rand_drop: string;
  /** Story before and after the fight, and its background; empty for none. */
  desc_front: string;
  desc_after: string;
  desc_background: string;
}

const firstTime = (floor: number, difficulty: number): string =>
  list(
    inSilver((500 + floor * 100) * difficulty),
    amount('resource', experience, (100 + floor * 20) * difficulty),
    inSouls((50 + floor * 10) * difficulty),
    floor % 10 === 0 ? inGold(50 * difficulty) : amount('item', advancePill, difficulty),
  );

export default table<FloorIncome>(
  rows(FLOOR_BASE + 1, FLOOR_BASE + floorCount, (id) => {
    const floor = id - FLOOR_BASE;
    const quality = Math.min(7, 2 + Math.floor(floor / 40));
    return {
      floor_drop_fix_1: firstTime(floor, 1),
      floor_drop_fix_2: firstTime(floor, 2),
      floor_drop_fix_3: firstTime(floor, 3),
      drop_fix_hour: list(
        inSilver(3600 + floor * 180),
        amount('resource', experience, 1200 + floor * 60),
        inSouls(300 + floor * 18),
      ),
      rand_drop: list(
        amount('equipment', 30100 + quality),
        amount('equipment', 30200 + quality),
        amount('item', refiningStone),
        amount('item', recruitOrder),
      ),
      desc_front: '',
      desc_after: '',
      desc_background: '',
    };
  }),
);
