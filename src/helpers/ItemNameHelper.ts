import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { ColorHelper } from './ColorHelper';
import { amountText, type Item, itemOf, ownedOf } from './items';
import { ResourceHelper } from './ResourceHelper';

type Value = Pick<ResourceValue, 'bid' | 'id' | 'num'>;

/** Names of items, given as a record or as a text ("9,99902,100"). Items without a name here give an empty list. */
export const ItemNameHelper = {
  GetNameColor(
    value?: Value,
    withCount = false,
    text = '',
  ): [name: string, color: string, quality: number] | [] {
    const { item, ...found } = find(value, text);
    if (!item) return [];
    const count = withCount && found.num > 0 ? `x${amountText(found)}` : '';
    return [item.name + count, ColorHelper.GetColorStr(item.quality), item.quality];
  },

  /** Only for what lies in the bag and for the player's resources. */
  GetNameNum(value?: Value, text = ''): [name: string, quality: number, owned: number] | [] {
    const { item, bid, id } = find(value, text);
    const counted = bid === ResourceType.DirectBid || bid === ResourceType.ResourceBid;
    return item && counted ? [item.name, item.quality, ownedOf({ bid, id })] : [];
  },
};

function find(value: Value | undefined, text: string): Value & { item?: Item | undefined } {
  const { bid, id, num } = value ?? ResourceHelper.itemStrToValueAtOnce(text) ?? { bid: 0, id: 0, num: 0 };
  return { bid, id, num, item: bid === ResourceType.HeroFragmentBid ? undefined : itemOf({ bid, id }) };
}
