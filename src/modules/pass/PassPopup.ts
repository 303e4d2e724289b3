/*
 * Offers the super pass with two lists of rewards and starts its payment. The offer comes ready
 * from whoever opens the popup, while the price is looked up in the tables. After payment the
 * delivery is heard from the global model and passed to the pass's model, whose event makes the
 * controller close the popup.
 */
import { HItemListRender } from '#controls/items/strips';
import { dialogPaper, heading, mainButton } from '#controls/kit';
import { popup } from '#controls/Popup';
import type { ResourceValue } from '#data/messages/common';
import { caption, dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { PassModel } from './PassModel';

/** The package that is the super pass. */
const PACKAGE = 107201;
/**
 * From this level on, the reached tiers are all there are, and the second list is left out.
 */
const TOP = 200;
/**
 * Heights of the box with both lists, and with the first alone.
 */
const HEIGHT = { all: 480, reached: 330 } as const;

export interface Offer {
  /** Rewards for the tiers reached so far, and for all tiers. */
  reached: string;
  total: string;
  /** The activity that the pass is; 0 sells nothing. */
  pid: number;
}

/** Sells the super pass: what it brings at once, and in all. */
export class PassPopup extends popup(
  viewOf(
    dialog(
      'PassPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'BoxH',
        { title: caption('pass_jjjl'), width: 560 },
        heading('ItemText1', { text: caption('pass_xzgmljhd'), centerX: 0, top: 78 }),
        view('Item1', HItemListRender, { left: 40, top: 114 }),
        heading('ItemText2', { text: caption('pass_ljhdyxjl'), centerX: 0, top: 232 }),
        view('Item2', HItemListRender, { left: 40, top: 268 }),
        mainButton('Buy', '', { centerX: 0, bottom: 26, width: 240 }),
      ),
    ),
  ),
) {
  static Show = (offer: Offer) => PassPopup.open(offer);
  declare Data: Offer;

  override initEvent(): void {
    this.Buy.addEventListener('click', this, this.buy);
    this.hear(GlobalModel.instance, 'monthlyBuyCard', this.onDelivered);
  }

  /**
   * Found in two steps: the package names a charge_id, and the charge with that same id has the
   * price. Undefined if no charge fits.
   */
  get #charge() {
    const name = DataManager.getJsonItem('JsonChargeGift', PACKAGE)?.charge_id;
    return Object.values(DataManager.getJson('JsonCharge')).find(({ charge_id }) => charge_id === name);
  }

  override commitData(): void {
    const { reached, total } = this.Data;
    // At level 199 both lists are shown in a box of 480; at 200 it shrinks to 330.
    const hasMore = DataManager.userValue.level < TOP;
    this.BoxH.height = hasMore ? HEIGHT.all : HEIGHT.reached;
    this.ItemText2.visible = this.Item2.visible = hasMore;
    this.Item1.setData(byQuality(reached), '', 480, 104);
    this.Item2.setData(byQuality(total), '', 480, 104);
    this.Buy.label = text('pass_dsqgm', this.#charge?.price);
    // Without a charge there is no price to pay, so the button is closed.
    this.Buy.disabled = !this.#charge;
  }

  protected buy(): void {
    const { pid } = this.Data;
    const charge = this.#charge;
    // An offer with pid 0 can be looked at, but its button does nothing.
    if (!pid || !charge) return;
    // An activity that is no longer listed leaves the name empty, and the payment goes on.
    const name = DataManager.PuList?.find((activity) => activity.pid === pid)?.name ?? '';
    GlobalModel.instance.doRecharge(charge.id, charge.price, DataManager.userValue.level, pid, name);
  }

  protected onDelivered(chargeId: string): void {
    // Something else may have been paid before.
    if (chargeId !== String(this.#charge?.id)) return;
    // The popup holds just the offer, so the model is fetched by the module's name; without the
    // module nothing happens.
    (ModuleManager.getModuleByName('Pass')?.model as PassModel | undefined)?.isGloy();
  }
}

/** Equal items added up, the best first; what has no quality is left out. */
function byQuality(rewards: string): ResourceValue[] {
  // Limited to 7, so items of quality 7 and above rank alike and keep their order. An unknown item
  // gets 0 and is left out by the filter.
  const qualityOf = (value: ResourceValue): number => Math.min(itemOf(value)?.quality ?? 0, 7);
  return (ResourceHelper.itemStrToValueS(rewards) ?? [])
    .filter((value) => qualityOf(value) > 0)
    .sort((one, other) => qualityOf(other) - qualityOf(one));
}
