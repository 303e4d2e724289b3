import type { Node } from '#engine/Node';
import { box, group, image, type Definition, type Group, type Props, type Words } from '#engine/layout';
import { type Common, kit } from './looks';
import { inkText, brushText } from './texts';
import { closeButton } from './buttons';

/** A picture that fills what it stands in. */
export const ground = (skin: Common, props: Props<Node> = {}) =>
  image('', { skin: kit(skin), left: 0, right: 0, top: 0, bottom: 0, ...props });

/** The plate on a frame's upper edge, as wide as its text, `Title`. */
const titlePlate = (title: Words) =>
  box(
    '',
    { centerX: 0, top: 0, height: 60 },
    ground('title', { left: -48, right: -48 }),
    brushText('Title', { text: title, centerX: 0, centerY: 0 }),
  );

/** Paper with a title plate and a close button (`Title`, `BtnClose`); content begins 84 below the upper edge. */
export const frame = (title: Words) => group(ground('panel', { top: 24 }), titlePlate(title), closeButton());

/** The same without a close button, for dialogs that are answered by their own buttons. */
export const plainFrame = (title: Words) => group(ground('panel', { top: 24 }), titlePlate(title));

/** The screen around a dialog's box; a tap on it closes the dialog. */
export const backdrop = <const Name extends string = 'Close'>(name: Name = 'Close' as Name) =>
  box(name, { left: 0, right: 0, top: 0, bottom: 0, tappable: true });

/** Says so, below the box; to be read over whatever the screen shows there. */
export const closeHint = <const Name extends string = ''>(name: Name = '' as Name) =>
  box(
    name,
    { centerX: 0, bottom: -54, width: 196, height: 40 },
    ground('toast'),
    inkText('', { text: '点击空白处关闭', fontSize: 20, centerX: 0, centerY: 0 }),
  );

/** The paper of a dialog in the middle of the screen. A tap beside it, on `Close` or the node named there, closes it. */
export const dialogPaper = <
  const Name extends string,
  const C extends readonly (Definition | Group)[],
  const Close extends string = 'Close',
>(
  name: Name,
  { title, close = 'Close' as Close, ...props }: Props<Node> & { title: Words; close?: Close },
  ...children: C
) =>
  group(
    backdrop(close),
    box(
      name,
      { width: 540, centerX: 0, centerY: 0, tappable: true, ...props },
      plainFrame(title),
      ...children,
      closeHint('CloseTips'),
    ),
  );
