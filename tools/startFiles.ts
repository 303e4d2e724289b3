import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bootFiles, loginFiles } from '#controls/boot/startFiles';
import { FONT_LIST, type FontFile } from '#engine/LoaderFonts';
import { GameConfig } from '#managers/GameConfig';

const MANIFEST = 'version1.json';

/** Lets the built page name all that the login screen needs, so that it comes together with the code, not after it. */
export function nameStartFiles(page: string, resources: string): void {
  const file = join(page, 'index.html');
  const html = readFileSync(file, 'utf8');
  const wanted = [serverList(), ...startFiles(resources).map((path) => `./res/${path}`)];
  const links = [
    ...wanted.map((address) => `<link rel="preload" as="fetch" crossorigin href="${address}" />`),
    `<link rel="modulepreload" crossorigin href="${loginCode(html)}" />`,
  ];
  // Behind the code, which goes first.
  writeFileSync(file, html.replace('</head>', `  ${links.join('\n    ')}\n  </head>`));
}

/** Where the login module lies, by the page's own list of its code. */
function loginCode(html: string): string {
  const [, list] = /<script type="importmap">(.*?)<\/script>/s.exec(html) ?? [];
  const { imports } = JSON.parse(list ?? '{}') as { imports?: Record<string, string> };
  const [file, ...others] = Object.values(imports ?? {}).filter((path) => path.startsWith('./code/login.'));
  if (!file || others.length)
    throw new Error(
      'The page must list one file of code for the login screen: see `codeSplitting` in vite.config.ts',
    );
  return file;
}

function serverList(): string {
  const values = Object.entries(GameConfig.getChannelParam()).map(([key, value]) => [key, String(value)]);
  return `${new URL(GameConfig.getChannelList()).pathname}?${new URLSearchParams(values).toString()}`.replaceAll(
    '&',
    '&amp;',
  );
}

/** The files of the boot screen and the login screen, under the names that the loader asks for. */
function startFiles(resources: string): string[] {
  const read = (file: string): unknown => JSON.parse(readFileSync(join(resources, file), 'utf8'));
  const versions = read(MANIFEST) as Record<string, string>;
  // Small texts of a folder come as one file.
  const folders = Object.keys(versions).filter((path) => path.endsWith('/'));
  const stored = (path: string): string =>
    versions[path] ?? versions[folders.find((folder) => path.startsWith(folder))!]!;
  const imageOf = (atlas: string): string => {
    const { image, images = [image!] } = read(stored(atlas)) as { image?: string; images?: string[] };
    return images[0]!;
  };
  const fonts = (read(stored(FONT_LIST)) as FontFile[]).filter(({ stage }) => stage === 'login');
  const files = [
    GameConfig.getAtlasPath('Load'),
    ...bootFiles(),
    ...loginFiles(),
    ...fonts.map(({ path }) => path),
  ];
  const images = files.filter((path) => path.endsWith('.atlas')).map(imageOf);
  // The list itself has one name for all versions, and browsers keep the last one.
  const version = createHash('sha256').update(JSON.stringify(versions)).digest('hex').slice(0, 8);
  return [`${MANIFEST}?${version}`, ...new Set([...files, ...images].map(stored))];
}
