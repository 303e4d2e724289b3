/*
 * Offers the kinds of site in rows, each with its price and a button that builds it. The popup's
 * Data is the model itself, which supplies the rows, the texts and the request, so the same popup
 * serves altars and veins. A tap on a button checks the gold, sends the request and hides the
 * popup.
 */
import { box, dialog, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf, ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { dialogPaper, numberText, plainButton } from '../kit';
import { popup } from '../Popup';
import { showPrice } from '../quantity/countPopup';
import { hasGold } from '../sources/UseItemAlert';
import { kindRows, kinds, KINDS_HEIGHT, rowOf, showKinds } from './kinds';
import type { SitesModel } from './SitesModel';

/** One of four kinds of site is chosen and built. */
export class SiteBuildPopup extends popup(
  viewOf(
    dialog(
      'SiteBuildPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', width: 600, height: KINDS_HEIGHT + 28 },
        kindRows(),
        each(kinds, (kind) =>
          box(
            '',
            { ...rowOf(kind), left: 432 },
            numberText(`Price${kind}`, { left: 0, right: 0, top: 14, align: 'center', fontSize: 20 }),
            plainButton(`Exploit${kind}`, '', { centerX: 0, bottom: 14, width: 116, height: 56 }),
          ),
        ),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (model: SitesModel) => SiteBuildPopup.open(model);
  declare Data: SitesModel;

  override initEvent(): void {
    // The kind is bound to each listener, so one method serves all the buttons.
    for (const kind of kinds) this[`Exploit${kind}`].addEventListener('click', this, this.build, [kind]);
  }

  override commitData(): void {
    const model = this.Data;
    this.Title.text = text(model.texts.choose);
    showKinds(this, model);
    for (const kind of kinds) {
      // Without a cost the price reads as free and counts as affordable; otherwise it is the
      // item's name and number, judged by what the player owns.
      const cost = this.#costOf(kind);
      const price = cost ? `${itemOf(cost)?.name}：${cost.num}` : model.text('free');
      showPrice(this[`Price${kind}`], price, !cost || ownedOf(cost) >= cost.num);
      this[`Exploit${kind}`].label = text(model.texts.build);
    }
  }

  protected build(kind: number): void {
    // A free kind asks for 0. When the check fails, the popup stays open and nothing is sent.
    if (!hasGold(this.#costOf(kind)?.num ?? 0)) return;
    this.Data.build(kind);
    // This doesn't wait for the server; once the build is granted, the model asks for the sites
    // again.
    this.hide();
  }

  #costOf(kind: number) {
    return ResourceHelper.itemStrToValueAtOnce(this.Data.rowOf(kind)?.cost);
  }
}
