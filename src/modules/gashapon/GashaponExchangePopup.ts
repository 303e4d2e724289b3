/*
 * Lists the heroes that can be bought with points and carries a purchase from the tap to the
 * request. A cell only reports its row; the popup checks the points, asks for confirmation, checks
 * the room for heroes and then calls the model. The points are read from the model that is passed
 * in when the popup opens, so a redraw shows the present number.
 */
import { CustomAlert } from '#controls/CustomAlert';
import { HeroCard } from '#controls/heroes/HeroCard';
import { showItem } from '#controls/items/itemCell';
import { colors, dialogPaper, ground, heading, numberText, plainButton } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { popup } from '#controls/Popup';
import type { TableRow } from '#data/content';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { roomFor } from '#helpers/bagRoom';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { GashaponModel } from './GashaponModel';

type Row = TableRow<'JsonGashaponExchange'>;

/**
 * Wraps a table row as one piece of a hero, the form that showItem and itemOf take.
 */
const heroOf = ({ id }: Row) => new ResourceValue({ bid: ResourceType.HeroBid, id, num: 1 });

/** A hero that can be had for points. "exchange" is fired with the row when the player asks for it. */
class GashaponExchangeItemRender extends viewOf(
  dialog(
    'GashaponExchangeItemRender',
    { width: 126, height: 216 },
    ground('row'),
    view('Content', HeroCard, { centerX: 0, top: 10 }),
    numberText('Price', { centerX: 0, top: 126, fontSize: 20 }),
    plainButton('Exchange', '兑换', { centerX: 0, bottom: 10, width: 106, height: 50, labelSize: 22 }),
  ),
) {
  /**
   * The points travel with the row, so a cell can colour its price without knowing the model.
   */
  declare Data: { row: Row; points: number };

  override initEvent(): void {
    this.Content.addEventListener('click', this, () => showItem(heroOf(this.Data.row)));
    // The array holds the arguments of the event, so the listener receives the row itself.
    this.Exchange.addEventListener('click', this, () => this.dispatchEvent('exchange', [this.Data.row]));
  }

  override commitData(): void {
    const { row, points } = this.Data;
    // The quality falls back to 1 when no item is found for the hero, so the card can still be
    // drawn.
    this.Content.Data = { id: row.id, quality: itemOf(heroOf(row))?.quality ?? 1 };
    this.Price.text = `${row.ex_num}积分`;
    // Having exactly the price is enough: with 100 points a price of 100 is good and one of 101 is
    // bad. The button stays active either way, and ask refuses when needed.
    this.Price.color = colors.paper[points >= row.ex_num ? 'good' : 'bad'];
  }
}

/** Points from draws buy famous heroes here. */
export class GashaponExchangePopup extends popup(
  viewOf(
    dialog(
      'GashaponExchangePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '兑换', width: 580, height: 640 },
        heading('Point', { centerX: 0, top: 90 }),
        list('HeroList', {
          left: 26,
          right: 26,
          top: 134,
          bottom: 40,
          itemRender: GashaponExchangeItemRender,
          repeatX: 4,
          gapX: 8,
          gapY: 10,
        }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (model: GashaponModel) => GashaponExchangePopup.open(model);
  declare Data: GashaponModel;

  override initUI(): void {
    // Connects each cell to ask and then draws it, as the handler has to call commitData itself.
    this.HeroList.renderHandler = (cell) => {
      cell.addEventListener('exchange', this, this.ask);
      cell.commitData();
    };
  }

  /**
   * Counts as 0 until the model has its data, so nothing with a price above 0 can be bought before
   * that.
   */
  get #points(): number {
    return this.Data.gashapon?.integralNum ?? 0;
  }

  override commitData(): void {
    const points = this.#points;
    this.Point.text = `${text('gashapon_point')}：${points}`;
    const rows = Object.values(DataManager.getJson('JsonGashaponExchange'));
    // The entries are built anew at each redraw, so all prices are coloured by the same, current
    // number of points.
    this.HeroList.array = rows.map((row) => ({ row, points }));
  }

  protected ask(row: Row): void {
    // Compares with the present points and not with those stored in the cell, which may be older.
    // Too few points end here without a question.
    if (this.#points < row.ex_num) {
      LabelAlert.Show(text('gashapon_nonepoint'));
      return;
    }
    CustomAlert.Show({
      title: '兑换提示',
      text: text('gashapon_exchangetips', itemOf(heroOf(row))?.name, row.ex_num),
      confirm: '确定',
      cancel: '取消',
      // Only a confirmed answer leads on; otherwise nothing is sent.
      done: (isSure) => isSure && this.#exchange(row.id),
    });
  }

  /**
   * Room is checked after the confirmation, just before the request, so the answer fits the moment
   * of buying. One free place is enough, because one purchase brings one hero.
   */
  #exchange(id: number): void {
    if (roomFor(ResourceType.HeroBid) > 0) this.Data.doGetGashaponExchange(id);
    else LabelAlert.Show(text('gashapon_herolimit'));
  }
}
