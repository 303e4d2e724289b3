/**
 * What one edition of the game brings along. The values here serve development only; a build takes its own from the
 * environment, under the names below after "VITE_": `VITE_SIGN_KEY=… npm run build`. The local server reads them too.
 */
const env: Record<string, string | undefined> =
  (import.meta as { env?: Record<string, string | undefined> }).env ?? process.env;

const setting = (name: string, development: string): string => env[`VITE_${name}`] ?? development;

/** The local server delivers the page as well, so it is found on any device that could open the page. */
const page: Partial<Location> = globalThis.location ?? {};
const { host = 'localhost', hostname = 'localhost' } = page;

export const settings = {
  /** Name and port under which the page was opened. */
  pageHost: host,
  os: setting('OS', 'pc'),
  channel: setting('CHANNEL', 'temp_pc'),
  /** VITE_DEBUG=1 shows what drawing costs, and takes the resources beside the page wherever the server list sends it. */
  isDebugger: setting('DEBUG', '') === '1',
  /** Used until the player has chosen a server. */
  gameHost: setting('GAME_HOST', hostname),
  userCentre: setting('USER_CENTRE', `${hostname}:40000`),
  /** Where the channels find their server lists: VITE_SERVER_LIST_1 to 10. */
  serverLists: Array.from({ length: 10 }, (_, index) => setting(`SERVER_LIST_${index + 1}`, host)),
  /** Signs requests; 44 characters that the game server knows too. */
  signKey: setting('SIGN_KEY', 'sign-key-for-development-only-00000000000000'),
  /** Goes into the login digest; 32 capital letters and digits that the user centre knows too. */
  loginKey: setting('LOGIN_KEY', 'LOGINKEYFORDEVELOPMENTONLY000000'),
  /** The web service that tells where a browser is: the address of its code, and the key. Without them the server says. */
  tencentLocationScript: setting('TENCENT_LOCATION_SCRIPT', ''),
  tencentMapKey: setting('TENCENT_MAP_KEY', ''),
  /** The web service that draws the world map, the same way. Without them the game draws a map of its own. */
  amapScript: setting('AMAP_SCRIPT', ''),
  amapKey: setting('AMAP_KEY', ''),
  amapStyle: setting('AMAP_STYLE', ''),
  /** The rewarded advert of the mini games. */
  advertUnit: setting('ADVERT_UNIT', ''),
};
