import { hubStrip, StripEnds } from '#controls/hubStrip';
import { type HubTab, hubTabs, isListed, isWaiting } from '#controls/hud/hubTabs';
import { closeButton } from '#controls/kit';
import { onPick } from '#controls/lists';
import { HUB_TABS, hubGround } from '#controls/window';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CourtesyTabRender } from './CourtesyTabRender';
import { closeTab, openTab } from './tabs';

/** What brings players back every day, as tabs: tasks, events, passes and activities. */
export class CourtesyView extends viewOf(
  dialog(
    'CourtesyModule',
    { width: 640, height: 1136, passThrough: true },
    // The page of a tab leaves the home screen behind it in view.
    hubGround(),
    hubStrip('TabList', CourtesyTabRender, { ...HUB_TABS, width: 470 }),
    closeButton({ right: 8, top: 354 }),
  ),
) {
  #tabs: readonly HubTab[] = [];
  #open: HubTab | undefined;
  #ends = new StripEnds(this, this.TabList, isWaiting);

  /** The tab whose screen is open; empty when there is none. */
  get isModelName(): string {
    return this.#open?.name ?? '';
  }

  override initEvent(): void {
    this.BtnClose.addEventListener('click', this, () => CustomPopUpManager.removePopUp(this));
    onPick(this.TabList, this, (tab) => this.openGotoModule(tab as HubTab));
  }

  override commitData(): void {
    this.#tabs = hubTabs.filter(isListed);
    this.rechRed();
  }

  /** Draws the tabs with what waits behind them now. */
  rechRed(): void {
    this.TabList.array = this.#tabs.map((tab) => ({ ...tab, select: tab === this.#open }));
    this.#ends.draw();
  }

  /** Opens the tab that the player was sent to, or else the first one. */
  openPopup(): void {
    const { instance } = GlobalModel;
    const wanted = instance.gotoModuleType;
    instance.gotoModuleType = -1;
    this.gotoModuleName(wanted);
  }

  gotoModuleName(index: number): void {
    const at = this.#tabs.findIndex((tab) => tab.index === index);
    const tab = this.#tabs[Math.max(at, 0)];
    if (!tab) return;
    this.openGotoModule(tab);
    this.TabList.reveal(Math.max(at, 0));
  }

  openGotoModule(picked: HubTab): void {
    const tab = this.#tabs.find(({ name }) => name === picked.name);
    // An activity can be one of those that are open.
    if (!tab || (tab === this.#open && GlobalModel.instance.isPulistId <= 0)) return;
    this.clearModuel();
    this.#open = tab;
    void openTab(tab, () => this.#open === tab);
    this.rechRed();
  }

  /** Closes the screen of the open tab. */
  clearModuel(): void {
    if (this.#open) closeTab(this.#open);
    this.#open = undefined;
  }
}
