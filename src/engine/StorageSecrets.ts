import { host } from './host';
import { Logger } from './Logger';
import { storage } from './Storage';

const ITEM = 'secrets';
/** Random bytes ahead of each encrypted text, as AES-GCM needs them. */
const IV_LENGTH = 12;

/**
 * Passwords and the like. They are stored encrypted with a key that never leaves the device; where there is no such
 * key they last until the game is closed. Read from memory, so `open` has to be awaited first.
 */
class Secrets {
  #items = new Map<string, string>();
  #key: CryptoKey | undefined;
  #stored: Promise<void> = Promise.resolve();

  async open(): Promise<void> {
    const sealed = storage.getItem(ITEM);
    try {
      this.#key = await host.deviceKey();
      if (!this.#key || !sealed) return;
      const bytes = Uint8Array.from(atob(sealed), (character) => character.charCodeAt(0));
      const algorithm = { name: 'AES-GCM', iv: bytes.subarray(0, IV_LENGTH) };
      const opened = await crypto.subtle.decrypt(algorithm, this.#key, bytes.subarray(IV_LENGTH));
      this.#items = new Map(JSON.parse(new TextDecoder().decode(opened)) as [string, string][]);
    } catch {
      // Another key or a damaged text: the player has to type the password again. The reason might quote it.
      Logger.log("The stored secrets can't be read");
    }
  }

  /** Whether they are still there when the game is opened again. */
  get areKept(): boolean {
    return this.#key !== undefined;
  }

  getItem(key: string): string | undefined {
    return this.#items.get(key);
  }

  setItem(key: string, value: string): void {
    this.#items.set(key, value);
    this.#store();
  }

  removeItem(key: string): void {
    this.#items.delete(key);
    this.#store();
  }

  /** Resolves when everything set so far is stored. */
  get stored(): Promise<void> {
    return this.#stored;
  }

  /** One after the other, so that the newest state is written last. */
  #store(): void {
    const key = this.#key;
    if (!key) return;
    this.#stored = this.#stored.then(async () => {
      const iv = crypto.getRandomValues(new Uint8Array(IV_LENGTH));
      const text = new TextEncoder().encode(JSON.stringify([...this.#items]));
      const sealed = new Uint8Array(await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, text));
      storage.setItem(ITEM, btoa(String.fromCharCode(...iv, ...sealed)));
    });
  }
}

export const secrets = new Secrets();
