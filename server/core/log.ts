/** A terminal obeys control characters, and others turn the reading direction or can't be seen. */
const UNREADABLE = /(?!\n)[\p{C}\p{Zl}\p{Zp}]/gu;

/** Nobody reads more of one message. */
const MOST = 5000;

/** Shows the terminal only what can be read. Lines after the first are set in, so that none passes for a message. */
export const readable = (text: string): string =>
  (text.length > MOST ? `${text.slice(0, MOST)}…` : text)
    .replaceAll(UNREADABLE, (character) => `\\u{${character.codePointAt(0)!.toString(16)}}`)
    .replaceAll('\n', '\n    ');

/** Tells whoever runs the server. Any part of it may come from a player or a stranger. */
export const log = {
  info: (text: string): void => console.info(readable(text)),
  warn: (text: string): void => console.warn(readable(text)),
  /** With an error that nobody has expected, and where it came from. */
  error: (text: string, error?: unknown): void =>
    console.error(readable(error === undefined ? text : `${text}: ${placeOf(error)}`)),
};

const placeOf = (error: unknown): string => (error instanceof Error && error.stack) || String(error);
