import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { FontFile, FontStage } from '#engine/LoaderFonts';
import { namesOf, readTexts } from './content';
import { filesIn, withImports } from './inputs';
import { lettersOf, readFont } from './letters';
import { root } from './project';
import type { Step } from './step';

type Hand = 'text' | 'brush';
type Texts = Readonly<Record<string, string>>;

const hands: { hand: Hand; family: string; file: string }[] = [
  { hand: 'text', family: 'py', file: 'fonts/py.ttf' },
  { hand: 'brush', family: 'brush', file: 'fonts/brush.ttf' },
];

/** The code of each stage. Its letters are those of the texts that it and its imports name. */
const screens: Record<Exclude<FontStage, 'later'>, readonly string[]> = {
  login: ['src/main.ts', 'src/modules/login'],
  // The line-up stands open on arrival.
  home: ['createCharacter', 'hangupThree', 'formation', 'battle']
    .map((name) => `src/modules/${name}`)
    .concat('src/features/guide'),
};
/** Comes with the code of the login screen, but is first read when a character gets a name. */
const namesToDraw = 'src/helpers/names.ts';
/** The names that heroes and places bear there. */
const namesAtHome = ['content/heroes.ts', 'content/floors.ts'];
/** All that the game can say. What players type falls back to the system. */
const everything = ['content', 'src', 'server'];
/** Where titles, names and short calls stand, for which brush script is used. */
const titles = [
  'src',
  'content/texts',
  ...[
    'JsonBoss',
    'JsonCrusadeBoss',
    'JsonMazeEvents',
    'JsonOreholeCreate',
    'JsonPassBattle',
    'JsonRankMatchLevel',
    'JsonTarget',
  ].map((name) => `content/tables/${name}.ts`),
  ...['heroes', 'skills', 'floors', 'mazes', 'tactics'].map((name) => `content/${name}.ts`),
];

const SYMBOLS = '，。、；：？！…—·～“”‘’（）《》【】「」『』％＋－×÷￥→←↑↓★☆●○◆■▲▼√　';
const ALWAYS = [
  ...Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)),
  ...Array.from(SYMBOLS),
];
const LONGEST_IN_BRUSH = 6;

/** The fonts, cut down to the characters that the game's texts use. Bold letters are made from the plain ones. */
export const fonts: Step = {
  name: 'fonts',
  inputs: ['tools/resources/fonts.ts', 'node_modules/@fontsource/noto-sans-sc/package.json'],
  key: async () => JSON.stringify([await charactersOf('text'), await charactersOf('brush')]),
  async run(output) {
    const faces: FontFile[] = [];
    for (const { hand, family, file } of hands) {
      const { characters: known } = await lettersOf(hand);
      for (const [stage, wanted] of Object.entries(await charactersOf(hand)) as [FontStage, string][]) {
        const characters = Array.from(wanted)
          .filter((character) => known.has(character))
          .join('');
        if (!characters) continue;
        // The boot screen's letters have a name of their own.
        const path = stage === 'login' && hand === 'text' ? 'py.ttf' : file.replace('.', `-${stage}.`);
        const font = await subsetFont(readFont(hand), characters, { targetFormat: 'woff2', noHinting: true });
        output.write(path, font, 'woff2');
        faces.push({ family, path, stage, ...(hand === 'brush' && { characters }) });
      }
    }
    output.write('fonts/faces.json', JSON.stringify(faces));
  },
};

/** For each stage the characters that are new in it. */
export async function charactersOf(hand: Hand): Promise<Record<FontStage, string>> {
  const known = new Set<string>();
  const newOf = (found: readonly string[]): string => {
    const fresh = [...new Set(found)].filter((character) => !known.has(character)).sort();
    for (const character of fresh) known.add(character);
    return fresh.join('');
  };
  const { login, home, later } = await (hand === 'text' ? textLetters() : brushLetters());
  return { login: newOf([...ALWAYS, ...login]), home: newOf(home), later: newOf(later) };
}

/** Every screen may follow the login, and a few letters in another hand would be seen at once. */
async function textLetters(): Promise<Record<FontStage, string[]>> {
  const login = [...(await codeOf(screens.login)), ...answersBeforeEntry()];
  return { login: charactersIn(login), home: charactersIn(sourcesIn(everything)), later: [] };
}

/** Texts that lack a letter are shown in the text font as a whole until it is there. */
async function brushLetters(): Promise<Record<FontStage, string[]>> {
  return {
    login: shortTextsIn((await codeOf(screens.login)).map(titleLines)),
    home: shortTextsIn([...(await codeOf(screens.home)).map(titleLines), ...sourcesIn(namesAtHome)]),
    later: shortTextsIn([...sourcesIn(titles), ...namesOfActivities()]),
  };
}

/** The code of screens, with each text in place of its key. */
async function codeOf(entries: readonly string[]): Promise<string[]> {
  const texts = Object.assign({}, ...(await Promise.all(namesOf('texts').map(readTexts)))) as Texts;
  return [...withImports(root, filesOf(entries))]
    .filter(([file]) => file.startsWith('src/') && file !== namesToDraw)
    .map(([, code]) => code.toString().replace(/'(\w+)'/g, (_, key: string) => `'${texts[key] ?? key}'`));
}

/** What the server says to those who aren't in the game yet. */
const answersBeforeEntry = (): string[] => [
  ...sourcesIn(['server/servers.ts']),
  ...sourcesIn(['server/modules']).filter((source) => /\broute\(|addresses\/login'/.test(source)),
];

/** Rewards of an activity are headed by its name, which the server gives it. */
const namesOfActivities = (): string[] =>
  sourcesIn(['server/modules']).filter((source) => source.includes("from '../activities'"));

/** Code and comments are plain ASCII, so whatever is not belongs to a text. */
const charactersIn = (sources: readonly string[]): string[] =>
  sources.flatMap((source) => source.match(/[^\0-\x7f]/gu) ?? []);

const shortTextsIn = (sources: readonly string[]): string[] =>
  sources
    .flatMap((source) => source.match(/'[^'\n]*'/g) ?? [])
    .map((text) => text.match(/\p{Script=Han}/gu) ?? [])
    .filter((characters) => characters.length <= LONGEST_IN_BRUSH)
    .flat();

/**
 * The lines of code that name what is written in brush script: titles, frames, and tabs whose captions become titles. A layout
 * names the brush at most two lines before the text.
 */
function titleLines(code: string): string {
  const lines = code.split('\n');
  const isTitle = lines.map((line) => /brush|title|frame\(|\btab\(/i.test(line));
  return lines.filter((_, at) => isTitle[at] || isTitle[at - 1] || isTitle[at - 2]).join('\n');
}

const filesOf = (paths: readonly string[]): string[] =>
  paths
    .flatMap((path) => filesIn(root, path))
    .filter((file) => /(?<!\.(?:test|spec|examples))\.ts$/.test(file));

const sourcesIn = (paths: readonly string[]): string[] =>
  filesOf(paths).map((file) => readFileSync(join(root, file), 'utf8'));
