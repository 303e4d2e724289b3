import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { Tween } from '#engine/Tween';
import { named } from './tap';

const LONGEST = 3000;
/** By so much the game's time runs ahead in a frame. */
const AHEAD = 50;
/** What one load has brought may ask for the next one. */
const QUIET_FRAMES = 3;
/** What moves for its own sake, without end. */
const ENDLESS = 'HangupThreeMapView';

let loading = 0;

/** Counts what the engine loads from now on. */
export function watchLoads(): void {
  const watched =
    <V extends unknown[], R>(load: (...values: V) => Promise<R>) =>
    async (...values: V): Promise<R> => {
      loading += 1;
      try {
        return await load(...values);
      } finally {
        loading -= 1;
      }
    };
  host.fetchFile = watched(host.fetchFile);
  host.decodePicture = watched(host.decodePicture);
  host.addFont = watched(host.addFont);
}

/** Waits until nothing loads or moves any more; some things never stop, so not for long. */
export async function idle(stage: Stage): Promise<void> {
  let end = performance.now() + LONGEST;
  for (let quiet = 0; quiet < QUIET_FRAMES && performance.now() < end;) {
    await new Promise(requestAnimationFrame);
    const isLoading = loading > 0;
    const moves = isMoving(stage);
    quiet = isLoading || moves ? 0 : quiet + 1;
    // Nobody has to watch the motions. While files are awaited, though, they would seem to come too late.
    if (isLoading || !moves) continue;
    stage.update(AHEAD);
    end -= AHEAD;
  }
}

function isMoving(stage: Stage): boolean {
  const endless = named(stage, ENDLESS);
  return Tween.targets.some((target) => !endless.some((node) => node.contains(target as Node)));
}
