import { advancePill, amount, inGold, inSilver, list } from '../items';
import { table } from '../table';

interface Threshold {
  /** How often the guild has to be built up on one day. Whoever is alone in one can do it ten times. */
  donate_today: number;
  family_rew: string;
}

/** What every member can claim then. */
export default table<Threshold>({
  1: { donate_today: 4, family_rew: inSilver(10_000) },
  2: { donate_today: 7, family_rew: list(inSilver(20_000), amount('item', advancePill, 5)) },
  3: { donate_today: 10, family_rew: list(inGold(50), amount('item', advancePill, 10)) },
});
