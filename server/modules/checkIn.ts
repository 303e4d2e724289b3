import { amount, inGold } from '#content/items';
import { checkIn } from '#data/addresses/checkIn';
import { SignNormalValue } from '#data/messages/modules/checkIn';
import { Slot } from '#data/Slot';
import { advert, spendAdvert } from '../adverts';
import { priceAt } from '../amounts';
import { dayFrom, midnight } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import { type Player, record } from '../core/state';
import { give, take } from '../rewards';

const DAYS = 30;
const DAY = 24 * 3600;
/** Missed days that cost nothing, in each calendar. */
const FREE = 2;
const PRICE = 7003;

/** What a day brings, by its place in the week; every seventh is a feast. */
const week = [
  '9,99901,20000',
  amount('item', 12074, 2),
  inGold(30),
  '9,99901,50000',
  amount('item', 12082),
  inGold(50),
  amount('item', 12130),
] as const;
const rewardsOf = (day: number): string => week[(day - 1) % week.length]!;

const State = { future: 0, today: 1, missed: 2, signed: 3, again: 4 } as const;
const Mode = { sign: 0, makeUp: 1, makeUpAll: 2, advert: 3 } as const;

interface Calendar {
  start: number;
  signed: number[];
  /** Missed days that cost nothing. */
  free: number;
  /** Of these, which cards have brought. They are used up last, and go on into the next calendar. */
  saved: number;
  again: number;
}

function fresh({ records }: Player): Calendar {
  const { free = 0, saved = Math.max(0, free - FREE) } = (records['checkIn'] ?? {}) as Partial<Calendar>;
  return { start: midnight(), signed: [], free: FREE + saved, saved, again: 0 };
}

/** A calendar begins with the first day on which the player sees it, and the next one when it has ended. */
const kept = record('checkIn', fresh);

const todayOf = ({ start }: Calendar): number => dayFrom(start);

function calendarOf(player: Player): Calendar {
  const calendar = kept(player);
  if (todayOf(calendar) > DAYS) Object.assign(calendar, fresh(player));
  return calendar;
}

/** The player has missed so many days before the first one on which they sign. */
export function missDays(player: Player, days: number): void {
  calendarOf(player).start -= days * DAY;
}

/** So many more missed days cost nothing. */
export function addFreeDays(player: Player, count: number): void {
  const calendar = calendarOf(player);
  calendar.free += count;
  calendar.saved += count;
}

function stateOf(calendar: Calendar, day: number): number {
  const today = todayOf(calendar);
  if (calendar.signed.includes(day))
    return day === today && calendar.again !== day ? State.again : State.signed;
  return day > today ? State.future : day === today ? State.today : State.missed;
}

const days = Array.from({ length: DAYS }, (_, index) => index + 1);

light(Slot.checkIn, (player) => {
  const calendar = calendarOf(player);
  return stateOf(calendar, todayOf(calendar)) === State.today;
});

handle(checkIn.checkIn, (_request, player) => {
  const calendar = calendarOf(player);
  return {
    values: days.map(
      (id) => new SignNormalValue({ id, state: stateOf(calendar, id), rewards: rewardsOf(id) }),
    ),
    passcheckFreeNum: calendar.free,
  };
});

/** The day's state in which each way to sign is possible. */
const needed: Partial<Record<number, number>> = {
  [Mode.sign]: State.today,
  [Mode.makeUp]: State.missed,
  [Mode.makeUpAll]: State.missed,
  [Mode.advert]: State.again,
};

handle(checkIn.signNorma, ({ day, isPatch }, player) => {
  const calendar = calendarOf(player);
  if (!days.includes(day) || stateOf(calendar, day) !== needed[isPatch]) refuse('没有可领取的奖励');
  const signed =
    isPatch === Mode.makeUpAll ? days.filter((id) => stateOf(calendar, id) === State.missed) : [day];
  if (isPatch === Mode.advert) spendAdvert(player, advert.checkIn);
  if (isPatch === Mode.makeUp || isPatch === Mode.makeUpAll)
    take(player, priceAt(PRICE), Math.max(0, signed.length - calendar.free));
  // Signing in time uses up a free day, too.
  calendar.free = Math.max(0, calendar.free - signed.length);
  calendar.saved = Math.min(calendar.saved, calendar.free);
  if (isPatch === Mode.advert) calendar.again = day;
  else calendar.signed.push(...signed);
  return { values: signed.flatMap((id) => give(player, rewardsOf(id))) };
});
