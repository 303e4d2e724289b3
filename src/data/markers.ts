import type { EventValue } from './messages/map';

/** A place in the real world. */
export class LocationData {
  lat = Number.NaN;
  lng = Number.NaN;
  /** A list of area codes from country to district; the next three hold its parts. */
  adCode?: string;
  adDesc?: string;
  adCode1?: string;
  adCode2?: string;
  adCode3?: string;
}

/** A marker of the world map, as the server tells of it. */
export class MapMarkerData {
  info?: EventValue;
}
