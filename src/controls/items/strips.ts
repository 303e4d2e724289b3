import type { ResourceValue } from '#data/messages/common';
import { dialog, list } from '#engine/layout';
import { Logger } from '#engine/Logger';
import { type View, viewOf, type ViewClass } from '#engine/View';
import { ResourceHelper } from '#helpers/ResourceHelper';
import type { Ground } from '../kit';
import { GoodsItemRender } from './GoodsItemRender';
import type { ItemCell } from './itemCell';
import { GoodsItemRender2, GoodsItemRender3, GoodsItemRender4, GoodsItemRender7 } from './lines';

/** The width of a box as it is. */
const BOX = 100;

/** The width of a name as it is made, and how narrow and wide it can be. */
const NAME = 140;
const NARROWEST = 108;
const WIDEST = 184;

type Cell = View & ItemCell;

/** Items next to each other, put into a place of a screen and filled with a reward text or with records. */
class ItemStrip extends viewOf(
  dialog(
    'ItemStrip',
    { passThrough: true },
    list('ItemList', {
      vertical: false,
      repeatY: 1,
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      passThrough: true,
    }),
  ),
) {
  /** Whether a tap on an item opens its detail. */
  isClick = true;
  /** Whether items that leave room stand in the middle. */
  isCenter = false;
  protected itemRender: ViewClass<Cell> = GoodsItemRender;
  protected gap = 0;
  /** Whether equal items of a text are added up. */
  protected merges = true;
  /** By how much cells are wider than they are made, or narrower. */
  protected widened = 0;
  #cellWidth: number | undefined;

  set isSpaceX(gap: number) {
    this.gap = gap;
  }
  set isheight(height: number) {
    this.height = height;
  }

  override initUI(): void {
    this.ItemList.itemRender = this.itemRender;
    this.ItemList.renderHandler = (cell) => this.updateItemTab(cell as Cell);
  }

  /** Shows the items of the text or, without one, the records. */
  setData(values?: readonly ResourceValue[], text = '', width = 490, height = 120): void {
    const parse = this.merges ? ResourceHelper.itemStrToValueS : ResourceHelper.itemStrToValue;
    const items = parse(text) ?? values ?? [];
    if (items.length === 0) Logger.log('HItemListRender setData() ===> error : 水平物品列表组件数据为空');
    Object.assign(this, { width, height });
    this.ItemList.gapX = this.spacing(items.length);
    // A list that kept the place of fewer items would have no room for these.
    this.ItemList.left = 0;
    this.ItemList.array = items;
    this.ItemList.left = this.isCenter
      ? Math.max(0, Math.floor((width - this.lengthOf(items.length)) / 2))
      : 0;
  }

  clear(): void {
    this.ItemList.array = [];
  }

  /** In a strip that is narrower than a cell, the cell's text has to fit into the strip. */
  protected updateItemTab(cell: Cell): void {
    this.#cellWidth ??= cell.width;
    cell.width = Math.min(this.#cellWidth + this.widened, this.width);
    cell.IsShow = this.isClick;
    cell.commitData();
  }

  protected spacing(_count: number): number {
    return this.gap;
  }

  protected lengthOf(count: number): number {
    const { cells, gapX } = this.ItemList;
    return count * ((cells[0]?.width ?? 0) - this.widened + gapX) - gapX;
  }
}

/** Boxes with pictures. */
export class HItemListRender extends ItemStrip {
  /** Another width for the boxes; 0 leaves them. */
  isWins = 0;
  protected override gap = 20;
  protected override merges = false;

  protected override updateItemTab(cell: Cell): void {
    (cell as GoodsItemRender).BoxWin.width = this.isWins || BOX;
    super.updateItemTab(cell);
  }

  protected override spacing(): number {
    return this.gap + (this.isWins && this.isWins - BOX);
  }
}

/** Boxes without names. */
export class HItemListRender2 extends HItemListRender {
  protected override updateItemTab(cell: Cell): void {
    (cell as GoodsItemRender).Name.visible = false;
    super.updateItemTab(cell);
  }
}

/** Names whose rewards may be locked or claimed. */
export class HItemListRender3 extends ItemStrip {
  isSock = false;
  isState = false;
  protected override gap = 20;
  protected override itemRender: ViewClass<Cell> = GoodsItemRender2;

  protected override updateItemTab(cell: Cell): void {
    super.updateItemTab(cell);
    Object.assign(cell, { isSock: this.isSock, isState: this.isState });
  }
}

/** Names, as most rows show their rewards. They share the room, so that long ones stay on one line. */
export class HItemListRender4 extends ItemStrip {
  /** What it stands on. */
  on: Ground = 'paper';
  /** Whether many have to be seen at once: then they go without their pictures, and are not scrolled. */
  isWhole = false;
  protected override itemRender: ViewClass<Cell> = GoodsItemRender3;
  #isCrowded = false;

  protected override updateItemTab(cell: Cell): void {
    Object.assign(cell, { on: this.on });
    (cell as GoodsItemRender3).Border.visible = !(this.isWhole && this.#isCrowded);
    super.updateItemTab(cell);
  }

  protected override spacing(count: number): number {
    const share = Math.min(Math.floor(this.width / count), WIDEST);
    this.#isCrowded = share < NARROWEST;
    this.widened = this.#isCrowded && !this.isWhole ? 0 : share - NAME;
    return this.widened;
  }
}

/** Names below each other. */
export class HItemListRender5 extends ItemStrip {
  override isClick = false;
  protected override itemRender: ViewClass<Cell> = GoodsItemRender4;

  override initUI(): void {
    super.initUI();
    Object.assign(this.ItemList, {
      vertical: true,
      repeatY: undefined,
      right: undefined,
      width: 400,
      gapY: 3,
    });
  }

  protected override lengthOf(): number {
    return this.ItemList.width;
  }
}

/** Short names that take no taps. */
export class HItemListRender6 extends ItemStrip {
  override isClick = false;
  protected override itemRender: ViewClass<Cell> = GoodsItemRender7;
}
