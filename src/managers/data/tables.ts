import type { TableName, TableRow, TextKey } from '#data/content';
import type { JsonData } from '#data/JsonData';
import { captions } from '#engine/captions';

type Rows<Row> = Readonly<Record<string, Row>>;

/** Tables by name, each as its file holds it: whole-number keys come first and in ascending order. */
const tables = new Map<string, Rows<unknown>>();
const texts = 'JsonLanguage';

function find(table: string, key: string | number): unknown {
  const rows = tables.get(table);
  // Keys come from the server too, and "constructor" is no row.
  return rows && Object.hasOwn(rows, key) ? rows[key] : undefined;
}

/** What designers own: configuration tables and texts. */
export const tableQueries = {
  /** Takes loaded files over, of which several may hold texts, and tells the caller how many of them are done; an empty list is done at once. */
  parseJson<C>(
    files: readonly JsonData[],
    caller: C,
    progress: (this: C, done: number, total: number) => void,
  ) {
    for (const { name, data } of files) {
      const known = name === texts ? tables.get(name) : undefined;
      tables.set(name, { ...known, ...(data as Rows<unknown>) });
    }
    progress.call(caller, files.length, files.length);
  },

  /** The row of a table; two-part keys are joined by "_". */
  getJsonItem: <Name extends TableName>(table: Name, key: string | number): TableRow<Name> | undefined =>
    find(table, key) as TableRow<Name> | undefined,

  /** A whole table, to be walked with `Object.entries` or `Object.values`. */
  getJson: <Name extends TableName>(table: Name): Rows<TableRow<Name>> =>
    (tables.get(table) ?? {}) as Rows<TableRow<Name>>,

  GetLanguage: (key: TextKey): string => tableQueries.findLanguage(key) ?? '',

  /** The text of a key that was put together at run time or came from the server, if there is one. */
  findLanguage: (key: string): string | undefined => find(texts, key) as string | undefined,
};

captions.find = (key) => tableQueries.findLanguage(key) ?? '';
