import { dialog, htmlText, panel } from '#engine/layout';
import { viewOf } from '#engine/View';
import { colors, dialogPaper } from '../kit';
import { popup } from '../Popup';

const TOP = 96;
const BOTTOM = 44;
const LOWEST = 300;
const HIGHEST = 860;

/** The rules of a screen, on as much paper as they need. */
export class ExplainPopup extends popup(
  viewOf(
    dialog(
      'ExplainPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Paper',
        { title: '说明', width: 560, height: HIGHEST },
        panel(
          'BoxPanel',
          { left: 44, right: 44, top: TOP, bottom: BOTTOM },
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
    const needed = TOP + Math.ceil(this.Content.height) + BOTTOM;
    this.Paper.height = Math.min(Math.max(needed, LOWEST), HIGHEST);
    this.BoxPanel.refresh();
    this.BoxPanel.scrollToTop();
  }
}
