import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import type { ItemKey } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { itemHead, showItemHead } from '../items/itemHead';
import { dialogPaper, softText } from '../kit';
import { countFoot, countPopup, type CountQuestion, showPrice } from './countPopup';

const steps = { Min: -10, Cut: -1, Plus: 1, Max: 10 };

interface Question extends CountQuestion {
  item: ItemKey;
  currency?: '银币' | '元宝';
  /** Tells how many more can be bought today, and which VIP level allows more. */
  showsLimit?: boolean;
}

/** Asks how many of an item to buy or, when it costs nothing, to use. */
export class NumAddBuyPopup extends countPopup(
  viewOf(
    dialog(
      'NumAddBuyPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '' },
        itemHead({ left: 32, right: 32, top: 88 }),
        softText('JrNum', { centerX: 0, top: 220, align: 'center', leading: 4 }),
        countFoot(steps, 'BuyNum'),
      ),
    ),
  ),
  steps,
) {
  static Show = (question: Question) => NumAddBuyPopup.open(question);
  declare Data: Question;

  override commitData(): void {
    super.commitData();
    const { item, maximum, price, showsLimit } = this.Data;
    showItemHead(this, item);
    const limit = text('explore_jrhkygm', maximum);
    this.JrNum.text = showsLimit ? `${limit}\n${vipLimit()}` : '';
    // What costs nothing has no line for its price.
    const priceLine = price ? 40 : 0;
    this.Count.bottom = 118 + priceLine;
    this.Box.height = 400 + priceLine + (showsLimit ? this.JrNum.textHeight + 12 : 0);
    this.Buy.label = DataManager.GetLanguage(price ? 'explore_gm' : 'explore_sy');
  }

  override drawTotal(total: number): void {
    const { price, currency = '元宝' } = this.Data;
    const { gold, silver } = DataManager.userValue;
    const owned = currency === '元宝' ? gold : silver;
    showPrice(this.BuyNum, price ? `${currency}${total}` : '', owned >= total);
  }
}

/** What the next VIP level that allows more brings, or for those who have the most, what they have. */
function vipLimit(): string {
  const { GetLanguage, getJson, getJsonItem, userValue } = DataManager;
  const own = getJsonItem('JsonVip', userValue.vip);
  const more = Object.values(getJson('JsonVip')).find(
    ({ id, tansuo_time }) => id > userValue.vip && tansuo_time > (own?.tansuo_time ?? 0),
  );
  const { id = 0, tansuo_time = 0 } = more ?? own ?? {};
  const name = StringHelper.unicodeDecode(getJsonItem('JsonVipLevelup', id)?.display_name);
  const pattern = GetLanguage(more ? 'explore_vipnum' : 'explore_tsvipnum');
  return StringHelper.stringFormat(pattern, [name, tansuo_time]);
}
