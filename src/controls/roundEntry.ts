/*
 * Lays out a round button of 60 by 60, anchored at its middle, with its text under the picture and
 * a red dot over its upper right corner. Props from the caller are spread after the defaults and
 * so override them; further children are drawn after the dot.
 */
import type { PictureName } from '#content/pictures/index';
import type { Button } from '#engine/Button';
import { button, type Definition, label, type Props, type Words } from '#engine/layout';
import { colors, redDot } from './kit';

/** A picture of the round entries. */
export type EntryPicture = PictureName extends infer P
  ? P extends `images/City/${infer Name}.png`
    ? Name
    : never
  : never;

/**
 * Node names for the two inner parts. They are taken out of the props, so the button doesn't get
 * them; left out, each is an empty string.
 */
interface Names<Caption extends string, Red extends string> {
  caption?: Caption;
  red?: Red;
}

/** A round way into a feature: its caption below, its red dot above. */
export const roundEntry = <
  const Name extends string,
  const Caption extends string = '',
  const Red extends string = '',
  const C extends readonly Definition[] = [],
>(
  name: Name,
  picture: EntryPicture,
  text: Words,
  { caption = '' as Caption, red = '' as Red, ...props }: Names<Caption, Red> & Props<Button> = {},
  ...children: C
) =>
  button(
    name,
    { skin: `images/City/${picture}.png`, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5, ...props },
    label(caption, {
      text,
      fontSize: 18,
      color: colors.ink.text,
      stroke: 3,
      strokeColor: '#17120d',
      centerX: 0,
      top: 63,
      tappable: true,
    }),
    redDot(red, { right: -4, top: -3 }),
    ...children,
  );
