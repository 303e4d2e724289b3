import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Table } from '#content/table';
import { columnsOf } from '#data/columns';
import { filesIn } from './inputs';
import { readDefault, root } from './project';
import { eachOf, type Step } from './step';

type Kind = 'tables' | 'texts';

export const namesOf = (kind: Kind): string[] =>
  filesIn(root, `content/${kind}`)
    .filter((file) => file.endsWith('.ts'))
    .map((file) => basename(file, '.ts'));

export const readTable = (name: string) => readDefault<Table<object>>(`content/tables/${name}.ts`);
export const readTexts = (area: string) => readDefault<Record<string, string>>(`content/texts/${area}.ts`);

/** Every table, and the list that names them to the client. What only one feature reads lies in a folder of its name. */
export const tables: Step = {
  name: 'tables',
  inputs: ['tools/resources/content.ts', 'content/tables'],
  key: () => JSON.stringify([...readersOfTables()].map(String).sort()),
  async run(output) {
    const readers = readersOfTables();
    const packs = new Map<string, Record<string, unknown>>([['', {}]]);
    try {
      await eachOf(namesOf('tables'), async (name) => {
        const table = await readTable(name);
        const folder = readers.get(name) ?? '';
        packs.set(folder, { ...packs.get(folder), [`${name}.json`]: columnsOf(table) });
      });
    } finally {
      for (const [folder, files] of packs) output.pack(join('json/cn', folder), files);
      const names = [...packs].flatMap(([folder, files]) =>
        Object.keys(files).map((file) => join(folder, basename(file, '.json'))),
      );
      output.write('json/cn/Config.txt', list(names.sort()));
    }
  },
};

/** For each table that a single feature names: the folder of that feature. */
function readersOfTables(): Map<string, string> {
  const readers = new Map<string, Set<string>>();
  for (const file of filesIn(root, 'src')) {
    if (!file.endsWith('.ts') || /\.(test|examples)\.ts$|^src\/data\//.test(file)) continue;
    const feature = /^src\/modules\/([^/]+)\//.exec(file)?.[1] ?? '';
    for (const [name] of readFileSync(join(root, file), 'utf8').matchAll(/\bJson[A-Z]\w+/g))
      readers.set(name, (readers.get(name) ?? new Set()).add(feature));
  }
  const alone = [...readers].flatMap(([name, [feature, ...others]]): [string, string][] =>
    feature && others.length === 0 ? [[name, feature]] : [],
  );
  return new Map(alone);
}

/** Areas of texts that are read before the player has logged in. */
const shownFirst = ['boot', 'common', 'login'];

/** The texts of all areas, in one file for the way to the login screen and one for all that follows. */
export const texts: Step = {
  name: 'texts',
  inputs: ['tools/resources/content.ts', 'content/texts'],
  async run(output) {
    const [first, later] = [new Map<string, string>(), new Map<string, string>()];
    const twice: string[] = [];
    for (const area of namesOf('texts')) {
      for (const [key, text] of Object.entries(await readTexts(area))) {
        if (first.has(key) || later.has(key)) twice.push(`${key} (again in ${area})`);
        (shownFirst.includes(area) ? first : later).set(key, text);
      }
    }
    output.write('lang/cn/JsonLanguage.json', JSON.stringify(Object.fromEntries(first)));
    output.write('lang/cn/later/JsonLanguage.json', JSON.stringify(Object.fromEntries(later)));
    output.write('lang/cn/Config.txt', list(['JsonLanguage', 'later/JsonLanguage']));
    if (twice.length > 0) throw new Error(`Texts with the same key: ${twice.join(', ')}`);
  },
};

const list = (names: readonly string[]): string =>
  names.map((name) => `${name}=com.data.${basename(name)}`).join('\n');

/** Names all tables and texts to the compiler. The file is kept in git, so that a fresh clone type-checks. */
export function refreshContentIndex(): void {
  const members = (kind: Kind) =>
    namesOf(kind).map((name) => `  ${name}: typeof import('./${kind}/${name}').default;\n`);
  const source = [
    '// Written by `npm run resources`: a line for each file in tables/ and texts/.\n',
    `export interface Tables {\n${members('tables').join('')}}\n`,
    `export interface Texts {\n${members('texts').join('')}}\n`,
  ].join('\n');
  const file = join(root, 'content/index.ts');
  if (!existsSync(file) || readFileSync(file, 'utf8') !== source) writeFileSync(file, source);
}
