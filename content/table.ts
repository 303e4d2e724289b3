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

export const qualities = [1, 2, 3, 4, 5, 6, 7] as const;
export type Quality = (typeof qualities)[number];

/** Rows with keys of two parts: each of the first parts with every level from `from` to `to`. */
export function levelsOf<Row>(
  firstParts: readonly number[],
  from: number,
  to: number,
  row: (firstPart: number, level: number) => Row,
): Table<Row> {
  return Object.fromEntries(
    firstParts.flatMap((part) =>
      Object.entries(rows(from, to, (level) => row(part, level))).map(([level, made]) => [
        `${part}_${level}`,
        made,
      ]),
    ),
  );
}

/** A column for each quality, as in "cons_1" to "cons_7". */
export function eachQuality<Name extends string, Value>(
  name: Name,
  value: (quality: Quality) => Value,
): Record<`${Name}_${Quality}`, Value> {
  return Object.fromEntries(qualities.map((quality) => [`${name}_${quality}`, value(quality)])) as Record<
    `${Name}_${Quality}`,
    Value
  >;
}
