/*
 * Holds what is known of the world map: markers lie in the shared `store` by map level and then
 * id, while replies about other towns stay in a map of this module. A town's record stays until
 * another for the same player and type replaces it, and the siege counters are written into all
 * the stored towns at once.
 */
import type { MapMarkerData } from '#data/markers';
import type { OtherTownInfoResponse, SiegeInfo } from '#data/messages/town';
import { store } from './store';

/**
 * Keys join player and type, so 12 and 3 give "12_3", distinct from "1_23".
 */
const towns = new Map<string, OtherTownInfoResponse>();

/** The world map: markers, sieges and the towns of other players. */
export const mapQueries = {
  addMapMarker(marker: MapMarkerData, level: number): void {
    // The id lies in `info`, so a marker without it can't be filed.
    if (!marker.info) return;
    const markers = store.MapMarkers.get(level) ?? new Map<number, MapMarkerData>();
    store.MapMarkers.set(level, markers.set(marker.info.id, marker));
  },
  removeMapMarker: (id: number, level: number): void => void store.MapMarkers.get(level)?.delete(id),
  getMapMarkerByKey: (id: number, level: number): MapMarkerData | undefined =>
    store.MapMarkers.get(level)?.get(id),
  // If several levels hold the id, the level that was added first wins.
  getMapMarkerByIdNoLevel: (id: number): MapMarkerData | undefined =>
    [...store.MapMarkers.values()].find((markers) => markers.has(id))?.get(id),

  setMapBattleNum(name: keyof typeof store.mapBattleNum, value = 0): void {
    store.mapBattleNum[name] = value;
  },

  GetOtherTownInfo: (pid: number, type: number): OtherTownInfoResponse | undefined =>
    towns.get(`${pid}_${type}`),
  SetOtherTownInfo: (pid: number, type: number, info: OtherTownInfoResponse): void =>
    void towns.set(`${pid}_${type}`, info),

  /** The counters are the player's own, so every town shows the same ones. */
  SetOtherTownAddNumIndex(remainSiegeNum: number, fightingNum: number): void {
    for (const siege of sieges()) Object.assign(siege, { remainSiegeNum, fightingNum });
  },
  // Adds differences, unlike `SetOtherTownAddNumIndex`, which sets totals: 3 and 1 with -1 and 1
  // become 2 and 2.
  SetOtherTownAddNum(remainSiegeNum: number, fightingNum: number): void {
    for (const siege of sieges()) {
      siege.remainSiegeNum += remainSiegeNum;
      siege.fightingNum += fightingNum;
    }
  },
};

/**
 * Gives the stored siege records, not copies, so the counters written above reach `towns`; towns
 * without sieges add nothing.
 */
const sieges = (): SiegeInfo[] => [...towns.values()].flatMap(({ siegeInfo }) => siegeInfo ?? []);
