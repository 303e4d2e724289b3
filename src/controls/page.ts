import { LayerManager } from '#managers/LayerManager';
import type { PopupMembers, PopupClass } from './Popup';
import type { View, ViewClass } from '#engine/View';

// Some popups are pages: they stand below the fights like a module's window, in place of whatever page was there.

/** How `popup` makes a page. */
export const asPage = { overlay: false, center: false, opening: false, closing: false } as const;

let shown: { Hide(): void; current(): unknown } | undefined;

/** Shows a page in place of the one before. */
export function showPage<V extends View & PopupMembers>(
  Page: PopupClass<ViewClass<V>>,
  data?: V['Data'],
): void {
  if (shown !== Page) shown?.Hide();
  shown = Page;
  Page.open(data, LayerManager.top);
}

/** For whoever opens something else there. Tells whether there was one. */
export function hidePage(): boolean {
  const isShown = shown?.current() !== undefined;
  shown?.Hide();
  return isShown;
}
