/*
 * Holds the game's background music and the tunes for a won or lost fight as plain data: nothing
 * sounds here. Small helpers spell out repeated bars while the module loads, and each score sets
 * such strings beside tunes written by hand. All parts of a score share its `step`, so they stay
 * together only as long as their signs match one for one; a sign too few in one part shifts all
 * that follows in it. The export at the end ties each score to the name of its audio file.
 */
import { clapper, dizi, drum, gong, guqin, guzheng, pipa, strings, xiao } from './instruments';
import type { Part, Score } from './score';

/**
 * Puts " | " between the copies but not around them, so a caller that adds more bars writes that
 * sign itself. `bars` may hold several bars: two bars taken 8 times fill 16.
 */
const repeated = (bars: string, times: number): string =>
  Array.from({ length: times }, () => bars).join(' | ');

/** The chords under a tune, as broken by a harp: one sign of `chords` a bar. */
const broken: Record<string, string> = {
  '1': '1, 5, 1 3 5 3 1 5,',
  '2': '2, 6, 2 3 6 3 2 6,',
  '3': '3, 7, 3 5 7 5 3 7,',
  '5': '5,, 2, 5, 2 5 2 5, 2,',
  '6': '6,, 3, 6, 1 3 1 6, 3,',
};
/**
 * Takes one character as one bar of eight signs: "16" becomes "1, 5, 1 3 5 3 1 5, | 6,, 3, 6, 1 3
 * 1 6, 3,". Only 1, 2, 3, 5 and 6 have a pattern; for another sign `join` would leave an empty bar
 * without an error, and the harp would run ahead of the tune.
 */
const harp = (chords: string): string => Array.from(chords, (chord) => broken[chord]!).join(' | ');

/** The start: one silk-stringed zither by night, and a flute that answers. */
const loading: Score = {
  step: 0.46,
  room: 0.34,
  parts: [
    {
      instrument: guqin,
      key: 53,
      volume: 0.6,
      notes: `6, - - 1 2 - 3 - | 5 - 3 2 1 - 6, - | 2 - 3 5 6 - 5 3 | 2 - - - - - 1 2 |
              3 - 5 - 6 - 1' - | 6 - 5 3 5 - 2 - | 3 - 2 1 6, - 1 - | 6, - - - - - 0 0`,
    },
    {
      instrument: guqin,
      key: 41,
      volume: 0.5,
      notes:
        '6 - - - 3 - - - | 1 - - - 6, - - - | 2 - - - 6 - - - | 5 - - - 2 - - - | 6 - - - 3 - - - | 5 - - - 2 - - - | 3 - - - 6, - - - | 6, - - - - - 0 0',
    },
    {
      instrument: xiao,
      key: 65,
      volume: 0.1,
      notes: `0 0 0 0 0 0 0 0 | 0 0 0 0 3 - 2 1 | 2 - - - - - 0 0 | 0 0 6, - 1 - 2 - |
              3 - - - - - 5 - | 3 - 2 - 1 - 2 - | 6, - - - - - 0 0 | 0 0 0 0 0 0 0 0`,
    },
  ],
};

/** Home: a broad, friendly tune for bamboo flute over a harp. */
const home: Score = {
  step: 0.36,
  room: 0.26,
  parts: [
    {
      instrument: dizi,
      key: 62,
      volume: 0.12,
      notes: `5 - 6 - 1' - 2' - | 3' - 2' 1' 6 - 5 - | 6 - 1' - 2' 3' 2' 1' | 6 - 5 - - - 0 0 |
              3 - 5 - 6 - 1' 6 | 5 - 3 2 3 - 5 - | 2 - 3 - 5 3 2 1 | 2 - - - - - 0 0 |
              5 - 6 - 1' - 2' - | 3' - 5' 3' 2' - 1' - | 6 - 1' 2' 1' 6 5 3 | 5 - 6 - 1' - - - |
              1' - - - 0 0 0 0`,
    },
    { instrument: guzheng, key: 62, volume: 0.34, notes: `${harp('166116521665')} | 1, 5, 1 3 5 - 0 0` },
    {
      instrument: strings,
      key: 50,
      volume: 0.1,
      notes: `1 - - - - - - - | 6, - - - - - - - | 6, - - - - - - - | 1 - - - - - - - |
              1 - - - - - - - | 6, - - - - - - - | 5, - - - - - - - | 2 - - - - - - - |
              1 - - - - - - - | 6, - - - - - - - | 6, - - - - - - - | 5, - - - - - - - | 1 - - - 0 0 0 0`,
    },
  ],
};

/**
 * `count` is the number of times the pattern is played, not of bars: the charge takes a pair of
 * bars 8 times for its 16 bars, the duel a single bar 18 times. When a tune gets longer, its count
 * has to grow too. `key` sets the pitch of the skin, lower for the siege (36) and higher for the
 * duel (43).
 */
const beat = (bars: string, count: number, key = 40): Part => ({
  instrument: drum,
  key,
  volume: 0.55,
  notes: repeated(bars, count),
});

/**
 * Much quieter than the drum, 0.1 against 0.55, and meant to interlock with it. In the duel it
 * strikes on signs 4 and 5, where the drum rests, and leaves sign 6 to the drum.
 */
const woodblock = (bars: string, count: number): Part => ({
  instrument: clapper,
  key: 86,
  volume: 0.1,
  notes: repeated(bars, count),
});

/** A cavalry charge: galloping drums under a lute. */
const charge: Score = {
  step: 0.25,
  room: 0.16,
  parts: [
    beat('X 0 x x X 0 x 0 | X 0 x x X x X x', 8),
    woodblock('0 0 x 0 0 0 x 0', 16),
    {
      instrument: pipa,
      key: 57,
      volume: 0.42,
      notes: `${repeated("6 6 3 6 1' 6 3 6 | 5 5 2 5 6 5 3 2", 2)} | ${repeated("6 6 3 6 2' 1' 6 3 | 5 3 5 6 3 2 1 6,", 2)} |
              ${repeated("6 6 3 6 1' 6 3 6 | 5 5 2 5 6 5 3 2", 2)} | ${repeated("3' 3' 2' 1' 2' 2' 1' 6 | 1' 6 5 3 6 - 6 -", 2)}`,
    },
    {
      instrument: strings,
      key: 57,
      volume: 0.2,
      notes: `${repeated('0 0 0 0 0 0 0 0', 4)} | 6 - - - 5 - 6 - | 3 - - - - - - - | 2 - - - 3 - 5 - | 6 - - - - - - - |
              1' - - - 6 - 1' - | 2' - - - - - 1' - | 6 - - - 5 - 3 - | 6 - - - - - - - |
              3' - - - 2' - 1' - | 6 - - - - - - - | 5 - 6 - 1' - 2' - | 6 - - - - - 0 0`,
    },
  ],
};

/** Before the walls: slow heavy drums, and a tune that grows. */
const siege: Score = {
  step: 0.3,
  room: 0.22,
  parts: [
    beat('X 0 0 x X 0 0 0 | X 0 0 x X 0 x x', 7, 36),
    { instrument: gong, key: 48, volume: 0.12, notes: repeated('x 0 0 0 0 0 0 0 | 0 0 0 0 0 0 0 0', 7) },
    {
      instrument: strings,
      key: 50,
      volume: 0.22,
      notes: `6, - - - - - 1 - | 2 - - - 3 - - - | 2 - 1 - 6, - - - | 5, - - - 6, - - - |
              6, - - - 1 - 2 - | 3 - - - 5 - 3 - | 2 - 3 - 1 - 2 - | 6, - - - - - - - |
              3 - - - 5 - 6 - | 5 - 3 - 2 - - - | 3 - 5 - 6 - 1' - | 6 - - - 5 - 3 - |
              2 - - - 1 - 2 - | 6, - - - - - 0 0`,
    },
    {
      instrument: pipa,
      key: 62,
      volume: 0.3,
      notes: repeated('6, 3 6 3 6, 3 6 3 | 5, 2 5 2 6, 3 5 3', 7),
    },
  ],
};

/** A duel: quick turns between lute and flute. */
const duel: Score = {
  step: 0.22,
  room: 0.16,
  parts: [
    beat('X 0 x 0 0 x X 0', 18, 43),
    woodblock('x 0 x x x 0 x 0', 18),
    {
      instrument: pipa,
      key: 60,
      volume: 0.4,
      notes: `${repeated('2 2 5 2 6 5 2 5 | 1 1 5 1 6 5 3 2', 3)} | ${repeated("2' 1' 6 5 6 1' 2' 6 | 5 6 5 3 2 3 5 2", 3)} |
              ${repeated('2 2 5 2 6 5 2 5 | 1 1 5 1 6 5 3 2', 3)}`,
    },
    {
      instrument: dizi,
      key: 60,
      volume: 0.15,
      notes: `${repeated('0 0 0 0 0 0 0 0', 2)} | 5 - 6 - 2' - - - | 1' - 6 - 5 - - - | 2 - 3 5 6 - 5 - | 2 - - - - - 0 0 |
              ${repeated('0 0 0 0 0 0 0 0', 4)} | 2' - 3' 2' 1' - 6 - | 5 - 6 - - - 0 0 |
              2' - - - 1' - 2' - | 6 - - - 5 - - - | 2' - 3' - 5' - 3' - | 2' - - - 1' - 6 - | 5 - 6 5 3 - 2 - | 2 - - - - - 0 0`,
    },
  ],
};

/**
 * No bar lines help here, so count signs when changing a part: each has 30, which at 0.16 seconds
 * makes 4.8 seconds. Everything leads to sign 17, 2.56 seconds in, where the last drum stroke, the
 * only gong stroke, the flute's high 5 and the strings' return to 1 meet. Flute and strings hold
 * it for eight signs, then six rests leave room for the sound to die away.
 */
const victory: Score = {
  step: 0.16,
  room: 0.28,
  parts: [
    {
      instrument: drum,
      key: 40,
      volume: 0.5,
      notes: 'X x x x X 0 X 0 X x x x X 0 0 0 X 0 0 0 0 0 0 0 0 0 0 0 0 0',
    },
    {
      instrument: gong,
      key: 55,
      volume: 0.14,
      notes: '0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 X 0 0 0 0 0 0 0 0 0 0 0 0 0',
    },
    {
      instrument: dizi,
      key: 62,
      volume: 0.24,
      notes: "5 - 5 6 1' - 2' - 3' - 2' 3' 5' - - - 5' - - - - - - - 0 0 0 0 0 0",
    },
    {
      instrument: pipa,
      key: 62,
      volume: 0.4,
      notes: "1 3 5 6 1' 6 5 3 1' 2' 3' 5' 3' 2' 1' 5 1' 3' 5' 1' 0 0 0 0 0 0 0 0 0 0",
    },
    {
      instrument: strings,
      key: 50,
      volume: 0.26,
      notes: '1 - - - 6, - - - 5, - - - - - - - 1 - - - - - - - 0 0 0 0 0 0',
    },
  ],
};

/**
 * Each part has 20 signs, 6 seconds in all. The flute enters on sign 5, while the zither is
 * already falling, and both reach their low 6 on sign 13 together with the third drum stroke, 3.6
 * seconds in. Their keys, 50 and 62, lie twelve apart, so that last note sounds in octaves.
 */
const defeat: Score = {
  step: 0.3,
  room: 0.36,
  parts: [
    { instrument: guqin, key: 50, volume: 0.6, notes: "3' - 2' - 1' - 6 - 5 - 3 - 6, - - - - - 0 0" },
    { instrument: xiao, key: 62, volume: 0.12, notes: '0 0 0 0 6 - 5 - 3 - 2 1 6, - - - - 0 0 0' },
    { instrument: drum, key: 33, volume: 0.4, notes: 'x 0 0 0 0 0 0 0 x 0 0 0 x 0 0 0 0 0 0 0' },
  ],
};

/** "audio/music/<name>.mp3" */
export default {
  loadin_bg: loading,
  main_bg: home,
  fight_bg1: charge,
  fight_bg2: siege,
  fight_bg3: duel,
  bgm_win: victory,
  bgm_lose: defeat,
} satisfies Record<string, Score>;
