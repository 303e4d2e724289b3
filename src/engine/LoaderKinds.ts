import { host } from './host';
import type { Grid, Picture, PictureSource } from './Picture';
import type { Definition } from './layout';
import { addFont } from './LoaderFonts';
import { scenes } from './scenes';
import { registerFont, type Letter } from './text';

export type LoadKind = 'atlas' | 'json' | 'image' | 'text' | 'sound' | 'ttf' | 'fnt';

/** What a file has become. The loader shows its pictures and frees them again. */
export interface Resource {
  value: unknown;
  pictures?: readonly Picture[];
}

/** Where readers get the content of files. */
export interface Files {
  bytes(path: string): Promise<ArrayBuffer>;
  text(path: string): Promise<string>;
}

const kindsByExtension: Record<string, LoadKind> = {
  atlas: 'atlas',
  json: 'json',
  png: 'image',
  jpg: 'image',
  wav: 'sound',
  mp3: 'sound',
  ttf: 'ttf',
  fnt: 'fnt',
};
export const kindOf = (path: string): LoadKind =>
  kindsByExtension[path.slice(path.lastIndexOf('.') + 1)] ?? 'text';

/** How the files of each kind are read. Other files that belong to them are fetched too. */
export const readers: Record<LoadKind, (path: string, files: Files) => Promise<Resource>> = {
  text: async (path, files) => ({ value: await files.text(path) }),
  json: readJson,
  image: readImage,
  atlas: readAtlas,
  fnt: readBitmapFont,
  sound: async (path, files) => ({ value: await files.bytes(path) }),
  ttf: async (path, files) => ({ value: await addFont(path, await files.bytes(path)) }),
};

async function readJson(path: string, files: Files): Promise<Resource> {
  const value: unknown = JSON.parse(await files.text(path));
  const scene = /^ui\/(.+)\.json$/.exec(path)?.[1];
  if (scene) scenes.set(scene, value as Definition);
  return { value };
}

/** Loose pictures are drawn with this many pixels a design pixel; atlases say it themselves. */
const LOOSE_SCALE = 2;

async function readImage(path: string, files: Files): Promise<Resource> {
  const source = await host.decodePicture(await files.bytes(path));
  const cuts = sheets.get(path);
  if (cuts) return { value: path, pictures: cuts.map((cutFrom) => cutFrom(source)) };
  const { width, height } = source;
  const frame = { x: 0, y: 0, width, height };
  const picture = { path, width: width / LOOSE_SCALE, height: height / LOOSE_SCALE, source, frame };
  return { value: picture, pictures: [picture] };
}

interface Atlas {
  image?: string;
  images?: string[];
  /** Pixels of the image a design pixel. */
  scale: number;
  frames: Record<string, Frame>;
}
interface Frame {
  x: number;
  y: number;
  w: number;
  h: number;
  page?: number;
  grid?: Grid;
  outset?: Grid;
}

/** What has to be cut out of the images of atlases. */
const sheets = new Map<string, ((source: PictureSource) => Picture)[]>();
/** On which image each picture of an atlas is. */
const imageOfPicture = new Map<string, string>();
export const imageOf = (picture: string): string | undefined => imageOfPicture.get(picture);

/**
 * Brings the first image; further ones are fetched when one of their pictures is shown. The pictures of an animation
 * follow each other too fast for that.
 */
async function readAtlas(path: string, files: Files): Promise<Resource> {
  const { image = '', images = [image], scale, frames } = JSON.parse(await files.text(path)) as Atlas;
  const folder = path.replace(/^res\/atlas\/(.+)\.atlas$/, '$1/');
  for (const file of images) sheets.set(file, []);
  const paths = Object.entries(frames).map(([name, frame]) => {
    const file = images[frame.page ?? 0]!;
    const picture = folder + name;
    imageOfPicture.set(picture, file);
    sheets.get(file)!.push((source) => cut(picture, frame, source, scale));
    return picture;
  });
  const first = path.startsWith('res/atlas/animation/') ? images : images.slice(0, 1);
  const read = await Promise.all(first.map((file) => readImage(file, files)));
  return { value: paths, pictures: read.flatMap(({ pictures = [] }) => pictures) };
}

function cut(path: string, frame: Frame, source: PictureSource, scale: number): Picture {
  const { x, y, w, h, grid, outset = [0, 0, 0, 0] } = frame;
  const [top, right, bottom, left] = outset;
  return {
    path,
    width: w / scale - left - right,
    height: h / scale - top - bottom,
    source,
    frame: { x, y, width: w, height: h },
    ...(grid && { grid }),
    ...(frame.outset && { outset }),
  };
}

/** Room that a blank takes in a font that has none, as a share of its size. */
const BLANK = 1 / 6;

/** Reads a font made of pictures; labels use it by the name of its file. */
async function readBitmapFont(path: string, files: Files): Promise<Resource> {
  const [, folder = '', name = ''] = /^(.*\/)?(.+)\.fnt$/.exec(path) ?? [];
  const tags = [...(await files.text(path)).matchAll(/<(\w+)\s([^>]*)>/g)].map(([, tag, attributes]) => ({
    tag,
    ...Object.fromEntries(
      [...attributes!.matchAll(/(\w+)="([^"]*)"/g)].map(([, key, value]) => [key, value]),
    ),
  })) as ({ tag: string } & Record<string, string>)[];
  const number = (text: string | undefined): number => Number(text) || 0;
  const page = tags.find(({ tag }) => tag === 'page')?.['file'];
  const source = await host.decodePicture(await files.bytes(folder + page));
  const size = Math.abs(number(tags.find(({ tag }) => tag === 'info')?.['size']));
  const letters = new Map<string, Letter>([[' ', { x: 0, y: 0, advance: size * BLANK }]]);
  for (const tag of tags) {
    if (tag.tag !== 'char') continue;
    const character = String.fromCodePoint(number(tag['id']));
    const [width, height] = [number(tag['width']), number(tag['height'])];
    const frame = { x: number(tag['x']), y: number(tag['y']), width, height };
    letters.set(character, {
      ...(width && { picture: { path: `${path}#${character}`, width, height, source, frame } }),
      x: number(tag['xoffset']),
      y: number(tag['yoffset']),
      advance: number(tag['xadvance']),
    });
  }
  registerFont(name, { letters, size });
  return { value: letters };
}
