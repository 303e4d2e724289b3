import type { Label } from '#engine/Label';
import { fit } from './items/itemCell';

const WIDEST = 400;

/** Writes a frame's `Title`, smaller where it would not fit. */
export function showTitle(title: Label, text: string): void {
  title.text = text;
  fit(title, WIDEST, [34, 22]);
}
