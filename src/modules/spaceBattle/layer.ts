/** The cells of a layer, row after row; from each one the way leads to those beside it in the next row. */
const rows = [[1], [2, 3], [4, 5, 6], [7, 8], [9, 10, 11], [12, 13], [14, 15, 16], [17, 18], [19]];

export const cells = rows.flat();

/** Where a cell stands: its row, and how far from the middle, in widths of a cell. */
export function spotOf(cell: number): { row: number; aside: number } {
  const row = rows.findIndex((one) => one.includes(cell));
  const { length } = rows[row]!;
  return { row, aside: rows[row]!.indexOf(cell) - (length - 1) / 2 };
}

export function isNext(from: number, to: number): boolean {
  const [here, there] = [spotOf(from), spotOf(to)];
  return there.row === here.row + 1 && Math.abs(there.aside - here.aside) <= 0.5;
}
