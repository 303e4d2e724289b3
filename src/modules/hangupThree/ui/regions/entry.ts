import type { PictureName } from '#content/pictures/index';
import { colors, redDot } from '#controls/kit';
import type { Button } from '#engine/Button';
import { button, label, type Props } from '#engine/layout';

type Symbol = PictureName extends infer P
  ? P extends `images/City/${infer Name}.png`
    ? Name
    : never
  : never;

/** Room that a round entry takes with its caption. */
export const ENTRY = { width: 88, height: 88 };

/** A round entry of the home screen: its caption below, its red dot above. */
export const roundEntry = <
  const Name extends string,
  const Caption extends string = '',
  const Red extends string = '',
>(
  name: Name,
  picture: Symbol,
  text: string,
  {
    caption = '' as Caption,
    red = '' as Red,
    ...props
  }: Props<Button> & { caption?: Caption; red?: Red } = {},
) =>
  button(
    name,
    { skin: `images/City/${picture}.png`, width: 60, height: 60, anchorX: 0.5, anchorY: 0.5, ...props },
    label(caption, {
      ...{
        text,
        fontSize: 18,
        color: colors.ink.text,
        stroke: 3,
        strokeColor: '#17120d',
        centerX: 0,
        top: 63,
      },
    }),
    redDot(red, { right: -4, top: -3 }),
  );
