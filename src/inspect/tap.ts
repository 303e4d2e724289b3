import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { isInView, isShown, readableTexts, type Point } from './drawn';

/** The middle of the topmost node with this text or name, unless it is out of view or something lies over it. */
export function findTapPoint(stage: Stage, textOrName: string): Point | undefined {
  const withText = readableTexts(stage, textOrName).map(({ node }) => node);
  const candidates = [...withText, ...named(stage, textOrName)];
  return candidates
    .toReversed()
    .map((node) => tapPoint(stage, node))
    .find((point) => point !== undefined);
}

function tapPoint(stage: Stage, node: Node): Point | undefined {
  const middle = node.localToGlobal(node.width / 2, node.height / 2);
  if (!isInView(node, middle)) return undefined;
  const taker = stage.nodeAt(middle.x, middle.y);
  if (taker?.contains(node)) return middle;
  return isClosed(node) || (taker && isAbove(taker, node)) ? undefined : middle;
}

/** Whether it belongs to something that takes no taps, such as a dialog on its way out: they would hit what is below. */
function isClosed({ parent }: Node): boolean {
  return parent !== undefined && (parent.tappable === false || isClosed(parent));
}

/** Nodes of this name that are shown, from the bottom to the top. */
export function named(node: Node, name: string): Node[] {
  if (!isShown(node)) return [];
  return [...(node.name === name ? [node] : []), ...node.children.flatMap((child) => named(child, name))];
}

/** Names of what takes taps now; many buttons have no text. */
export function tappableNames(stage: Stage): string[] {
  const takers: string[] = [];
  const visit = (node: Node): void => {
    if (!isShown(node)) return;
    if (node.name && node.catchesTaps && tapPoint(stage, node)) takers.push(node.name);
    node.children.forEach(visit);
  };
  visit(stage);
  return [...new Set(takers)];
}

/** Whether a node lies over another one without being a part of it. */
function isAbove(node: Node, other: Node): boolean {
  if (node.contains(other) || other.contains(node)) return false;
  let [a, b] = [node, other];
  while (!a.parent!.contains(other)) a = a.parent!;
  while (b.parent !== a.parent) b = b.parent!;
  const { children } = a.parent!;
  return children.indexOf(a) > children.indexOf(b);
}
