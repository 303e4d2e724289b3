import { host } from '#engine/host';
import { Tween } from '#engine/Tween';

const LONGEST = 3000;
/** What one load has brought may ask for the next one. */
const QUIET_FRAMES = 3;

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
export async function idle(): Promise<void> {
  const end = performance.now() + LONGEST;
  for (let quiet = 0; quiet < QUIET_FRAMES && performance.now() < end;) {
    await new Promise(requestAnimationFrame);
    quiet = loading === 0 && Tween.count === 0 ? quiet + 1 : 0;
  }
}
