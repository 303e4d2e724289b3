/*
 * Shows a notice in a scrolling panel under a title that depends on whether the notice keeps
 * players out. `Show` hands the notice to `open`, and `commitData` fills the view from `Data`.
 */
import { dialog, htmlText, panel } from '#engine/layout';
import type { Node } from '#engine/Node';
import { viewOf } from '#engine/View';
import type { Notice } from '#managers/data/store';
import { DataManager } from '#managers/DataManager';
import { colors, dialogPaper, mainButton } from './kit';
import { popup } from './Popup';
import { showTitle } from './titles';

/** What the operator announces. */
export class AnnouncementPopup extends popup(
  viewOf(
    dialog(
      'AnnouncementPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '游戏公告', close: 'BtnClose', width: 560, height: 700 },
        panel(
          'BoxPanel',
          { left: 44, right: 44, top: 96, bottom: 118 },
          htmlText('Te', { fontSize: 22, color: colors.paper.text, wrap: true, leading: 10, width: 472 }),
        ),
        mainButton('Confirm', '好的', { centerX: 0, bottom: 30, width: 220 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['BtnClose', 'Confirm'] },
) {
  static Show = (notice: Notice, layer?: Node) => AnnouncementPopup.open(notice, layer);
  declare Data: Notice;

  override commitData(): void {
    showTitle(this.Title, DataManager.GetLanguage(isClosed(this.Data) ? 'common_tfwhz' : 'common_yxgg'));
    this.Te.html = this.Data.content;
    // Comes after the new text is in place, so that the panel works with its size; then the notice
    // is read from its first line.
    this.BoxPanel.refresh();
    this.BoxPanel.scrollToTop();
  }
}

/** Whether the notice keeps players out: its reward has a second part that is not 0. */
export function isClosed(notice: Notice | undefined): boolean {
  // '5#1' gives '1' and counts as closed, '5#0' does not, and neither does '5', which has no
  // second part. A second part that is no number parses to NaN, which differs from 0 and so counts
  // as closed.
  const mark = notice?.reward?.split('#')[1];
  return mark !== undefined && Number.parseInt(mark) !== 0;
}
