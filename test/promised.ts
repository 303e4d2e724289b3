import { ResourceType } from '#data/ResourceType';
import { itemOf, type ItemKey } from '#helpers/items';
import { DataManager } from '#managers/DataManager';

const tables = [
  [ResourceType.ResourceBid, 'JsonResBase'],
  [ResourceType.DirectBid, 'JsonItemDirect'],
] as const;

/** What bears this name. */
function keyOf(name: string): ItemKey | undefined {
  const keys = tables.flatMap(([bid, table]) =>
    Object.values(DataManager.getJson(table)).map(({ id }) => ({ bid, id })),
  );
  return keys.find((key) => itemOf(key)?.name === name);
}

/** What texts on screen say that the player gets: "招募令x5", "银币x6万", or a name and its count below it. */
export const promised = (texts: readonly string[]): { key: ItemKey; num: number }[] =>
  Array.from(texts.join('|').matchAll(/([^|]+?)[\n|]?x?(\d+)(万?)(?=\||$)/g), ([, name, count, many]) => ({
    key: keyOf(name!),
    num: Number(count) * (many ? 10_000 : 1),
  })).filter((item): item is { key: ItemKey; num: number } => item.key !== undefined);
