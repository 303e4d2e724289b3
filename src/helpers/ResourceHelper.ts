import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { HeroHelper } from './HeroHelper';
import { iconOf, type Item, type ItemKey, itemOf } from './items';
import { mergeRewards } from './rewards';
import { StringHelper } from './StringHelper';

/** Reward texts: items "kind,id,count" joined by "|"; a fourth part is the quality in which a hero is shown. */
export const ResourceHelper = {
  /** Every item as it stands; nothing for an empty text. */
  itemStrToValue: (rewards?: string): ResourceValue[] | undefined =>
    rewards ? StringHelper.formatTimeRew(rewards) : undefined,

  /** Equal items added up, heroes with their quality. */
  itemStrToValueS: (rewards?: string): ResourceValue[] | undefined =>
    rewards ? mergeRewards(rewards.split('|').map(withQuality)) : undefined,

  itemStrToValueAtOnce: (item?: string): ResourceValue | undefined =>
    ResourceHelper.itemStrToValue(item)?.[0],

  rewardOverlay: mergeRewards,

  /** "银币x100 转生丹x2 " */
  itemStrsToText: (rewards?: string): string =>
    (ResourceHelper.itemStrToValue(rewards) ?? [])
      .map((value) => {
        const item = inTexts.has(value.bid) ? itemOf(value) : undefined;
        return item ? `${item.name}x${value.num} ` : '';
      })
      .join(''),

  /** For the map's markers: with the paths of frame and icon. */
  GetResFromUrl(value?: ItemKey): Shown {
    const item = onMarker(value);
    if (!item) return unknown;
    const frame = `${isHead(item) ? 'Ring' : 'item_frame'}_${item.quality}`;
    return [item.name, GameConfig.getFrameImagePath(frame), iconOf(item), item.quality];
  },
  /** The same with their bare names. */
  GetResFromUrlNoPrefix(value?: ItemKey): Shown {
    const item = onMarker(value);
    if (!item) return unknown;
    const frame = `${isHead(item) ? 'ring' : 'item_frame'}_${item.quality}`;
    return [item.name, frame, String(item.icon), item.quality];
  },
};

type Shown = readonly [name: string, frame: string, icon: string, quality: number];
const unknown: Shown = ['', '', '', 1];

const onMarkers = new Set<number>([
  ResourceType.EquipBid,
  ResourceType.DirectBid,
  ResourceType.HeroBid,
  ResourceType.ResourceBid,
  ResourceType.TacticsBid,
  ResourceType.StoneBid,
  ResourceType.CatchItemBid,
  ResourceType.FoodBid,
]);
const inTexts = new Set([...onMarkers, ResourceType.GenuineEnergyBid]);

const isHead = (item: Item): boolean => item.folder === 'HeadIcon';

/** Heroes stand on the map in the quality of their base values. */
function onMarker({ bid, id }: Partial<ItemKey> = {}): Item | undefined {
  if (bid === undefined || id === undefined || !onMarkers.has(bid)) return undefined;
  const item = itemOf({ bid, id });
  if (!item || bid !== ResourceType.HeroBid) return item;
  const { base_sum } = DataManager.getJsonItem('JsonHero', id)!;
  return { ...item, quality: HeroHelper.GetHeroQualityByValue(base_sum) };
}

function withQuality(item: string): ResourceValue {
  const tid = Number.parseInt(item.split(',')[3] ?? '') || 0;
  return Object.assign(StringHelper.formatTimeRew(item)[0]!, { tid });
}
