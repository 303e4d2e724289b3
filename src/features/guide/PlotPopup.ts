/*
 * Types out a story in pages and turns them by taps until none is left. storyOf turns Data into
 * one text, commitData splits it at "#" and types the first page, and onClickEnd takes the
 * following ones from the same queue. A plain number is a row of JsonPlot and simply ends; a pair
 * of kind and id goes on to TargetPopup when it closes. Hiding also clears GlobalConst.PlotId,
 * which UpgradeMainPopup reads to decide whether a story is waiting.
 */
import { box, dialog, panel } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { ground, inkSoftText, inkText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { TypedText } from '#controls/TypedText';

/** The first value says that a role is meant, not a rank. */
const ROLE = 1;
/**
 * Role ids count from 1, so the pair [1, 3] gives roles[2], 'create_adviser'; the order here must
 * follow the ids.
 */
const roles = ['create_general', 'create_ambitiousperson', 'create_adviser', 'create_hero'] as const;

/** Tells a story page by page: one that the server has sent, or that of the player's rank, which leads to its tasks. */
export class PlotPopup extends popup(
  viewOf(
    dialog(
      'PlotPopup',
      { width: 640, height: 1136, zOrder: 99 },
      box(
        'Close',
        { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
        ground('overlay'),
        ground('overlay'),
      ),
      panel(
        'BoxPanel',
        { left: 40, right: 40, top: 300, bottom: 260, tappable: true },
        inkText('Content', { width: 560, wrap: true, fontSize: 32, leading: 18 }),
      ),
      inkSoftText('', { text: '点击继续', fontSize: 22, left: 40, bottom: 186 }),
      inkSoftText('Skin', { text: '跳过剧情', fontSize: 22, underline: true, right: 40, bottom: 186 }),
    ),
  ),
  { life: 'kept', closing: false, closedBy: ['Skin'], outlasts: true },
) {
  static Show = (plot: number | readonly [kind: number, id: number]) => PlotPopup.open(plot);
  declare Data: number | readonly [kind: number, id: number];
  #text = new TypedText(this.Content);
  #pages: string[] = [];

  override initEvent(): void {
    this.Close.addEventListener('click', this, this.onClickEnd);
    // BoxPanel is tappable itself and lies over Close, so it needs the same handler for taps on
    // the text.
    this.BoxPanel.addEventListener('click', this, this.onClickEnd);
    this.addEventListener('removed', this.#text, this.#text.stop);
  }

  override commitData(): void {
    this.#pages = storyOf(this.Data).split('#');
    // split gives at least one page even for an empty story, so the first shift can't be
    // undefined.
    this.#text.type(this.#pages.shift()!);
  }

  override onOpened(): void {
    // A pair without a story has nothing to tell, so it closes at once, and close leads straight
    // on to TargetPopup.
    if (typeof this.Data !== 'number' && !storyOf(this.Data)) this.close();
  }

  protected onClickEnd(): void {
    if (!this.#text.hurry()) return;
    const page = this.#pages.shift();
    // Compared with undefined because an empty page, as between two "#" in a row, is still a page.
    if (page === undefined) this.close();
    else this.#text.type(page);
  }

  override close(): void {
    super.close();
    // An officer level of 0 or none yet counts as rank 1.
    if (typeof this.Data !== 'number') void showPopup('TargetPopup', DataManager.officerLevel || 1);
  }

  override hide(): void {
    super.hide();
    GlobalConst.PlotId = 0;
  }
}

function storyOf(plot: PlotPopup['Data']): string {
  // A plain number gets kind 0, so it can't be taken for a role even when its id is between 1 and
  // 4.
  const [kind, id] = typeof plot === 'number' ? [0, plot] : plot;
  const role = kind === ROLE && roles[id - 1];
  if (role) return text('create_selecttips', text(role));
  const story = DataManager.getJsonItem('JsonPlot', id)?.info;
  return story ? StringHelper.unicodeDecode(story) : '';
}
