/*
 * Shows a dialog for a resource the player lacks, with the ways to get it as a list to pick from.
 * Opening it leads to commitData, which names the thing, looks up its ways in the access table and
 * then places label, list and frame from the top down, each from the one before. A picked way goes
 * to follow, and the dialog closes only if that succeeds.
 */
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { caption, dialog, hbox, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { type Item, itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { GoodsItemRender } from '../items/GoodsItemRender';
import { dialogPaper, heading, paperText, plainButton, qualityColor, softText } from '../kit';
import { onPick } from '../lists';
import { popup } from '../Popup';
import { accessTo, follow, showWays, wayList, waysIn } from './ways';

/** Ids below this one ask for any hero of a quality. */
const FIRST_HERO = 10_000;
const MARKET_GOODS = 999;

/** Something is short: where the player can get it. */
export class DropForwardAlert extends popup(
  viewOf(
    dialog(
      'DropForwardAlert',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('common_getforwardlabel'), close: 'CloseBg' },
        view('Item', GoodsItemRender, { centerX: 0, top: 94 }),
        hbox(
          'HName',
          { centerX: 0, gap: 6, align: 'middle' },
          heading('ItemName', { fontSize: 28 }),
          paperText('Label1', { text: caption('common_notenoughlabel1'), fontSize: 24 }),
        ),
        softText('Label2', { text: caption('common_cangetfollowlabel'), centerX: 0 }),
        wayList,
        plainButton('BtnClose', caption('common_returnlabel'), { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['CloseBg', 'BtnClose'] },
) {
  static Show = (value: ResourceValue) => DropForwardAlert.open(value);
  declare Data: ResourceValue;

  override initUI(): void {
    this.Item.Name.visible = false;
    this.Item.IsShow = false;
    onPick(this.IconList, this, this.onWay);
  }

  override commitData(): void {
    const item = itemOf(this.Data);
    // A request that matches no item, such as the hero kind with id 5, gets its name and quality
    // from groupOf.
    const { name, quality } = item ?? groupOf(this.Data);
    this.ItemName.text = name;
    this.ItemName.color = qualityColor(quality, 'paper');
    this.Item.visible = item !== undefined;
    this.Item.Data = this.Data;

    // The flag also accepts a row whose item ids begin with 0, which stands for the whole kind.
    const ways = waysIn(accessTo(this.Data, true));
    // Without an item the icon is hidden and the name moves up into its place. With an item but no
    // ways, the label's top is 254 and the frame is 254 + 116 = 370 high.
    this.HName.top = item ? 208 : 104;
    this.Label2.visible = ways.length > 0;
    this.Label2.top = this.HName.top + 46;
    this.IconList.top = this.Label2.top + 38;
    const listHeight = showWays(this.IconList, ways);
    const end = ways.length ? this.IconList.top + listHeight : this.Label2.top;
    this.Box.height = end + 116;
  }

  protected onWay(way: number): void {
    // A way that is unknown or not open yet leaves the dialog up, so that another can be picked.
    if (follow(way, this.Data)) this.hide();
  }
}

/** What is asked for when any of several things will do. */
function groupOf({ bid, id }: ResourceValue): Pick<Item, 'name' | 'quality'> {
  // Here the id is a quality: 5 yields the name of quality 5 followed by the hero text.
  if (bid === ResourceType.HeroBid && id < FIRST_HERO) {
    const hero = DataManager.GetLanguage('hero_jl');
    return { name: ColorHelper.GetColourQualityName(id) + hero, quality: id };
  }
  if (bid === MARKET_GOODS) return { name: DataManager.GetLanguage('common_jywp'), quality: 4 };
  return { name: bid === ResourceType.FoodBid ? DataManager.GetLanguage('common_shiwu') : '', quality: 1 };
}
