import { observe, type Node } from './Node';
import { ScrollArea } from './ScrollArea';
import type { Pointer } from './Stage';
import type { View, ViewClass } from './View';

/** How much of the next cell tells that there is one. */
const NEIGHBOUR = 0.3;
/** In which a cell at the side comes into view. */
const TURN = 200;

/**
 * Shows an array of records in equal cells. Only the cells in view exist; while scrolling they are handed other
 * records, so a cell has to draw every field whenever `commitData` runs.
 */
export class List<V extends View = View> extends ScrollArea {
  /**
   * Columns and rows in view. Across the scrolled direction, unset stands for as many as fit; along it, for all, unless
   * the list has a size of its own.
   */
  declare repeatX: number | undefined;
  declare repeatY: number | undefined;
  declare gapX: number;
  declare gapY: number;
  /** Draws a cell that got its record; by default its `commitData`. */
  renderHandler: ((cell: V, index: number) => void) | undefined;
  /** Runs when another cell is selected; set `selectedIndex` back to -1 to hear of the same cell again. */
  selectHandler: ((index: number) => void) | undefined;

  #array: readonly unknown[] = [];
  #itemRender: ViewClass<V> | undefined;
  #cells = new Map<number, V>();
  #spare: V[] = [];
  #cellSize: { width: number; height: number } | undefined;
  #selectedIndex = -1;

  constructor() {
    super();
    this.addEventListener('click', this, this.tapped);
    // Anchors follow the size of the view, which may be set after the records were.
    this.addEventListener('added', this, this.resized);
  }

  get array(): readonly unknown[] {
    return this.#array;
  }
  set array(array: readonly unknown[] | undefined) {
    this.#array = array ?? [];
    this.#followRecords();
    this.refresh();
  }

  /** The class of the cells; another one replaces all cells. */
  get itemRender(): ViewClass<V> | undefined {
    return this.#itemRender;
  }
  set itemRender(itemRender: ViewClass<V> | undefined) {
    if (itemRender === this.#itemRender) return;
    for (const cell of [...this.#cells.values(), ...this.#spare]) cell.destroy();
    this.#cells.clear();
    this.#spare = [];
    this.#cellSize = undefined;
    this.#itemRender = itemRender;
    this.refresh();
  }

  get selectedIndex(): number {
    return this.#selectedIndex;
  }
  set selectedIndex(index: number) {
    if (index === this.#selectedIndex) return;
    this.#selectedIndex = index;
    this.selectHandler?.(index);
  }

  /** The record of the selected cell. */
  get selectedItem(): unknown {
    return this.#array[this.#selectedIndex];
  }

  /** The cells in view, in order. */
  get cells(): V[] {
    return [...this.#cells].sort(([a], [b]) => a - b).map(([, cell]) => cell);
  }

  /** The cell of a record; none while it is out of view. */
  getCell(index: number): V | undefined {
    return this.#cells.get(index);
  }

  /** Draws all cells in view anew. */
  override refresh(): void {
    super.resized();
    this.#arrange(true);
    this.keepInside();
  }

  scrollToIndex(index: number, ms = 0): void {
    this.scrollTo(this.#startOf(index), ms);
  }

  /** Scrolls a horizontal list no further than it takes to see this cell whole, and whether there is more beside it. */
  reveal(index: number, ms = 0): void {
    const { width } = this.#cell();
    const start = this.#startOf(index);
    const least = start + width * (1 + NEIGHBOUR) - this.width;
    this.scrollTo(Math.min(Math.max(this.scrollPosition, least), start - width * NEIGHBOUR), ms);
  }

  #startOf(index: number): number {
    return Math.floor(index / this.#across()) * this.#pitch();
  }

  protected override scrolled(): void {
    this.#arrange(false);
  }

  protected override contentWidth(): number {
    const columns = this.repeatX ?? (this.vertical ? 1 : this.#along());
    return Math.max(0, columns * (this.#cell().width + this.gapX) - this.gapX);
  }

  protected override contentHeight(): number {
    const rows = this.repeatY ?? (this.vertical ? this.#along() : 1);
    return Math.max(0, rows * (this.#cell().height + this.gapY) - this.gapY);
  }

  protected override scrollLength(): number {
    return Math.max(0, this.#along() * this.#pitch() - (this.vertical ? this.gapY : this.gapX));
  }

  protected override resized(): void {
    super.resized();
    this.#arrange(false);
  }

  protected tapped({ target }: Pointer): void {
    for (const [index, cell] of this.#cells) {
      if (cell.contains(target as Node)) {
        if (!this.vertical) this.reveal(index, TURN);
        this.selectedIndex = index;
        return;
      }
    }
  }

  /** Cells go where their records have gone, so that the second half of a double tap never hits a row that has moved up. */
  #followRecords(): void {
    const left = new Map(this.#cells);
    this.#cells.clear();
    for (const [index, cell] of left) {
      const record = cell.dataSource;
      const now = record instanceof Object ? this.#array.indexOf(record) : -1;
      if (now < 0 || this.#cells.has(now)) continue;
      this.#cells.set(now, cell);
      left.delete(index);
    }
    for (const [index, cell] of left) {
      if (this.#cells.has(index)) this.#put(cell);
      else this.#cells.set(index, cell);
    }
  }

  /** Gives every record in view a cell; `redraw` draws also those that keep theirs. */
  #arrange(redraw: boolean): void {
    if (!this.#itemRender) return;
    const across = this.#across();
    const pitch = this.#pitch();
    const room = this.vertical ? this.height : this.width;
    const first = Math.max(0, Math.floor(this.scrollPosition / pitch)) * across;
    const last = Math.min(this.#array.length, Math.ceil((this.scrollPosition + room) / pitch) * across);
    for (const [index, cell] of this.#cells) {
      if (index >= first && index < last) continue;
      this.#cells.delete(index);
      this.#put(cell);
    }
    for (let index = first; index < last; index++) {
      const kept = this.#cells.get(index);
      if (kept && !redraw) continue;
      const cell = kept ?? this.#take();
      this.#cells.set(index, cell);
      this.#place(cell, index);
      cell.dataSource = this.#array[index];
      if (this.renderHandler) this.renderHandler(cell, index);
      else cell.commitData();
    }
  }

  #place(cell: V, index: number): void {
    const { width, height } = this.#cell();
    const across = this.#across();
    const [along, aside] = [Math.floor(index / across), index % across];
    cell.x = (this.vertical ? aside : along) * (width + this.gapX) + cell.originX;
    cell.y = (this.vertical ? along : aside) * (height + this.gapY) + cell.originY;
  }

  /** Keeps a cell until it is needed again. */
  #put(cell: V): void {
    this.#spare.push(cell);
    cell.visible = false;
  }

  #take(): V {
    const cell = this.#spare.pop();
    if (cell) {
      cell.visible = true;
      return cell;
    }
    return this.#make();
  }

  /** Cells take taps for the list even where nothing in them listens. */
  #make(): V {
    const cell = this.addChild(this.#itemRender!.create<V>());
    cell.tappable ??= true;
    return cell;
  }

  /** Cells side by side across the scrolled direction. */
  #across(): number {
    const given = this.vertical ? this.repeatX : this.repeatY;
    if (given !== undefined) return Math.max(1, given);
    const { width, height } = this.#cell();
    const fit = this.vertical
      ? (this.width + this.gapX) / (width + this.gapX)
      : (this.height + this.gapY) / (height + this.gapY);
    return Math.max(1, Math.floor(fit + 0.001) || 1);
  }

  /** Rows of all records together; columns in a horizontal list. */
  #along(): number {
    return Math.ceil(this.#array.length / this.#across());
  }

  #pitch(): number {
    const { width, height } = this.#cell();
    return Math.max(1, this.vertical ? height + this.gapY : width + this.gapX);
  }

  #cell(): { width: number; height: number } {
    if (!this.#cellSize && this.#itemRender) {
      const cell = this.#make();
      cell.visible = false;
      this.#spare.push(cell);
      this.#cellSize = { width: cell.width, height: cell.height };
    }
    return this.#cellSize ?? { width: 0, height: 0 };
  }
}

observe<List>(List, { repeatX: undefined, repeatY: undefined, gapX: 0, gapY: 0 }, (list) => list.refresh());
