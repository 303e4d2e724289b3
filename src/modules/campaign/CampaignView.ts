/*
 * Shows the open trade places as tabs and keeps at most one of them selected. Being added to the
 * stage, or openPopup, runs commitData, which picks a tab; onSelectTab then closes the old place,
 * redraws the tabs and opens the new one. Removal closes whatever is selected.
 */
import { closeButton } from '#controls/kit';
import { onPick } from '#controls/lists';
import { HUB_TABS, hubGround, moduleWindow } from '#controls/window';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { isFeatureOpen } from '#helpers/openConditions';
import { GlobalModel } from '#managers/GlobalModel';
import { CampaignTabItemRender } from './CampaignTabItemRender';
import { tabs, type TradeTab } from './tabs';

/** The places to trade, as tabs. */
export class CampaignView extends moduleWindow(
  viewOf(
    dialog(
      'CampaignModule',
      { width: 640, height: 1136, passThrough: true },
      hubGround(),
      list('TabList', {
        ...HUB_TABS,
        itemRender: CampaignTabItemRender,
        repeatY: 1,
        gapX: 6,
        vertical: false,
      }),
      closeButton({ right: 6, top: 354 }),
    ),
  ),
) {
  #selected: TradeTab | undefined;

  override initEvent(): void {
    onPick(this.TabList, this, (tab) => this.onSelectTab(tab as TradeTab));
    this.addEventListener('added', this, this.invalidNow);
    this.addEventListener('removed', this, this.clear);
  }

  /** Opens the tab that the player was sent to, or else the first one. */
  override commitData(): void {
    const { instance } = GlobalModel;
    const open = tabs.filter(({ id }) => isFeatureOpen(id));
    const wanted = open.find(({ index }) => index === instance.gotoModuleType) ?? open[0];
    // The wish is used up, so that the next opening doesn't repeat it; -1 matches no tab, since
    // their indexes are 0 and 1.
    instance.gotoModuleType = -1;
    if (wanted) this.onSelectTab(wanted);
  }

  /** Turns to the tab that the player was sent to from above this window. */
  openPopup(): void {
    this.commitData();
  }

  onSelectTab({ index }: TradeTab): void {
    // The old place closes before the selection changes, while #selected still points to it.
    this.#selected?.close();
    const selected = tabs.find((tab) => tab.index === index);
    this.#selected = selected;
    this.#draw();
    // Opening may take a while. If the player has turned to another tab or left by then, the
    // comparison fails and the page learns that it is no longer wanted.
    void selected?.open(() => this.#selected === selected);
  }

  clear(): void {
    this.#selected?.close();
    this.#selected = undefined;
  }

  #draw(): void {
    this.TabList.array = tabs
      .filter(({ id }) => isFeatureOpen(id))
      .map((tab) => ({ ...tab, selected: tab === this.#selected }));
  }
}
