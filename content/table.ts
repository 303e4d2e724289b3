/** Rows by their key. Most keys are whole numbers; keys of two parts are joined by "_". */
export type Table<Row> = Readonly<Record<string, Row>>;

/** A table whose rows also know their own id. */
export function table<Row extends object>(rows: Table<Row>): Table<{ id: number } & Row> {
  return Object.fromEntries(Object.entries(rows).map(([key, row]) => [key, { id: Number(key), ...row }]));
}

/** Rows for every whole number from `first` to `last`, for what grows by a rule. */
export function rows<Row>(first: number, last: number, row: (id: number) => Row): Table<Row> {
  const ids = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  return Object.fromEntries(ids.map((id) => [id, row(id)]));
}

/** One row for each entry of a list, numbered from `first` on. */
export function numbered<Entry, Row>(
  first: number,
  entries: readonly Entry[],
  row: (entry: Entry, index: number) => Row,
): Table<Row> {
  return rows(first, first + entries.length - 1, (id) => row(entries[id - first]!, id - first));
}
