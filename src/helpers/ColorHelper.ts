/*
 * Holds the palette as hex texts, as number components and as CSS-like styles, and picks from it
 * by quality. At load, one list of colour names is turned into three parallel lists, which the
 * getters read through a shared clamp. Quality names are read from the language content at call
 * time, so that content has to be loaded before they are asked for. Apart from this it hands out
 * colour matrices for tinting and builds HTML lines from a small text format.
 */
import type { ColorMatrix } from '#engine/Node';
import type { TextKey } from '#data/content';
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
  BlackString: '#000000',
  GrayString: '#afafaf',
  Grayvar2: '#999999',
  GrownString: '#964B00',
  PrupleRedString: '#FF219D',
  UIRed: '#ff5c5a',
  UIGreen: '#00ff00',
  UINumberGreen: '#aaf99a',
} as const;

/** For labels of the map: red, green, blue and, where given, alpha from 0 to 1. */
const components = {
  WhiteColor: [1, 1, 1, 1],
  GreenColor: [0.2353, 0.9921, 0, 1],
  BlueColor: [0.2431, 0.6745, 0.902, 1],
  PurpleColor: [0.5294, 0.396, 0.8, 1],
  OrangeColor: [0.9843, 0.5372, 0.2392, 1],
  YellowColor: [1, 0.8353, 0.0078, 1],
  RedColor: [0.796, 0.09, 0.0314],
  PrupleRedColor: [0.941, 0.1294, 0.6157],
  BlackColor: [0, 0, 0, 1],
  GrownColor: [0.588, 0.294, 0, 0.5],
} as const satisfies Record<string, Components>;

/**
 * Built while the module loads, which works because `outlined` and `underlined` are hoisted
 * function declarations; as `const` arrows further down they would throw here.
 */
const styles = {
  WhiteStyle: outlined(texts.WhiteString),
  GreenStyle: outlined(texts.GreenString),
  BlueStyle: outlined(texts.BlueString),
  PurpleStyle: outlined(texts.PurpleString),
  OrangeStyle: outlined(texts.OrangeString),
  RedStyle: outlined(texts.RedString),
  YellowStyle: outlined(texts.YellowString),
  PrupleRedStyle: outlined(texts.PrupleRedString),
  BlackStyle: outlined(texts.BlackString),
  BrownStyle: underlined(texts.GrownString),
};

/** One entry for each quality, starting with 1. */
const byQuality = ['White', 'Green', 'Blue', 'Purple', 'Orange', 'Yellow', 'Red', 'Red', 'Black'] as const;
/**
 * Clamps the quality to 1 up to `highest` and shifts it to an index: with a highest of 7, quality
 * 0 gives index 0 and quality 100 gives index 6. `highest` must not exceed the length of the list,
 * or the result is undefined despite the type.
 */
const entryOf = <T>(list: readonly T[], quality: number, highest: number): T =>
  list[Math.min(Math.max(quality, 1), highest) - 1]!;

/**
 * A name in `byQuality` needs its String, Color and Style entry above, since the three lists are
 * looked up by these composed keys.
 */
const QulityStr: readonly string[] = byQuality.map((name) => texts[`${name}String`]);
const QulityColor: readonly Components[] = byQuality.map((name) => components[`${name}Color`]);
const QulityStyle: readonly Style[] = byQuality.map((name) => styles[`${name}Style`]);

/**
 * Rows of a colour matrix: the shares of red, green, blue and alpha, then an offset. This one
 * passes alpha through unchanged.
 */
const alpha = [0, 0, 0, 1, 0];
const none = [0, 0, 0, 0, 0];
const fromRed = [1, 0, 0, 0, 0];
/**
 * The three shares add up to 1, so white stays white and black stays black when turned to gray.
 */
const light = [0.3086, 0.6094, 0.082, 0, 0];
// One list each: whoever shows it never changes it.
const gray: readonly ColorMatrix[] = [[...light, ...light, ...light, ...alpha]];
const red: readonly ColorMatrix[] = [[...fromRed, ...none, ...none, ...alpha]];
/**
 * The green channel is fed from the red one: a pixel of 200, 50, 10 becomes 0, 200, 0.
 */
const green: readonly ColorMatrix[] = [[...none, ...fromRed, ...none, ...alpha]];

/**
 * The colours of the game's qualities and states, for dark grounds and HTML texts. Nobody can read them on paper, where
 * `colors` and `qualityColor` of the kit take their place.
 */
export const ColorHelper = {
  ...texts,
  ...components,
  ...styles,
  QulityStr,
  QulityColor,
  QulityStyle,

  // Stops at 7, so qualities 8 and 9 are red here, while `GetColor` and `GetStyle` go on to 9,
  // which is black.
  GetColorStr: (quality: number): string => entryOf(QulityStr, quality, 7),
  GetColor: (quality: number): Components => entryOf(QulityColor, quality, 9),
  GetStyle: (quality: number): Style => entryOf(QulityStyle, quality, 9),

  GetGrayScaleFilter: () => gray,
  GetRedScaleFilter: () => red,
  GetGreenScaleFilter: () => green,

  // A quality outside 1 to 7 takes the first name instead of the nearest one, unlike the clamped
  // getters.
  GetColourQualityName: (quality: number): string =>
    StringHelper.unicodeDecode(namesIn('color_queryname')[quality >= 1 && quality <= 7 ? quality - 1 : 0]),
  GetColourQualityNames: (quality: number): string | undefined =>
    namesIn('color_querycolorname')[quality >= 1 && quality <= 7 ? quality - 1 : 0],
  GetQualityName: (quality: number): string =>
    StringHelper.unicodeDecode(entryOf(namesIn('color_querynameint'), quality, 13)),

  /** Makes lines of HTML text from "text,ff0000|text": parts with a colour of their own, or in parchment yellow. */
  StrArrInput: (lines: readonly string[]): string =>
    lines.map((line) => line.split('|').map(coloured).join('') + '&nbsp;<br/>'.repeat(3)).join(''),
};

/**
 * A colour counts only if the part has exactly one comma: "Win,ff0000" becomes Win in #ff0000,
 * while "a,b,c" shows just "a" in the default colour and drops the rest.
 */
function coloured(part: string): string {
  const [text = '', color, ...more] = part.split(',');
  return StringHelper.stringFormat(
    "<span style='stroke:2;strokeColor:#000000;color:{0};font:26px py;font-weight:bold'>{1}</span>",
    [color !== undefined && more.length === 0 ? `#${color}` : '#fbe8b8', text],
  );
}

/**
 * Splits the text anew at each call, so the names follow whatever language content is loaded at
 * that moment.
 */
const namesIn = (key: TextKey): string[] => DataManager.GetLanguage(key).split(',');

function underlined(color: string): Style {
  return {
    'background-color': 'transparent',
    'text-align': 'center',
    border: 'none',
    color,
    'font-size': '16px',
    'font-weight': 1000,
    'text-decoration': 'underline',
    'text-decoration-color': color,
  };
}

/**
 * Adds a thin black stroke to the underlined style, so these texts keep their underline, too.
 */
function outlined(color: string): Style {
  return {
    ...underlined(color),
    '-webkit-text-stroke': 'black',
    '-webkit-text-stroke-width': '0.75px',
  };
}
