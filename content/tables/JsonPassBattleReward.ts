import { amount, breakthroughPill, inGold, inSilver, list } from '../items';
import { levelsOf, type Table } from '../table';

interface Reward {
  /** The difficulty and the waves won there, as "1_5". */
  id: string;
  reward: string;
}

const DIFFICULTIES = [1, 2, 3, 4, 5];
const WAVES = 5;

/** What a run brings that ended after so many waves. */
const rewards: Table<Reward> = levelsOf(DIFFICULTIES, 1, WAVES, (difficulty, wave) => ({
  id: `${difficulty}_${wave}`,
  reward: list(
    inSilver(2000 * wave * (difficulty + 1)),
    inGold(wave * difficulty),
    amount('item', breakthroughPill, Math.ceil((wave * (difficulty + 1)) / 2)),
  ),
}));
export default rewards;
