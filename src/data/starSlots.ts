/** What a place for material can ask for besides heroes of one side, whose number it names. */
export const COPIES = -2;
export const ANYBODY = -1;

const GRADES = [3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;
/** Of these grades heroes of the same side are asked for. */
const SIDED: readonly number[] = [4, 5, 6];
const MOST = 4;

interface StarRow extends Partial<Record<`cost${(typeof GRADES)[number]}`, number>> {
  own_star: number;
  own_num: number;
}

export interface StarSlot {
  kind: number;
  star: number;
  count: number;
}

/** The heroes that a star takes when it is not paid with copies alone; each kind has a place of its own. */
export function starSlots(row: StarRow, side: number): StarSlot[] {
  const slots = [
    { kind: COPIES, star: row.own_star, count: row.own_num },
    ...GRADES.map((star) => ({
      kind: SIDED.includes(star) ? side : ANYBODY,
      star,
      count: row[`cost${star}`] ?? 0,
    })),
  ];
  return slots.filter(({ count }) => count > 0).slice(0, MOST);
}
