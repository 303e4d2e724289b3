/*
 * Runs a shop whose tabs each show eight offers drawn at random from that tab's stock. Info,
 * refresh and buy requests all go through visit, which grows the free refreshes, fills a tab that
 * has no places yet and remembers it as the current one. The free count and the places are up to
 * date only after that call.
 */
import { inGold } from '#content/items';
import { type Offer, stocks } from '#content/merchant';
import { mysteriousShop } from '#data/addresses/mysteriousShop';
import { CommodityInfo, MysteryShopType } from '#data/messages/modules/mysteriousShop';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { give, needRoom, take } from '../rewards';

const PLACES = 8;
const FREE = 5;
const FREE_EVERY = 2 * 60 * 60;
const REFRESHES = 20;
const PRICE = 50;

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

/**
 * Draws from a copy without putting back, so the stock stays whole and no entry of it is drawn
 * twice. A type needs at least eight offers, or the last places would be left without one.
 */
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
  // With 1 free and 5 hours gone, 2 grow and since moves on by 4 hours, so the odd hour still
  // counts. When full, since moves to now instead: no time is saved up, and the two hours begin
  // once a refresh is spent.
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
  // Free refreshes are used first. They raise today's count as well, but only a paid one is
  // refused at twenty.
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
  // Room is checked before the price is taken, and the place is marked only after both, so a
  // refusal leaves it for sale.
  needRoom(player, goods);
  take(player, price);
  place.isBuy = 1;
  return { values: give(player, goods) };
});
