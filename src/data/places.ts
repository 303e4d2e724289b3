/** The first and the last of the places that a table names as "4", "4,10" or "4~10". */
function endsOf(places: string): readonly [first: number, last: number] {
  const [first = NaN, last = first] = places.split(/[,~]/).map(Number);
  return [first, last];
}

/** The same to be read: "4-10". Words stay as they are. */
export const placesText = (places: string): string => places.replace(/[,~]/, '-');

/** The row for a place among rows of rewards; of those that overlap, the last one counts. */
export const rowAt = <Row>(
  rows: readonly Row[],
  place: number,
  placesOf: (row: Row) => string,
): Row | undefined =>
  rows.findLast((row) => {
    const [first, last] = endsOf(placesOf(row));
    return place >= first && place <= last;
  });
