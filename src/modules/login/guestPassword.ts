const LENGTH = 6;
/** Without letters and digits that look alike. */
const SYMBOLS = 'ABCDEFGHIJKLMNPQRSTUVWXYZabcdefghijkmnpqrstuvwxyz23456789';

/** The player may have to copy it by hand. */
export const newGuestPassword = (): string =>
  Array.from(
    crypto.getRandomValues(new Uint32Array(LENGTH)),
    (value) => SYMBOLS[value % SYMBOLS.length],
  ).join('');
