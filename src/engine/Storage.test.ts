/*
 * Simulates closing and reopening the game by loading the storage modules afresh over one
 * underlying area, then checks what the new session finds. `reopen` copies the present fields of
 * the outer `host` into the new modules, so a test swaps `host.storage` or `host.deviceKey` first
 * and reopens afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { host } from './host';

vi.spyOn(console, 'log').mockImplementation(() => {});
const area = host.storage;
afterEach(() => void (host.storage = area));

/** What a newly opened page sees. */
async function reopen() {
  // Fresh modules have forgotten refused values and decrypted secrets. Their `host` is new as
  // well, so it needs its fields before `open` reads them.
  vi.resetModules();
  const engine = await import('./host');
  Object.assign(engine.host, host);
  const { secrets } = await import('./StorageSecrets');
  await secrets.open();
  return { secrets, storage: (await import('./Storage')).storage };
}

test('values outlast the game, unreadable ones count as none', async () => {
  const { storage } = await reopen();
  storage.setItem('setting_music', '0');
  storage.setJSON('near', { 3: 12 });
  storage.setItem('broken', '{');
  storage.removeItem('setting_music');
  const later = (await reopen()).storage;
  expect(later.getItem('setting_music')).toBeUndefined();
  expect([later.getJSON('near'), later.getJSON('broken'), later.getJSON('none')]).toEqual([
    { 3: 12 },
    undefined,
    undefined,
  ]);
});

test('a full or forbidden storage keeps values until the game is closed', async () => {
  const { storage } = await reopen();
  storage.setItem('name', 'old');
  const refuse = () => {
    throw new Error('QuotaExceededError');
  };
  // Reading still works, so 'old' stays in the area and has to be hidden by 'new', then by a
  // remembered undefined after the removal.
  host.storage = { ...area, setItem: refuse, removeItem: refuse };
  const { storage: full } = await reopen();
  full.setItem('name', 'new');
  expect(full.getItem('name')).toBe('new');
  full.removeItem('name');
  expect(full.getItem('name')).toBeUndefined();

  host.storage = { getItem: refuse, setItem: refuse, removeItem: refuse };
  const { storage: forbidden } = await reopen();
  expect(forbidden.getItem('name')).toBeUndefined();
  forbidden.setItem('name', 'x');
  expect(forbidden.getItem('name')).toBe('x');
});

test('secrets come back on the same device only and never lie open in the storage', async () => {
  const written: string[] = [];
  host.storage = { ...area, setItem: (key, value) => (written.push(value), area.setItem(key, value)) };
  const newKey = () =>
    crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const key = await newKey();
  host.deviceKey = async () => key;
  const { secrets } = await reopen();
  secrets.setItem('password', 'hunter2');
  secrets.setItem('VZ_Login_Vre', '123456');
  secrets.removeItem('VZ_Login_Vre');
  // Encryption is asynchronous. Read after the last change, `stored` covers all three queued
  // writes.
  await secrets.stored;
  expect(written.join()).not.toContain('hunter2');
  const same = (await reopen()).secrets;
  expect([same.getItem('password'), same.getItem('VZ_Login_Vre')]).toEqual(['hunter2', undefined]);

  const other = await newKey();
  host.deviceKey = async () => other;
  // AES-GCM rejects a text sealed with another key, so `open` leaves the secrets empty.
  expect((await reopen()).secrets.getItem('password')).toBeUndefined();

  host.deviceKey = async () => undefined;
  // Emptied in place, since the `setItem` above pushes into this very array.
  written.length = 0;
  const { secrets: open } = await reopen();
  open.setItem('password', 'hunter2');
  await open.stored;
  expect([open.getItem('password'), written]).toEqual(['hunter2', []]);
});
