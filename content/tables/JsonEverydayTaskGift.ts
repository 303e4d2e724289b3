import { amount, inGold, inSilver, list } from '../items';
import { table } from '../table';

interface Chest {
  vitality_reward: string;
}

/** The chests that a day's activity points open, by the points that each takes. */
export default table<Chest>({
  30: { vitality_reward: list(inSilver(10_000), amount('item', 12074, 2)) },
  50: { vitality_reward: list(inGold(20), amount('item', 12082)) },
  70: { vitality_reward: list(inSilver(30_000), amount('item', 12130)) },
  100: { vitality_reward: list(inGold(50), amount('item', 12082, 2)) },
});
