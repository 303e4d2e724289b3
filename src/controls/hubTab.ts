import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { box, button, type Props } from '#engine/layout';
import type { Node } from '#engine/Node';
import { fit } from './items/itemCell';
import { colors, heading, kit, redDot } from './kit';

const HEIGHT = 58;

/** One tab of a hub, as a cell of its list; the button and its caption bear these names. */
export const hubTab = <const Name extends string, const Tab extends string, const Caption extends string>(
  name: Name,
  { tab, caption, width }: Props<Node> & { tab: Tab; caption: Caption; width: number },
) =>
  box(
    name,
    { width, height: HEIGHT },
    button(tab, { skin: kit('tab'), width, height: HEIGHT }),
    heading(caption, { centerX: 0, centerY: 0 }),
    redDot('Red', { right: 0, top: 0 }),
  );

interface TabState {
  name: string;
  isSelected: boolean;
  /** Whether something waits behind it. */
  isRed: boolean;
}

export function showHubTab(
  tab: Button,
  caption: Label,
  red: Node,
  { name, isSelected, isRed }: TabState,
): void {
  caption.text = name;
  fit(caption, tab.width - 14, [22, 18]);
  caption.color = isSelected ? colors.ink.text : colors.paper.text;
  tab.selected = isSelected;
  red.visible = isRed;
}
