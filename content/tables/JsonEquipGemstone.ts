import { gearStats } from '#data/gearStats';
import { amount } from '../items';
import { rows, table } from '../table';

interface Gem {
  name: string;
  /** What the next level costs, by the slot that it sits in. */
  atk_cost: string;
  hp_cost: string;
  def_cost: string;
  mdef_cost: string;
  /** What a gem of this level adds, "id,value". */
  atk_attr: string;
  hp_attr: string;
  def_attr: string;
  mdef_attr: string;
}

const HIGHEST = 20;

const cost = (level: number): string => (level < HIGHEST ? amount('item', 19013, (level + 1) * 2) : '');

/** The levels of the gems in equipment. */
export default table<Gem>(
  rows(0, HIGHEST, (level) => ({
    name: `${level}级宝石`,
    atk_cost: cost(level),
    hp_cost: cost(level),
    def_cost: cost(level),
    mdef_cost: cost(level),
    atk_attr: `${gearStats.attack},${level * 20}`,
    hp_attr: `${gearStats.hp},${level * 200}`,
    def_attr: `${gearStats.pdef},${level * 20}`,
    mdef_attr: `${gearStats.mdef},${level * 20}`,
  })),
);
