import type { Node } from '#engine/Node';

/** A node that a layout names, wherever it stands in the view. */
export const partOf = (view: Node, name: string): Node | undefined =>
  (view as unknown as Record<string, Node | undefined>)[name] ?? view.getChildByName(name);

/** The nodes "star1" to "star7" of a view, or from another number on; missing ones are left out. */
export const numbered = (view: Node, name: string, first: number, count: number): Node[] =>
  Array.from({ length: count }, (_, index) => partOf(view, `${name}${first + index}`)).filter(
    (node) => node !== undefined,
  );
