/*
 * Sells books for provisions, three to a row, with a countdown to the next set of offers. The
 * popup asks the city model for the shop, fills the list from the answer and starts the countdown;
 * when that runs out it asks again, and the new answer starts the next one. Each item finds name,
 * price and limit in the shop table by its bookId and sends the purchase itself. The popup hears
 * the result, shows what was gained and redraws the remaining counts.
 */
import { countdownLabel } from '#controls/Countdown';
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import {
  colors,
  dialogPaper,
  ground,
  heading,
  numberText,
  paperText,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { fit } from '#controls/items/itemCell';
import { LabelAlert } from '#controls/LabelAlert';
import { keepAsking, popup } from '#controls/Popup';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { type AcademyShopValue } from '#data/messages/modules/city';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { caption, dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { cityModel } from '../CityModel';

/**
 * Shared by the card and the space for its name, so that a change of one carries over to the
 * other.
 */
const WIDTH = 180;

/** A book on offer. */
class CityCollegeShopItemRender extends viewOf(
  dialog(
    'CityCollegeShopItemRender',
    { width: WIDTH, height: 262 },
    ground('row'),
    view('Goods', GoodsItemRender, { x: 40, y: 12 }),
    heading('Name', { centerX: 0, top: 114, fontSize: 22 }),
    softText('CanBuyNum', { centerX: 0, top: 142 }),
    paperText('Price', { centerX: 0, top: 167, fontSize: 20 }),
    plainButton('Buy', caption('city_buy'), { centerX: 0, bottom: 10, width: 140, height: 52 }),
  ),
) {
  declare Data: AcademyShopValue;

  override initUI(): void {
    this.Goods.Name.visible = false;
  }

  override initEvent(): void {
    this.Buy.addEventListener('click', this, this.buy);
  }

  get #row() {
    return DataManager.getJsonItem('JsonCityCollegeShop', this.Data.bookId);
  }
  /**
   * What the table allows less what was bought: 3 allowed and 1 bought leave 2. Without a row the
   * limit is 0, so nothing can be bought.
   */
  get #left(): number {
    return (this.#row?.times_limit_every ?? 0) - this.Data.buyNum;
  }
  /**
   * Cost has three parts divided by commas, and the last is the amount of provisions.
   */
  get #price(): number {
    return Number(this.#row?.cost.split(',')[2] ?? 0);
  }

  override commitData(): void {
    const { bookId: id } = this.Data;
    const row = this.#row;
    // An offer carries just the number of its book, so the goods to draw are put together here as
    // one piece of that kind.
    this.Goods.Data = new ResourceValue({ bid: ResourceType.DirectBid, id, num: 1 });
    this.Name.text = StringHelper.unicodeDecode(row?.name ?? '');
    this.Name.color = qualityColor(row?.quality ?? 1, 'paper');
    // The centred name may take 168 of the card's 180, which leaves 6 free on either side.
    fit(this.Name, WIDTH - 12, [22, 18]);
    this.CanBuyNum.text = text('city_canbuynum') + String(this.#left);
    this.Price.text = `${text('city_food')}：${this.#price}`;
    this.Price.color = colors.paper[this.#canPay ? 'good' : 'bad'];
  }

  get #canPay(): boolean {
    return Number(DataManager.userValue.morale) >= this.#price;
  }

  /**
   * Being sold out is reported before being short of provisions, so a player who lacks both hears
   * the reason that more provisions wouldn't change.
   */
  protected buy(): void {
    if (this.#left <= 0) LabelAlert.Show(text('city_notcanbuynum'));
    else if (!this.#canPay) LabelAlert.Show(text('city_notfood'));
    else cityModel()?.doGetCollegeShopBuy(this.Data.bookId);
  }
}

/** The bookseller beside the college, who takes provisions and has new books every day. */
export class CityCollegeShopPopup extends popup(
  viewOf(
    dialog(
      'CityCollegeShopPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('city_buybook'), width: 600, height: 780 },
        numberText('Resources', { x: 26, top: 82 }),
        softText('RefreshTime', { right: 26, top: 84 }),
        list('GoodsList', {
          centerX: 0,
          top: 124,
          width: 556,
          height: 612,
          repeatX: 3,
          gapX: 8,
          gapY: 8,
          itemRender: CityCollegeShopItemRender,
        }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (data?: unknown) => CityCollegeShopPopup.open(data);
  /**
   * The callback asks for the shop anew; its success event leads to commitData, which sets the
   * countdown going again.
   */
  #refresh = countdownLabel(
    this.RefreshTime,
    () => cityModel()?.doGetCollegeShop(),
    (seconds) => text('city_refreshtime') + StringHelper.formatTime1(seconds),
  );

  override initEvent(): void {
    const model = cityModel();
    if (!model) return;
    this.hear(model, 'getCollegeShopSuccess', this.invalidNow);
    this.hear(model, 'getCollegeShopBuySuccess', this.onBought);
    // A change in provisions may turn a price from good to bad or back, so the items are redrawn
    // then too.
    this.hear(GlobalModel.instance, 'UpdatePushResources', this.invalidNow);
    keepAsking(this, () => model.doGetCollegeShop());
  }

  override commitData(): void {
    const shop = cityModel()?.collegeShop;
    this.Resources.text = `${text('city_food')}：${StringHelper.formatNumber7(Number(DataManager.userValue.morale))}`;
    this.GoodsList.array = shop?.shops ?? [];
    // Every redraw starts the countdown again, with the time left worked out from the shop's
    // refreshTime, so a purchase in between doesn't set it back to a full period. Before the first
    // answer there is nothing to count.
    if (shop) this.#refresh.start(secondsLeft(shop, shop.refreshTime));
  }

  /**
   * This event brings the goods along, so it has a handler of its own and must redraw by itself;
   * otherwise the number still to be bought would stay as it was.
   */
  protected onBought(values: ResourceValue[]): void {
    RewardPopup.Show(values, text('mail_get'), text('mail_getreward'));
    this.commitData();
  }
}
