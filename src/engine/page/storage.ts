import type { Host } from '../host';

const DATABASE = 'device';
const STORE = 'keys';
const KEY = 'secrets';

type Kept = 'storage' | 'tabStorage' | 'readCookies' | 'writeCookie' | 'deviceKey';

export const pageStorage: Pick<Host, Kept> = {
  // Asked for anew each time, since a page that may not store anything throws on the mere mention.
  storage: {
    getItem: (key) => localStorage.getItem(key),
    setItem: (key, value) => localStorage.setItem(key, value),
    removeItem: (key) => localStorage.removeItem(key),
  },
  tabStorage: {
    getItem: (key) => sessionStorage.getItem(key),
    setItem: (key, value) => sessionStorage.setItem(key, value),
    removeItem: (key) => sessionStorage.removeItem(key),
  },
  readCookies: () => document.cookie,
  writeCookie: (cookie) => void (document.cookie = cookie),

  /** Pages that are neither on https nor on this machine have no cryptography. */
  async deviceKey() {
    if (!globalThis.crypto?.subtle) return undefined;
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    const database = await openDatabase();
    // One transaction reads and writes, so that two pages opened at once agree on a key.
    const store = database.transaction(STORE, 'readwrite').objectStore(STORE);
    const kept = (await finished(store.get(KEY))) as CryptoKey | undefined;
    if (!kept) await finished(store.put(fresh, KEY));
    database.close();
    return kept ?? fresh;
  },
};

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1);
  request.addEventListener('upgradeneeded', () => request.result.createObjectStore(STORE));
  return finished(request);
}

function finished<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.addEventListener('success', () => resolve(request.result));
    request.addEventListener('error', () => reject(request.error ?? new Error('The database failed')));
  });
}
