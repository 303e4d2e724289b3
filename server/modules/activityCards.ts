import charges from '#content/tables/JsonCharge';
import gifts from '#content/tables/JsonGifts';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import { addActivity, category } from '../activities';
import { daily, midnight, period } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf, pushValues } from '../core/profile';
import { type Player, record } from '../core/state';
import { sellers } from '../purchases';
import { give } from '../rewards';

const DAY = 24 * 3600;

/** By the number that claims name them by: the month's, the one for good, and the week's. */
const cards = [
  { charge: 7, params: 0, days: 30, bonus: 10, now: 20002, daily: 20005 },
  { charge: 8, params: 6001, days: Infinity, bonus: 30, now: 20003, daily: 20006 },
  { charge: 9, params: 6003, days: 7, bonus: 0, now: 20004, daily: 20007 },
] as const;

/** The midnight at which each card ends; 0 for what was never bought, and nothing for what never ends. */
const cardsOf = record('cards', () => ({ until: [0, 0, 0] as (number | null)[] }));
const claimsOf = daily('cardClaims', () => ({ claimed: [] as number[] }));

/** How many days a card still counts, today among them. */
function daysOf(player: Player, card: number): number {
  const until = cardsOf(player).until[card];
  if (until === null) return Infinity;
  return Math.max(0, Math.round(((until ?? 0) - midnight()) / DAY));
}
const stateOf = (player: Player, card: number): number =>
  daysOf(player, card) === 0
    ? ClaimState.open
    : claimsOf(player).claimed.includes(card)
      ? ClaimState.claimed
      : ClaimState.claimable;

/** Cards raise what the idle fight teaches, for as long as they last; counted anew whenever the player comes. */
export function countBonus(player: Player): void {
  const running = cards.filter((_, card) => daysOf(player, card) > 0);
  profileOf(player).mcard = running.reduce((sum, { bonus }) => sum + bonus, 0);
}

sellers.push((player, { params, product }) => {
  const card = cards.findIndex((one) => one.params === params && charges[one.charge]!.charge_id === product);
  if (card < 0) return undefined;
  const left = daysOf(player, card);
  if (left === Infinity) refuse('puList_ygm');
  const { days, now } = cards[card]!;
  cardsOf(player).until[card] = days === Infinity ? null : midnight() + (left + days) * DAY;
  countBonus(player);
  return gifts[now]!.drop_fix;
});

addActivity({
  activityId: 1016,
  name: '特权月卡',
  type: category.plans,
  red: (player) => cards.some((_, card) => stateOf(player, card) === ClaimState.claimable),
  ends: () => period(1).end,
  close(player) {
    const waiting = cards.filter((_, card) => stateOf(player, card) === ClaimState.claimable);
    claimsOf(player).claimed.push(...waiting.map((card) => cards.indexOf(card)));
    const rewards = waiting.map(({ daily: gift }) => gifts[gift]!.drop_fix).join('|');
    return [{ rewards, text: '特权卡此前每日的奖励尚未领取，现已送达，请查收。' }];
  },
});
handle(puList.accMonthCard, (_request, player) => {
  // One may have ended since the player came.
  countBonus(player);
  pushValues(player, 'mcard');
  const [month, forever, week] = cards;
  return {
    mcardPayId: String(month.charge),
    mcardExp: month.bonus,
    mcardState: stateOf(player, 0),
    mcardDay: daysOf(player, 0),
    gcardPayId: String(forever.charge),
    gcardExp: forever.bonus,
    gcardState: stateOf(player, 1),
    wcardPayId: String(week.charge),
    wcardExp: week.bonus,
    wcardState: stateOf(player, 2),
    wcardDay: daysOf(player, 2),
  };
});
handle(puList.accMonthCardGet, ({ type }, player) => {
  if (!cards[type] || stateOf(player, type) !== ClaimState.claimable) refuse('没有可领取的奖励');
  claimsOf(player).claimed.push(type);
  return { values: give(player, gifts[cards[type]!.daily]!.drop_fix) };
});
