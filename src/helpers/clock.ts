let latest = 0;
/** By how much the device's clock was set back while the game ran. */
let setBack = 0;

/** The device's time in milliseconds, except that it never goes back: who sets the clock lengthens no countdown. */
export function now(): number {
  const time = Date.now() + setBack;
  if (time < latest) setBack += latest - time;
  latest = Math.max(time, latest);
  return latest;
}
