import { rows, table } from '../table';

interface Task {
  task_info: string;
}

const kinds: ((rank: number) => string)[] = [
  (rank) => `角色等级达到${rank * 10}级`,
  (rank) => `通关第${rank * 20}关`,
  (rank) => `拥有${rank * 3}名武将`,
  (rank) => `总战力达到${rank * rank * 5000}`,
];

/** What the official ranks take, four tasks each. */
export default table<Task>(rows(1, 48, (id) => ({ task_info: kinds[(id - 1) % 4]!(Math.ceil(id / 4)) })));
