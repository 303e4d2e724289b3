import { onPick } from '#controls/lists';
import type { Button } from '#engine/Button';
import { ease } from '#engine/Ease';
import type { Image } from '#engine/Image';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { HomeEntry } from './entries';
import { HangupThreeNavigationItemRender } from './HangupThreeNavigationItemRender';
import { openEntry } from './jumps';

interface Parts {
  frame: Image;
  inner: Node;
  list: List;
  fold: Button;
}

/** Heights of the frame and of its list, and what is left below the list. Half an entry shows that more follow. */
const unfolded = { frame: 358, list: 323, below: 30 };
const folded = { frame: 92, list: 74, below: 13 };
const PITCH = 74;
const FOLD = 200;

/** A list of entries at the screen's edge; its button folds it up to the first entry. */
export class SideList {
  #parts: Parts;
  #isFolded = false;

  constructor(parts: Parts) {
    this.#parts = parts;
    parts.list.itemRender = HangupThreeNavigationItemRender;
    onPick(parts.list, undefined, (entry) => openEntry(entry as HomeEntry));
    parts.fold.addEventListener('click', this, this.toggle);
  }

  set entries(entries: readonly HomeEntry[]) {
    const { frame, list, fold } = this.#parts;
    frame.visible = entries.length > 0;
    fold.visible = entries.length > 1;
    list.array = entries;
    if (!this.#isFolded && !Tween.isRunning(frame)) frame.height = this.#height(unfolded);
  }

  toggle(): void {
    const { frame, inner, list, fold } = this.#parts;
    this.#isFolded = !this.#isFolded;
    const heights = this.#isFolded ? folded : unfolded;
    fold.rotation = this.#isFolded ? 0 : 180;
    // Entries never reach beyond the frame: the list shrinks after it, and grows before it.
    if (this.#isFolded) list.scrollTo(0);
    else list.height = heights.list;
    Tween.clear(frame);
    Tween.to(frame, { height: this.#height(heights) }, FOLD, ease.backOut, () => {
      inner.bottom = heights.below;
      list.height = heights.list;
    });
  }

  /** Few entries take less room. */
  #height({ frame, list }: typeof unfolded): number {
    return frame - Math.max(0, list - this.#parts.list.array.length * PITCH);
  }
}
