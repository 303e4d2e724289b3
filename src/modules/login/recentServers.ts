import { host } from '#engine/host';
import { storage } from '#engine/Storage';
import { GameConfig } from '#managers/GameConfig';

/** The player's level by server id, and under "defaultServer" the number of the server entered last. */
type RecentServers = Record<string, number>;

const NAME = 'nearChannel';
const DAYS = 10;
const DAY = 24 * 3600 * 1000;

const hasNoCookies = (): boolean => GameConfig.isDebugger || GameConfig.isMiniGame;

/** The servers that were entered from this device; none when there are none or the record can't be read. */
export function readRecentServers(): RecentServers | undefined {
  if (hasNoCookies()) return recordIn(storage.getJSON(NAME));
  const cookie = getDataCookie(NAME);
  if (cookie === '') return undefined;
  try {
    return recordIn(JSON.parse(decodeURIComponent(cookie)));
  } catch {
    setDataCookie(NAME, '', 0);
    return undefined;
  }
}

export function saveRecentServers(servers: RecentServers): void {
  if (hasNoCookies()) storage.setJSON(NAME, servers);
  else setDataCookie(NAME, encodeURIComponent(JSON.stringify(servers)), DAYS);
}

const recordIn = (value: unknown): RecentServers | undefined =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as RecentServers) : undefined;

function getDataCookie(name: string): string {
  const cookies = host.readCookies().split(';');
  const found = cookies.map((cookie) => cookie.trimStart()).find((cookie) => cookie.startsWith(`${name}=`));
  return found?.slice(name.length + 1) ?? '';
}

function setDataCookie(name: string, value: string, days: number): void {
  host.writeCookie(`${name}=${value};expires=${new Date(Date.now() + days * DAY).toUTCString()}`);
}
