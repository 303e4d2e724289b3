import type { EventValue } from '#data/messages/map';

export type Place = readonly [latitude: number, longitude: number];

/** A map that a node shows: the game's own, or that of an outside service. */
export interface MapHost {
  /** Where the player is, in the middle of the map. */
  centre(place: Place): void;
  /** Draws a marker, also in place of what stood there for it before. */
  put(marker: EventValue, place: Place): void;
  remove(id: number): void;
}
