import { rows, table } from '../table';

interface Task {
  name: string;
  /** How much of it there has to be. */
  num: number;
  access_id: number;
}

const kinds: ((rank: number) => Task)[] = [
  (rank) => ({ name: '角色等级达到{0}级', num: rank * 10, access_id: 1 }),
  (rank) => ({ name: '通关第{0}关', num: rank * 20, access_id: 1 }),
  (rank) => ({ name: '拥有{0}名武将', num: rank * 3, access_id: 3 }),
  (rank) => ({ name: '总战力达到{0}', num: rank * rank * 5000, access_id: 12 }),
];

/** What the official ranks take, four tasks each. */
export default table<Task>(rows(1, 48, (id) => kinds[(id - 1) % 4]!(Math.ceil(id / 4))));
