import { host } from './host';
import { registerFont } from './text';

/** When the characters of a file are needed: up to the login screen, on the home screen, or some time later. */
export type FontStage = 'login' | 'home' | 'later';

/** A font file. A family has several, for characters that only later screens show. */
export interface FontFile {
  family: string;
  path: string;
  stage: FontStage;
  /** All that the file can show, given when texts beyond that are shown in the text font as a whole. */
  characters?: string;
}

export const FONT_LIST = 'fonts/faces.json';
const TEXT_FONT = 'py';

const listed = new Map<string, FontFile>();
const characters = new Map<string, Set<string>>();

// Layouts name the system's text font too. It is shown as the game's own, which looks the same everywhere.
for (const name of ['SimHei', '黑体']) registerFont(name, { characters: new Set(), fallback: TEXT_FONT });

export function listFonts(files: readonly FontFile[]): void {
  for (const file of files) listed.set(file.path, file);
}

/** Makes a loaded file usable. One that isn't listed becomes a font of its own name. */
export async function addFont(path: string, file: ArrayBuffer): Promise<void> {
  const font = listed.get(path);
  const family = font?.family ?? path.replace(/^.*\/|\.\w+$/g, '');
  await host.addFont(family, file);
  const known = characters.get(family) ?? new Set();
  for (const character of font?.characters ?? '') known.add(character);
  characters.set(family, known);
  registerFont(family, known.size > 0 ? { characters: known, fallback: TEXT_FONT } : {});
}
