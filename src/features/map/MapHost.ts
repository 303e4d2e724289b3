import type { EventValue } from '#data/messages/map';

export type Place = readonly [latitude: number, longitude: number];

/** A map that a node shows: the game's own, or one from outside. */
export interface MapHost {
  /** Where the player is, in the middle of the map. */
  centre(place: Place): void;
  /** Draws a marker, also in place of what stood there for it before. */
  put(marker: EventValue, place: Place): void;
  remove(id: number): void;
}

/** The player has tapped a marker or, on a map with windows of its own, one of the buttons there. */
export type Touched = (marker: EventValue, button?: 'fight' | 'trade') => void;

/** Without an outside map after so many milliseconds, the player has the game's own. */
export const PATIENCE = 10_000;
