/** Makes a call of which an error must not keep others from theirs. It still reaches whoever watches for uncaught ones. */
export function callSafely(call: () => unknown): void {
  try {
    call();
  } catch (error) {
    queueMicrotask(() => {
      throw error;
    });
  }
}
