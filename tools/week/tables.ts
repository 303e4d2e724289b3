import type { Purse } from './Bot';
import type { Day } from './days';

/** Day by day how far a player is. */
export const daysOf = (days: readonly Day[]) =>
  Object.fromEntries(
    days.map(({ day, floors, rounds: [middle, longest], accounts: _accounts, ...rest }, index) => [
      `day ${day}`,
      { floors, new: floors - (days[index - 1]?.floors ?? 0), ...rest, rounds: `${middle}-${longest}` },
    ]),
  );

/** Shares of it are printed for the beginning and for later. */
const spans: readonly [name: string, from: number, to: number][] = [
  ['1', 1, 1],
  ['2-7', 2, 7],
  ['8-14', 8, 14],
];
const kinds = ['gold', 'silver', 'souls', 'heroes'] as const satisfies (keyof Purse)[];

/** What each feature gives on an average day, the richest first; features that only take come last. */
export function accountsOf(lives: readonly (readonly Day[])[]) {
  const days = lives.flat();
  const sources = [...new Set(days.flatMap(({ accounts }) => Object.keys(accounts)))];
  const averageOf = (source: string, kind: keyof Purse, from: number, to: number): number => {
    const fitting = days.filter(({ day }) => day >= from && day <= to);
    const sum = fitting.reduce((total, { accounts }) => total + (accounts[source]?.[kind] ?? 0), 0);
    return Math.round(sum / Math.max(fitting.length, 1));
  };
  const rows = sources.map((source): [string, Record<string, number>] => [
    source,
    Object.fromEntries(
      kinds.flatMap((kind) =>
        spans.map(([name, from, to]) => [`${kind} ${name}`, averageOf(source, kind, from, to)]),
      ),
    ),
  ]);
  const worth = ([, row]: (typeof rows)[number]): number => row['silver 2-7']! + 500 * row['gold 2-7']!;
  return Object.fromEntries(
    rows
      .filter(([, row]) => Object.values(row).some((value) => value !== 0))
      .toSorted((one, other) => worth(other) - worth(one)),
  );
}
