/*
 * Shows one of three texts, chosen by the tabs. Selecting a tab runs `commitData`, which puts the
 * text into the scrolling panel.
 */
import { caption, dialog, htmlText, panel } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { colors, dialogPaper, tabs } from '#controls/kit';
import { popup } from '#controls/Popup';

/**
 * In the order of the tabs, whose index picks the text.
 */
const offers = ['common_customizedhero', 'common_customizedequip', 'common_customizedserver'] as const;

/** What can be made for one player alone. */
export class CustomizedPopup extends popup(
  viewOf(
    dialog(
      'CustomizedPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: caption('formation_customized'), width: 560, height: 600, close: 'BtnClose' },
        tabs('TabBar', ['武将定制', '装备定制', '区服冠名'], { left: 52, top: 84, width: 146 }),
        panel(
          'BoxPanel',
          { left: 40, right: 40, top: 166, bottom: 36 },
          htmlText('Content', {
            fontSize: 22,
            color: colors.paper.text,
            wrap: true,
            leading: 10,
            width: 480,
          }),
        ),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = () => CustomizedPopup.open();

  override initEvent(): void {
    this.TabBar.selectHandler = () => this.commitData();
    // The dialog is kept after closing, so without this it would come back with the tab of the
    // last visit.
    this.addEventListener('added', this, () => (this.TabBar.selectedIndex = 0));
  }

  override commitData(): void {
    // The texts hold ￥ where the HTML needs #. An index without a text, such as -1, shows the
    // first.
    this.Content.html = text(offers[this.TabBar.selectedIndex] ?? offers[0]).replaceAll('￥', '#');
    this.BoxPanel.refresh();
    this.BoxPanel.scrollToTop();
  }
}
