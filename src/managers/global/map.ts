import type { RequestAddress } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { Message } from '#data/codec';
import { LocationData, MapMarkerData } from '#data/markers';
import type { ActionResult } from '#data/messages/common';
import type { UserLocationRequest, UserLocationResponse } from '#data/messages/location';
import type { EventValue, MapNearInfoNewRequest, MapNearInfoNewResponse } from '#data/messages/map';
import { isGranted } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { model, onGranted } from './model';
import { signed } from './signed';

/** The part of the map that was asked for last. */
let shownLevel = 1;

/** The map of the real world: where the player is, and who can be met there. */
export const map = {
  /** Reports where the device is; without a new position the server tells the last one. */
  doGetGeolocation(): void {
    const { id, privateKey } = DataManager.userValue;
    const { lat, lng, adCode = '', adDesc = '' } = model.geoPosition ?? {};
    const position =
      lat === undefined ? {} : { lat: String(lat), lng: String(lng), adcode: adCode, addesc: adDesc };
    const token = EncodeHelper.SignKey([id, privateKey, position.lat, position.lng].join(''));
    model.request(global.getGeolocation, { ...position, token });
  },
  getGeolocationCallBack(
    { actionResult, lat, lng, adcode, addesc }: UserLocationResponse,
    request?: UserLocationRequest,
  ): void {
    if (!ActionResultCheck.Check(actionResult, false, false)) return;
    const position = (GameConfig.geoLocationPos ??= new LocationData());
    Object.assign(position, { lat: Number(lat), lng: Number(lng), adCode: adcode, adDesc: addesc });
    const areas = adcode?.split(',') ?? [];
    if (areas.length > 3) [, position.adCode1, position.adCode2, position.adCode3] = areas;
    // A newer one that has come meanwhile still has to be told.
    const { geoPosition: held } = model;
    if (request?.lat === String(held?.lat) && request.lng === String(held?.lng))
      model.geoPosition = undefined;
    model.dispatchEvent('UpdateGeolocationPos');
  },

  /** Asks what is near the player, in one of the five parts of the map. */
  doMapNearInfo(reqtype: number): void {
    shownLevel = reqtype;
    model.request(global.mapNearInfo, { reqtype });
  },
  mapNearInfoSingleCallback(reply: MapNearInfoNewResponse, request?: MapNearInfoNewRequest): void {
    if (!isGranted(reply) || !request) return;
    const level = request.reqtype;
    const known = [...(DataManager.MapMarkers.get(level)?.keys() ?? [])];
    const gone = known.filter((id) => !reply.events.some((event) => event.id === id));
    for (const id of gone) DataManager.removeMapMarker(id, level);
    for (const info of reply.events) {
      const marker = DataManager.getMapMarkerByIdNoLevel(info.id) ?? new MapMarkerData();
      DataManager.addMapMarker(Object.assign(marker, { info }), level);
    }
    DataManager.setMapBattleNum('remainSiegeNum', reply.remainSiegeNum);
    DataManager.setMapBattleNum('fightingNum', reply.fightingNum);
    if (gone.length) model.dispatchEvent('RemoveMapNearInfo', [gone]);
    model.dispatchEvent('UpdateMapNearInfo');
  },

  /** The fights take the heroes as a fight list: "pid,position|pid,position". */
  doCatchFightMonster(cpid: string, mapPid: number, pid: number): void {
    model.request(global.catchFightMonster, { mapPid, pid, cpid, token: signed(mapPid, pid, cpid) });
  },
  doNpcFight(cpid: string, mapPid: number, pid: number): void {
    model.request(global.mapFight, { mapPid, pid, cpid, token: signed(mapPid, pid, cpid) });
  },
  doBossFight(cpid: string, mapPid: number, pid: number): void {
    map.doNpcFight(cpid, mapPid, pid);
  },
  /** Nothing has come of the fight at this marker. */
  failureMap(id: number): void {
    const info = DataManager.getMapMarkerByIdNoLevel(id)?.info;
    if (info) info.desc = '';
    model.dispatchEvent('UpdateMapNearInfo');
  },

  doCheckMapEvent(mapPid: number, pid: number, _latlng: string): void {
    model.request(global.checkMapEvent, { mapPid, pid, token: signed(mapPid, pid) });
  },
  /** Throws a catch item at a beaten monster. */
  doCatchMonster(pid: number, itemId: number, id: number): void {
    model.request(global.catchMonster, { pid, itemId, id });
  },

  /** Remembers the public monster about to be fought, which the result screen then offers to catch. */
  isWorldKey(marker: EventValue | undefined): void {
    model.worldMarker = marker;
  },
  getIsWorldKey: (): EventValue | undefined => model.worldMarker,
};

/** After each fight the map is no longer what it was. */
function onFought(this: typeof map, won: boolean): void {
  map.doMapNearInfo(shownLevel);
  model.dispatchEvent(won ? 'UpdateMapWildInfo' : 'BattleFailure');
}

function onFight<Request extends Message & { mapPid: number }>(
  address: RequestAddress<Request, ActionResult>,
): void {
  model.register(address, (reply, request) => {
    if (isGranted(reply)) model.once('battleFinish', map, onFought);
    else if (request) map.failureMap(request.mapPid);
  });
}

export function openMap(): void {
  model.register(global.getGeolocation, map.getGeolocationCallBack);
  model.register(global.mapNearInfo, map.mapNearInfoSingleCallback);
  onFight(global.catchFightMonster);
  onFight(global.mapFight);
  onGranted(global.checkMapEvent, ({ name = '', desc = '', values }) => {
    if (values.length) speaker.rewards(name, desc, values);
    else speaker.alert({ title: name, text: desc });
    map.doMapNearInfo(shownLevel);
  });
  onGranted(global.catchMonster, ({ flag }) => {
    model.dispatchEvent('CatchMonsterInfo', [flag]);
    if (flag) map.doMapNearInfo(shownLevel);
  });
}
