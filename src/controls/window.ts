import type { Button } from '#engine/Button';
import { box, dialog, type Definition, type Group, type Props } from '#engine/layout';
import type { Node } from '#engine/Node';
import type { Made, View, ViewClass } from '#engine/View';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { frame } from './kit';

/** Between the fights and the navigation, which stay in reach. */
const PLACE = { x: 10, y: 350, width: 620, height: 705 } as const;

/**
 * The layout of a module's window: its children stand on the paper, 620 wide and 705 high. Content begins 84 below its
 * upper edge, or 150 below tabs at `top: 84`. A hub passes a smaller `height` or `y` for its own strips.
 */
export const windowLayout = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  { title, ...place }: Props<Node> & { title: string },
  ...children: C
) =>
  dialog(
    name,
    { width: 640, height: 1136, passThrough: true },
    box('Window', { ...PLACE, tappable: true, ...place }, frame(title), ...children),
  );

interface WindowMembers {
  /** Takes it off the display, as the player does. Override this for what follows from it, and call `super.close()`. */
  close(): void;
}

/**
 * The base of a module's window; its `BtnClose` closes it:
 *
 *     class ArenaView extends moduleWindow(viewOf(windowLayout('Arena', { title: '竞技场' }, …))) {
 */
export function moduleWindow<B extends ViewClass<View & { BtnClose: Button }>>(
  Base: B,
): (new (made: Made) => InstanceType<B> & WindowMembers) & Pick<typeof View, 'create'> {
  class Window extends (Base as ViewClass<View & { BtnClose: Button }>) implements WindowMembers {
    constructor(made: Made) {
      super(made);
      // A scene that could not be built has no buttons.
      this.BtnClose?.addEventListener('click', this, () => this.close());
    }

    close(): void {
      CustomPopUpManager.removePopUp(this);
    }
  }
  return Window as never;
}
