/*
 * Sells packages for real money in which the player picks part of the contents. The choice comes
 * first: it is checked and stored, and the reply names the charge to pay. When the payment
 * arrives, the stored choice is added to the fixed rewards and forgotten. The sale counts
 * purchases per week, and both steps consult it.
 */
import {
  advancePill,
  amount,
  breakthroughPill,
  growthPill,
  inGold,
  inSilver,
  inSouls,
  list,
  masterOrder,
  recruitOrder,
  refiningStone,
} from '#content/items';
import charges from '#content/tables/JsonCharge';
import { puList } from '#data/addresses/puList';
import { ResourceValue } from '#data/messages/common';
import { AccOptionalGear } from '#data/messages/modules/puList';
import { addActivity, category, leftOf } from '../activities';
import { amountsOf } from '../amounts';
import { everyDays } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { record } from '../core/state';
import { limitedSale, sellForMoney } from '../sales';

const ACTIVITY = 1079;
const WEEK = 7;

interface Gear {
  name: string;
  /** The row of JsonCharge that it is paid with. */
  charge: number;
  /**
   * How many a player can buy in a week.
   */
  most: number;
  /** Always in it. */
  rewards: string;
  /** What the player chooses from, by the numbers of the choice, and how many of them. */
  options: Readonly<Record<number, string>>;
  /**
   * The exact number to choose; fewer are refused just as more are.
   */
  slots: number;
}

/**
 * Every gear offers the same eight choices in different amounts. A scale of 4 makes 12 of
 * recruitOrder and 240,000 silver. Number 8 is halved and rounded up, so that a scale of 1 still
 * gives 1.
 */
const optionsFor = (scale: number): Gear['options'] => ({
  1: amount('item', recruitOrder, 3 * scale),
  2: amount('item', advancePill, 10 * scale),
  3: amount('item', growthPill, 5 * scale),
  4: amount('item', refiningStone, 20 * scale),
  5: inSilver(60_000 * scale),
  6: inSouls(4000 * scale),
  7: amount('item', masterOrder, scale),
  8: amount('item', breakthroughPill, Math.ceil(scale / 2)),
});

/**
 * The keys are the numbers that payments and choices name a gear by. The names state a price,
 * while the amount asked for comes from the row of JsonCharge.
 */
const gears: Record<number, Gear> = {
  107901: { name: '6元自选', charge: 11, most: 3, rewards: inGold(60), options: optionsFor(1), slots: 1 },
  107902: { name: '30元自选', charge: 12, most: 2, rewards: inGold(300), options: optionsFor(4), slots: 2 },
  107903: { name: '98元自选', charge: 14, most: 1, rewards: inGold(980), options: optionsFor(10), slots: 3 },
};

/** What each player has chosen for a gear, until it is paid. */
const chosenBy = record('optionalGifts', () => ({ rewards: {} as Record<number, string> }));

const sale = limitedSale('optionalGiftSales', gears, everyDays(WEEK));
sellForMoney(ACTIVITY, gears, (player, id) => {
  const { rewards: chosen } = chosenBy(player);
  const choice = chosen[id];
  // Checked before the sale is counted, so a payment without a choice uses up none of the weekly
  // limit.
  if (choice === undefined) return refuse('puList_wxz');
  const { rewards } = sale.sell(player, id);
  // Removed only after the sale went through: if that throws, the choice remains. The next
  // purchase of the same gear needs a new one.
  delete chosen[id];
  return list(rewards, choice);
});

/**
 * Shows the first amount alone. That is enough as long as each fixed reward and each option is a
 * single amount; of a longer list the rest would not be seen.
 */
const valueOf = (rewards: string, ctype = ''): ResourceValue =>
  new ResourceValue({ ...amountsOf(rewards)[0]!, ctype });

addActivity({ activityId: ACTIVITY, name: '自选礼包', type: category.packages, days: WEEK });
handle(puList.GiftOptional, (_request, player) => ({
  name: '自选礼包',
  desc: '想要什么，就选什么',
  endTime: leftOf(WEEK),
  optionalGear: sale.rows(player).map(
    ({ id: gearId, name: gearName, slots: gearNum, most: limitBuyNum, bought: buyNum, rewards, options }) =>
      new AccOptionalGear({
        gearId,
        gearName,
        gearNum,
        limitBuyNum,
        buyNum,
        fixRew: valueOf(rewards),
        optionalRew: Object.entries(options).map(([ctype, option]) => valueOf(option, ctype)),
      }),
  ),
}));
handle(puList.GiftOptionalSelect, ({ gearId, ctypes = '' }, player) => {
  const gear = gears[gearId];
  // Covers an unknown gear as well as one whose weekly limit is reached, so nobody is sent to pay
  // for it.
  if (!gear || !sale.leftOf(player, gearId)) return refuse('common_buynumlimit');
  // The Set drops repeated numbers: "2,2" for a gear with two slots leaves one choice and is
  // refused below.
  const choice = [...new Set(ctypes.split(','))].map((ctype) => gear.options[Number(ctype)]);
  // An unknown number has become undefined by now, and one of them spoils the whole choice.
  if (choice.length !== gear.slots || choice.includes(undefined)) return refuse('puList_wxz');
  // Choosing again before paying replaces the earlier choice. The parts are joined into one reward
  // string, which the payment hands out as it is.
  chosenBy(player).rewards[gearId] = choice.join('|');
  const { price } = charges[gear.charge]!;
  return { chargeId: String(gear.charge), chargeMoney: price };
});
