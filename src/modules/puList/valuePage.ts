/*
 * Builds the view class of an activity page that sells packages for gold. The caller's names
 * decide what the description, the list, the cell and the optional countdown are called, so the
 * class looks its parts up by name. Drawing the data fills the rows and restarts the countdown,
 * whose end asks for the data again. A cell's buy event goes through a confirmation or a check of
 * the gold, then claims the package and adjusts its row.
 */
import { countdownLabel } from '#controls/Countdown';
import { hearCells, showRows } from '#controls/lists';
import { saleCell } from '#controls/saleCell';
import { hasGold } from '#controls/sources/UseItemAlert';
import { puList } from '#data/addresses/puList';
import type { AccExcessGiftValue } from '#data/messages/modules/puList';
import type { Label } from '#engine/Label';
import { list } from '#engine/layout';
import type { List } from '#engine/List';
import { type View, type ViewClass, viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { partOf } from '#helpers/parts';
import { text } from '#helpers/text';
import { activityLayout, type ActivityPage, activityPage } from './activityPage';
import { BANNER, banner, timeLeft, timeLine } from './banner';
import { confirmPurchase, inGold } from './gold';

interface Names {
  desc: string;
  list: string;
  time?: string;
  cell: Parameters<typeof saleCell>[1] & { name: string };
}

/** The screen of an activity that sells packages for gold, so many of each a day. */
export function valuePage(name: string, names: Names, { isConfirmed = false } = {}): ViewClass<ActivityPage> {
  const Cell = saleCell(
    names.cell.name,
    names.cell,
    ({ name: title = '', rewards = '', buyNum, buyGold, state }: AccExcessGiftValue) => ({
      name: title,
      rewards,
      price: inGold(buyGold),
      state,
      left: [text('puList_jtsygmsd'), buyNum],
    }),
  );
  const Base = viewOf(
    activityLayout(
      name,
      banner(names.desc, ...(names.time ? [timeLine(names.time)] : [])),
      list(names.list, { left: 2, right: 2, top: BANNER, bottom: 0, itemRender: Cell, repeatX: 1, gapY: 8 }),
    ),
  );

  return class extends activityPage(puList.accExcessGift, Base) {
    /**
     * Without a name for the time the layout gets no time line either, so there is no label to
     * bind a countdown to.
     */
    #left =
      names.time === undefined
        ? undefined
        : countdownLabel(partOf(this, names.time) as Label, () => this.ask(), timeLeft);

    get #list(): List<View & { Data: AccExcessGiftValue }> {
      return partOf(this, names.list) as never;
    }

    override initEvent(): void {
      hearCells(this.#list, 'buy', this, this.onBuy);
    }

    override commitData(): void {
      const { desc = '', endTime, values } = this.Data;
      (partOf(this, names.desc) as Label).text = desc;
      this.#left?.start(secondsLeft(this.Data, endTime));
      showRows(this.#list, values);
    }

    /** What is on sale calls nobody. */
    override isWaiting(): boolean {
      return false;
    }

    protected onBuy(goods: AccExcessGiftValue): void {
      const { id, buyGold, name: title = '' } = goods;
      const change = ({ values }: { values: AccExcessGiftValue[] }): void => {
        // The page may have been renewed under the question.
        const goods = values.find((one) => one.id === id);
        // Both values are worked out from the old count before either is written: 3 left become 2
        // with state 1, and 1 left becomes 0 with state 2.
        if (goods) Object.assign(goods, { buyNum: goods.buyNum - 1, state: goods.buyNum > 1 ? 1 : 2 });
      };
      const buy = (): void => this.claim(puList.accExcessGiftBuy, { id }, { title: this.Data, change });
      // A page that confirms hands the purchase over as a callback; otherwise it runs at once, and
      // only if hasGold agrees.
      if (isConfirmed) confirmPurchase(buyGold, title, buy);
      else if (hasGold(buyGold)) buy();
    }
  };
}
