/** The rows of a table by their id; ids of two parts are joined by "_". */
export type Table<Row> = Readonly<Record<string, Row>>;

export const table = <Row>(rows: Table<Row>): Table<Row> => rows;

/** Rows for every whole number from `first` to `last`, for what grows by a rule. */
export function rows<Row>(first: number, last: number, row: (id: number) => Row): Table<Row> {
  const ids = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  return Object.fromEntries(ids.map((id) => [id, row(id)]));
}
