import { hubTab, showHubTab } from '#controls/hubTab';
import { hubStrip, StripEnds } from '#controls/hubStrip';
import { softText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { PageHolder } from '#controls/pageHolder';
import { hidePopup, showPopup } from '#controls/popups';
import { modulePage, pageLayout } from '#controls/window';
import type { ActivityValue } from '#data/messages/pulist';
import { box, caption } from '#engine/layout';
import { viewOf } from '#engine/View';
import { activities, activityPopups } from './activities';
import type { ActivityPage } from './activityPage';
import type { PuListModel } from './PuListModel';

class PuListHead extends viewOf(hubTab('PuListHead', { tab: 'Avatar', caption: 'title', width: 122 })) {
  declare Data: { entry: ActivityValue; isSelected: boolean };
  declare dataSource: { entry: ActivityValue; isSelected: boolean };

  override commitData(): void {
    const { entry, isSelected } = this.Data;
    showHubTab(this.Avatar, this.title, this.Red, {
      name: entry.name ?? '',
      isSelected,
      isRed: entry.red === 1,
    });
  }
}

/** The activities of a category, one of them open. */
export class PuListView extends modulePage(
  viewOf(
    pageLayout(
      'PuListModule',
      { title: caption('common_jchd') },
      hubStrip('PuList', PuListHead, { left: 16, right: 16, top: 68, height: 58 }),
      box('Content', { left: 16, right: 16, top: 132, bottom: 16 }),
      softText('None', { text: caption('puList_none'), centerX: 0, centerY: 40, visible: false }),
    ),
  ),
) {
  declare model: PuListModel;
  #listed: readonly ActivityValue[] = [];
  #open: ActivityValue | undefined;
  #ends = new StripEnds(this, this.PuList, ({ entry }) => entry.red === 1);
  #holder = new PageHolder<ActivityPage>(this.Content);

  /** The screen of the open activity, once that has arrived. */
  get page(): ActivityPage | undefined {
    return this.#holder.page;
  }

  override initEvent(): void {
    onPick(this.PuList, this, (tab) => void this.transferModule((tab as PuListHead['Data']).entry));
  }

  /** Shows the list as it is now. The open activity stays open for as long as it is on it. */
  override commitData(): void {
    const { title, listed, first } = this.model.checkHasActivity();
    this.Title.text = title;
    this.None.visible = listed.length === 0;
    this.#listed = listed;
    const open = listed.find(({ pid }) => pid === this.#open?.pid);
    if (!open) this.closeShowActivityView();
    if (!open && first) return this.#begin(first);
    // The records of a new list take the place of the old ones.
    this.#open = open;
    if (open && this.page) this.page.entry = open;
    this.refreshRed();
  }

  /** Below a popup there is another activity, to which the player comes back. */
  #begin(first: ActivityValue): void {
    void this.transferModule(first);
    const other = this.#listed.find(({ activityId }) => activities.has(activityId));
    if (!this.#open && other) void this.transferModule(other);
  }

  /** Opens an activity. One that has a popup leaves the other one open. */
  async transferModule(entry: ActivityValue): Promise<void> {
    const load = activities.get(entry.activityId);
    if (!load) return showPopup(activityPopups.get(entry.activityId)!);
    if (entry === this.#open) return;
    this.closeShowActivityView();
    this.#open = entry;
    this.refreshRed();
    this.PuList.reveal(this.#listed.indexOf(entry));
    await this.#holder.show(load, (page) => Object.assign(page, { model: this.model, entry: this.#open }));
  }

  closeShowActivityView(): void {
    this.#holder.close();
    this.#open = undefined;
  }

  /** The player goes elsewhere. */
  leave(): void {
    this.closeShowActivityView();
    activityPopups.forEach(hidePopup);
  }

  refreshRed(): void {
    this.PuList.array = this.#listed.map((entry) => ({ entry, isSelected: entry === this.#open }));
    this.#ends.draw();
  }
}
