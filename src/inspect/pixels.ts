import { host } from '#engine/host';
import type { Grid, Picture, PictureSource } from '#engine/Picture';

const SOLID = 240;
const alphas = new WeakMap<PictureSource, Uint8ClampedArray | undefined>();

/** Copies of all pictures, since the renderer closes what it has taken over. */
const copies = new WeakMap<PictureSource, ImageBitmap>();
const { decodePicture } = host;
host.decodePicture = async (file) => {
  const source = await decodePicture(file);
  if (source.decode) copies.set(source, (await source.decode()) as ImageBitmap);
  return source;
};

/** Whether a picture that is stretched to `size` lets nothing through at this point of it. */
export function isSolid(
  picture: Picture,
  size: { width: number; height: number; grid?: Grid | undefined },
  x: number,
  y: number,
): boolean {
  const { source, frame, grid: ownGrid, outset = [0, 0, 0, 0] } = picture;
  const pixels = pixelsOf(source);
  if (!pixels) return false;
  const [top, right, bottom, left] = size.grid ?? ownGrid ?? [0, 0, 0, 0];
  const scale = frame.width / (picture.width + outset[1] + outset[3]);
  const atX = stretched(x, size.width, picture.width, left, right) + outset[3];
  const atY = stretched(y, size.height, picture.height, top, bottom) + outset[0];
  const column = Math.min(Math.floor(frame.x + atX * scale), source.width - 1);
  const row = Math.min(Math.floor(frame.y + atY * scale), source.height - 1);
  return pixels[(row * source.width + column) * 4 + 3]! >= SOLID;
}

/** The place in the picture of a point in its stretched form, of which the edges keep their size. */
function stretched(at: number, size: number, original: number, start: number, end: number): number {
  if (at < start) return at;
  if (at >= size - end) return original - (size - at);
  return start + ((at - start) * (original - start - end)) / (size - start - end);
}

function pixelsOf(source: PictureSource): Uint8ClampedArray | undefined {
  if (!alphas.has(source)) alphas.set(source, read(source));
  return alphas.get(source);
}

/** Undefined where there is no page to read them with. */
function read(source: PictureSource): Uint8ClampedArray | undefined {
  const { width, height } = source;
  const pixels = copies.get(source);
  if (!pixels || typeof OffscreenCanvas === 'undefined') return undefined;
  const context = new OffscreenCanvas(width, height).getContext('2d')!;
  context.drawImage(pixels, 0, 0);
  return context.getImageData(0, 0, width, height).data;
}
