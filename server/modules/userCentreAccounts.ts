import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { digestOf, signatureOf } from '#data/signature';
import { record, type World } from '../core/state';

export interface Account {
  userid: string;
  username: string;
  isGuest: boolean;
  /** Salt and hash. Accounts that log in by phone have none, and ready ones share theirs. */
  password?: string;
  phone?: string;
  /** Recognise the keys that the last logins were given. */
  keys: string[];
  /** Recognises what the phone logs in with when it needs no code. */
  phoneToken?: string;
  /** Codes that were typed wrong since the last right one, and when the phone gets another one because of them. */
  wrongCodes?: { count: number; next: number };
}

export type Details = Partial<Pick<Account, 'password' | 'phone' | 'phoneToken' | 'isGuest'>>;

/** So many devices stay logged in at a time. */
const DEVICES = 5;

/** Accounts to start from, beside those that players make. */
export const readyNames: readonly string[] = ['young001', 'grown001'];
const readyPassword = 'sanguo01';

let readyHash: Promise<string> | undefined;

const accountsOf = record('accounts', (_world: World) => ({
  list: readyNames.map((name) => newAccount(name, {})),
}));

export const findAccount = (world: World, by: Partial<Account>): Account | undefined =>
  accountsOf(world).list.find((account) =>
    Object.entries(by).every(([field, value]) => account[field as keyof Account] === value),
  );

export function addAccount(world: World, username: string, details: Details): Account {
  const account = newAccount(username, details);
  accountsOf(world).list.push(account);
  return account;
}

/** What an account keeps of its password, which arrives signed, never as it was typed. */
export async function protect(password: string, left?: AbortSignal): Promise<string> {
  const salt = newKey();
  const hash = await hashOf(password, salt, left);
  return `${salt}:${hash.toString('hex')}`;
}

export async function hasPassword(account: Account, given: string, left: AbortSignal): Promise<boolean> {
  const [salt, hash] = (account.password ?? (await sharedPassword(account)))?.split(':') ?? [];
  return !!salt && !!hash && timingSafeEqual(Buffer.from(hash, 'hex'), await hashOf(given, salt, left));
}

/** A key for this login, of which the server keeps only what recognises it. */
export function giveKey(account: Account): string {
  const key = newKey();
  account.keys = [...account.keys, digestOf(key)].slice(-DEVICES);
  return key;
}

export const hasKey = ({ keys }: Account, key: string): boolean => keys.includes(digestOf(key));

export const newKey = (): string => randomBytes(16).toString('hex');

const newAccount = (username: string, details: Details): Account => ({
  userid: newKey(),
  username,
  isGuest: false,
  keys: [],
  ...details,
});

const sharedPassword = async ({ username }: Account): Promise<string | undefined> =>
  readyNames.includes(username) ? (readyHash ??= protect(signatureOf(readyPassword))) : undefined;

/** A hash takes one of the few threads that also read the game's files, which mustn't wait for many logins. */
const THREADS = 2;
let busy = 0;
/** The last to come is the first to go on: behind hundreds who guess, a player would give up before it is their turn. */
const waiting: (() => void)[] = [];

/** Fails when nobody waits for it any more, so that nothing comes of a login or registration that was given up. */
async function hashOf(password: string, salt: string, left?: AbortSignal): Promise<Buffer> {
  if (busy < THREADS) busy += 1;
  else await new Promise<void>((goOn) => waiting.push(goOn));
  try {
    left?.throwIfAborted();
    const hash = (await promisify(scrypt)(password, salt, 32)) as Buffer;
    left?.throwIfAborted();
    return hash;
  } finally {
    const next = waiting.pop();
    if (next) next();
    else busy -= 1;
  }
}
