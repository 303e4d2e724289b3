import { amount, inGold, inSilver, list, masterOrder, meritToken, recruitOrder } from '../items';
import { table } from '../table';

interface Chest {
  vitality_reward: string;
}

/** The chests that a day's activity points open, by the points that each takes. */
export default table<Chest>({
  30: { vitality_reward: list(inSilver(40_000), amount('item', 12074, 2)) },
  50: { vitality_reward: list(inGold(20), amount('item', recruitOrder), amount('item', 19030, 10)) },
  70: {
    vitality_reward: list(inSilver(100_000), amount('item', masterOrder), amount('item', meritToken, 10)),
  },
  100: { vitality_reward: list(inGold(50), amount('item', recruitOrder, 2), amount('item', 20001, 5)) },
});
