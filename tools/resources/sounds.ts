/*
 * Computes sound from written scores, effects as WAV and music as MP3. Each part is added into one
 * mono buffer whose length the caller sets in samples; then come the echoes of the room, the
 * loudness and the fade at the end. Effects get extra time to die away, while music keeps to whole
 * MP3 frames.
 */
import { Mp3Encoder } from '@breezystack/lamejs';
import { RATE } from '#content/sounds/instruments';
import type { Part, Score } from '#content/sounds/score';
import effects from '#content/sounds/effects';
import music from '#content/sounds/music';
import type { Step } from './step';

const MP3_KILOBITS = 48;
const MP3_FRAME = 1152;
const USUAL_PEAK = 0.6;

/** Plays the scores of music and effects. */
export const sounds: Step = {
  name: 'sounds',
  inputs: ['tools/resources/sounds.ts'],
  run(output) {
    for (const [name, score] of Object.entries<Score>(effects)) {
      output.write(`audio/sound/${name}.wav`, wav(play(score, Math.ceil(lengthOf(score) + fading(score)))));
    }
    for (const [name, score] of Object.entries<Score>(music)) {
      // A whole number of frames, so that a loop keeps its beat.
      output.write(
        `audio/music/${name}.mp3`,
        mp3(play(score, Math.round(lengthOf(score) / MP3_FRAME) * MP3_FRAME)),
      );
    }
  },
};

/**
 * Spaces and bar lines only separate: "1 - | 5" gives the three signs 1, - and 5.
 */
const signsOf = (part: Part): string[] => part.notes.split(/[\s|]+/).filter(Boolean);
/**
 * The longest part decides. With 16 signs and a step of 0.25 seconds the score lasts 4 seconds.
 */
const lengthOf = (score: Score): number =>
  Math.max(...score.parts.map((part) => signsOf(part).length)) * score.step * RATE;
const fading = (score: Score): number => (score.room > 0 ? 0.9 : 0.05) * RATE;

function play(score: Score, length: number): Float32Array {
  const mix = new Float32Array(length);
  for (const part of score.parts) addPart(mix, part, score.step);
  return levelled(score.room > 0 ? withRoom(mix, score.room) : mix, score.peak ?? USUAL_PEAK);
}

const SCALE = [0, 2, 4, 5, 7, 9, 11];

function addPart(mix: Float32Array, part: Part, step: number): void {
  const signs = signsOf(part);
  signs.forEach((sign, index) => {
    // A 0 is a rest, and a dash belongs to the note before it: in "5 - - 0" the 5 sounds for three
    // steps.
    if (sign === '0' || sign === '-') return;
    let steps = 1;
    while (signs[index + steps] === '-') steps += 1;
    const strength = part.volume * (sign === 'x' ? 0.6 : 1);
    const sound = part.instrument(pitchOf(sign, part.key), steps * step);
    const start = Math.round(index * step * RATE);
    // What rings on beyond the mix is cut off. A start behind the end gives a negative number, and
    // the loop does nothing.
    const end = Math.min(sound.length, mix.length - start);
    for (let at = 0; at < end; at++) mix[start + at]! += sound[at]! * strength;
  });
}

function pitchOf(sign: string, key: number): number {
  // Each apostrophe raises by an octave, each comma lowers by one. "5'" with key 60 gives 60 + 7 +
  // 12 = 79, about 784 hertz.
  const octaves = sign.split("'").length - sign.split(',').length;
  // An "x" is no number and falls back to 0, so it sounds at the key itself.
  const degree = SCALE[Number(sign[0]) - 1] ?? 0;
  return 440 * 2 ** ((key + degree + octaves * 12 - 69) / 12);
}

/** Echoes of several lengths that blur into the answer of a hall. */
function withRoom(dry: Float32Array, room: number): Float32Array {
  const wet = new Float32Array(dry.length);
  for (const milliseconds of [29.7, 37.1, 41.1, 43.7, 53.3]) {
    const delay = Math.round((milliseconds / 1000) * RATE);
    const echo = new Float32Array(dry.length);
    let dull = 0;
    for (let at = delay; at < dry.length; at++) {
      // Each repeat is smoothed against the samples before it, so an echo loses its high tones
      // first. The factor 0.8 below makes it die away.
      dull += (echo[at - delay]! - dull) * 0.55;
      echo[at] = dry[at - delay]! + dull * 0.8;
      wet[at]! += echo[at]! / 5;
    }
  }
  return wet.map((value, at) => dry[at]! + value * room);
}

/** Brought to its loudness, and silent at its end. */
function levelled(sound: Float32Array, peak: number): Float32Array {
  // A mix of pure silence divides 0 by 0; the NaN becomes 0 in toIntegers.
  const loudest = sound.reduce((highest, value) => Math.max(highest, Math.abs(value)), 0);
  // Short sounds fade over their last quarter, so that the fade does not swallow them: 0.1 seconds
  // fade for 0.025.
  const fade = Math.min(0.06 * RATE, sound.length / 4);
  return sound.map((value, at) => (value / loudest) * peak * Math.min(1, (sound.length - at) / fade));
}

const toIntegers = (sound: Float32Array): Int16Array =>
  Int16Array.from(sound, (value) => Math.round(value * 32767));

function wav(sound: Float32Array): Uint8Array {
  const data = Buffer.from(toIntegers(sound).buffer);
  const header = Buffer.alloc(44);
  header.write('RIFF', 0);
  // The RIFF size leaves out the first 8 bytes, hence 36 of the 44 header bytes plus the data.
  header.writeUInt32LE(36 + data.length, 4);
  header.write('WAVEfmt ', 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(RATE, 24);
  // Bytes per second: one channel with two bytes a sample.
  header.writeUInt32LE(RATE * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write('data', 36);
  header.writeUInt32LE(data.length, 40);
  return Buffer.concat([header, data]);
}

function mp3(sound: Float32Array): Uint8Array {
  const encoder = new Mp3Encoder(1, RATE, MP3_KILOBITS);
  const encoded = Buffer.concat(
    [encoder.encodeBuffer(toIntegers(sound)), encoder.flush()].map((part) =>
      Buffer.from(part.buffer, part.byteOffset, part.byteLength),
    ),
  );
  // The encoder adds silence at the end; frames are all of one length, give or take a byte of padding.
  const frameBytes = (MP3_FRAME / 8) * ((MP3_KILOBITS * 1000) / RATE);
  // Counts on a length of whole frames, which the rounding for music provides.
  return encoded.subarray(0, (sound.length / MP3_FRAME) * frameBytes);
}
