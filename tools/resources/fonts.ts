import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { FontFile, FontStage } from '#engine/LoaderFonts';
import { filesIn } from './inputs';
import { lettersOf, readFont, type Hand } from './letters';
import { root } from './project';
import type { Step } from './step';

const hands: { hand: Hand; family: string; weight: number; file: string }[] = [
  { hand: 'text', family: 'py', weight: 400, file: 'fonts/py.ttf' },
  { hand: 'bold', family: 'py', weight: 700, file: 'fonts/py-bold.ttf' },
  { hand: 'brush', family: 'brush', weight: 400, file: 'fonts/brush.ttf' },
];

/** Where the characters stand that are read by then. What is missing there comes with the next files. */
const shown: Record<FontStage, readonly string[]> = {
  login: [
    'content/texts/boot.ts',
    'content/texts/login.ts',
    'src/controls/boot',
    'src/modules/login',
    // The notice and the servers on the login screen.
    'server/modules/services.ts',
  ],
  home: [
    'content/texts/common.ts',
    'content/texts/hangup.ts',
    'content/texts/hud.ts',
    'content/floors.ts',
    'content/heroes.ts',
    'content/tables/JsonGuideNews.ts',
    'src/controls/hud',
    'src/modules/hangupThree',
    // The window that stands open there.
    'src/modules/formation/ui',
  ],
  later: ['content', 'src', 'server'],
};
/** Titles, names and short calls are what brush script is used for; on the home screen those of heroes and places. */
const inBrush: Record<FontStage, RegExp> = {
  login: /./,
  home: /^(content\/(texts\/hangup|heroes|floors)\.ts|src\/)/,
  later: /^(content\/(texts\/|tables\/JsonTarget\.|(heroes|skills|floors|tactics)\.ts)|src\/)/,
};

const SYMBOLS = '，。、；：？！…—·～“”‘’（）《》【】「」『』％＋－×÷￥→←↑↓★☆●○◆■▲▼√　';
const ALWAYS = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index)) + SYMBOLS;
const LONGEST_IN_BRUSH = 6;

/** The fonts, cut down to the characters that the game's texts use; what players type falls back to the system. */
export const fonts: Step = {
  name: 'fonts',
  inputs: ['tools/resources/fonts.ts', 'node_modules/@fontsource/noto-sans-sc/package.json'],
  key: () => JSON.stringify([charactersOf('text'), charactersOf('brush')]),
  async run(output) {
    const faces: FontFile[] = [];
    for (const { hand, family, weight, file } of hands) {
      const { characters: known } = await lettersOf(hand);
      for (const [stage, wanted] of Object.entries(charactersOf(hand)) as [FontStage, string][]) {
        const characters = Array.from(wanted)
          .filter((character) => known.has(character))
          .join('');
        // The boot screen's letters have a name of their own.
        const path =
          stage === 'login' && file === 'fonts/py.ttf' ? 'py.ttf' : file.replace('.', `-${stage}.`);
        const font = await subsetFont(readFont(hand), characters, { targetFormat: 'woff2', noHinting: true });
        output.write(path, font, 'woff2');
        faces.push({ family, weight, path, stage, ...(hand === 'brush' && { characters }) });
      }
    }
    output.write('fonts/faces.json', JSON.stringify(faces));
  },
};

/** For each stage the characters that are new in it. */
function charactersOf(hand: Hand): Record<FontStage, string> {
  const known = new Set<string>();
  const newIn = (stage: FontStage): string => {
    const read = hand === 'brush' ? shortTextsIn : charactersIn;
    const sources = sourcesIn(shown[stage], hand === 'brush' ? inBrush[stage] : /./);
    const always = stage === 'login' ? Array.from(ALWAYS) : [];
    const found = new Set([...read(sources), ...always].filter((character) => !known.has(character)));
    for (const character of found) known.add(character);
    return [...found].sort().join('');
  };
  return { login: newIn('login'), home: newIn('home'), later: newIn('later') };
}

/** Code and comments are plain ASCII, so whatever is not belongs to a text. */
const charactersIn = (sources: readonly string[]): string[] =>
  sources.flatMap((source) => source.match(/[^\0-\x7f]/gu) ?? []);

const shortTextsIn = (sources: readonly string[]): string[] =>
  sources
    .flatMap((source) => source.match(/'[^'\n]*'/g) ?? [])
    .map((text) => text.match(/\p{Script=Han}/gu) ?? [])
    .filter((characters) => characters.length <= LONGEST_IN_BRUSH)
    .flat();

const sourcesIn = (paths: readonly string[], which: RegExp): string[] =>
  paths
    .flatMap((path) => filesIn(root, path))
    .filter((file) => which.test(file) && file.endsWith('.ts') && !/\.(test|spec)\.ts$/.test(file))
    .map((file) => readFileSync(join(root, file), 'utf8'));
