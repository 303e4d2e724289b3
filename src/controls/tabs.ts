import type { Tab } from '#engine/Tab';

/**
 * Lights the red dots of `tabs` or `chips`, or puts them out: `lightTabs(this.Tabs, [hasTasks, hasFeats])`, or only some
 * of them: `lightTabs(this.Tabs, { 2: false })`.
 */
export function lightTabs(tab: Tab, waiting: Readonly<Record<number, boolean>>): void {
  for (const [index, isWaiting] of Object.entries(waiting)) {
    const dot = tab.items[Number(index)]?.children[0];
    if (dot) dot.visible = isWaiting;
  }
}
