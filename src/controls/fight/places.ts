const ROWS = 3;

/** Pixels from the middle of the field, and between columns and rows. */
export const lineUp = {
  own: { x: -180, y: 20 },
  enemy: { x: 60, y: 20 },
  across: 130,
  down: 80,
} as const;

/** The upper left corner of a hero's card, by the hero's place in the line-up; the column that faces the enemy comes first. */
export function placeIn(side: number, upPos: number): { x: number; y: number } {
  const place = Math.max(upPos, 1) - 1;
  const column = Math.floor(place / ROWS);
  const { x, y } = side === 1 ? lineUp.own : lineUp.enemy;
  return { x: x + lineUp.across * column * (side === 1 ? -1 : 1), y: y + lineUp.down * (place % ROWS) };
}

/** How far down a side goes that would fill only the upper rows. */
export function toTheMiddle(fighters: readonly { upPos: number }[]): number {
  const rows = fighters.map(({ upPos }) => placeIn(1, upPos).y);
  return rows.length ? lineUp.own.y + lineUp.down - (Math.min(...rows) + Math.max(...rows)) / 2 : 0;
}
