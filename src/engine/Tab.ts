import { Button } from './Button';
import { Node } from './Node';

/** Buttons named item0, item1 … of which one is selected; also serves as a group of choices. */
export class Tab extends Node {
  /** Runs when another entry is selected, by a tap or from code. */
  selectHandler: ((index: number) => void) | undefined;
  #selectedIndex = -1;

  get items(): Button[] {
    return this.children.filter((child): child is Button => child instanceof Button);
  }

  get selectedIndex(): number {
    return this.#selectedIndex;
  }
  set selectedIndex(index: number) {
    if (index === this.#selectedIndex) return;
    this.show(index);
    this.selectHandler?.(index);
  }

  /** Selects an entry without telling the handler. */
  show(index: number): void {
    this.#selectedIndex = index;
    this.items.forEach((item, at) => (item.selected = at === index));
  }

  /** Selects an entry and runs the handler even when it was selected already. */
  select(index: number): void {
    this.show(index);
    this.selectHandler?.(index);
  }

  override addChildAt<N extends Node>(child: N, index: number): N {
    super.addChildAt(child, index);
    if (child instanceof Button) child.addEventListener('click', this, this.tapped, [child]);
    return child;
  }

  protected tapped(item: Button): void {
    this.selectedIndex = this.items.indexOf(item);
  }
}
