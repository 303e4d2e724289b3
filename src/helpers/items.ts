import type { TableName, TableRow } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { twinOf } from '#data/twins';
import { countOf } from '#managers/data/items';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { attributesText } from './attributes';
import { StringHelper } from './StringHelper';

/** What identifies an item: the number of its kind and its id within the kind. Heroes may add a quality and a name. */
export type ItemKey = Pick<ResourceValue, 'bid' | 'id'> & Partial<Pick<ResourceValue, 'tid' | 'heroName'>>;

export interface Item {
  name: string;
  quality: number;
  /** What it is good for. */
  info: string;
  /** The folder and the name of its picture; `iconOf` makes the path. */
  folder: string;
  icon: string | number;
}

/** What the player reads and sees of an item; none for kinds and ids that no table knows. */
export function itemOf(key: ItemKey): Item | undefined {
  const item = kinds[key.bid]?.read(key.id);
  if (!item || key.bid !== ResourceType.HeroBid) return item;
  return { ...item, name: key.heroName || item.name, quality: key.tid || item.quality };
}

/** How many of an item the player has and could pay with. */
export const ownedOf = ({ bid, id }: ItemKey): number => kinds[bid]?.owned?.(id) ?? 0;

/** How many are given, shortened from ten thousand on. Of gold, which players pay for, each piece counts. */
export const amountText = ({ bid, id, num }: ItemKey & { num: number }): string =>
  bid === ResourceType.ResourceBid && id === ResourceType.GoldID
    ? String(num)
    : StringHelper.formatNumber(num);

export const iconOf = ({ folder, icon }: Item): string => GameConfig.getSpritePath(folder, icon);

/** Artifacts, treasures, stones and mounts: things with a history of their own, of which there are seldom many. */
export const isPrecious = (bid: number): boolean => kinds[bid]?.precious ?? false;

interface Kind {
  read: (id: number) => Item | undefined;
  owned?: (id: number) => number;
  precious?: boolean;
}

/** The columns that most tables of items share. */
interface PlainRow {
  name: string;
  quality: number;
  head_icon: string;
  info?: string;
  desc?: string;
}

const plain =
  (folder: string) =>
  ({ name, quality, info = '', desc = info, head_icon: icon }: PlainRow): Item => ({
    name,
    quality,
    info: desc,
    folder,
    icon,
  });

function kind<Name extends TableName>(
  table: Name,
  describe: (row: TableRow<Name>) => Item,
  more: Omit<Kind, 'read'> = {},
): Kind {
  const read = (id: number): Item | undefined => {
    const row = DataManager.getJsonItem(table, id);
    if (!row) return undefined;
    const item = describe(row);
    return { ...item, name: decoded(item.name), info: decoded(item.info) };
  };
  return { read, ...more };
}

const decoded = (text: string): string => text && StringHelper.unicodeDecode(text);

const kinds: Record<number, Kind> = {
  [ResourceType.EquipBid]: kind('JsonItemArm', plain('EquipIcon'), {
    owned: (id) => DataManager.getEquipCultivateNum(id),
  }),
  [ResourceType.ArtifactBid]: kind('JsonArtifact', plain('ItemIcon'), { precious: true }),
  [ResourceType.TreasureBid]: kind('JsonTreasure', plain('ItemIcon'), { precious: true }),
  [ResourceType.DirectBid]: kind('JsonItemDirect', plain('ItemIcon'), {
    owned: (id) =>
      DataManager.getDirectByIdNum(id) +
      DataManager.getDirectByIdNum(twinOf(id, DataManager.getJsonItem('JsonItemDirect', id))),
  }),
  [ResourceType.HeroBid]: kind(
    'JsonHero',
    ({ name, hero_quality: quality, info, model_id }) => ({ name, quality, info, ...headOf(model_id) }),
    { owned: (id) => DataManager.getHeroCultivateNum(id) },
  ),
  [ResourceType.HeroFragmentBid]: kind(
    'JsonHeroFragment',
    ({ id, frag_name: name, star: quality, need_num }) => {
      const hero = DataManager.getJsonItem('JsonHero', id);
      const info = `集齐${need_num}个可合成${hero?.name ?? name}。`;
      return { name, quality, info, ...headOf(hero?.model_id ?? id) };
    },
    { owned: (id) => countOf(DataManager.HeroFragments.filter(({ itemId }) => itemId === id)) },
  ),
  [ResourceType.ResourceBid]: kind('JsonResBase', plain('ItemIcon'), {
    owned: (id) => resources[id]?.() ?? 0,
  }),
  [ResourceType.GenuineEnergyBid]: kind('JsonZhenQi', (row) => ({
    ...plain('ItemIcon')(row),
    info: `${decoded(row.minor_display)}+${row.base_attrl.split('#')[0]!.split(',')[1] ?? ''}`,
  })),
  [ResourceType.TacticsBid]: kind(
    'JsonTemperamentsFargment',
    ({ name, quality, fargment_dec: info, fargment_pic: icon }) => ({
      name,
      quality,
      info,
      folder: 'Temperament',
      icon,
    }),
    { owned: (id) => countOf(DataManager.FragmentItems.filter(({ fragmentId }) => fragmentId === id)) },
  ),
  [ResourceType.StoneBid]: kind('JsonFuShi', (row) => ({
    ...plain('StoneIcon')(row),
    info: attributesText(sumsOf([row.main_num.split('#').at(-1), row.add_new])),
  })),
  [ResourceType.StoneNewBid]: kind('JsonFushiNew', plain('ItemIcon'), { precious: true }),
  [ResourceType.CatchItemBid]: kind('JsonItemCatch', plain('CatchItem'), {
    owned: (id) => DataManager.getCatchItemById(id)?.num ?? 0,
  }),
  [ResourceType.FoodBid]: kind('JsonFood', plain('FoodIcon'), {
    // Costs may ask for any food.
    owned: (id) => countOf(DataManager.FoodItems.filter(({ foodId }) => id === 0 || foodId === id)),
  }),
  [ResourceType.PetgodBid]: kind('JsonPetgod', plain('ItemIcon'), { precious: true }),
};

/** Adds up equal attributes among texts of "id,value" joined by "|". */
function sumsOf(texts: readonly (string | undefined)[]): string {
  const sums = new Map<string, number>();
  for (const pair of texts.filter(Boolean).join('|').split('|')) {
    const [id = '', value = ''] = pair.split(',');
    sums.set(id, (sums.get(id) ?? 0) + Number(value));
  }
  return [...sums].map(([id, value]) => `${id},${value}`).join('|');
}

const headOf = (model: number) => ({ folder: 'HeadIcon', icon: `hero_${model}` });

const wholeNumber = (text: string): number => Number.parseInt(text) || 0;

/** The player's amounts by the resource's id. */
const resources: Record<number, () => number> = {
  99901: () => DataManager.userValue.silver,
  99902: () => DataManager.userValue.gold,
  99903: () => DataManager.userValue.hero_soul,
  99906: () => DataManager.userValue.catch_soul,
  99907: () => DataManager.userValue.prestige,
  99908: () => DataManager.userValue.donate_num,
  99921: () => DataManager.userValue.medal,
  99925: () => DataManager.userValue.duel_soul,
  99928: () => DataManager.userValue.business_currency,
  99935: () => wholeNumber(DataManager.userValue.morale),
  99937: () => wholeNumber(DataManager.userValue.soldier_num),
  99940: () => DataManager.userValue.endu_max,
};
