/*
 * Fetches the towns of other players and sends attacks on them. A town's answer is stored under
 * its `pid` and `type`, and an attack is built from that stored entry, so the town has to be
 * fetched first. After a granted attack the player gets a message, and once that is done the town
 * is asked for again.
 */
import { global } from '#data/addresses/global';
import type { ActionResult } from '#data/messages/common';
import type { OtherTownInfoRequest, OtherTownInfoResponse, townSiegeRequest } from '#data/messages/town';
import { isGranted } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { map } from './map';
import { model } from './model';

/** The marker of the town that is being attacked. */
let attackedMarker = 0;

/** The towns of other players, and attacks on them. */
export const towns = {
  doTownInfo(pid: number, type: number): void {
    model.request(global.townInfo, { pid, type });
  },
  townInfoCallback(reply: OtherTownInfoResponse, request?: OtherTownInfoRequest): void {
    if (!isGranted(reply) || !request) return;
    // A town without `siegeInfo` counts as 0 and 0, which also overwrites the numbers of the town
    // looked at before.
    const { remainSiegeNum = 0, fightingNum = 0 } = reply.siegeInfo ?? {};
    DataManager.SetOtherTownInfo(request.pid, request.type, reply);
    DataManager.SetOtherTownAddNumIndex(remainSiegeNum, fightingNum);
    DataManager.setMapBattleNum('remainSiegeNum', remainSiegeNum);
    DataManager.setMapBattleNum('fightingNum', fightingNum);
    model.dispatchEvent('GetTownInfoEvent', [request.pid, request.type]);
  },

  doTwonSiege(pid: number, type: number, cpid: string, markerId: number): void {
    // The marker is not part of the message; it waits here because a refusal needs it for the map.
    attackedMarker = markerId;
    // These values are sent as they were last received; if the town is not stored, zeros go out.
    const {
      isPresent = 0,
      siegeTime = 0,
      damage = 0,
    } = DataManager.GetOtherTownInfo(pid, type)?.siegeInfo ?? {};
    model.request(global.townSiege, { pid, type, cpid, isPresent, siegeTime, damage });
  },
  twonSiegeCallback(reply: ActionResult, request?: townSiegeRequest): void {
    // Taken and cleared ahead of all returns, so that the marker does not outlive its answer.
    const marker = attackedMarker;
    attackedMarker = 0;
    const town = request && DataManager.GetOtherTownInfo(request.pid, request.type);
    if (!town) return;
    if (!isGranted(reply)) return map.failureMap(marker);
    const { pid, type } = request;
    DataManager.SetOtherTownAddNum(-1, 1);
    // Whether the map was open is carried through the message to `onTwonSiege`, which shows it
    // again only in that case.
    const isMapShown = speaker.hideMap();
    const time = StringHelper.formatTime1(town.siegeInfo?.siegeTime ?? 0);
    speaker.alert({
      title: DataManager.GetLanguage('common_mapgcts'),
      text: text('common_mapgcdesc', town.role?.nickname ?? '', time),
      confirm: DataManager.GetLanguage('common_comfirmlabel'),
      closable: true,
      done: () => towns.onTwonSiege(pid, type, isMapShown),
    });
  },
  onTwonSiege(pid: number, type: number, isMapShown: boolean): void {
    if (isMapShown) speaker.showMap();
    towns.doTownInfo(pid, type);
  },
};

export function openTowns(): void {
  model.register(global.townInfo, towns.townInfoCallback);
  model.register(global.townSiege, towns.twonSiegeCallback);
}
