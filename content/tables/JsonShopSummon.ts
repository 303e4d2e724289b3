import { heroes, identities } from '../heroes';
import { amount, experience, masterMilitaryOrder, masterOrder, recruitOrder } from '../items';
import { table } from '../table';
import equipment from './JsonItemArm';

interface Summon {
  /** What one draw takes, as "kind,id,count". */
  cost_item: string;
  /** What each draw brings besides its result. */
  get_res: string;
  /** The price of one and of ten draws without the item; 0 for pools that can't be had for gold. */
  gold_cost: number;
  gold_cost_ten: number;
  /** What can come, as "id#weight" joined by ",". */
  preview: string;
}

/** Out of 100 draws so many are of the quality. */
type Chances = Readonly<Record<number, number>>;

/** The shares of each quality are spread evenly over what has it. */
function pool(things: readonly { id: number; quality: number }[], chances: Chances): string {
  const entries = Object.entries(chances).flatMap(([quality, share]) => {
    const fitting = things.filter((thing) => thing.quality === Number(quality));
    return fitting.map(({ id }) => `${id}#${Math.round((share * 1000) / fitting.length)}`);
  });
  return entries.join();
}

const met = heroes.filter((hero) => !identities.includes(hero));
const gear = Object.values(equipment);
const militaryOrder = 12186;

/** What heroes and equipment are drawn from. */
export default table<Summon>({
  3101: {
    cost_item: amount('item', recruitOrder),
    get_res: '',
    gold_cost: 0,
    gold_cost_ten: 0,
    preview: pool(met, { 2: 45, 3: 38, 4: 15, 5: 2 }),
  },
  3102: {
    cost_item: amount('item', masterOrder),
    get_res: '',
    gold_cost: 280,
    gold_cost_ten: 2520,
    preview: pool(met, { 4: 72, 5: 23, 6: 4, 7: 1 }),
  },
  3103: {
    cost_item: amount('item', militaryOrder),
    get_res: amount('resource', experience, 50),
    gold_cost: 0,
    gold_cost_ten: 0,
    preview: pool(gear, { 2: 40, 3: 35, 4: 19, 5: 5, 6: 1 }),
  },
  3104: {
    cost_item: amount('item', masterMilitaryOrder),
    get_res: amount('resource', experience, 200),
    gold_cost: 180,
    gold_cost_ten: 1620,
    preview: pool(gear, { 4: 70, 5: 22, 6: 7, 7: 1 }),
  },
});
