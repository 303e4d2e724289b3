/*
 * Runs the exchange with the server for scouting and raiding targets, and keeps the shown world in
 * model.kyushuGetInfo. That record is the shared state: the info reply fills it, clearKyushuGet
 * empties it, and the other replies update it only while it is there. Scouting reports its result
 * at once, whereas a raid first hands over to the battle and fires its event when the battle has
 * finished.
 */
import { global } from '#data/addresses/global';
import type {
  KyushuDetectRequest,
  KyushuDetectResponse,
  KyushuDetectValue,
  KyushuRaidRequest,
  KyushuRaidResponse,
} from '#data/messages/kyushu';
import { Slot } from '#data/Slot';
import { isGranted } from '#framework/Model';
import { arrived } from '#helpers/arrivals';
import { updateRecord } from '#managers/data/records';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { keep, model, onGranted } from './model';
import { signed } from './signed';

/** The Kyushu world: targets are scouted, then raided. Answers that come after it was closed change nothing. */
export const kyushu = {
  doJiuzhouKyushuInfo(type: number): void {
    model.request(global.kyushuInfo, { type });
  },
  clearKyushuGet(): void {
    model.kyushuGetInfo = undefined;
  },

  duJiuzhouKyushuDetect(type: number, serialNum: number): void {
    model.request(global.kyushuDetect, { type, serialNum });
  },
  jiuzhouKyushuDetectCallback(reply: KyushuDetectResponse, request?: KyushuDetectRequest): void {
    if (!isGranted(reply) || !request) return;
    const { ext_icon: slots } = DataManager.userValue;
    // Written only if the slot already holds a number other than zero. Unlike the targets, this
    // count is updated even when the world has been closed.
    if (slots[Slot.kyushu]) slots[Slot.kyushu] = reply.detectNum;
    if (model.kyushuGetInfo) model.kyushuGetInfo.detectNum = reply.detectNum;
    // The reply's list is used for its first entry alone. If it is empty, updateTarget gets
    // undefined twice and changes nothing.
    const [target] = reply.kyushuDetectValue;
    updateTarget(target?.serialNum, target);
    model.dispatchEvent('JiuzhouKyushuDetectEvent');
  },

  doJiuzhouKyushuRaid(type: number, serialNum: number, cpid: string): void {
    model.request(global.kyushuRaid, { type, serialNum, cpid, token: signed(type, serialNum, cpid) });
  },
  jiuzhouKyushuRaidCallback(reply: KyushuRaidResponse, request?: KyushuRaidRequest): void {
    if (!isGranted(reply) || !request) return;
    // The target is found by the serial number of the request, because the reply's entry may be
    // absent.
    updateTarget(request.serialNum, reply.kyushuDetectValue[0]);
    const battle = ModuleManager.getModelByName('Battle');
    // The battle gets the raid's request as its parameter, which tells it what is being fought.
    if (battle) battle.parameter = request;
    // Listens for one finish only; a lasting listener would fire the raid event after unrelated
    // battles as well.
    model.once('battleFinish', kyushu, kyushu.onKyushuRaidFinish);
  },
  onKyushuRaidFinish(): void {
    model.dispatchEvent('JiuzhouKyushuRaidEvent');
  },

  /** Looks for other targets. */
  doJiuzhouKyushuRefresh(type: number): void {
    model.request(global.kyushuRefresh, { type });
  },
  /** Buys tries. */
  doJiuzhouKyushuBuy(): void {
    model.request(global.kyushuBuy);
  },
};

/**
 * Updates the stored target in place, so whoever holds that object sees the new state. A closed
 * world, an unknown serial number or a missing target ends the call without a change.
 */
function updateTarget(serialNum: number | undefined, target: KyushuDetectValue | undefined): void {
  const stored = model.kyushuGetInfo?.kyushuDetectValue.find((other) => other.serialNum === serialNum);
  if (!stored || !target) return;
  const { scoutId, buildId, detectState, detectRemainTime, raidState } = target;
  arrived(stored);
  // Defaults the family name to an empty text, so a player without a family does not pass on
  // undefined.
  const { playerId, playerName, playerLevel, playerServerId, playerFamilyName = '' } = target;
  updateRecord(stored, {
    scoutId,
    buildId,
    detectState,
    detectRemainTime,
    raidState,
    playerId,
    playerName,
    playerLevel,
    playerServerId,
    playerFamilyName,
  });
}

export function openKyushu(): void {
  // Must be answered before the refresh and buy replies below have any effect, since both return
  // early, without an event, while kyushuGetInfo is empty.
  keep(global.kyushuInfo, 'kyushuGetInfo', 'JiuzhouKyushuInfoEvent');
  model.register(global.kyushuDetect, kyushu.jiuzhouKyushuDetectCallback);
  model.register(global.kyushuRaid, kyushu.jiuzhouKyushuRaidCallback);
  onGranted(global.kyushuRefresh, ({ kyushuDetectValue }) => {
    if (!model.kyushuGetInfo) return;
    model.kyushuGetInfo.kyushuDetectValue = kyushuDetectValue;
    model.dispatchEvent('JiuzhouKyushuRefreshEvent');
  });
  onGranted(global.kyushuBuy, ({ detectNum, remainBuyNum }) => {
    if (!model.kyushuGetInfo) return;
    Object.assign(model.kyushuGetInfo, { detectNum, remainBuyNum });
    model.dispatchEvent('JiuzhouKyushuBuyEvent');
  });
}
