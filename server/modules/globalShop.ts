/*
 * Sells the goods of the shop table and, separately, silver in three offers, one of them free
 * after a wait. Purchases are counted per player both for the day and in all, and the same
 * counters set the limits and fill the lists that the client sees. Buying follows a fixed order:
 * check, take the price, count, then give. The free offer has a time for its next use instead of a
 * price.
 */
import { inGold, inSilver } from '#content/items';
import { shopPages } from '#content/shop';
import goods from '#content/tables/JsonShop';
import vipRights from '#content/tables/JsonVip';
import { global } from '#data/addresses/global';
import { ShopItemValue, ShopSilverValue, ShopValue } from '#data/messages/shop';
import { Slot } from '#data/Slot';
import { advert, spendAdvert } from '../adverts';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { give, needRoom, take } from '../rewards';
import { countTask, task } from '../tasks';

/** What else is sold stands on pages that the shop doesn't show. */
const pageOf = (type: number): number =>
  (shopPages as readonly number[]).indexOf(type) + 1 || shopPages.length + type;

const MOST = 999;
/** The place in the player's first times that pays for the piece that a lesson leads to. */
const GUIDED_PURCHASE = 4;

/** How often each item was bought, today and in all. */
const boughtToday = daily('boughtToday', () => ({ items: {} as Record<number, number> }));
const boughtOf = record('bought', () => ({ items: {} as Record<number, number> }));

/**
 * An item with a daily limit is measured by today's counter, any other by the counter that is
 * never reset here.
 */
const boughtBefore = (player: Player, id: number): number =>
  (goods[id]!.times_limit_every > 0 ? boughtToday(player) : boughtOf(player)).items[id] ?? 0;

handle(global.getShop, (_request, player) => {
  const pages = new Map<number, ShopValue>();
  for (const { id, purchase_type: type, is_show } of Object.values(goods)) {
    if (!is_show) continue;
    // A page comes into being with its first visible item, so a type whose items are all hidden is
    // left out of the reply.
    const page = pages.get(type) ?? new ShopValue({ type, index: pageOf(type) });
    page.items.push(new ShopItemValue({ id, bnum: boughtBefore(player, id) }));
    pages.set(type, page);
  }
  return { values: [...pages.values()] };
});

handle(global.getBuyShop, ({ id, num }, player) => {
  const row = goods[id] ?? refuse('商品已下架');
  // A limit of 0 means none, so the next one applies: 0 a day and 5 in all gives 5, and 0 for both
  // gives Infinity.
  const limit = row.times_limit_every || row.times_limit || Infinity;
  if (num > MOST) refuse('请求无法读取');
  // With a limit of 5 and 3 already bought, 2 more pass and 3 are refused; nothing is sold in
  // part.
  if (num < 1 || boughtBefore(player, id) + num > limit) refuse('shop_insufficientfrequency');
  if (profileOf(player).vip < row.limit_vip) refuse('VIP等级不足');
  // Room is checked before the price is taken, so a full bag costs nothing.
  needRoom(player, row.purchase_things, num);
  const { step_point, ext_First: firsts } = profileOf(player);
  const isGift = step_point > 0 && firsts[GUIDED_PURCHASE] === 1;
  // The guided purchase makes one piece free, not the whole order: 3 pieces cost as much as 2.
  // Clearing the slot afterwards keeps it to a single time.
  take(player, row.gold_cost, num - Number(isGift));
  if (isGift) firsts[GUIDED_PURCHASE] = 0;
  // Both counters grow whichever one sets the limit, and bnum in the reply already includes this
  // purchase.
  for (const { items } of [boughtToday(player), boughtOf(player)]) items[id] = (items[id] ?? 0) + num;
  countTask(player, task.shop);
  return { bnum: boughtBefore(player, id), values: give(player, row.purchase_things, num) };
});

const FREE = 1;
const PAID = 2;
const FOR_VIPS = 3;
const FREE_EVERY = 4 * 60 * 60;

const silverOf = daily('silver', () => ({ bought: { [PAID]: 0, [FOR_VIPS]: 0 } as Record<number, number> }));
/**
 * Starting at 0, the first free silver is ready at once.
 */
const freeSilverOf = record('freeSilver', () => ({ next: 0 }));
light(Slot.freeSilver, (player) => freeSilverOf(player).next <= now());

/** What each offer brings, what it costs, and the VIP level that it takes. */
const offers = [
  { id: FREE, size: 1000, gold: 0, vip: 0 },
  { id: PAID, size: 5000, gold: 50, vip: 0 },
  { id: FOR_VIPS, size: 20_000, gold: 150, vip: 3 },
];

/**
 * Each player level adds a tenth of the size: at level 10, 1000 becomes 2000. The result may have
 * a fraction, so callers round it down.
 */
const silverIn = (player: Player, size: number): number => size + profileOf(player).level * size * 0.1;

handle(global.getShopSilver, (_request, player) => {
  const wait = Math.max(freeSilverOf(player).next - now(), 0);
  const { bought } = silverOf(player);
  return {
    values: offers.map(({ id, size, gold, vip }) => {
      const state = id === FREE ? wait === 0 : profileOf(player).vip >= vip;
      const ctime = id === FREE ? wait : 0;
      const num = Math.floor(silverIn(player, size));
      return new ShopSilverValue({
        id,
        num,
        gold,
        vip,
        ctime,
        state: Number(state),
        buyNum: bought[id] ?? 0,
      });
    }),
  };
});

handle(global.getBuyShopSilver, ({ id, isAdv }, player) => {
  const offer = offers.find((other) => other.id === id) ?? refuse('请求无法读取');
  const profile = profileOf(player);
  let times = 1;
  if (id === FREE) {
    const free = freeSilverOf(player);
    // The wait is checked before the advert is spent, so coming too early doesn't use one up.
    if (free.next > now()) refuse('还不能领取');
    if (isAdv) spendAdvert(player, advert.silver);
    free.next = now() + FREE_EVERY;
    // The advert doubles the silver, and so does a one in ten chance, which makes 1, 2 or 4 times
    // the amount.
    times = (isAdv ? 2 : 1) * (Math.random() < 0.1 ? 2 : 1);
  } else {
    const { bought } = silverOf(player);
    if (profile.vip < offer.vip) refuse('VIP等级不足');
    // The VIP level's limit holds for each paid offer by itself, since bought is kept by offer id.
    if (bought[id]! >= vipRights[profile.vip]!.Goldcoin_time) refuse('shop_insufficientfrequency');
    take(player, inGold(offer.gold));
    bought[id]! += 1;
  }
  countTask(player, task.silver);
  const values = give(player, inSilver(Math.floor(silverIn(player, offer.size) * times)));
  // Compared with what the advert alone would give: 2 times is a lucky hit without an advert, but
  // not with one.
  return { isCrit: Number(times > (isAdv ? 2 : 1)), values };
});
