/** Lets the rest of a frame go on. The error still reaches whoever watches for uncaught ones. */
export function throwLater(error: unknown): void {
  queueMicrotask(() => {
    throw error;
  });
}
