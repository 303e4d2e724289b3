import { amount, breakthroughPill } from '../items';
import { table } from '../table';

interface Replacement {
  cost: string;
}

const pills = (count: number): Replacement => ({ cost: amount('item', breakthroughPill, count) });

/** What it takes to change a hero into another one of its side, by the side. Those of large sides are changed for less. */
export default table<Replacement>({ 1: pills(40), 2: pills(40), 3: pills(50), 4: pills(60), 5: pills(60) });
