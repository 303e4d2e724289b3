/** Maps the elapsed share of a tween, 0 to 1, to the share of the way. */
export type Ease = (t: number) => number;

/**
 * Runs a curve backwards from its end: t * t at 0.25 becomes 1 - 0.75² = 0.4375.
 */
const mirrored =
  (easeIn: Ease): Ease =>
  (t) =>
    1 - easeIn(1 - t);
const bothWays =
  (easeIn: Ease): Ease =>
  (t) =>
    t < 0.5 ? easeIn(t * 2) / 2 : 1 - easeIn(2 - t * 2) / 2;

const OVERSHOOT = 1.70158;
/**
 * Dips below 0 before rising, to about -0.088 at 0.5.
 */
const backIn: Ease = (t) => t * t * ((OVERSHOOT + 1) * t - OVERSHOOT);
const strongIn: Ease = (t) => t ** 5;
/**
 * Returns the ends as they are, since the formula gives about -0.0005 at 0.
 */
const elasticIn: Ease = (t) =>
  t === 0 || t === 1 ? t : -(2 ** (10 * (t - 1))) * Math.sin(((t - 1.075) * 2 * Math.PI) / 0.3);

export const ease = {
  linear: (t: number) => t,
  quadOut: mirrored((t) => t * t),
  backIn,
  backOut: mirrored(backIn),
  strongIn,
  strongOut: mirrored(strongIn),
  strongInOut: bothWays(strongIn),
  elasticOut: mirrored(elasticIn),
} satisfies Record<string, Ease>;
