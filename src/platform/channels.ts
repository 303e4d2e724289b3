import { settings } from '#data/settings';
import { host } from '#engine/host';

/** The editions of the game, by publisher, store or host. */
const channels = {
  TEMP_PC: 'temp_pc',
  TEMP_ANDROID: 'temp_android',
  TEMP_IOS: 'temp_ios',
  TEMP_WX: 'temp_wx',
  WEB_PC: 'web_pc',
  KVT_WEB: 'kvt_web',
  SIVNO_QQ: 'sivno_qq',
  CORVANE_ANDROID: 'corvane_android',
  CORVANE_ANDROID_BT_FV: 'corvane_android_bt_fv',
  CORVANE_ANDROID_VARNEL: 'corvane_android_varnel',
  CORVANE_H5: 'corvane_h5',
  CORVANE_H5_BT: 'corvane_tule_h5_bt',
  CORVANE_TULE_H5_BT_NEW: 'corvane_tule_h5_bt_new',
  KVT_ANDROID: 'kvt_android',
  CORVANE_IOS: 'corvane_ios',
  CORVANE_IOS_BT_FV: 'corvane_ios_bt_fv',
  CORVANE_IOS_VARNEL: 'corvane_ios_varnel',
  FENU_ANDROID: 'fenu_android',
  FENU_IOS: 'fenu_ios',
  BREMO_ANDROID: 'bremo_android',
  BREMO_H5: 'bremo_h5',
  BREMO_H5_HF: 'bremo_h5_hf',
  PELLU_H5: 'pellu_h5',
  GORRIM: 'gorrim',
  DUNELO_ANDROID: 'dunelo_android',
  DUNELO_IOS: 'dunelo_ios',
  SORVIK_H5: 'sorvik_h5',
  SORVIK_H5_WEB: 'sorvik_h5_web',
  MIRAVO_ANDROID: 'miravo_android',
  MIRAVO_QQ: 'miravo_qq',
  MIRAVO_WX: 'miravo_wx',
  TOLVINA_ANDROID: 'tolvina_ad',
} as const;

export const PlatformTarget = {
  ...channels,
  GAME_VERSION_1: 1,
  GAME_VERSION_2: 2,
  CN_BREMO: 'cn_bremo',
  CN_BT_SORVIK: 'cn_bt_sorvik',
  CN_BT: 'cn_bt',
  CN: 'cn',
  CN_QQ: 'cn_qq',
} as const;

type Names = Partial<Record<string, string>>;

/** What the server-list endpoint calls a channel, by the host the channel runs in. "pc" stands for all other hosts. */
const listNames: Partial<Record<string, Names>> & { pc: Names } = {
  wx: { temp_wx: 'temp', miravo_wx: 'miravo_wx_mabo2' },
  qq: { sivno_qq: 'sivno_zuqivkor', miravo_qq: 'miravo_qq_mabo2' },
  android: {
    temp_android: 'temp',
    corvane_android: 'corvane_pqne',
    dunelo_android: 'dunelo_bemu',
    miravo_android: 'miravo_android_mabo2',
    tolvina_ad: 'tolvina_ad_nelqab',
    corvane_android_bt_fv: 'corvane_hupe',
    kvt_android: 'kvt_ofrat',
  },
  ios: {
    temp_ios: 'temp',
    corvane_ios: 'corvane_rvosk',
    corvane_ios_bt_fv: 'corvane_hupe',
    dunelo_ios: 'dunelo_bemu',
  },
  pc: {
    temp_pc: 'temp',
    web_pc: 'web_nelqab',
    gorrim: 'gorrim_yoq',
    kvt_web: 'kvt_ofrat',
    corvane_h5: 'corvane_pqne',
    bremo_h5: 'bremo_mabo_h5',
    bremo_h5_hf: 'bremo_mabo_h5_hf',
    corvane_tule_h5_bt: 'corvane_tule_bt',
    corvane_tule_h5_bt_new: 'corvane_tule_bt_new',
    sorvik_h5: 'sorvik_tule_h5',
    sorvik_h5_web: 'sorvik_tule_h5_web',
    pellu_h5: 'pellu_pqne',
  },
};

/** The server-list endpoint of a channel, counted from 1; all others ask the last one as the page was asked for. */
const endpoints: Partial<Record<string, readonly [number, 'http' | 'https']>> = {
  corvane_android: [1, 'https'],
  corvane_h5: [1, 'https'],
  pellu_h5: [2, 'https'],
  corvane_tule_h5_bt: [3, 'https'],
  corvane_tule_h5_bt_new: [4, 'https'],
  gorrim: [5, 'https'],
  sorvik_h5: [6, 'https'],
  sorvik_h5_web: [6, 'https'],
  bremo_h5: [7, 'https'],
  bremo_h5_hf: [7, 'https'],
  dunelo_android: [8, 'http'],
  dunelo_ios: [8, 'http'],
  miravo_qq: [9, 'https'],
  miravo_wx: [9, 'https'],
  miravo_android: [9, 'http'],
};

const secureUserCentres: ReadonlySet<string> = new Set([
  'kvt_web',
  'sivno_qq',
  'miravo_qq',
  'miravo_wx',
  'bremo_h5',
  'bremo_h5_hf',
  'corvane_h5',
  'corvane_tule_h5_bt',
  'pellu_h5',
  'gorrim',
  'corvane_tule_h5_bt_new',
  'sorvik_h5',
  'sorvik_h5_web',
]);

const withoutSdk: ReadonlySet<string> = new Set([
  'temp_pc',
  'temp_android',
  'temp_ios',
  'temp_wx',
  'web_pc',
  'gorrim',
  'fenu_ios',
  'corvane_ios_varnel',
]);

interface ServerListQuery {
  type: string;
  name: string;
  ver: string;
  reqtype: number;
}

/** Nothing when the channel doesn't exist on that host: the endpoint then answers with its default list. */
export function serverListQuery(os: string, channel: string, version: string): Partial<ServerListQuery> {
  const name = (listNames[os] ?? listNames.pc)[channel];
  return name ? { type: channel.replace(/^temp_/, ''), name, ver: version, reqtype: 1 } : {};
}

export function serverListUrl(channel: string): string {
  const [number, scheme] = endpoints[channel] ?? [10, schemeOfPage()];
  return `${scheme}://${settings.serverLists[number - 1]}/serverlist/channel`;
}

export const userCentreScheme = (channel: string): 'http' | 'https' =>
  secureUserCentres.has(channel) ? 'https' : schemeOfPage();

/** Pages on https may ask for nothing else. */
const schemeOfPage = (): 'http' | 'https' => (host.isSecure ? 'https' : 'http');

/** Whether players log in and pay through the channel's own SDK, which the platform bridge speaks to. */
export const usesSdk = (channel: string): boolean =>
  (Object.values(channels) as string[]).includes(channel) && !withoutSdk.has(channel);

const reporting: ReadonlySet<string> = new Set([
  'corvane_android',
  'corvane_ios',
  'corvane_android_bt_fv',
  'corvane_ios_bt_fv',
  'corvane_h5',
  'bremo_h5',
  'bremo_h5_hf',
  'corvane_tule_h5_bt',
  'pellu_h5',
  'dunelo_android',
  'miravo_android',
  'tolvina_ad',
  'dunelo_ios',
  'sorvik_h5',
  'sorvik_h5_web',
  'corvane_tule_h5_bt_new',
]);

/** Whether the channel is told of entries, new characters and new levels. */
export const reportsPlayers = (channel: string): boolean => reporting.has(channel);

/** Whether a second device leads the first back to the channel's login; elsewhere it starts the game anew. */
export const logsOutOnConflict = (channel: string): boolean =>
  reporting.has(channel) && !/^corvane_(android|ios)/.test(channel);

const automatic: ReadonlySet<string> = new Set(['kvt_web', 'sivno_qq', 'miravo_qq', 'miravo_wx']);

/** Whether players enter without pressing anything; they read the notice afterwards. */
export const entersByItself = (channel: string): boolean => automatic.has(channel);

const withAdverts: ReadonlySet<string> = new Set(['miravo_qq', 'temp_pc']);

/** Whether watching an advert can take the place of gold. Where nobody can show one, it counts as watched. */
export const offersAdverts = (channel: string): boolean => withAdverts.has(channel);
