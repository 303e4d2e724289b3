import type { BusinessValue } from '#data/messages/transaction';
import { ResourceType } from '#data/ResourceType';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** Which goods of a town the player wants to see; 0 and '' stand for all. */
export interface Wanted {
  kind: number;
  quality: number;
  slot: number;
  id: number;
  name: string;
}
export const anything: Wanted = { kind: 0, quality: 0, slot: 0, id: 0, name: '' };

/** Grades of equipment, from the best. */
const grades = [306, 305, 304, 303, 302];

/** The cheapest first; equipment by its grade, and that of players before that of merchants. */
export function wantedGoods(listings: readonly BusinessValue[], wanted: Wanted): BusinessValue[] {
  const goods = listings
    .filter(({ res }) => res && fits(res, wanted))
    .toSorted((one, other) => one.buyGold - other.buyGold);
  if (wanted.kind !== ResourceType.EquipBid) return goods;
  return [true, false].flatMap((ofPlayers) =>
    grades.flatMap((grade) =>
      goods.filter(({ isSys, strength }) => strength === grade && (isSys === 0) === ofPlayers),
    ),
  );
}

function fits({ bid, id }: { bid: number; id: number }, wanted: Wanted): boolean {
  if (wanted.name && !itemOf({ bid, id })?.name.includes(wanted.name)) return false;
  if (wanted.kind && bid !== wanted.kind) return false;
  if (wanted.id && id !== wanted.id) return false;
  if (wanted.kind !== ResourceType.EquipBid) return true;
  const row = DataManager.getJsonItem('JsonItemArm', id);
  return (
    (!wanted.quality || row?.quality === wanted.quality) && (!wanted.slot || row?.minor_type === wanted.slot)
  );
}

interface Tradable {
  bid: number;
  id: number;
  quality: number;
  slot: number;
}

/** Everything that players may sell, equipment first. */
export const tradable = (): Tradable[] => [
  ...Object.values(DataManager.getJson('JsonItemArm'))
    .filter(({ isSubmit }) => isSubmit === 1)
    .map(({ id, quality, minor_type: slot }) => ({ bid: ResourceType.EquipBid, id, quality, slot })),
  ...Object.values(DataManager.getJson('JsonItemDirect'))
    .filter(({ isSubmit }) => isSubmit === 1)
    .map(({ id, quality }) => ({ bid: ResourceType.DirectBid, id, quality, slot: 0 })),
];

/** The goods among which the last choice is made, with how many of each are on offer. */
export function namesIn(
  listings: readonly BusinessValue[],
  { kind, quality, slot }: Wanted,
): { name: string; id: number }[] {
  const isItem = kind === ResourceType.DirectBid;
  return tradable()
    .filter((goods) => goods.bid === kind && (isItem || (goods.quality === quality && goods.slot === slot)))
    .map(({ bid, id }) => {
      const same = listings.flatMap(({ res }) => (res?.bid === bid && res.id === id ? res.num : []));
      const count = same.reduce((sum, num) => sum + num, 0);
      return { name: text('transaction_chunum', itemOf({ bid, id })?.name, count), id };
    });
}
