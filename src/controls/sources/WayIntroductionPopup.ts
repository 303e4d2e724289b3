/*
 * Describes an item and lists the ways to get it. Show first hands kinds that have a detail view
 * of their own to that view, and opens this popup for the rest. There commitData fills in icon,
 * name and text, then places the ways below the text, whose height varies. Picking a way closes
 * the popup only if follow could go there.
 */
import { ResourceValue } from '#data/messages/common';
import { GoodsData } from '#data/selection';
import { caption, dialog, panel, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { details } from '../items/details';
import { GoodsItemRender } from '../items/GoodsItemRender';
import { dialogPaper, heading, mainButton, paperText, qualityColor, softText } from '../kit';
import { onPick } from '../lists';
import { popup } from '../Popup';
import { accessTo, follow, showWays, wayList, waysIn } from './ways';

/**
 * The most height the description may take; a longer text stays inside the panel, so the ways
 * below it move down no further.
 */
const LONGEST_INFO = 130;

/** What an item is, and how to get it. */
export class WayIntroductionPopup extends popup(
  viewOf(
    dialog(
      'WayIntroductionPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'BoxH',
        { title: caption('obtain_xxxx'), close: 'CloseImg' },
        view('Item', GoodsItemRender, { centerX: 0, top: 94 }),
        heading('Name', { centerX: 0, top: 206, fontSize: 28 }),
        panel(
          'isPanel',
          { left: 44, right: 44, top: 252 },
          paperText('Way', { width: 452, wrap: true, align: 'center', leading: 8 }),
        ),
        softText('Hqtj', { text: caption('obtain_tgyxfs'), centerX: 0 }),
        wayList,
        mainButton('Yes', '确定', { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { closedBy: ['CloseImg', 'Yes'] },
) {
  /** Heroes and gear have popups of their own. */
  static Show(value: ResourceValue): void {
    const showKind = details.ofKind[value.bid];
    if (showKind) showKind(Object.assign(new GoodsData(), { resourceValue: value }));
    else WayIntroductionPopup.open(value);
  }
  declare Data: ResourceValue;

  override initUI(): void {
    this.Item.Name.visible = false;
    this.Item.IsShow = false;
    onPick(this.IconList, this, this.onWay);
  }

  override commitData(): void {
    const access = accessTo(this.Data);
    // The access row can name another item to display as "kind,id". It replaces the icon, name and
    // text only if both numbers are nonzero; the ways and onWay keep to the item that was asked
    // for.
    const [bid, id] = (access?.Access_ID2 ?? '').split(',').map(Number);
    const shown = bid && id ? new ResourceValue({ bid, id }) : this.Data;
    const item = itemOf(shown);
    this.Item.Data = shown;
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'paper');
    this.Way.text = item?.info ?? '';
    // The text has to be set before this, since its measured height decides that of the panel.
    this.isPanel.height = Math.min(this.Way.textHeight, LONGEST_INFO);
    this.isPanel.refresh();

    const ways = waysIn(access);
    this.Hqtj.visible = ways.length > 0;
    // A text of 200 is cut to 130, which puts this label at 252 + 130 + 20 = 402 and the list at
    // 438.
    this.Hqtj.top = this.isPanel.top! + this.isPanel.height + 20;
    this.IconList.top = this.Hqtj.top + 36;
    const listHeight = showWays(this.IconList, ways);
    const end = ways.length ? this.IconList.top + listHeight : this.Hqtj.top;
    this.BoxH.height = end + 112;
  }

  protected onWay(way: number): void {
    // The level that the place requires replaces {0} in this message.
    if (follow(way, this.Data, DataManager.GetLanguage('等级不足{0}无法前往'))) this.hide();
  }
}
