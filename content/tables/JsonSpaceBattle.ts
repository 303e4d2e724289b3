import { numbered, table } from '../table';

interface Cell {
  name: string;
  /** What waits there, as `popups` of the feature numbers it. */
  type: number;
}

/** By type, from 1 on. */
const names = ['敌军', '宝箱', '祭坛', '商旅', '营地', '医帐'];

/** A layer from its entrance to its end. */
const types = [5, 1, 3, 1, 4, 2, 3, 1, 5, 1, 2, 6, 1, 4, 1, 3, 5, 6, 1];

/** The places of the map of nodes. */
export default table<Cell>(numbered(1, types, (type) => ({ name: names[type - 1]!, type })));
