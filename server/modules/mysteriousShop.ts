import {
  advancePill,
  amount,
  growthPill,
  haloShard,
  inGold,
  inSilver,
  masterOrder,
  recruitOrder,
  refiningStone,
} from '#content/items';
import equipment from '#content/tables/JsonItemArm';
import stones from '#content/tables/JsonFushiNew';
import treasures from '#content/tables/JsonTreasure';
import { mysteriousShop } from '#data/addresses/mysteriousShop';
import { CommodityInfo, MysteryShopType } from '#data/messages/modules/mysteriousShop';
import { daily, now } from '../clock';
import { handle, refuse } from '../handlers';
import { give, needRoom, take } from '../rewards';
import { type Player, record } from '../state';

type Offer = readonly [goods: string, price: string];

const PLACES = 8;
const FREE = 5;
const FREE_EVERY = 2 * 60 * 60;
const REFRESHES = 20;
const PRICE = 50;

type Rows = Readonly<Record<string, { id: number; quality: number }>>;
const fine = (rows: Rows, least: number) => Object.values(rows).filter(({ quality }) => quality >= least);

/** What the merchant may have with him, by the number of the tab. */
const stocks: Readonly<Record<number, { name: string; offers: readonly Offer[] }>> = {
  1: {
    name: '杂货',
    offers: [
      [amount('item', refiningStone, 20), inSilver(12_000)],
      [amount('item', advancePill, 10), inSilver(30_000)],
      [amount('item', recruitOrder, 2), inSilver(35_000)],
      [amount('item', 12072, 5), inSilver(20_000)],
      [amount('item', 12074, 2), inGold(80)],
      [amount('item', growthPill, 2), inGold(150)],
      [amount('item', haloShard, 10), inGold(60)],
      [amount('item', 12094, 5), inGold(50)],
      [amount('item', 19013, 10), inSilver(15_000)],
      [amount('item', 19017, 5), inGold(90)],
      [amount('item', masterOrder), inGold(220)],
      [amount('item', 12186, 2), inGold(200)],
    ],
  },
  2: {
    name: '军械',
    offers: fine(equipment, 3).map(({ id, quality }) => [
      amount('equipment', id),
      quality < 5 ? inSilver(quality ** 3 * 400) : inGold(quality ** 3 * 2),
    ]),
  },
  3: {
    name: '珍宝',
    offers: [
      ...fine(treasures, 4).map(({ id, quality }): Offer => [
        amount('treasure', id),
        inGold(quality ** 3 * 2),
      ]),
      ...fine(stones, 4).map(({ id, quality }): Offer => [amount('stone', id), inGold(quality ** 3 * 2)]),
    ],
  },
};

interface Place {
  offer: Offer;
  isBuy: number;
}

const merchantOf = record('merchant', () => ({
  /** The tab that the player looked at last. */
  current: 1,
  places: {} as Record<number, Place[]>,
  free: FREE,
  /** Since when the next free refresh grows. */
  since: 0,
}));
const refreshesOf = daily('merchantRefreshes', () => ({ count: 0 }));

function fresh(type: number): Place[] {
  const rest = [...stocks[type]!.offers];
  return Array.from({ length: PLACES }, () => {
    const [offer] = rest.splice(Math.floor(Math.random() * rest.length), 1);
    return { offer: offer!, isBuy: 0 };
  });
}

/** What the merchant has for the player now; free refreshes have grown meanwhile. */
function visit(player: Player, type: number) {
  if (!stocks[type]) refuse('请求无法读取');
  const merchant = merchantOf(player);
  const grown = Math.floor((now() - merchant.since) / FREE_EVERY);
  merchant.free = Math.min(FREE, merchant.free + grown);
  merchant.since = merchant.free === FREE ? now() : merchant.since + grown * FREE_EVERY;
  merchant.places[type] ??= fresh(type);
  merchant.current = type;
  return merchant;
}

function stateOf(player: Player, type: number) {
  const { free, since, places } = visit(player, type);
  return {
    maxRefreshNumToday: REFRESHES,
    refreshNumToday: refreshesOf(player).count,
    maxRefreshNumFree: FREE,
    refreshNumFree: free,
    addFreeTime: free < FREE ? since + FREE_EVERY - now() : 0,
    refreshNeedGold: PRICE,
    commodityInfo: places[type]!.map(
      ({ offer: [commodityType, price], isBuy }, index) =>
        new CommodityInfo({ placeId: index + 1, commodityType, price, isBuy }),
    ),
  };
}

handle(mysteriousShop.MysteriousShopInfoReq, ({ shopType }, player) => {
  const type = shopType || merchantOf(player).current;
  return {
    ...stateOf(player, type),
    nowShopId: type,
    mysteryShopType: Object.entries(stocks).map(
      ([id, { name }]) => new MysteryShopType({ shopType: Number(id), shopTypeName: name }),
    ),
  };
});

handle(mysteriousShop.MysteriousShopRefreshReq, ({ shopType }, player) => {
  const merchant = visit(player, shopType);
  const today = refreshesOf(player);
  if (merchant.free > 0) merchant.free -= 1;
  else if (today.count >= REFRESHES) refuse('今日刷新已达上限');
  else take(player, inGold(PRICE));
  today.count += 1;
  merchant.places[shopType] = fresh(shopType);
  return stateOf(player, shopType);
});

handle(mysteriousShop.MysteriousShopBuyReq, ({ shopType, placeId }, player) => {
  const place = visit(player, shopType).places[shopType]![placeId - 1] ?? refuse('请求无法读取');
  if (place.isBuy) refuse('您已经购买过该商品');
  const [goods, price] = place.offer;
  needRoom(player, goods);
  take(player, price);
  place.isBuy = 1;
  return { values: give(player, goods) };
});
