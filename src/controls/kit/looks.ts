import type { PictureName } from '#content/pictures/index';

/** The name of a picture of the kit. */
export type Common = PictureName extends infer P
  ? P extends `images/Common/${infer Name}.png`
    ? Name
    : never
  : never;

/** The path of a picture of the kit. */
export const kit = (name: Common) => `images/Common/${name}.png` as const;

/** Text colours by what the text stands on. `bad` is for what there is too little of; other numbers are no warning. */
export const colors = {
  paper: { text: '#3b2a18', soft: '#7a5c34', number: '#8a4b08', good: '#3f7d5c', bad: '#a8321f' },
  ink: {
    text: '#f7e9c8',
    soft: '#cdb98e',
    number: '#ffd979',
    title: '#f6dd9b',
    good: '#8fd6ae',
    bad: '#ff8a70',
  },
} as const;
export type Ground = keyof typeof colors;

/** Lets a light text be read over anything. */
export const outline = (stroke: number) => ({ stroke, strokeColor: '#1a0f08' }) as const;

/** Deep enough to be read on paper, light enough on ink. */
const qualityColors: Record<Ground, readonly string[]> = {
  paper: ['#5e5140', '#2f7a38', '#22659f', '#7a3fb0', '#b3560c', '#94700a', '#bb2a1e'],
  ink: ['#e6dfcd', '#7ccf83', '#78b6ee', '#c195f0', '#ffab58', '#ffdc62', '#ff7d6e'],
};
/** The colour of a name in a quality, 1 to 7 and above. */
export const qualityColor = (quality: number, on: Ground): string =>
  qualityColors[on][pictured(quality) - 1]!;

/** The picture of the kit in the colour of a quality: the light behind an item, a hero's card and the like. */
export const qualitySkin = (
  name: 'item_bg' | 'ring' | 'hero_card' | 'fighter' | 'ribbon',
  quality: number,
): string => kit(`${name}_${pictured(quality)}`);

/** Heroes can rise above the highest quality that has a colour. */
const pictured = (quality: number) => Math.min(Math.max(quality, 1), 7) as 1 | 2 | 3 | 4 | 5 | 6 | 7;
