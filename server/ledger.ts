/*
 * Keeps a recent history of each player's payments and spendings, and adds up what lies between a
 * given moment and now. Noting a new entry also drops the outdated ones. Reading goes through the
 * same time filter but changes nothing.
 */
import { now, REMEMBERED, today } from './core/clock';
import { type Player, record } from './core/state';

const DAY = 24 * 3600;
/** No activity looks further back. */
const KEPT = REMEMBERED * DAY;

/** What each player has paid and spent lately. */
const ledgerOf = record('ledger', () => ({
  payments: [] as { time: number; yuan: number }[],
  spending: [] as { day: string; time: number; gold: number }[],
}));

/**
 * Both ends count. Entries later than now are left out too, as can happen once the clock is set
 * back.
 */
const since = <Entry extends { time: number }>(entries: readonly Entry[], start: number): Entry[] =>
  entries.filter(({ time }) => time >= start && time <= now());
const sum = (numbers: readonly number[]): number => numbers.reduce((all, one) => all + one, 0);

export function notePayment(player: Player, yuan: number): void {
  const ledger = ledgerOf(player);
  ledger.payments = [...since(ledger.payments, now() - KEPT), { time: now(), yuan }];
}

export function noteSpending(player: Player, gold: number): void {
  const ledger = ledgerOf(player);
  const last = ledger.spending.at(-1);
  // Spendings of one day share an entry with the time of the first: 30 gold at 9:00 and 20 at
  // 15:00 become 50 at 9:00. A start at noon would miss all 50, so it must be a midnight.
  if (last?.day === today()) last.gold += gold;
  else ledger.spending = [...since(ledger.spending, now() - KEPT), { day: today(), time: now(), gold }];
}

/** Each payment since then, in yuan. */
export const paymentsSince = (player: Player, start: number): { time: number; yuan: number }[] =>
  since(ledgerOf(player).payments, start);
export const paidSince = (player: Player, start: number): number =>
  sum(paymentsSince(player, start).map(({ yuan }) => yuan));

/** The gold spent since that midnight. */
export const spentSince = (player: Player, start: number): number =>
  sum(since(ledgerOf(player).spending, start).map(({ gold }) => gold));
