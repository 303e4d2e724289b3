/*
 * Sells the goods of the guild shop from two limited sales, one that counts purchases by the day
 * and one that counts them for good. The same test, isDaily, sorts the rows at the start and finds
 * the sale when somebody buys, so both must agree.
 */
import goods from '#content/tables/JsonFamilyShop';
import { unionJoin } from '#data/addresses/unionJoin';
import { FamilyShop } from '#data/messages/modules/unionJoin';
import { daily } from '../core/clock';
import { handle } from '../core/handlers';
import { membership } from '../guild/guilds';
import { limitedSale } from '../sales';

/**
 * A lasting limit wins: limits of 0 and 3 allow three a day, 5 and 3 allow five in all, and 0 and
 * 0 any number.
 */
const isDaily = ({ times_limit, times_limit_every }: (typeof goods)[number]): boolean =>
  times_limit === 0 && times_limit_every > 0;

const offersOf = (rows: readonly (typeof goods)[number][]) =>
  Object.fromEntries(
    rows.map(({ id, purchase_things, gold_cost, times_limit, times_limit_every }) => [
      id,
      { rewards: purchase_things, price: gold_cost, most: times_limit || times_limit_every || Infinity },
    ]),
  );

const all = Object.values(goods);
const today = limitedSale('guildShopToday', offersOf(all.filter(isDaily)), daily);
const ever = limitedSale('guildShop', offersOf(all.filter((row) => !isDaily(row))));

handle(unionJoin.familyShopInfoReq, (_request, player) => {
  membership(player);
  const rows = [
    ...today.rows(player).map(({ id, bought }) => ({ commodityId: id, todayBuyNum: bought })),
    ...ever.rows(player).map(({ id, bought }) => ({ commodityId: id, totalBuyNum: bought })),
  ];
  return {
    familyShop: rows
      .toSorted((one, other) => one.commodityId - other.commodityId)
      .map((row) => new FamilyShop(row)),
  };
});

handle(unionJoin.familyShopBuyReq, ({ commodityId }, player) => {
  membership(player);
  const row = goods[commodityId];
  // An id without a row goes to the lasting sale, whose buy has to deal with it.
  const sale = row && isDaily(row) ? today : ever;
  return { values: sale.buy(player, commodityId, ({ price }) => price) };
});
