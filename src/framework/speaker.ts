import type { ResourceValue } from '#data/messages/common';
import { loadTasks, type LoadTask } from './loadTasks';

export interface Alert {
  title?: string;
  text: string;
  /** A second text, in red. */
  note?: string;
  /** Texts of the buttons, empty for the usual ones. The second button is there when its text is given. */
  confirm?: string;
  cancel?: string;
  /** Seconds until it can be confirmed. */
  wait?: number;
  /**
   * Whether a tap beside it closes it, too. That answers nothing unless `closingCancels` is set, so by default an alert
   * whose only button has to be pressed stays.
   */
  closable?: boolean;
  closingCancels?: boolean;
  /** It tells of a lost connection: the next such alert takes its place, and it goes once the game is entered again. */
  ofConnection?: boolean;
  /** Runs when a button was pressed, with whether it was the confirming one. */
  done?: (confirmed: boolean) => void;
}

/** A purchase with real money, before it is paid. */
export interface Payment {
  /** What is bought, and its price in yuan. */
  name: string;
  money: number;
  /** Runs with whether the player pays. */
  done: (isPaid: boolean) => void;
}

/** What the core says to the player. The shared controls fill it at start-up, since the core never imports them. */
interface Speaker {
  /** Stays for a second, unless told otherwise. */
  toast(text: string, ms?: number): void;
  alert(alert: Alert): void;
  /** Asks for the money, where no platform of the channel does. */
  pay(payment: Payment): void;
  /** The connection is back: what the player reads of its loss goes. */
  connected(): void;
  /** The paid currency does not suffice. */
  notEnoughGold(): void;
  /** Tells where an item comes from that the player lacks, by its resource key ("9,99903"). */
  itemSource(key: string): void;
  /** Covers the screen while an answer is awaited. When and how long is decided by `LoadServiceBar`. */
  showWaiting(): void;
  hideWaiting(): void;
  /** An answer has stayed away too long: ends the connections and enters the game again. */
  reconnect(): void;
  /** Works through the tasks behind a progress bar, repeating what fails; resolves when all are done. */
  load(tasks: readonly LoadTask[]): Promise<void>;
  /** Shows what was received, after what the player is reading of that kind. */
  rewards(title: string, text: string, values: ResourceValue[]): void;
  /** Tells what the use of an item has brought to the city. */
  tip(text: string): void;
  /** A bar runs while an item is being used. */
  showProgress(): void;
  hideProgress(): void;
  /** Whether a tutorial points at something. */
  isGuiding(): boolean;
  endGuide(): void;
  /** Closes the world map. Tells whether it was open. */
  hideMap(): boolean;
  showMap(): void;
}

const silent: Speaker = {
  toast: () => {},
  alert: ({ done }) => done?.(true),
  pay: ({ done }) => done(true),
  connected: () => {},
  notEnoughGold: () => {},
  itemSource: () => {},
  showWaiting: () => {},
  hideWaiting: () => {},
  reconnect: () => {},
  load: loadTasks,
  rewards: () => {},
  tip: () => {},
  showProgress: () => {},
  hideProgress: () => {},
  isGuiding: () => false,
  endGuide: () => {},
  hideMap: () => false,
  showMap: () => {},
};

/** Says nothing until `speakThrough` was called, so logic can be tested alone. */
export let speaker: Speaker = silent;
export function speakThrough(by: Partial<Speaker>): void {
  speaker = { ...speaker, ...by };
}
