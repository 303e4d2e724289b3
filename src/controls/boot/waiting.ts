import type { Label } from '#engine/Label';
import { animation, group, image, label, type Props } from '#engine/layout';
import type { Node } from '#engine/Node';

/** Said while something that failed is tried again. */
export const TROUBLE = '网络不太顺畅，正在重试…';

/** A brush stroke that turns as long as it is shown, once its view has called `this.loading.play(0, true)`. */
export const turningRing = (props: Props<Node> = {}) =>
  group(
    image('Ring', {
      skin: 'images/Load/loading.png',
      width: 100,
      height: 100,
      anchorX: 0.5,
      anchorY: 0.5,
      ...props,
    }),
    animation('loading', {
      fps: 30,
      tracks: {
        Ring: {
          rotation: [
            [0, 0],
            [30, 360],
          ],
        },
      },
    }),
  );

/** Text that can be read on everything that may lie below. */
export const outlinedText = <const Name extends string>(name: Name, props: Props<Label>) =>
  label(name, {
    fontSize: 24,
    color: '#f7e9c8',
    stroke: 3,
    strokeColor: '#17120d',
    align: 'center',
    ...props,
  });
