import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { amountAt } from '#helpers/prices';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { dialogPaper } from '../kit';
import { hasGold } from '../sources/UseItemAlert';
import { countFoot, countPopup, type CountQuestion, countText, heightWith, showPrice } from './countPopup';

const steps = { Reduce10: -10, Reduce: -1, Add: 1, Add10: 10 };

interface Offer {
  title?: string;
  /** Tells how many can be bought. */
  text: string;
  maximum: number;
  /** The row of JsonConsumeItem that one try costs, in gold. */
  price: number;
  rise?: number;
  bought?: number;
  done: (count: number) => void;
}

/** Sells more tries for today. Without the gold for them it stays, and the player reads where to get some. */
export class TriesPopup extends countPopup(
  viewOf(
    dialog(
      'TriesPopup',
      { width: 640, height: 1136 },
      dialogPaper('Box', { title: '' }, countText('Max'), countFoot(steps, 'Price')),
    ),
  ),
  steps,
) {
  static Show = ({ price, ...offer }: Offer) => {
    return TriesPopup.open({ title: '购买次数', price: amountAt(price), ...offer });
  };
  declare Data: CountQuestion & { text: string };

  override commitData(): void {
    super.commitData();
    this.Max.text = this.Data.text;
    this.Box.height = heightWith(this.Max);
  }

  override drawTotal(total: number): void {
    showPrice(this.Price, `${text('shop_diamonds')}：${total}`, DataManager.userValue.gold >= total);
  }

  override canPay(total: number): boolean {
    return this.Data.maximum > 0 && hasGold(total);
  }
}
