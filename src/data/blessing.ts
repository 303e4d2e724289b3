/** The highest step on which halos are blessed. */
export const TOP_STEP = 5;

/** The place in the player's first times that makes the guided first blessing free. */
export const FREE_BLESSING = 2;
/** The step of the tutorial that guides it. */
export const GUIDED_BLESSING = 13303;

/** How likely the next blessing leads one step up, or lets the player stay on the highest, in percent. */
const rises = [60, 55, 50, 45, 40];
export const riseFrom = (step: number): number => rises[Math.max(step, 1) - 1] ?? 0;

/** What a blessing brings: on each step halos of three qualities, of which the finest are the rarest. */
const shares = [60, 30, 10] as const;
export const halosOn = (step: number) =>
  shares.map((share, index) => ({ quality: Math.max(step, 1) + index, share }));
