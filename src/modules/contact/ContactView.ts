/*
 * Shows a row of tabs and keeps one page open with them, each page being a module of its own.
 * commitData chooses the first tab and clicks choose later ones; both go through onSelectTab,
 * which closes the old page, marks the new tab and opens its page. The selected index is the state
 * that ties these steps together.
 */
import { backdrop, closeButton } from '#controls/kit';
import { onPick } from '#controls/lists';
import { HUB_TABS, hubGround, openPage } from '#controls/window';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';
import { type ContactTabData, ContactTabItemRender } from './ContactTabItemRender';

/** By the places of their tabs. */
const pages: readonly ModuleName[] = ['Chat', 'Mail', 'Friend'];

/**
 * The method is optional, so a page without it is simply left as it is.
 */
interface Page {
  closeCurrentPopup?(): void;
}

/** Chat, mail and friends, one at a time. */
export class ContactView extends viewOf(
  dialog(
    'ContactModule',
    { width: 640, height: 1136 },
    backdrop(),
    hubGround(),
    list('TabList', {
      ...HUB_TABS,
      x: 16,
      width: 520,
      itemRender: ContactTabItemRender,
      repeatY: 1,
      gapX: 6,
      vertical: false,
    }),
    closeButton({ right: 8, top: 354 }),
  ),
) {
  /**
   * The captions from the text table, split at commas; their order has to match pages, since one
   * index serves both.
   */
  #names: string[] = [];
  #selected = 0;

  override initUI(): void {
    this.#names = text('contact_tab').split(',');
  }

  override initEvent(): void {
    onPick(this.TabList, this, (_tab, index) => this.onSelectTab(index));
    for (const node of [this.Close, this.BtnClose]) node.addEventListener('click', this, this.onClickClose);
    // Closes the open page along with the hub, however the hub was removed.
    this.addEventListener('removed', this, this.closeView);
    this.hear(GlobalModel.instance, 'ContactRed', this.updataList);
  }

  /** Opens the tab that the player was sent to, or else the chat. */
  override commitData(): void {
    // A wish for a certain tab is used up by setting it to -1, so the next opening starts with the
    // chat again. With three names 0 to 2 are valid; any other value is left untouched and the
    // chat opens.
    const { instance } = GlobalModel;
    const wanted = instance.gotoModuleType;
    const isTab = wanted >= 0 && wanted < this.#names.length;
    if (isTab) instance.gotoModuleType = -1;
    this.onSelectTab(isTab ? wanted : 0);
    ControlsHelper.startListAnimation(this.TabList);
  }
  openPopup(): void {
    this.commitData();
  }

  onSelectTab(index: number): void {
    // Must come before #selected changes, because closeView finds the page to close by the old
    // index.
    this.closeView();
    this.#selected = index;
    this.updataList();
    // Opening may take a while. The page is still wanted only if the hub is on stage and the
    // player has not moved to another tab meanwhile.
    const isWanted = (): boolean => this.stage !== undefined && this.#selected === index;
    void openPage(pages[index]!, LayerManager.modal, isWanted);
  }

  updataList(): void {
    this.TabList.array = this.#names.map((name, index): ContactTabData => ({
      name,
      selected: index === this.#selected,
    }));
  }

  /** Closes the screen of the open tab. */
  closeView(): void {
    // The module may not exist yet, in which case there is nothing to close.
    const page = ModuleManager.getModuleByName(pages[this.#selected]!)?.view as Page | undefined;
    page?.closeCurrentPopup?.();
  }

  onClickClose(): void {
    CustomPopUpManager.removePopUp(this);
  }
}
