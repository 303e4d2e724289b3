import type { HBox } from '#engine/HBox';
import type { Node } from '#engine/Node';
import { each, hbox, image, type Props } from '#engine/layout';
import { kit } from './looks';
import { paperText, numberText } from './texts';

/** What something takes, in one line: the material's `name` and its `count`; a `CostLine` fills it. */
export const costLine = <const Name extends string, const Count extends string>({
  name,
  count,
  ...props
}: Props<HBox> & { name: Name; count: Count }) =>
  hbox(
    '',
    { gap: 8, align: 'middle', ...props },
    paperText(name, { bold: true, underline: true, height: COST_HEIGHT, valign: 'middle' }),
    numberText(count),
  );
const COST_HEIGHT = 44;

/** "star1" to "star12" side by side; `HeroHelper.SetHeroStarQualif` shows as many as a hero has. */
export const starRow = (size: number, props: Props<HBox> = {}) =>
  hbox(
    'StarBox',
    { height: size, ...props },
    each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], (star) =>
      image(`star${star}`, { skin: kit('star'), width: size, height: size }),
    ),
  );

/** Tells that something waits behind an entry. */
export const redDot = <const Name extends string>(name: Name, props: Props<Node> = {}) =>
  image(name, {
    skin: kit('red_dot'),
    top: -6,
    visible: false,
    tappable: false,
    // With both ends given it would be stretched between them.
    ...('left' in props ? {} : { right: -6 }),
    ...props,
  });
