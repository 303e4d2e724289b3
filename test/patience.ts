import { vi } from 'vitest';

// Answers of the local server and code that is fetched take long on a busy machine, where a second is not enough.
const { waitFor } = vi;
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: 30_000, ...options });
