import { Button } from '#engine/Button';
import { List } from '#engine/List';
import type { Node } from '#engine/Node';
import { ScrollArea } from '#engine/ScrollArea';
import type { View } from '#engine/View';
import { LayerManager } from '#managers/LayerManager';
import { CustomAlert } from '#controls/CustomAlert';

/**
 * Something that can be tapped: the names of a view and of a node in it, such as "BagModule/BtnClose", or what finds it.
 */
export type Target = string | (() => Node | undefined);

/** What closes a window or a popup, in the order in which it is looked for. */
const closers = ['BtnClose', 'CloseTips', 'Close', 'CloseBg', 'Frame', 'Confirm'];

/** The node that is shown under these names. */
export function find(target: Target): Node | undefined {
  if (typeof target === 'function') return target();
  let node: Node | undefined = LayerManager.root;
  for (const name of target.split('/')) node = node && below(node, name);
  return node;
}

/** The cell of the first record in a list that is meant. The list scrolls there when it has none in view. */
export function cellOf<Row>(list: string, isMeant: (row: Row) => boolean): Node | undefined {
  const node = find(list);
  if (!(node instanceof List)) return undefined;
  const inView = node.cells.find((cell: View) => isMeant((cell.Data ?? cell.dataSource) as Row));
  const index = inView ? -1 : node.array.findIndex((row) => isMeant(row as Row));
  if (index >= 0) node.scrollToIndex(index);
  return inView ?? node.getCell(index);
}

/** What the player is asked just now. */
export const question = (): CustomAlert | undefined =>
  LayerManager.modal?.children.find((child) => child instanceof CustomAlert);

/** Later children lie above the others. */
export function below(parent: Node, name: string): Node | undefined {
  for (const child of parent.children.toReversed()) {
    if (!child.visible) continue;
    const found = child.name === name ? child : below(child, name);
    if (found) return found;
  }
  return undefined;
}

const middleOf = (node: Node) => node.localToGlobal(node.width / 2, node.height / 2);

/** The first of several targets that a tap reaches. */
export function aimAt(targets: readonly Target[], finger: Node): { node: Node; index: number } | undefined {
  for (const [index, target] of targets.entries()) {
    const node = find(target);
    if (node && (isInReach(node, finger) || isClosing(node, finger))) return { node, index };
  }
  return undefined;
}

/** Scrolls to the first target that is there, if the player has scrolled it out of view. Tells whether it was. */
export function reveal(targets: readonly Target[]): boolean {
  const node = targets.map(find).find((target) => target !== undefined);
  let area = node?.parent;
  while (area && !(area instanceof ScrollArea)) area = area.parent;
  if (!node || !area) return false;
  const { x, y } = area.globalToLocal(middleOf(node).x, middleOf(node).y);
  const [at, room] = area.vertical ? [y, area.height] : [x, area.width];
  if (at >= 0 && at < room) return false;
  area.scrollTo(area.scrollPosition + at - room / 2);
  return true;
}

/** What closes the window or popup that lies over the first target; nothing where the player can only wait. */
export const aimAtCover = (targets: readonly Target[], finger: Node): Node | undefined =>
  closerOf(
    targets.map(find).find((node) => node !== undefined),
    finger,
  );

function isInReach(node: Node, finger: Node): boolean {
  if (node instanceof Button && node.disabled) return false;
  const taker = takerAt(node, finger);
  return node.contains(taker) || (node.tappable === false && taker !== undefined && taker.contains(node));
}

function takerAt(node: Node, finger: Node): Node | undefined {
  const { x, y } = middleOf(node);
  return node.stage?.nodeAt(x, y, finger);
}

/** The words that say so stand on the ground that closes. */
const isClosing = (node: Node, finger: Node): boolean =>
  closers.includes(node.name) && closers.includes(takerAt(node, finger)?.name ?? '');

function closerOf(covered: Node | undefined, finger: Node): Node | undefined {
  let cover = covered && takerAt(covered, finger);
  while (cover && cover.parent?.parent !== LayerManager.root) cover = cover.parent;
  const isClosable = cover?.parent === LayerManager.window || cover?.parent === LayerManager.modal;
  if (!cover || !isClosable) return undefined;
  for (const name of closers) {
    const closer = below(cover, name);
    if (closer && (isInReach(closer, finger) || isClosing(closer, finger))) return closer;
  }
  return undefined;
}
