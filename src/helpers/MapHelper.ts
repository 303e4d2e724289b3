import type { MapMarkerData } from '#data/markers';
import { GameConfig } from '#managers/GameConfig';
import { Mathf } from './Mathf';

type Place = [latitude: number, longitude: number];

/** Markers without a place of their own stand at most this many steps away from the player. */
const MapNearRange = 100;
/** Markers keep this many metres from the player, since they would hide each other. */
const TOO_NEAR = 20;
const FURTHEST_MOVE = 160;
const LATITUDE_STEP = 0.00001;

/** Where the world map puts its markers. */
export const MapHelper = {
  MapNearRange,

  /** The place in a text "latitude,longitude", moved out of the player's way; an empty text gives one nearby. */
  getLatLngWithStr(text: string): Place {
    const { lat = 0, lng = 0 } = GameConfig.geoLocationPos ?? {};
    if (!text) return moved([lat, lng], nearby(), nearby());
    const [latitude = 0, longitude = 0] = text.split(',').map(Number);
    if (Mathf.GetDistance(latitude, longitude, lat, lng) >= TOO_NEAR) return [latitude, longitude];
    return moved([latitude, longitude], Mathf.randRange(1, FURTHEST_MOVE), Mathf.randRange(1, FURTHEST_MOVE));
  },

  getMarkerDataPid: ({ info }: MapMarkerData): number | undefined => info?.pid,

  /** Markers tell of no drops and of no reductions. */
  getWorldDrop: (_type: number, _number = 0): string => '',
  getReduceStr: (_from: unknown, _to: unknown): string => '',
};

const nearby = (): number => MapNearRange - Mathf.randRange(1, 2 * MapNearRange - 1);

/** Steps to the north are parts of a degree, steps to the east are metres. */
function moved([latitude, longitude]: Place, north: number, east: number): Place {
  const to = latitude + north * LATITUDE_STEP;
  return [to, longitude + east / Mathf.LngDistancePerDegress(to)];
}
