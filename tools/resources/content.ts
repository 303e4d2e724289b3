import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Table } from '#content/table';
import { filesIn } from './inputs';
import { readDefault, root } from './project';
import { eachOf, type Step } from './step';

type Kind = 'tables' | 'texts';

export const namesOf = (kind: Kind): string[] =>
  filesIn(root, `content/${kind}`)
    .filter((file) => file.endsWith('.ts'))
    .map((file) => basename(file, '.ts'));

export const readTable = (name: string) => readDefault<Table<object>>(`content/tables/${name}.ts`);
const readTexts = (area: string) => readDefault<Record<string, string>>(`content/texts/${area}.ts`);

/** Every table as a file of its own, and the list that names them to the client. */
export const tables: Step = {
  name: 'tables',
  inputs: ['tools/resources/content.ts', 'content/tables'],
  async run(output) {
    const written: string[] = [];
    try {
      await eachOf(namesOf('tables'), async (name) => {
        output.write(`json/cn/${name}.json`, JSON.stringify(await readTable(name)));
        written.push(name);
      });
    } finally {
      output.write('json/cn/Config.txt', list(written.sort()));
    }
  },
};

/** The texts of all areas in one file. */
export const texts: Step = {
  name: 'texts',
  inputs: ['tools/resources/content.ts', 'content/texts'],
  async run(output) {
    const all = new Map<string, string>();
    const twice: string[] = [];
    for (const area of namesOf('texts')) {
      for (const [key, text] of Object.entries(await readTexts(area))) {
        if (all.has(key)) twice.push(`${key} (again in ${area})`);
        all.set(key, text);
      }
    }
    output.write('lang/cn/JsonLanguage.json', JSON.stringify(Object.fromEntries(all)));
    output.write('lang/cn/Config.txt', list(['JsonLanguage']));
    if (twice.length > 0) throw new Error(`Texts with the same key: ${twice.join(', ')}`);
  },
};

const list = (names: readonly string[]): string => names.map((name) => `${name}=com.data.${name}`).join('\n');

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
