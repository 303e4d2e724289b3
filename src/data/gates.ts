/** What opens a card of a hall: the server's day, then a level or, where none is named, floors that the player has passed. */
interface Gate {
  open_day: number;
  open_point: number;
  open_floor: number;
}

/** Why a player can't enter yet, as the key of a text. */
export function refusalAt(
  { open_day, open_point, open_floor }: Gate,
  day: number,
  level: number,
  floors: number,
) {
  if (day < open_day) return 'play_notday';
  if (open_point > 0) return level < open_point ? 'play_notlevel' : undefined;
  return floors < open_floor ? 'play_notthrough' : undefined;
}
