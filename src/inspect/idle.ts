import { LoadBar } from '#controls/boot/LoadBar';
import { host } from '#engine/host';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { Tween } from '#engine/Tween';
import { named } from './tap';

const LONGEST = 3000;
/** A server that is away brings nothing. */
const LONGEST_LOAD = 30_000;
/** By so much the game's time runs ahead in a frame. */
const AHEAD = 50;
/** What one load has brought may ask for the next one. */
const QUIET_FRAMES = 3;
/** What moves for its own sake, without end. */
const ENDLESS = 'HangupThreeMapView';

let loading = 0;

async function counted<R>(load: Promise<R>): Promise<R> {
  loading += 1;
  try {
    return await load;
  } finally {
    loading -= 1;
  }
}

/** Counts from now on what the engine loads, and the code of whatever opens. */
export function watchLoads(): void {
  const { fetchFile, decodePicture, addFont } = host;
  host.fetchFile = (address) => counted(fetchFile(address));
  host.decodePicture = (file) => counted(decodePicture(file));
  host.addFont = (family, file) => counted(addFont(family, file));
  const bar = LoadBar.prototype;
  const startLoad = Reflect.get(bar, 'startLoad');
  bar.startLoad = function (tasks) {
    return counted(startLoad.call(this, tasks));
  };
}

/** Waits until nothing loads or moves any more; some things never stop moving, so for those not for long. */
export async function idle(stage: Stage): Promise<void> {
  const start = performance.now();
  let left = LONGEST;
  let last = start;
  for (let quiet = 0; quiet < QUIET_FRAMES && left > 0;) {
    await new Promise(requestAnimationFrame);
    const now = performance.now();
    const isLoading = loading > 0 && now < start + LONGEST_LOAD;
    if (!isLoading) left -= now - last;
    last = now;
    const moves = isMoving(stage);
    quiet = isLoading || moves ? 0 : quiet + 1;
    // Nobody has to watch the motions. While files are awaited, though, they would seem to come too late.
    if (isLoading || !moves) continue;
    stage.update(AHEAD);
    left -= AHEAD;
  }
}

function isMoving(stage: Stage): boolean {
  const endless = named(stage, ENDLESS);
  return Tween.targets.some((target) => !endless.some((node) => node.contains(target as Node)));
}
