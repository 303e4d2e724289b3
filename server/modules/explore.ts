/*
 * Runs the levies: tries that refill with time and are spent for silver and, with luck, an item.
 * Levying, buying cards and using cards are separate steps: a bought card goes to the player's
 * belongings and adds levies only once it is used. The limits on stock and purchases come from the
 * player's VIP row, and each reply is read from the stores after the change, so it shows what is
 * left.
 */
import { amount, inSilver, recruitOrder } from '#content/items';
import vips from '#content/tables/JsonVip';
import { explore } from '#data/addresses/explore';
import { ALL_AT_ONCE_VIP, card, LEVY_TIME } from '#data/levies';
import { ResourceType } from '#data/ResourceType';
import { Slot } from '#data/Slot';
import { amountsOf, priceAt } from '../amounts';
import { daily } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import type { Player } from '../core/state';
import { requireOpen } from '../gates';
import { refills } from '../refills';
import { give, merged, take } from '../rewards';
import { countTask, task } from '../tasks';

/** Its row in JsonOpenConditions. */
const OPENING = 107;
/** One levy in so many brings twice the silver, and one in so many finds something else. */
const LUCK = 5;
const FIND = 10;

/**
 * A VIP level without a row of its own gets the rights of row 0.
 */
const rightsOf = (player: Player) => vips[profileOf(player).vip] ?? vips[0]!;
const mostOf = (player: Player): number => rightsOf(player).explore_max;

const levies = refills('levies', { every: LEVY_TIME, most: mostOf });
const bought = daily('levyCards', () => ({ cards: 0 }));

light(Slot.exploration, (player) => levies.left(player));

const leftOf = (player: Player) => ({ cnum: levies.left(player), ctime: levies.wait(player) });

const price = priceAt(card.price);
const offerOf = (player: Player) => ({
  buyNum: Math.max(0, rightsOf(player).tansuo_time - bought(player).cards),
  buyGold: amountsOf(price)[0]!.num,
});

handle(explore.explore, (_request, player) => ({ ...leftOf(player), ...offerOf(player) }));

handle(explore.explorebutton, ({ isOne }, player) => {
  requireOpen(player, OPENING);
  const isAll = isOne === 1;
  if (isAll && profileOf(player).vip < ALL_AT_ONCE_VIP) refuse('VIP等级不足');
  // At least 1, so that an empty stock still asks `spend` for one levy instead of for none.
  const count = isAll ? Math.max(1, levies.left(player)) : 1;
  levies.spend(player, count, 'explore_tscsxhw');
  countTask(player, task.levy, count);

  // One roll from 0 to 49 settles both kinds of luck: the 10 multiples of 5 double the silver, the
  // 5 values that end in 1 bring a find. No value does both.
  const luck = Array.from({ length: count }, () => Math.floor(Math.random() * LUCK * FIND));
  const cirt = luck.filter((value) => value % LUCK === 0).length;
  const finds = luck.filter((value) => value % FIND === 1).length;
  // At level 10 a levy is worth 700, so three levies with one lucky roll bring 700 * 4 = 2800.
  const silver = (300 + profileOf(player).level * 40) * (count + cirt);
  const values = give(
    player,
    merged(amountsOf([inSilver(silver), amount('item', recruitOrder, finds)].join('|'))),
  );
  return { ...leftOf(player), cirt, values };
});

handle(explore.buyexplore, ({ num }, player) => {
  if (num < 1 || num > offerOf(player).buyNum) refuse('explore_tskpgmwb');
  take(player, price, num);
  bought(player).cards += num;
  give(player, [{ bid: ResourceType.DirectBid, id: card.item, num }]);
  return offerOf(player);
});

handle(explore.usecard, ({ num }, player) => {
  // Rounded up, so the last card may hold more than is missing: with 7 levies missing and 5 to a
  // card, 2 cards are accepted. A full stock needs 0, which refuses any number.
  const needed = Math.ceil((mostOf(player) - levies.left(player)) / card.levies);
  if (num < 1 || num > needed) refuse('explore_tscsmz');
  take(player, [{ bid: ResourceType.DirectBid, id: card.item, num }]);
  levies.add(player, num * card.levies);
  return leftOf(player);
});
