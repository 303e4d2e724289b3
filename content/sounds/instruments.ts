/** Samples a second of everything that is played. */
export const RATE = 32000;

/** One note: `pitch` in hertz, `seconds` until the player lets go of it. The returned samples include its fading. */
export type Instrument = (pitch: number, seconds: number) => Float32Array;

/** The same noise each time, so that an unchanged recipe gives an unchanged file. */
function noise(seed = 1): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 31 - 1;
  };
}

const samples = (seconds: number, at: (time: number, index: number) => number): Float32Array =>
  Float32Array.from({ length: Math.ceil(seconds * RATE) }, (_, index) => at(index / RATE, index));

const wave = (pitch: number, time: number): number => Math.sin(2 * Math.PI * pitch * time);

/** A string that is plucked near its end and rings: `ring` in seconds, `bright` from 0 to 1. */
function plucked(ring: number, bright: number): Instrument {
  return (pitch) => {
    // Each trip along the string smooths it a little, which takes a part of a sample as well.
    const smooth = 0.5 - bright * 0.3;
    const length = Math.ceil(RATE / pitch - smooth);
    const fraction = length + smooth - RATE / pitch;
    const random = noise(Math.round(pitch * 10));
    const string = new Float32Array(length);
    let soft = 0;
    for (let index = 0; index < length; index++) {
      soft += (random() - soft) * (0.25 + bright * 0.6);
      string[index] = soft;
    }
    // The finger stands at a ninth of the string: the overtones that have a knot there stay silent.
    const finger = Math.max(1, Math.round(length / 9));
    const start = string.slice();
    for (let index = 0; index < length; index++) string[index]! -= start[(index + finger) % length]!;

    const loss = 0.001 ** (1 / (pitch * ring));
    let at = 0;
    let last = 0;
    return samples(ring, (time) => {
      const next = (at + 1) % length;
      const value = string[at]! * (1 - fraction) + string[next]! * fraction;
      string[at] = loss * (value * (1 - smooth) + last * smooth);
      last = value;
      at = next;
      return value * Math.min(1, time * 300, (ring - time) * 8);
    });
  };
}

/** Deep silk strings that ring for long. */
export const guqin = plucked(5, 0.25);
/** Bright short strings. */
export const pipa = plucked(1.6, 0.75);
/** The harp under a tune. */
export const guzheng = plucked(3, 0.5);

/** A bamboo flute: almost a plain tone, some breath, and a tremble that comes late. */
function blown(breath: number, overtones: readonly number[]): Instrument {
  return (pitch, seconds) => {
    const random = noise(Math.round(pitch));
    const release = 0.18;
    let phase = 0;
    let air = 0;
    return samples(seconds + release, (time) => {
      const tremble = Math.min(1, Math.max(0, time - 0.25) * 2) * 0.006 * wave(5.2, time);
      const scoop = -0.02 * Math.exp(-time * 25);
      phase += (2 * Math.PI * pitch * (1 + tremble + scoop)) / RATE;
      air += (random() - air) * 0.35;
      const tone = overtones.reduce(
        (sum, strength, index) => sum + strength * Math.sin(phase * (index + 1)),
        0,
      );
      const attack = 1 - Math.exp(-time * 22);
      const fade = time < seconds ? 1 : Math.max(0, 1 - (time - seconds) / release) ** 2;
      return (tone + air * breath * (1 + 3 * Math.exp(-time * 12))) * attack * fade * 0.5;
    });
  };
}

/** Low and husky. */
export const xiao = blown(0.09, [1, 0.18, 0.06]);
/** High and clear. */
export const dizi = blown(0.05, [1, 0.38, 0.2, 0.08]);

/** Two bowed strings, a little apart, as a small group plays them. */
export const strings: Instrument = (pitch, seconds) => {
  const release = 0.35;
  const phases = [0, 0.3, 0.7];
  const detune = [1, 1.003, 0.9965];
  let soft = 0;
  let softer = 0;
  return samples(seconds + release, (time) => {
    const tremble = 1 + 0.004 * wave(5.6, time);
    let saw = 0;
    for (let index = 0; index < phases.length; index++) {
      phases[index] = (phases[index]! + (pitch * detune[index]! * tremble) / RATE) % 1;
      saw += phases[index]! * 2 - 1;
    }
    soft += (saw / 3 - soft) * 0.22;
    softer += (soft - softer) * 0.22;
    const fade = time < seconds ? 1 : Math.max(0, 1 - (time - seconds) / release);
    return softer * Math.min(1, time * 7) * fade;
  });
};

/** A war drum: the skin drops in pitch as it swings out. */
export const drum: Instrument = (pitch) => {
  const random = noise(7);
  let phase = 0;
  let skin = 0;
  return samples(0.9, (time) => {
    phase += (2 * Math.PI * pitch * (1 + 1.4 * Math.exp(-time * 32))) / RATE;
    skin += (random() - skin) * 0.18;
    return Math.sin(phase) * Math.exp(-time * 6.5) + skin * 0.9 * Math.exp(-time * 45);
  });
};

/** Two pieces of hard wood. */
export const clapper: Instrument = (pitch) =>
  samples(0.12, (time) => (wave(pitch, time) + 0.6 * wave(pitch * 2.76, time)) * Math.exp(-time * 60) * 0.6);

/** Struck bronze: its partials fit no scale, and the high ones fade first. */
function struck(partials: readonly number[], ring: number): Instrument {
  return (pitch) =>
    samples(
      ring,
      (time) =>
        partials.reduce(
          (sum, partial, index) =>
            sum +
            (wave(pitch * partial, time) / (index + 1.5)) *
              Math.exp((-time * (2.5 + index * 1.6) * 2) / ring),
          0,
        ) *
        Math.min(1, time * 800) *
        Math.min(1, (ring - time) * 10),
    );
}

export const bell = struck([1, 2.01, 2.98, 4.17, 5.43], 2.2);
export const gong = struck([1, 1.48, 2.09, 2.63, 3.27, 4.4, 5.9], 3.5);
export const anvil = struck([1, 2.72, 4.95, 7.1, 9.3], 0.8);

/** Air that rushes past: from low to high and back. */
export const rush: Instrument = (pitch, seconds) => {
  const random = noise(3);
  let low = 0;
  let band = 0;
  return samples(seconds, (time) => {
    const swell = Math.sin((Math.PI * time) / seconds);
    const cut = 2 * Math.sin((Math.PI * pitch * (0.4 + 1.6 * swell)) / RATE);
    low += cut * band;
    band += cut * (random() - low - 0.5 * band);
    return band * swell ** 2;
  });
};
