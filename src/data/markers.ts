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

/** A marker of the world map: what the server says of it, and what the map has drawn for it. */
export class MapMarkerData {
  info?: EventValue;
  marker?: unknown;
}

/** How a kind of marker looks. */
export class MarkerStyleData {
  id = 0;
  name?: string;
  txt?: string;
  img?: string;
  border?: string;
  color?: readonly number[];
  style?: Readonly<Record<string, string | number>>;
  info?: EventValue;
  colorStr?: string;
}

/** What the web map has drawn for one marker. */
export class LocalMapMarkerData {
  text?: unknown;
  text2?: unknown;
  poBgIcon?: unknown;
  iconBorder?: unknown;
  icon?: unknown;
  info?: EventValue;
}
