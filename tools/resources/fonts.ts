import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { FontFile } from '#engine/LoaderFonts';
import { filesIn } from './inputs';
import { lettersOf, readFont, type Hand } from './letters';
import { root } from './project';
import type { Step } from './step';

const hands: { hand: Hand; family: string; weight: number; first: string; later: string }[] = [
  { hand: 'text', family: 'py', weight: 400, first: 'py.ttf', later: 'fonts/py-later.ttf' },
  { hand: 'bold', family: 'py', weight: 700, first: 'fonts/py-bold.ttf', later: 'fonts/py-bold-later.ttf' },
  { hand: 'brush', family: 'brush', weight: 400, first: 'fonts/brush.ttf', later: 'fonts/brush-later.ttf' },
];

const shownFirst = [
  'content/texts/boot.ts',
  'content/texts/login.ts',
  'src/controls',
  'src/framework',
  'src/managers',
  'src/modules/login',
  // The notice on the login screen.
  'server/modules/services.ts',
];
const shownLater = ['content', 'src', 'server'];
/** Titles, names and short calls are what brush script is used for. */
const shownInBrush = ['content/texts', 'content/heroes.ts', 'content/skills.ts', 'content/floors.ts', 'src'];

const SYMBOLS = '，。、；：？！…—·～“”‘’（）《》【】「」『』％＋－×÷￥→←↑↓★☆●○◆■▲▼√　';
const ALWAYS = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index)) + SYMBOLS;
const LONGEST_IN_BRUSH = 6;

interface Characters {
  first: string;
  later: string;
}

/** The fonts, cut down to the characters that the game's texts use; what players type falls back to the system. */
export const fonts: Step = {
  name: 'fonts',
  inputs: ['tools/resources/fonts.ts', 'node_modules/@fontsource/noto-sans-sc/package.json'],
  key: () => JSON.stringify([charactersOf('text'), charactersOf('brush')]),
  async run(output) {
    const faces: FontFile[] = [];
    for (const { hand, family, weight, ...paths } of hands) {
      const { characters: known } = await lettersOf(hand);
      const wanted = charactersOf(hand);
      for (const part of ['first', 'later'] as const) {
        const characters = Array.from(wanted[part])
          .filter((character) => known.has(character))
          .join('');
        const file = await subsetFont(readFont(hand), characters, { targetFormat: 'woff2', noHinting: true });
        output.write(paths[part], file, 'woff2');
        const limits = hand === 'brush' ? { characters } : {};
        faces.push({ family, weight, path: paths[part], first: part === 'first', ...limits });
      }
    }
    output.write('fonts/faces.json', JSON.stringify(faces));
  },
};

function charactersOf(hand: Hand): Characters {
  const read = hand === 'brush' ? shortTextsIn : charactersIn;
  const first = new Set(read(shownFirst).concat(Array.from(ALWAYS)));
  const later = new Set(read(hand === 'brush' ? shownInBrush : shownLater));
  return { first: sorted(first), later: sorted([...later].filter((character) => !first.has(character))) };
}

const sorted = (characters: Iterable<string>): string => [...characters].sort().join('');

/** Code and comments are plain ASCII, so whatever is not belongs to a text. */
const charactersIn = (paths: readonly string[]): string[] =>
  sourcesIn(paths).flatMap((source) => source.match(/[^\0-\x7f]/gu) ?? []);

const shortTextsIn = (paths: readonly string[]): string[] =>
  sourcesIn(paths)
    .flatMap((source) => source.match(/'[^'\n]*'/g) ?? [])
    .map((text) => text.match(/\p{Script=Han}/gu) ?? [])
    .filter((characters) => characters.length <= LONGEST_IN_BRUSH)
    .flat();

const sourcesIn = (paths: readonly string[]): string[] =>
  paths
    .flatMap((path) => filesIn(root, path))
    .filter((file) => file.endsWith('.ts') && !/\.(test|spec)\.ts$/.test(file))
    .map((file) => readFileSync(join(root, file), 'utf8'));
