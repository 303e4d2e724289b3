import type { ColorMatrix } from '../Node';

/** A colour matrix as the graphics card takes it: the weights of each output row, then the four offsets. */
export type Tone = Float32Array;

const plain: object = {};
const tones = new WeakMap<readonly ColorMatrix[], WeakMap<object, Tone>>();

/** The colour change of a node: its own filters one after the other, then what its container does. */
export function toneOf(filters: readonly ColorMatrix[], outer: Tone | undefined): Tone | undefined {
  if (!filters.length) return outer;
  let known = tones.get(filters);
  if (!known) tones.set(filters, (known = new WeakMap()));
  let tone = known.get(outer ?? plain);
  if (!tone) {
    const steps = filters.map(toTone);
    if (outer) steps.push(outer);
    tone = steps.reduce(combine);
    known.set(outer ?? plain, tone);
  }
  return tone;
}

function toTone(matrix: ColorMatrix): Tone {
  const tone = new Float32Array(20);
  matrix.forEach((value, index) => {
    const [row, column] = [Math.floor(index / 5), index % 5];
    tone[column === 4 ? 16 + row : row * 4 + column] = value;
  });
  return tone;
}

function combine(first: Tone, second: Tone): Tone {
  const result = new Float32Array(20);
  for (let row = 0; row < 4; row++) {
    result[16 + row] = second[16 + row]!;
    for (let middle = 0; middle < 4; middle++) {
      const weight = second[row * 4 + middle]!;
      result[16 + row]! += weight * first[16 + middle]!;
      for (let column = 0; column < 4; column++) {
        result[row * 4 + column]! += weight * first[middle * 4 + column]!;
      }
    }
  }
  return result;
}
