type MarketCall =
  | 'enterPlatform'
  | 'login'
  | 'logout'
  | 'cz'
  | 'authorize'
  | 'sendMessageToPlatform'
  | 'enterShareAndFeed'
  | 'switchUser';

/** What the shell reports by itself. An order comes with its result, the others without a text. */
export type ShellEvent = 'pause' | 'resume' | 'logout' | 'order' | 'share';

/** What the native shell puts into its page as `window.shell`. Texts that come from it are checked before use. */
export interface Shell {
  /** The channel's market: each call takes a text and answers with one, whenever it is done. */
  market: Record<MarketCall, (text: string, answer: (text: unknown) => void) => void>;
  /** Calls a static method of one of its native classes. */
  callStatic(className: string, method: string, ...texts: string[]): void;
  /** Calls one of its native classes that answers with texts, some of them again and again. */
  call(className: string, method: string, text: string, answer: (text: unknown) => void): void;
  /** From now on the shell reports here. */
  listen(heard: (event: ShellEvent, text?: unknown) => void): void;
}

declare global {
  var shell: Shell | undefined;
}

export function ask(call: MarketCall, text: string, answered: (text: unknown) => void = () => {}): void {
  globalThis.shell?.market[call](text, answered);
}
