import type { Node } from '#engine/Node';

/** A node that a layout names, wherever it stands in the view. */
export const partOf = (view: Node, name: string): Node | undefined =>
  (view as unknown as Record<string, Node | undefined>)[name] ?? view.getChildByName(name);

type Numbered<V, Name extends string> = Extract<V[Extract<keyof V, `${Name}${number}`>], Node>;

/** The nodes "star1" to "star7" of a view, or from another number on, as what they are; missing ones are left out. */
export const numbered = <V extends Node, const Name extends string>(
  view: V,
  name: Name,
  first: number,
  count: number,
): ([Numbered<V, Name>] extends [never] ? Node : Numbered<V, Name>)[] =>
  Array.from({ length: count }, (_, index) => partOf(view, `${name}${first + index}`)).filter(
    (node) => node !== undefined,
  ) as never;
