import { ResourceValue } from '#data/messages/common';
import { Logger } from '#engine/Logger';
import type { Label } from '#engine/Label';
import type { Made, View, ViewClass } from '#engine/View';
import { type Item, itemOf } from '#helpers/items';
import { details, type ShowItem } from './details';

/** What all cells share that show a reward or a cost. */
export interface ItemCell {
  Data: ResourceValue | undefined;
  /** Whether a tap opens the item's detail. */
  IsShow: boolean;
  /** Draws everything; without an item the cell is emptied. */
  draw(item: Item | undefined, value: ResourceValue): void;
  /** Runs when `IsShow` changes. */
  showTappable(): void;
}

type ItemCellClass<B extends ViewClass> = (new (made: Made) => InstanceType<B> & ItemCell) &
  Pick<typeof View, 'create'>;

const nothing = new ResourceValue();

/** The base of these cells; `tapped` opens the detail, none for cells that take no taps. */
export function itemCell<B extends ViewClass>(Base: B, tapped?: ShowItem, isShow = true): ItemCellClass<B> {
  class Cell extends (Base as ViewClass) implements ItemCell {
    declare Data: ResourceValue | undefined;
    #isShow = isShow;

    get IsShow(): boolean {
      return this.#isShow;
    }
    set IsShow(isShow: boolean) {
      this.#isShow = isShow;
      this.showTappable();
    }

    override initEvent(): void {
      if (tapped) this.addEventListener('click', this, this.onClickItem);
      this.showTappable();
    }

    override commitData(): void {
      const value = this.Data ?? nothing;
      this.draw(itemOf(value), value);
    }

    draw(_item: Item | undefined, _value: ResourceValue): void {}
    showTappable(): void {}

    onClickItem(): void {
      if (!this.#isShow || !this.Data) return;
      Logger.log('点击道具事件！');
      tapped?.(this.Data);
    }
  }
  return Cell as unknown as ItemCellClass<B>;
}

export const showItem: ShowItem = (value) => details.item(value);

/** The hero as the tables have it, not one that the player owns. */
export const showHero: ShowItem = ({ bid, id, heroName }) =>
  details.item(new ResourceValue({ bid, id, tid: 0, heroName }));

/** Makes a text smaller until it fits into the width; `sizes` are the largest and the smallest. */
export function fit(label: Label, width: number, [largest, smallest]: readonly [number, number]): void {
  label.fontSize = largest;
  if (label.textWidth > width) {
    label.fontSize = Math.max(smallest, Math.floor((largest * width) / label.textWidth));
  }
}
