import type { Node } from './Node';
import type { PictureSource } from './Picture';

/** What a socket tells its owner. Nothing comes after `closed`, which a failed connection reports too. */
export interface SocketReports {
  opened(): void;
  received(message: Uint8Array): void;
  failed(): void;
  closed(): void;
}

export interface Socket {
  send(message: Uint8Array): void;
  close(): void;
}

/** Opens a web socket for binary messages. */
export type OpenSocket = (url: string, reports: SocketReports) => Socket;

export interface HttpCall {
  url: string;
  method: string;
  /** Form-encoded. */
  body?: string;
  /** Milliseconds until the call is given up. */
  timeout: number;
}

/** Gives the text of the answer. Fails on a network error, an error status and when the time is up. */
export type SendHttp = (call: HttpCall) => Promise<string>;

/** Streams one piece of music at a time. */
export interface MusicPlayer {
  /** Starts a file in place of the one before; `ended` runs after its end unless it repeats. */
  play(address: string, repeat: boolean, ended: () => void): void;
  stop(): void;
  pause(paused: boolean): void;
}

/** Keeps texts between two runs. Any call may fail: when the storage is full, or forbidden altogether. */
interface StorageArea {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
}

/** Nobody has answered, or only a server in trouble: the same call may work later. */
export class Unreachable extends Error {}

/** What the engine uses of the place it runs in. */
export interface Host {
  /** Fails with `Unreachable` unless the server has said that there is no such file. */
  fetchFile(address: string): Promise<ArrayBuffer>;
  /** The full address under which a file that changes comes as it is now, whatever the browser has kept. */
  newest(address: string): string;
  decodePicture(file: ArrayBuffer): Promise<PictureSource>;
  addFont(family: string, file: ArrayBuffer): Promise<void>;
  playSound(file: ArrayBuffer): void;
  music: MusicPlayer;
  storage: StorageArea;
  /** The same for as long as the window or tab is there, however often it is reloaded. */
  tabStorage: StorageArea;
  /** All cookies as one text; writing takes one cookie with its attributes. */
  readCookies(): string;
  writeCookie(cookie: string): void;
  /** A key that never leaves the device, for what must not lie open in the storage; none where that can't be had. */
  deviceKey(): Promise<CryptoKey | undefined>;
  /** Tells whether it worked. Browsers allow it only while they handle a tap. */
  copyText(text: string): Promise<boolean>;
  reload(): void;
  /** Whether the server has another version of the game by now. */
  isOutdated(): Promise<boolean>;
  openSocket: OpenSocket;
  sendHttp: SendHttp;
  /** Whether the page came over https, which then allows no plain sockets. */
  isSecure: boolean;
  /** An iPhone or iPad, where shops have rules of their own. */
  isAppleDevice: boolean;
  /** Adds code of an outside service to the page. */
  addScript(address: string): Promise<void>;
  /** Keeps an element of the page over a node; returns what takes it away. */
  lay(element: HTMLElement, node: Node): () => void;
}

/** A host without files, sound or screen, in which tests run. The page puts its own parts in at start-up. */
export const host: Host = {
  fetchFile: (address) => Promise.reject(new Error(`There is no host to fetch ${address}`)),
  newest: (address) => address,
  decodePicture: () => Promise.resolve({ pixels: undefined, width: 0, height: 0 }),
  addFont: () => Promise.resolve(),
  playSound: () => {},
  music: { play: () => {}, stop: () => {}, pause: () => {} },
  storage: memoryStorage(),
  tabStorage: memoryStorage(),
  readCookies: () => '',
  writeCookie: () => {},
  deviceKey: () => Promise.resolve(undefined),
  copyText: () => Promise.resolve(false),
  reload: () => {},
  isOutdated: () => Promise.resolve(false),
  openSocket: () => {
    throw new Error('There is no host to open a socket');
  },
  sendHttp: ({ url }) => Promise.reject(new Error(`There is no host to reach ${url}`)),
  isSecure: false,
  isAppleDevice: false,
  addScript: (address) => Promise.reject(new Error(`There is no page for ${address}`)),
  lay: () => () => {},
};

function memoryStorage(): StorageArea {
  const items = new Map<string, string>();
  return {
    getItem: (key) => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, value),
    removeItem: (key) => void items.delete(key),
  };
}
