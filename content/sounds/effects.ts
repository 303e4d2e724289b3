import { anvil, bell, clapper, drum, gong, pipa, rush } from './instruments';
import type { Score } from './score';

/** "audio/sound/<name>.wav" */
export default {
  /** A press on a button: wood, and a string touched behind it. */
  normal_button: {
    step: 0.09,
    room: 0,
    peak: 0.35,
    parts: [
      { instrument: clapper, key: 84, volume: 0.5, notes: 'x' },
      { instrument: pipa, key: 79, volume: 0.12, notes: 'x' },
    ],
  },
  /** The button that starts a battle. */
  battle_buttom: {
    step: 0.11,
    room: 0.2,
    parts: [
      { instrument: drum, key: 40, volume: 0.7, notes: 'X 0 x X' },
      { instrument: gong, key: 58, volume: 0.12, notes: '0 0 0 X' },
    ],
  },
  levelup: {
    step: 0.085,
    room: 0.3,
    parts: [
      { instrument: bell, key: 74, volume: 0.3, notes: "1 2 3 5 6 1' 0 3'" },
      { instrument: pipa, key: 62, volume: 0.35, notes: "1 2 3 5 6 1' 0 3'" },
      { instrument: drum, key: 43, volume: 0.35, notes: 'x 0 0 0 0 0 0 X' },
    ],
  },
  /** A hero comes out of a change brighter than before. */
  evolution: {
    step: 0.07,
    room: 0.4,
    parts: [
      { instrument: rush, key: 84, volume: 0.25, notes: 'X - - - - - - - - - 0 0' },
      { instrument: bell, key: 79, volume: 0.26, notes: "0 0 1 3 5 1' 3' 5' 0 1' 5' 1''" },
      { instrument: gong, key: 62, volume: 0.12, notes: '0 0 0 0 0 0 0 0 0 X 0 0' },
    ],
  },
  /** A hero's rage breaks out. */
  rage: {
    step: 0.12,
    room: 0.25,
    parts: [
      { instrument: rush, key: 72, volume: 0.5, notes: 'X - - - 0 0' },
      { instrument: drum, key: 36, volume: 0.75, notes: '0 0 x X 0 0' },
      { instrument: gong, key: 50, volume: 0.16, notes: '0 0 0 X 0 0' },
    ],
  },
  /** Equipment is strengthened: hammer on anvil. */
  qianghua: {
    step: 0.16,
    room: 0.18,
    parts: [
      { instrument: anvil, key: 84, volume: 0.4, notes: 'x 0 X' },
      { instrument: clapper, key: 70, volume: 0.3, notes: 'x 0 X' },
    ],
  },
  /** A house grows. */
  build_up: {
    step: 0.13,
    room: 0.2,
    parts: [
      { instrument: clapper, key: 65, volume: 0.5, notes: 'x x 0 X 0 0' },
      { instrument: drum, key: 48, volume: 0.4, notes: 'x x 0 X 0 0' },
      { instrument: bell, key: 79, volume: 0.16, notes: '0 0 0 0 1 5' },
    ],
  },
  /** What was lit goes out again. */
  star_fall: {
    step: 0.11,
    room: 0.3,
    peak: 0.45,
    parts: [
      { instrument: bell, key: 74, volume: 0.28, notes: "1' 5 3 1 0" },
      { instrument: gong, key: 48, volume: 0.16, notes: '0 0 0 X 0' },
    ],
  },

  // What JsonSkillCell names by number: steel, a shot, a spell and healing hands
  130001: {
    step: 0.05,
    room: 0.1,
    peak: 0.5,
    parts: [
      { instrument: rush, key: 90, volume: 0.2, notes: 'x 0 0' },
      { instrument: anvil, key: 88, volume: 0.28, notes: '0 X 0' },
      { instrument: drum, key: 45, volume: 0.5, notes: '0 X 0' },
    ],
  },
  130002: {
    step: 0.06,
    room: 0.1,
    peak: 0.4,
    parts: [
      { instrument: pipa, key: 50, volume: 0.3, notes: 'x 0 0' },
      { instrument: rush, key: 96, volume: 0.35, notes: 'X - 0' },
    ],
  },
  130003: {
    step: 0.08,
    room: 0.3,
    peak: 0.5,
    parts: [
      { instrument: rush, key: 64, volume: 0.5, notes: 'X - 0' },
      { instrument: gong, key: 66, volume: 0.15, notes: '0 X 0' },
      { instrument: drum, key: 38, volume: 0.6, notes: '0 X 0' },
    ],
  },
  130004: {
    step: 0.07,
    room: 0.4,
    peak: 0.4,
    parts: [{ instrument: bell, key: 81, volume: 0.3, notes: "1 3 5 1'" }],
  },
} satisfies Record<string, Score>;
