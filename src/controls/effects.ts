import { effects, type EffectKey, type EffectTracks } from '#engine/KeyAnimation';

// What layouts hang into a node that wants the player's attention; each runs for about a second. Colours and widths
// come back to those of the node.

const LIGHT = '#ffe08a';

const own = <T>(value: T): T => value;
const wider = (width: number): number => width + 10;

const grow = (size: number): EffectKey[] => [
  [0, 1],
  [30, size],
  [45, 1],
  [60, 1],
];
const scale = (keys: EffectKey[]): EffectTracks => ({ scaleX: keys, scaleY: keys });
const flash: EffectKey[] = [
  [0, own, 'held'],
  [30, LIGHT, 'held'],
  [45, own, 'held'],
  [60, own],
];
const widen: EffectKey[] = [
  [0, own],
  [25, own],
  [35, wider],
  [45, own],
  [60, own],
];

const all: Record<string, EffectTracks> = {
  /** The light over a claim button. */
  RewButtonImgUI: {
    alpha: [
      [0, 0, 'held'],
      [30, 0.5, 'held'],
      [45, 0, 'held'],
      [60, 0],
    ],
  },
  /** Its text. */
  RewButtonLabUI: { ...scale(grow(1.2)), color: flash },
  /** The button itself. */
  RewButtonWidUI: { width: widen },

  /** A text that pulses in light gold. */
  LabelScaleUI: {
    ...scale([
      [0, 1],
      [20, 1.2],
      [40, 1],
      [60, 1],
      [61, 1],
    ]),
    color: [
      [0, own, 'held'],
      [15, LIGHT, 'held'],
      [30, own, 'held'],
      [61, own],
    ],
  },
  /** Quieter ones: growing with light, light alone, growing alone. */
  LabelScaleCUI: { ...scale(grow(1.15)), color: flash },
  LabelScaleCoUI: { color: flash },
  LabelScaleScUI: scale(grow(1.15)),

  /** A text on a button that has become usable. */
  ButtonScaleSLabUI: {
    color: [
      [0, own, 'held'],
      [4, own, 'held'],
      [32, '#e2ffc3', 'held'],
      [46, own],
    ],
  },
  /** A button that breathes, or widens. */
  ButtonScaleSUI: scale([
    [0, 1],
    [30, 1.06],
    [60, 1],
  ]),
  ButtonScaleWUI: { width: widen },
};

for (const [name, keys] of Object.entries(all)) effects.register(name, keys);
