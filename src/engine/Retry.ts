import { Logger } from './Logger';

const FIRST_PAUSE = 100;
const LONGEST_PAUSE = 10_000;

interface Options {
  signal?: AbortSignal | undefined;
  /** Runs after each failure, so that the player can be told. */
  failed?: (() => void) | undefined;
}

/**
 * Repeats a step until it works: again after 100 ms, then at ever longer distances up to ten seconds. A step fails by
 * throwing or by giving false; each time `failure` is logged with the reason. Gives undefined once it was aborted.
 */
export async function retry<T>(
  failure: string,
  step: () => Promise<T>,
  { signal, failed }: Options = {},
): Promise<Exclude<T, false> | undefined> {
  for (let pause = FIRST_PAUSE; !signal?.aborted; pause = Math.min(pause * 2, LONGEST_PAUSE)) {
    let reason = '';
    try {
      const result = await step();
      if (result !== false) return signal?.aborted ? undefined : (result as Exclude<T, false>);
    } catch (error) {
      reason = String(error);
    }
    Logger.log(failure + reason);
    failed?.();
    await wait(pause, signal);
  }
  return undefined;
}

function wait(ms: number, signal?: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    const end = (): void => {
      clearTimeout(timeout);
      signal?.removeEventListener('abort', end);
      resolve();
    };
    const timeout = setTimeout(end, ms);
    signal?.addEventListener('abort', end);
  });
}
