import { amount } from '../items';
import { rows, table } from '../table';

interface Gem {
  name: string;
  /** What raising it costs, by the slot that it sits in. */
  atk_cost: string;
  hp_cost: string;
  def_cost: string;
  mdef_cost: string;
}

const cost = (level: number): string => amount('item', 19013, level * 2);

/** The levels of the gems in equipment. */
export default table<Gem>(
  rows(1, 20, (level) => ({
    name: `${level}级宝石`,
    atk_cost: cost(level),
    hp_cost: cost(level),
    def_cost: cost(level),
    mdef_cost: cost(level),
  })),
);
