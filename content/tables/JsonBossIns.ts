import { inGold } from '../items';
import { numbered, table } from '../table';

/** What each inspiration of the own team costs. */
export default table<{ cost: string }>(numbered(1, [10, 20, 30, 50, 80], (gold) => ({ cost: inGold(gold) })));
