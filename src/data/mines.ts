/** Which mine: its region, 1 to 3, the page there and the place on it, both counted from 1. */
export interface Spot {
  regionId: number;
  pageId: number;
  pagePos: number;
}

/** What a mine brings of one thing, in so many seconds; then it brings no more. */
export interface Yield {
  bid: number;
  id: number;
  num: number;
  seconds: number;
}

/** Tables name the gold of a mine before its silver, but the time for silver first. */
export function yieldsOf(output: string, outputTime: string): [gold: Yield, silver: Yield] {
  const times = outputTime.split('|').map(Number).toReversed();
  const [gold, silver] = output.split('|').map((part, index) => {
    const [bid = 0, id = 0, num = 0] = part.split(',').map(Number);
    return { bid, id, num, seconds: times[index]! };
  });
  return [gold!, silver!];
}

/** What it has brought by then, not rounded. */
export const earned = ({ num, seconds }: Yield, held: number): number =>
  (num * Math.min(held, seconds)) / seconds;

/** Which part of their strength who has held a mine for so long has lost. */
export const lossAfter = (
  rows: Readonly<Record<string, { hold_time: number; loss: number }>>,
  held: number,
): number => Object.values(rows).findLast(({ hold_time }) => hold_time < held)?.loss ?? 0;

/** What another attack costs: a price of JsonConsumeItem, and so much more gold for each that was bought today. */
export const attackForSale = { price: 7013, rise: 100 } as const;
