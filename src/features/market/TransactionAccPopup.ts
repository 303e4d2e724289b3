/*
 * Lists the trades of one day, which is chosen from a drop-down of the last seven. The text of
 * `JTime` is the state that matters: it shows the chosen day and is also what the request sends.
 * Choosing a day writes that text and asks for the bill, and the list is drawn from
 * `DataManager.timeBill` when `RefreshData` is heard.
 */
import type { BusinessFinanceValue } from '#data/messages/transaction';
import type { TransactionNameData } from '#data/popupRecords';
import { box, caption, dialog, image, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { fit } from '#controls/items/itemCell';
import {
  dialogPaper,
  ground,
  heading,
  kit,
  mainButton,
  numberText,
  paperText,
  qualityColor,
  softText,
} from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { DropDown, dropDown } from './DropDown';

/**
 * Today is one of them, so the list reaches six days back.
 */
const DAYS = 7;
/**
 * In seconds, as the times given to `formatTime6` are.
 */
const DAY = 24 * 60 * 60;

/** A completed trade. */
class TransactionAccRender extends viewOf(
  dialog(
    'TransactionAccRender',
    { width: 476, height: 45 },
    paperText('Name', { left: 14, centerY: 0, bold: true }),
    paperText('Num', { centerX: 20, centerY: 0 }),
    numberText('Gold', { right: 14, centerY: 0 }),
  ),
) {
  declare Data: BusinessFinanceValue;

  override commitData(): void {
    const { bid, itemId: id, num, gold } = this.Data;
    // An item that cannot be found leaves the name empty and takes the colour of quality 1, while
    // number and gold still show.
    const item = itemOf({ bid, id });
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'paper');
    fit(this.Name, 190, [22, 16]);
    this.Num.text = String(num);
    this.Gold.text = String(gold);
  }
}

/** What the player has traded on one of the last days. */
export class TransactionAccPopup extends popup(
  viewOf(
    dialog(
      'TransactionAccPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('transaction_zw'), width: 540, height: 560 },
        heading('Ywc', { text: caption('transaction_ywcjy'), left: 34, top: 100 }),
        softText('Time', { text: caption('transaction_shij'), right: 230, top: 104 }),
        box(
          'BtnItem',
          { right: 32, top: 88, width: 196, height: 54, tappable: true },
          ground('input'),
          paperText('JTime', { left: 16, centerY: 0 }),
          image('', { skin: kit('arrow'), right: 12, centerY: 0, width: 20, height: 20, rotation: 90 }),
        ),
        box(
          '',
          { left: 28, right: 28, top: 156, bottom: 108 },
          ground('hollow'),
          softText('WpText', { text: '物品', left: 18, top: 10 }),
          softText('SlText', { text: '数量', centerX: 20, top: 10 }),
          softText('JeText', { text: '金额', right: 18, top: 10 }),
          list('TextList', { left: 4, right: 4, top: 42, bottom: 8, itemRender: TransactionAccRender }),
          softText('Empty', { text: caption('transaction_wjy'), centerX: 0, centerY: 10 }),
        ),
        mainButton('Yes', '确定', { centerX: 0, bottom: 30, width: 200 }),
        dropDown('TimeList'),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['Close', 'Yes'] },
) {
  static Show = () => TransactionAccPopup.open();
  /**
   * Joins the hidden box and its list from the layout to the logic that opens and closes them.
   */
  #days = new DropDown(this.Item, this.TimeList);

  override initEvent(): void {
    this.BtnItem.addEventListener('click', this, this.chooseDay);
    keepAsking(this, () => this.ask());
    this.hear(GlobalModel.instance, 'RefreshData', this.draw);
  }

  override commitData(): void {
    // A redraw goes back to today, so a list still open for an earlier choice is closed first.
    this.#days.close();
    this.JTime.text = lastDays()[0]!.name!;
  }

  protected chooseDay(): void {
    // The drop-down has an opener just while it is open, so a second tap on the field closes it.
    if (this.#days.opener) this.#days.close();
    else this.#days.open(this.BtnItem, lastDays(), (day) => this.turnTo(day));
  }

  protected turnTo({ name = '' }: TransactionNameData): void {
    // The text must change before the request, because `ask` reads the day from the label.
    this.JTime.text = name;
    this.ask();
  }
  protected ask(): void {
    // The day travels as formatted text, so a change to how the label is written also changes the
    // request.
    GlobalModel.instance.doBill(this.JTime.text);
  }

  protected draw(): void {
    // Before a bill has come, the list is empty and the note about no trades shows.
    const { values = [] } = DataManager.timeBill ?? {};
    this.TextList.array = values;
    this.Empty.visible = values.length === 0;
  }
}

/** From today back; at noon, since days can be an hour shorter or longer. */
const lastDays = (): TransactionNameData[] => {
  // `setHours` returns milliseconds, hence the division. Going back 24 hours from noon across a
  // clock change lands at 11:00 or 13:00, still on the day before; from 00:30 it could land at
  // 23:30, two dates back.
  const noon = new Date().setHours(12, 0, 0, 0) / 1000;
  // The first entry is today, which `commitData` relies on; the last lies 6 × 86400 = 518400
  // seconds earlier.
  return Array.from({ length: DAYS }, (_, day) => ({
    name: StringHelper.formatTime6(noon - day * DAY),
    id: 0,
  }));
};
