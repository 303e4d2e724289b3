/** One step of the highlight: the slot that it goes to, and how many milliseconds it waits before that. */
export interface Step {
  slot: number;
  wait: number;
  /** Whether a prize was won there. */
  lands: boolean;
}

const FAST = 40;
const SLOWEST = 420;
/** On a prize, before the highlight goes on to the next one. */
const REST = 800;

/**
 * The way of the highlight around a ring of so many slots to each of the targets in turn; slots count from 1. It runs from one
 * to the next and slows down towards the last.
 */
export function route(slots: number, highlighted: number, targets: readonly number[]): Step[] {
  const steps: Step[] = [];
  let at = highlighted;
  const go = (count: number, waitOf: (share: number) => number): void => {
    for (let step = 1; step <= count; step += 1) {
      at = (at % slots) + 1;
      steps.push({ slot: at, wait: waitOf(step / count), lands: false });
    }
  };
  for (const [index, target] of targets.entries()) {
    const first = steps.length;
    const distance = (target - at + slots) % slots;
    if (index < targets.length - 1) go(3 * slots + distance, () => FAST);
    else {
      go(2 * slots, () => FAST);
      go(2 * slots + distance, (share) => FAST + (SLOWEST - FAST) * share ** 3);
    }
    steps[first]!.wait = index > 0 ? REST : 0;
    steps.at(-1)!.lands = true;
  }
  return steps;
}
