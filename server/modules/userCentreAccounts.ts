import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { digestOf, signatureOf } from '#data/signature';
import { record, type World } from '../core/state';

export interface Account {
  userid: string;
  username: string;
  isGuest: boolean;
  /** Salt and hash. Accounts that log in by phone have none. */
  password?: string;
  phone?: string;
  /** Recognise the keys that the last logins were given. */
  keys: string[];
  /** Recognises what the phone logs in with when it needs no code. */
  phoneToken?: string;
}

type Secret = Pick<Account, 'phone'> & { password?: string; isGuest?: boolean };

/** So many devices stay logged in at a time. */
const DEVICES = 5;

/** Accounts to start from, beside those that players make. */
export const readyNames: readonly string[] = ['young001', 'grown001'];
const readyPassword = 'sanguo01';

const accountsOf = record('accounts', (_world: World) => ({
  list: readyNames.map((name) => newAccount(name, { password: signatureOf(readyPassword) })),
}));

export const findAccount = (world: World, by: Partial<Account>): Account | undefined =>
  accountsOf(world).list.find((account) =>
    Object.entries(by).every(([field, value]) => account[field as keyof Account] === value),
  );

/** Passwords arrive signed, never as they were typed. */
export function addAccount(world: World, username: string, secret: Secret): Account {
  const account = newAccount(username, secret);
  accountsOf(world).list.push(account);
  world.saveFirst();
  return account;
}

export function hasPassword({ password = '' }: Account, given: string): boolean {
  const [salt, hash] = password.split(':');
  return !!salt && !!hash && timingSafeEqual(Buffer.from(hash, 'hex'), hashOf(given, salt));
}

/** A key for this login, of which the server keeps only what recognises it. */
export function giveKey(account: Account): string {
  const key = newKey();
  account.keys = [...account.keys, digestOf(key)].slice(-DEVICES);
  return key;
}

export const hasKey = ({ keys }: Account, key: string): boolean => keys.includes(digestOf(key));

export const newKey = (): string => randomBytes(16).toString('hex');

function newAccount(username: string, { password, phone, isGuest = false }: Secret): Account {
  const salt = newKey();
  return {
    userid: newKey(),
    username,
    isGuest,
    keys: [],
    ...(password && { password: `${salt}:${hashOf(password, salt).toString('hex')}` }),
    ...(phone && { phone }),
  };
}

const hashOf = (password: string, salt: string): Buffer => scryptSync(password, salt, 32);
