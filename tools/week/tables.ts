import type { Goods, Purse } from './Bot';
import type { Day } from './days';

/** Day by day how far a player is. */
export const daysOf = (days: readonly Day[]) =>
  Object.fromEntries(
    days.map(({ day, floors, level, power, enemy, lost, gold, silver, heroes, rounds }, index) => [
      `day ${day}`,
      {
        floors,
        new: floors - (days[index - 1]?.floors ?? 0),
        level,
        power,
        enemy,
        lost,
        gold,
        silver,
        heroes,
        rounds: rounds.join('-'),
      },
    ]),
  );

/** Use goes up and down: it is counted over so many days. */
const USUAL = 3;

/** What has come in and was used lately on an average day, what lies there in the evening, and for how many days that is. */
export function stocksOn(day: number, days: readonly Day[]) {
  const lately = days.filter((one) => one.day <= day && one.day > day - USUAL);
  const left = lately.at(-1)?.left ?? {};
  const averageOf = (kind: 'income' | 'used', name: string): number =>
    Math.round(lately.reduce((sum, one) => sum + (one[kind][name] ?? 0), 0) / lately.length);
  const names = new Set<string>(lately.flatMap(({ income, used }) => [income, used].flatMap(Object.keys)));
  return Object.fromEntries(
    [...names].map((name) => {
      const [income, used] = [averageOf('income', name), averageOf('used', name)];
      const lasts = (left[name] ?? 0) / Math.max(used, 1);
      return [name, { income, used, left: left[name] ?? 0, lasts: Math.round(lasts * 10) / 10 }];
    }),
  );
}

/** Days on which the stocks are told. */
const told = [3, 7, 14];

/** Of everything the longest that any of these players could live on it; what lasts longest comes first. */
export function stocksOf(lives: readonly (readonly Day[])[]) {
  const rows: Record<string, Goods> = {};
  for (const day of told)
    for (const stocks of lives.map((days) => stocksOn(day, days)))
      for (const [name, stock] of Object.entries(stocks)) {
        const row = (rows[name] ??= {});
        if (stock.lasts < (row[`days ${day}`] ?? 0)) continue;
        Object.assign(row, {
          [`income ${day}`]: stock.income,
          [`used ${day}`]: stock.used,
          [`left ${day}`]: stock.left,
          [`days ${day}`]: stock.lasts,
        });
      }
  const longest = ([, row]: [string, Goods]): number =>
    Math.max(...told.map((day) => row[`days ${day}`] ?? 0));
  return Object.fromEntries(Object.entries(rows).toSorted((one, other) => longest(other) - longest(one)));
}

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
