/**
 * The places of a bracket: the match and the side in it. The winners of 1 and 2 meet in 5, those of 3 and 4 in 6, and those of
 * both in 7; whoever wins that stands in 8_1.
 */
export const slots = [
  ...(['1_1', '1_2', '2_1', '2_2', '3_1', '3_2', '4_1', '4_2'] as const),
  ...(['5_1', '5_2', '6_1', '6_2', '7_1', '7_2', '8_1'] as const),
] as const;
export type Slot = (typeof slots)[number];

/** From each of these a line leads on. */
export const ways = slots.slice(0, -1) as Exclude<Slot, '8_1'>[];

/** Where the winner of a match goes on. */
export const next: Readonly<Record<number, Slot>> = {
  1: '5_1',
  2: '5_2',
  3: '6_1',
  4: '6_2',
  5: '7_1',
  6: '7_2',
  7: '8_1',
};

const TOP = 130;
const PITCH = 51;
const HEIGHT = 47;
const LINE = 16;
const WIDTH = 584;

/** The rounds stand in columns, with or without one for the winner of all. */
const columnsOf = (widths: readonly number[]) =>
  widths.map((width, index) => ({
    width,
    x: widths.slice(0, index).reduce((sum, before) => sum + before + LINE, 0),
  }));
const threeRounds = columnsOf([150, 140, 130, 116]);
const twoRounds = columnsOf([184, 184, 184, WIDTH]);
export const columns = (hasFinal: boolean) => (hasFinal ? threeRounds : twoRounds);

const firstOf = [0, 8, 12, 14] as const;
const columnOf = (index: number): number => firstOf.findLastIndex((first) => index >= first);

/** Each stands in the middle between the two from which its player comes. */
const middleOf = (slot: Slot): number => {
  const index = slots.indexOf(slot);
  const column = columnOf(index);
  const step = 2 ** column;
  return TOP + HEIGHT / 2 + PITCH * ((index - firstOf[column]!) * step + (step - 1) / 2);
};

export const placeOf = (slot: Slot, hasFinal: boolean) => ({
  ...columns(hasFinal)[columnOf(slots.indexOf(slot))]!,
  y: middleOf(slot) - HEIGHT / 2,
  height: HEIGHT,
});

/** The line to the next place: that of the first side leads down, the other one up. */
export function lineOf(slot: Slot, hasFinal: boolean) {
  const { x, width } = placeOf(slot, hasFinal);
  const [from, to] = [middleOf(slot), middleOf(next[Number(slot[0])]!)];
  const down = Math.sign(to - from);
  return { x: x + width, width: LINE, y: from - down, height: Math.abs(to - from) + 2, scaleY: down };
}
