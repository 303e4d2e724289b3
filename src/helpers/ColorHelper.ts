import type { TextKey } from '#data/content';
import type { ColorMatrix } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { StringHelper } from './StringHelper';

type Components = readonly number[];
type Style = Readonly<Record<string, string | number>>;

const texts = {
  WhiteString: '#ffffff',
  /** Also: enough, success. */
  GreenString: '#00ff00',
  BlueString: '#00d6ff',
  PurpleString: '#ff00ff',
  OrangeString: '#ffa300',
  YellowString: '#FFFF00',
  /** Also: not enough, failure. */
  RedString: '#ff3434',
  GrayString: '#afafaf',
  GrownString: '#964B00',
  UIRed: '#ff5c5a',
  UIGreen: '#00ff00',
} as const;

const redComponents = [0.796, 0.09, 0.0314];

/** From quality 1 on: the colour as a text, and as red, green, blue and, where given, alpha from 0 to 1. */
const qualities: readonly (readonly [text: string, components: Components])[] = [
  [texts.WhiteString, [1, 1, 1, 1]],
  [texts.GreenString, [0.2353, 0.9921, 0, 1]],
  [texts.BlueString, [0.2431, 0.6745, 0.902, 1]],
  [texts.PurpleString, [0.5294, 0.396, 0.8, 1]],
  [texts.OrangeString, [0.9843, 0.5372, 0.2392, 1]],
  [texts.YellowString, [1, 0.8353, 0.0078, 1]],
  [texts.RedString, redComponents],
  [texts.RedString, redComponents],
  ['#000000', [0, 0, 0, 1]],
];
const entryOf = <T>(list: readonly T[], quality: number, highest: number): T =>
  list[Math.min(Math.max(quality, 1), highest) - 1]!;

const alpha = [0, 0, 0, 1, 0];
const none = [0, 0, 0, 0, 0];
const fromRed = [1, 0, 0, 0, 0];
const light = [0.3086, 0.6094, 0.082, 0, 0];
// One list each: whoever shows it never changes it.
const gray: readonly ColorMatrix[] = [[...light, ...light, ...light, ...alpha]];
const red: readonly ColorMatrix[] = [[...fromRed, ...none, ...none, ...alpha]];
const green: readonly ColorMatrix[] = [[...none, ...fromRed, ...none, ...alpha]];

/** The colours of the game's qualities and states. */
export const ColorHelper = {
  ...texts,

  GetColorStr: (quality: number): string => entryOf(qualities, quality, 7)[0],
  /** Markers of the map have two levels more. */
  GetColor: (quality: number): Components => entryOf(qualities, quality, 9)[1],
  GetStyle: (quality: number): Style => labelOf(entryOf(qualities, quality, 9)[0]),

  GetGrayScaleFilter: () => gray,
  GetRedScaleFilter: () => red,
  GetGreenScaleFilter: () => green,

  GetColourQualityName: (quality: number): string =>
    StringHelper.unicodeDecode(namesIn('color_queryname')[quality >= 1 && quality <= 7 ? quality - 1 : 0]),
  GetColourQualityNames: (quality: number): string | undefined =>
    namesIn('color_querycolorname')[quality >= 1 && quality <= 7 ? quality - 1 : 0],
  GetQualityName: (quality: number): string =>
    StringHelper.unicodeDecode(entryOf(namesIn('color_querynameint'), quality, 13)),
};

const namesIn = (key: TextKey): string[] => DataManager.GetLanguage(key).split(',');

/** How the page writes a label of the map. */
const labelOf = (color: string): Style => ({
  'background-color': 'transparent',
  '-webkit-text-stroke': 'black',
  '-webkit-text-stroke-width': '0.75px',
  'text-align': 'center',
  border: 'none',
  color,
  'font-size': '16px',
  'font-weight': 1000,
  'text-decoration': 'underline',
  'text-decoration-color': color,
});
