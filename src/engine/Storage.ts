import { host } from './host';
import { Logger } from './Logger';

/**
 * Texts that stay on the device. What the storage refuses, because it is full or forbidden, lasts until the game is
 * closed.
 */
class Storage {
  #area: 'storage' | 'tabStorage';
  /** What the storage could not take; undefined for what it could not remove. */
  #refused = new Map<string, string | undefined>();

  constructor(area: 'storage' | 'tabStorage') {
    this.#area = area;
  }

  getItem(key: string): string | undefined {
    if (this.#refused.has(key)) return this.#refused.get(key);
    try {
      return host[this.#area].getItem(key) ?? undefined;
    } catch {
      return undefined;
    }
  }

  setItem(key: string, value: string): void {
    this.#write(key, value, () => host[this.#area].setItem(key, value));
  }

  removeItem(key: string): void {
    this.#write(key, undefined, () => host[this.#area].removeItem(key));
  }

  /** Nothing when there is no such value or when it can't be read. */
  getJSON(key: string): unknown {
    try {
      return JSON.parse(this.getItem(key) ?? 'null') ?? undefined;
    } catch {
      return undefined;
    }
  }

  setJSON(key: string, value: unknown): void {
    this.setItem(key, JSON.stringify(value));
  }

  #write(key: string, value: string | undefined, write: () => void): void {
    try {
      write();
      this.#refused.delete(key);
    } catch (error) {
      if (this.#refused.size === 0) Logger.log(`The storage refuses ${key}: ${String(error)}`);
      this.#refused.set(key, value);
    }
  }
}

export const storage = new Storage('storage');
/** For what a reload must not forget, but a new visit should. */
export const tabStorage = new Storage('tabStorage');
