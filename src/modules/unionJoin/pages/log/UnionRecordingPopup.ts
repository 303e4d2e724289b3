/*
 * Stacks the guild's log in a scrolling panel, one section for each day, and lets chips narrow it
 * to one kind of entry. A chip asks the server for nothing: filter runs commitData again over the
 * Data that is already there. On each run the old sections are destroyed and new ones get their
 * day and the chosen kind; picking the entries and working out the height is left to the section.
 */
import { askingPage } from '#controls/askingPage';
import { backButton, chips, softText } from '#controls/kit';
import { unionJoin } from '#data/addresses/unionJoin';
import { caption, dialog, panel } from '#engine/layout';
import { viewOf } from '#engine/View';
import { UnionRecordingRender } from './UnionRecordingRender';

/** What the entries that each chip shows have as their kind; 0 for all. */
const kinds = [0, 4, 5, 7] as const;

/** What has happened in the guild, day by day. */
export default class UnionRecordingPopup extends askingPage(
  unionJoin.unionLogReq,
  viewOf(
    dialog(
      'UnionRecordingPopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      chips(
        'Kinds',
        [
          caption('union_quanbu'),
          caption('union_scrghz'),
          caption('union_scrghjxqk'),
          caption('union_scrghfbqk'),
        ],
        { left: 4, top: 0, width: 120 },
      ),
      backButton({ right: 0, top: 0 }),
      panel('isPanel', { left: 4, right: 4, top: 60, bottom: 0 }),
      softText('Desc', {
        text: caption('union_zanwushj'),
        fontSize: 24,
        centerX: 0,
        centerY: 0,
        visible: false,
      }),
    ),
  ),
) {
  override initEvent(): void {
    // Comes before the handler is set, so that this first choice does not call filter.
    this.Kinds.show(0);
    this.Kinds.selectHandler = () => this.filter();
  }

  protected filter(): void {
    // A chip can be tapped before the first reply, when there is nothing to filter yet.
    if (!this.Data) return;
    this.commitData();
    this.isPanel.scrollToTop();
  }

  override commitData(): void {
    // Walks a copy, since destroying a child can change the array that is being walked.
    for (const old of this.isPanel.children.slice()) old.destroy();
    const kind = kinds[this.Kinds.selectedIndex] ?? 0;
    let top = 0;
    // Days without any entries get no section.
    for (const day of this.Data.values.filter(({ logs }) => logs.length > 0)) {
      const section = this.isPanel.addChild(UnionRecordingRender.create<UnionRecordingRender>());
      // Has to come before height is read, as the section sets its height from its text. Sections
      // of 150 and 200 pixels start at 0 and 150 and leave top at 350.
      section.Data = { day, kind };
      section.y = top;
      top += section.height;
    }
    // top is still 0 only if no section was added.
    this.Desc.visible = top === 0;
    this.isPanel.refresh();
  }
}
