import { rows, table } from '../table';

interface Task {
  task_info: string;
  /** How much it takes. */
  need: number;
}

const kinds: readonly ((rank: number) => Task)[] = [
  (rank) => ({ task_info: `角色等级达到${rank * 10}级`, need: rank * 10 }),
  (rank) => ({ task_info: `通关第${rank * 20}关`, need: rank * 20 }),
  (rank) => ({ task_info: `拥有${rank * 3}名武将`, need: rank * 3 }),
  (rank) => ({ task_info: `总战力达到${rank * rank * 5000}`, need: rank * rank * 5000 }),
];

/** What the official ranks take, four tasks each: the player's level, floors, heroes and power. */
export default table<Task>(rows(1, 48, (id) => kinds[(id - 1) % 4]!(Math.ceil(id / 4))));
