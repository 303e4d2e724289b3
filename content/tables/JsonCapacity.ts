import { table } from '../table';

interface Capacity {
  name: string;
  /** Places that every player has, and the most that can be had. */
  num: number;
  max_num: number;
}

/** How much the bags hold. */
export default table<Capacity>({
  2: { name: '武将', num: 100, max_num: 300 },
  3: { name: '装备', num: 200, max_num: 500 },
  4: { name: '光环', num: 100, max_num: 300 },
  5: { name: '符石', num: 200, max_num: 500 },
});
