import { dialog, htmlText, panel } from '#engine/layout';
import { viewOf } from '#engine/View';
import { colors, dialogPaper } from '../kit';
import { popup } from '../Popup';

/** The rules of a screen. */
export class ExplainPopup extends popup(
  viewOf(
    dialog(
      'ExplainPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        '',
        { title: '说明', width: 560, height: 740 },
        panel(
          'BoxPanel',
          { left: 44, right: 44, top: 96, bottom: 36 },
          htmlText('Content', {
            fontSize: 22,
            color: colors.paper.text,
            wrap: true,
            leading: 10,
            width: 472,
          }),
        ),
      ),
    ),
  ),
  { life: 'kept', closing: false },
) {
  /** The text may have coloured parts, written as HTML. */
  static Show = (html: string) => ExplainPopup.open(html);
  declare Data: string;

  override commitData(): void {
    // In the texts of the tables "￥" stands for the "#" of colours, which means something else there.
    this.Content.html = this.Data.replaceAll('￥', '#');
    this.BoxPanel.refresh();
    this.BoxPanel.scrollToTop();
  }
}
