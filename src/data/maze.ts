/** What lies on a cell. */
export const CellType = { empty: 1, supplies: 2, adventure: 3, monster: 4, boss: 5 } as const;

// Cells are numbered from the entrance on, row by row.
export const MAZE_ROW = 5;
export const ENTRANCE = 1;
export const BOSS_CELL = 25;

/** What walking takes. Points are sold at a price of JsonConsumeItem, and each costs `rise` gold more than the one before. */
export const mazeStamina = { step: 1, sweep: 25, price: 7104, rise: 2 } as const;

const columnOf = (cell: number): number => (cell - 1) % MAZE_ROW;

/** The cells that can be reached in one step. Each row lies half a cell beside the one before, so there are up to six. */
export const neighboursOf = (cell: number): number[] =>
  [-1, 1, MAZE_ROW, -MAZE_ROW, MAZE_ROW - 1, 1 - MAZE_ROW]
    .map((way) => cell + way)
    .filter(
      (next) => next >= ENTRANCE && next <= BOSS_CELL && Math.abs(columnOf(next) - columnOf(cell)) <= 1,
    );
