import type { Instrument } from './instruments';

/**
 * What one instrument plays, in numbered notation, a sign a step: "1" to "7" are the notes of the scale, "'" raises
 * and "," lowers by an octave, "-" holds, "0" rests. Drums: "X" strong, "x" soft. "|" only helps the eye.
 */
export interface Part {
  instrument: Instrument;
  notes: string;
  /** The note "1", as the number of its key on a piano (60 is the middle C); drums sound at it. */
  key: number;
  volume: number;
}

export interface Score {
  /** Seconds that a sign takes. */
  step: number;
  /** How much the room answers, 0 to 1. */
  room: number;
  /** The loudest moment, up to 1; 0.6 when not given. */
  peak?: number;
  parts: Part[];
}
