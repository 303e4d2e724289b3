/*
 * Loads every table once, then follows the ids in their cells to see that the rows they name
 * exist. Failures are gathered as lists and compared with an empty one, so a single run shows
 * every bad cell with its place. The check of the texts works the other way round: it reads the
 * source code from disk and looks for text keys that nothing there mentions.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, describe, expect, it } from 'vitest';
import { columnsOf, rowsOf, type Columns } from '#data/columns';
import type { TableName } from '#data/content';
import { namesOf, readTable, readTexts } from './content';
import { filesIn } from './inputs';
import { lettersOf } from './letters';
import { root } from './project';

/** Columns that name rows of another table, one or several joined by ","; 0 and nothing name none. */
const references: [from: TableName, column: string, to: TableName][] = [
  ['JsonHero', 'normalskill_id', 'JsonSkill'],
  ['JsonHero', 'rageskill_id', 'JsonSkill'],
  ['JsonHero', 'evolve_next', 'JsonHero'],
  ['JsonSkill', 'skill_cell_group', 'JsonSkillCell'],
  ['JsonSkillAwake', 'skill_cell_group', 'JsonSkillCell'],
  ['JsonArtifact', 'union', 'JsonHero'],
  ['JsonPetgod', 'union', 'JsonHero'],
  ['JsonItemDirect', 'need_item', 'JsonItemDirect'],
  ['JsonAccess', 'Access_ID', 'JsonAccessIcon'],
  ['JsonEverydayTask', 'access_id', 'JsonAccessIcon'],
  ['JsonTargetTask', 'access_id', 'JsonAccessIcon'],
  ['JsonBecomeStrongthcom', 'open_Id', 'JsonOpenConditions'],
  ['JsonVipLevelup', 'purchase_id', 'JsonShop'],
  ...[1, 2, 3, 4].map((task): [TableName, string, TableName] => [
    'JsonTarget',
    `task${task}`,
    'JsonTargetTask',
  ]),
];

/** How rewards, prices and costs begin: "kind,id,count", several joined by "|". */
const AMOUNT = /^\d{1,2},\d{5},/;

/**
 * Says in which table the id of an amount must be a row, by the amount's first number: "7,10001,2"
 * is looked up as row 10001 of JsonHero. An amount whose kind has no entry here is reported as
 * lost, so a new kind needs a line.
 */
const tableOfKind: Record<string, TableName> = {
  1: 'JsonItemArm',
  2: 'JsonArtifact',
  3: 'JsonTreasure',
  6: 'JsonItemDirect',
  7: 'JsonHero',
  8: 'JsonHeroFragment',
  9: 'JsonResBase',
  12: 'JsonZhenQi',
  13: 'JsonTemperamentsFargment',
  14: 'JsonFuShi',
  16: 'JsonFushiNew',
  17: 'JsonItemCatch',
  18: 'JsonFood',
  19: 'JsonPetgod',
};

type Rows = Record<string, Record<string, string | number | undefined>>;
/**
 * Empty until `beforeAll` has run, so `cells` works only inside a test; called while the tests are
 * being collected, it would throw.
 */
const tables = {} as Record<TableName, Rows>;

beforeAll(async () => {
  for (const name of namesOf('tables') as TableName[]) tables[name] = (await readTable(name)) as Rows;
});

/** The texts in a column, each with the place where it stands. */
const cells = (name: TableName, column: string): [place: string, text: string][] =>
  Object.entries(tables[name]).map(([id, row]) => [`${name} ${id} ${column}`, String(row[column] ?? '')]);

describe('the tables', () => {
  it('give heroes and places names that the brush font can write', async () => {
    const { characters } = await lettersOf('brush');
    const names = [...cells('JsonHero', 'name'), ...cells('JsonHangup', 'name')].map(([, name]) => name);
    // `Array.from` splits by code point, as the font's set of characters does; splitting by index
    // would tear rare characters in two.
    expect(names.filter((name) => Array.from(name).some((letter) => !characters.has(letter)))).toEqual([]);
  });

  it('arrive as they were written', () => {
    // `toEqual` ignores properties that are undefined, so a column that a row leaves out may come
    // back either way.
    for (const table of Object.values(tables))
      expect(rowsOf(JSON.parse(JSON.stringify(columnsOf(table))) as Columns)).toEqual(table);
  });

  it('name only rows that exist', () => {
    const lost: string[] = [];
    for (const [from, column, to] of references) {
      for (const [place, text] of cells(from, column)) {
        // A cell "101,0,205" gives three ids: 0 is skipped, the other two must be rows. A missing
        // cell reads as '' and is skipped too.
        for (const id of text.split(',')) {
          if (id !== '' && id !== '0' && !(id in tables[to])) lost.push(`${place}: ${to} ${id}`);
        }
      }
    }
    expect(lost).toEqual([]);
  });

  it('give and take only things that exist', () => {
    const lost: string[] = [];
    // Rows may leave out columns, so the names are gathered from all rows of a table; the set
    // keeps each cell from being checked once per row.
    const columns = Object.entries(tables).flatMap(([name, rows]) =>
      [...new Set(Object.values(rows).flatMap(Object.keys))].flatMap((column) =>
        cells(name as TableName, column),
      ),
    );
    // Only the beginning of a cell decides whether it is an amount. After that every part between
    // "|" is checked, whatever its shape.
    for (const [place, text] of columns.filter(([, written]) => AMOUNT.test(written))) {
      for (const thing of text.split('|')) {
        const [kind, id, count] = thing.split(',');
        const table = tableOfKind[kind!];
        // The table is tested first because the lookup of the id depends on it. A count that is
        // missing or no number becomes NaN, which fails `> 0` just as 0 does.
        if (!table || !(id! in tables[table]) || !(Number(count) > 0)) lost.push(`${place}: ${thing}`);
      }
    }
    expect(lost).toEqual([]);
  });
});

/** Keys that are put together when they are read, such as "map_area" and a number. */
const patternsIn = (code: string): RegExp[] =>
  [...code.matchAll(/`(\w*(?:\$\{[^{}`]*\}\w*)+)`/g)]
    .map(([, template]) => template!.replace(/\$\{[^{}]*\}/g, '\\w+'))
    .filter((pattern) => pattern.replaceAll('\\w+', '').length > 4)
    .map((pattern) => new RegExp(`^${pattern}$`));

/** Areas that one screen serves: it names their texts by the ending alone. */
const alike = ['granary', 'newMine'];

it('every text has somebody who reads it', async () => {
  const files = ['src', 'server', 'content'].flatMap((folder) => filesIn(root, folder));
  // The files of texts are left out because every key stands there, and tests because being named
  // in a test doesn't make a text read.
  const code = files
    .filter((file) => /(?<!\.test)\.ts$/.test(file) && !file.startsWith('content/texts/'))
    .map((file) => readFileSync(join(root, file), 'utf8'))
    .join('\n');
  const words = new Set(code.match(/\w+/g));
  const patterns = patternsIn(code);
  // Each filter drops keys that have a reader: first those that stand in the code as a whole word
  // or in quotes, then those that fit a template, as map_area12 fits `^map_area\w+$`. For the
  // areas in `alike`, the quoted ending is enough: "granary_title" counts as read where 'title'
  // occurs.
  const areas = await Promise.all(
    namesOf('texts').map(async (area) =>
      Object.keys(await readTexts(area))
        .filter((key) => !words.has(key) && !code.includes(`'${key}'`))
        .filter((key) => !patterns.some((pattern) => pattern.test(key)))
        .filter((key) => !alike.includes(area) || !code.includes(`'${key.replace(/^[a-z]+_/, '')}'`))
        .map((key) => `${area}: ${key}`),
    ),
  );
  expect(areas.flat()).toEqual([]);
});
