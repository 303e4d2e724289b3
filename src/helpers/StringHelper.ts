import { ResourceValue } from '#data/messages/common';
import { DataManager } from '#managers/DataManager';
import { givenNames, surnames } from './names';

/** Texts that the player reads: counts, durations, dates and filled-in sentences. */
export const StringHelper = {
  /** Fills "{0}" to "{9}". A missing value leaves its place as it is. */
  stringFormat: (format: string, values: readonly (string | number | undefined)[]): string =>
    values.reduce<string>(
      (text, value, index) =>
        value === undefined ? text : text.replaceAll(`{${index}}`, () => String(value)),
      format,
    ),

  /** Texts of tables may be written as "\u4e2d"; only then "\n" in them is a line break. */
  unicodeDecode(text?: string): string {
    if (!text) return 'decode error!str is null';
    if (!text.includes('\\u')) return text;
    return text.replace(/\\u([0-9a-f]{4})/gi, characterOf).replaceAll('\\n', '\n');
  },
  unicodeEncode: (text: string): string =>
    text
      .split('')
      .map((unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`)
      .join(''),
  unicodeDecodeOld: (text: string): string =>
    text
      .replaceAll('\\', '%')
      .replace(/%u([0-9a-f]{4})|%([0-9a-f]{2})/gi, (_, long?: string, short?: string) =>
        characterOf('', long ?? short!),
      ),

  /** 12345 is 1.2万; the rest is cut off, never rounded up. */
  formatNumber(count: number): string {
    if (count < 1e4) return String(count);
    return count < 1e8
      ? Math.floor(count / 1e3) / 10 + DataManager.GetLanguage('common_wanlabel')
      : Math.floor(count / 1e7) / 10 + DataManager.GetLanguage('common_yilabel');
  },
  formatNumber6: (count: number): string => StringHelper.formatNumber(count),
  /** Shortens only from a million on. */
  formatNumber7: (count: number): string => (count < 1e6 ? String(count) : StringHelper.formatNumber(count)),

  // Durations, in seconds.

  /** 01:02:03 */
  formatTime1: (seconds: number): string => clock(allHours(seconds), minutes(seconds), restSeconds(seconds)),
  /** 1天1小时1分钟1秒 */
  formatTime2: (seconds: number): string =>
    StringHelper.formatTime3(seconds) + StringHelper.formatTime1S(seconds),
  /** 1天1小时1分钟 */
  formatTime3: (seconds: number): string =>
    StringHelper.formatTime7(seconds) +
    StringHelper.formatTime1H(seconds % DAY) +
    StringHelper.formatTime1M(seconds),
  /** 02:03, without the hours */
  formatTime4: (seconds: number): string => clock(minutes(seconds), restSeconds(seconds)),
  /** 1天 */
  formatTime7: (seconds: number): string => days(seconds) + DataManager.GetLanguage('common_daylabel'),
  /** The largest unit alone. */
  formatTime8(seconds: number): string {
    if (seconds < HOUR) return StringHelper.formatTime1M(seconds);
    return seconds < DAY ? StringHelper.formatTime1H(seconds) : StringHelper.formatTime7(seconds);
  },
  /** 01:02 for hours and minutes */
  formatTime11: (seconds: number): string => clock(allHours(seconds), minutes(seconds)),
  formatTime13: (seconds: number): string =>
    `${twoDigits(allHours(seconds))}小时${twoDigits(minutes(seconds))}分钟`,
  formatTime14: (seconds: number): string =>
    `${twoDigits(allHours(seconds))}时${twoDigits(minutes(seconds))}钟${twoDigits(restSeconds(seconds))}秒`,
  formatTime16: (seconds: number): string => StringHelper.formatTime2(seconds),
  formatTime1H: (seconds: number): string => allHours(seconds) + DataManager.GetLanguage('common_hourlabel'),
  formatTime1M: (seconds: number): string => minutes(seconds) + DataManager.GetLanguage('common_minlabel'),
  formatTime1S: (seconds: number): string =>
    restSeconds(seconds) + DataManager.GetLanguage('common_seclabel'),
  getCdByTime: (hours: number, minutes: number, seconds: number): number =>
    hours * HOUR + minutes * 60 + seconds,

  // Points in time, in seconds since 1970, shown in the device's time zone.

  /** 2024-03-05 07:09 */
  formatTime5: (time: number): string =>
    `${StringHelper.formatTime6(time)} ${StringHelper.formatTime10(time)}`,
  /** 2024-03-05 */
  formatTime6: (time: number): string => `${dateOf(time).getFullYear()}-${StringHelper.formatTime9(time)}`,
  /** 03-05 */
  formatTime9: (time: number): string => monthAndDay(time).join('-'),
  /** 07:09 */
  formatTime10: (time: number): string => clock(dateOf(time).getHours(), dateOf(time).getMinutes()),
  /** 03:05 for month and day */
  formatTime12: (time: number): string => monthAndDay(time).join(':'),

  /**
   * Tells a module which tab to open, and where the player goes back to: "Formation,3,0|City,0,0". Modules hand it to
   * each other through `GlobalModel.modelNameAndIndex`.
   */
  stringModuleName: (
    target: string,
    tab: number,
    subTab: number,
    back: string,
    backTab: number,
    backSubTab: number,
  ): string => `${target},${tab},${subTab}|${back},${backTab},${backSubTab}`,

  /** Reads a reward text ("9,99902,100|6,12071,2") without adding up equal items. */
  formatTimeRew: (rewards: string): ResourceValue[] =>
    rewards.split('|').map((item) => {
      const [bid = 0, id = 0, num = 0] = item.split(',').map((part) => Number.parseInt(part) || 0);
      return new ResourceValue({ bid, id, num });
    }),

  /** Whether a name or notice that the player typed is free of punctuation that is not allowed there. */
  isCompareStr: (text: string): boolean => !forbidden.test(text),

  /** How a mini game's files are to be read. */
  getUrlAndEncode(address: string, type: string): 'utf8' | 'ascii' | '' {
    if (/\.fnt|\.json/.test(address)) return 'utf8';
    return type === 'arraybuffer' ? '' : 'ascii';
  },

  /** A value from the page's address, as it stands there. */
  GetQueryString(name: string): string | undefined {
    const query = globalThis.location?.search.slice(1) ?? '';
    const found = query.split('&').find((part) => part.startsWith(`${name}=`));
    return found?.slice(name.length + 1);
  },

  /** The height of a grid of square cells. */
  isUIheightNum: (count: number, cell: number, span: number, gap: number): number =>
    Math.ceil(count / Math.ceil(span / cell)) * (cell + gap),

  /** Parts of random names: one of each makes a name. */
  surname: surnames,
  oname: givenNames,
};

const HOUR = 3600;
const DAY = 24 * HOUR;

const days = (seconds: number): number => Math.floor(seconds / DAY);
const allHours = (seconds: number): number => Math.floor(seconds / HOUR);
const minutes = (seconds: number): number => Math.floor((seconds % HOUR) / 60);
const restSeconds = (seconds: number): number => Math.floor(seconds % 60);

const twoDigits = (value: number): string => String(value).padStart(2, '0');
const clock = (...parts: number[]): string => parts.map(twoDigits).join(':');

const dateOf = (time: number): Date => new Date(time * 1000);
const monthAndDay = (time: number): string[] =>
  [dateOf(time).getMonth() + 1, dateOf(time).getDate()].map(twoDigits);

const characterOf = (_: string, code: string): string => String.fromCharCode(Number.parseInt(code, 16));

const forbidden = /[`~!@#$^&*()=|{}':;,[\].<>《》/?！￥…（）—【】‘；：”“。，、？]/;
