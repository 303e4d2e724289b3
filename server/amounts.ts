import prices from '#content/tables/JsonConsumeItem';

export interface Amount {
  /** The kind, by its number in `ResourceType`. */
  bid: number;
  id: number;
  num: number;
}

/** "kind,id,count|kind,id,count", as tables write rewards and prices, or the same as records. */
export type Amounts = string | readonly Amount[];

export function amountsOf(what: Amounts, times = 1): Amount[] {
  const amounts = typeof what === 'string' ? what.split('|').filter(Boolean).map(readAmount) : what;
  return amounts.map(({ bid, id, num }) => ({ bid, id, num: Math.floor(num * times) }));
}

/** A price that belongs to no shop, by its row in JsonConsumeItem. */
export const priceAt = (row: number): string => prices[row]!.info;

/** The other way round, for messages that carry rewards as text. */
export const textOf = (amounts: readonly Amount[]): string =>
  amounts.map(({ bid, id, num }) => `${bid},${id},${num}`).join('|');

function readAmount(text: string): Amount {
  const [bid = 0, id = 0, num = 0] = text.split(',').map(Number);
  return { bid, id, num };
}
