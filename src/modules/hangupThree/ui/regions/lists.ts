import { kit } from '#controls/kit';
import { box, button, image, list } from '#engine/layout';

/** A list of entries along the edge of the screen, which folds up to its first one. */
const foldable = <
  const Frame extends string,
  const Inner extends string,
  const Name extends string,
  const Fold extends string,
>(
  frame: Frame,
  inner: Inner,
  name: Name,
  fold: Fold,
  edge: { left: number } | { right: number },
) =>
  image(
    frame,
    // Open windows, which begin just above it, hide it whole.
    { skin: kit('shade'), top: 374, width: 88, height: 358, ...edge },
    box(
      inner,
      { left: 4, right: 4, top: 4, bottom: 30 },
      list(name, { left: 0, width: 80, top: 0, height: 323 }),
    ),
    button(fold, {
      skin: 'images/HangupThree/fold.png',
      width: 60,
      height: 44,
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      bottom: -19,
      rotation: 180,
    }),
  );

/** What is on offer for a while on the left, the further features on the right. */
export const offers = foldable('TopImg', 'TopP', 'TopList', 'BtnTop', { left: 4 });
export const features = foldable('BottomImg', 'BottomP', 'BottomList', 'BtnChange', { right: 4 });
