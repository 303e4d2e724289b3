import type { Label } from '#engine/Label';
import { fit } from './items/itemCell';

/** Around the text on its plate. */
const MARGIN = 48;
const WIDEST = 400;

/** Writes a frame's `Title`, whose plate grows with it. */
export function showTitle(title: Label, text: string): void {
  title.text = text;
  fit(title, WIDEST, [34, 22]);
  title.parent!.width = Math.max(164, title.textWidth + 2 * MARGIN);
}
