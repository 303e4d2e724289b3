import { box } from '#engine/layout';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import { follow, showWays, wayList, type WayIntroductionRander, waysToKind } from '../sources/ways';

/** Below an empty list of pieces: who has nothing to wear is led to where it can be had. */
export const waysToWear = box('Ways', { left: 0, right: 0, top: 520, height: 250 }, wayList);

interface Ways {
  Ways: Node;
  IconList: List<WayIntroductionRander>;
}

/** Shows where things of a kind come from, if the player is in need of them. */
export function showWaysToWear({ Ways, IconList }: Ways, bid: number, isNeeded: boolean): void {
  Ways.visible = isNeeded;
  showWays(IconList, [...waysToKind(bid).keys()]);
}

/** Tells whether the player went there. */
export const goForOne = (way: number, bid: number): boolean => follow(way, waysToKind(bid).get(way));
