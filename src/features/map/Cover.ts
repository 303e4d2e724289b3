import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';

/**
 * Keeps something over a node that isn't drawn by the game. It would lie over everything else, too, so it goes as soon
 * as the game shows something else there.
 */
export class Cover {
  #node: Node;
  #lay: () => () => void;
  #stage: Stage | undefined;
  #remove: (() => void) | undefined;

  /** `lay` puts it there and returns what takes it away. */
  constructor(node: Node, lay: () => () => void) {
    this.#node = node;
    this.#lay = lay;
    node.addEventListener('added', this, this.watch);
    node.addEventListener('removed', this, this.leave);
    if (node.stage) this.watch();
  }

  protected watch(): void {
    this.#stage = this.#node.stage;
    this.#stage?.addEventListener('frame', this, this.follow);
  }

  protected follow(): void {
    const { stage, width, height } = this.#node;
    const { x, y } = this.#node.localToGlobal(width / 2, height / 2);
    const isSeen = stage !== undefined && this.#node.contains(stage.nodeAt(x, y));
    if (isSeen === (this.#remove !== undefined)) return;
    this.#remove?.();
    this.#remove = isSeen ? this.#lay() : undefined;
  }

  protected leave(): void {
    this.#stage?.removeEventListener('frame', this, this.follow);
    this.#remove?.();
    this.#remove = undefined;
  }
}
