/*
 * Requests the activity list and several single offers, and takes in their replies. Requests for
 * online rewards and the first recharge are named by `keyOf`, which draws on the stored list, so
 * the list should arrive first. `openActivities` ties the server's addresses to their handlers;
 * where a handler here stores data, it does so before it fires the event, so listeners read the
 * new state.
 */
import { global } from '#data/addresses/global';
import type { ActivityInfoResponse } from '#data/messages/pulist';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { onList } from './initialData';
import { keep, model, onGranted } from './model';
import { storeRedDot } from './player';
import { signed } from './signed';

const ONLINE_REWARDS = 1065;
const SUPER_FIRST_RECHARGE = 1070;
/** Month card and growth plan are nothing without payments. */
const paidActivities: readonly number[] = [1016, 1004];

interface ActivityKey {
  pid: number;
  activityId: number;
  isTotal: number;
}
/**
 * Outlives the list: an activity that a newer list lacks keeps the key it had when `keyOf` last
 * found it.
 */
const known = new Map<number, ActivityKey>();

/** How the server names an activity: as its newest list says, or as an older one did. */
function keyOf(id: number): ActivityKey {
  // If the list names an activity twice, the later entry counts.
  const entry = DataManager.PuList?.findLast(({ activityId }) => activityId === id);
  if (entry) known.set(id, { pid: entry.pid, activityId: entry.activityId, isTotal: entry.isTotal });
  // An activity never found gets zeros, so requests still go out with all three fields.
  return known.get(id) ?? { pid: 0, activityId: 0, isTotal: 0 };
}

/** The list of activities, and the offers that belong to no feature. */
export const activities = {
  doGetPuList(): void {
    model.request(global.getPuList);
  },
  getPuListCallback({ showLable = '', values }: ActivityInfoResponse): void {
    const { ext_icon: slots } = DataManager.userValue;
    for (const pair of showLable.split('|')) {
      // "3,1" gives slot 3 and value 1. An empty text still yields one pair, whose value is NaN
      // and which the next line skips.
      const [slot = -1, value = Number.NaN] = pair.split(',').map((part) => Number.parseInt(part));
      // A slot missing from the player's icons counts as -2 and fails the test; -1 and above pass.
      // With icons [0, -1], "1,1" is stored and "5,1" is not.
      if (!Number.isNaN(value) && (slots[slot] ?? -2) >= -1) storeRedDot(slot, value);
    }
    // `keyOf` searches this filtered list too, so without payments it finds no new key for the
    // paid activities.
    DataManager.PuList = GameConfig.isPay
      ? values
      : values.filter(({ activityId }) => !paidActivities.includes(activityId));
    model.dispatchEvent('pulistTemporary');
  },

  doOnlineRewards(): void {
    // Before the first list there may be no key but zeros, so nothing is asked.
    if (DataManager.PuList) model.request(global.OnlineRewards, keyOf(ONLINE_REWARDS));
  },
  /** `isAdv` is 1 after an advert, which doubles the reward. */
  doOnlineRewardsRecrive(isAdv = 0): void {
    model.request(global.OnlineRewardsReceive, { ...keyOf(ONLINE_REWARDS), isAdv });
  },
  doSuperFirstRecharge(): void {
    model.request(global.SuperFirstRecharge, keyOf(SUPER_FIRST_RECHARGE));
  },
  /** Tiers and days are counted from 1. */
  doSuperFirstRechargeReward(id: number, day: number): void {
    model.request(global.SuperFirstRechargeReward, { ...keyOf(SUPER_FIRST_RECHARGE), id, day });
  },
  doStraightPackageInfo(pid: number, activityId: number, isTotal: number): void {
    model.request(global.straightPackageInfo, { pid, activityId, isTotal });
  },

  doGetIncreaseGift(): void {
    model.request(global.getIncreaseGift);
  },
  doGetUpgradeGift(): void {
    model.request(global.getUpgradeGift);
  },
  /** A new level may have brought gifts on offer. */
  doActUpgradeGift(characterId: number, type: number): void {
    // The token is made from the same two values that are sent; whoever changes one must change
    // the other.
    model.request(global.actUpgradeGift, { characterId, type, token: signed(characterId, type) });
  },
};

export function openActivities(): void {
  onList(global.getPuList, activities.getPuListCallback);
  keep(global.OnlineRewards, 'onlineRewardsInfo', 'OnlineRewardsUpSuccessEvent');
  keep(global.SuperFirstRecharge, 'superFirstrecharge', 'SuperFirstRechargeUpSuccessEvent');
  keep(global.getUpgradeGift, 'upgradeGiftInfoResponse', 'UpgradeGiftSuccessEvent');
  // Nothing is read from this reply and no event is fired here.
  onGranted(global.actUpgradeGift, () => {});
  onGranted(global.OnlineRewardsReceive, ({ values }) =>
    model.dispatchEvent('OnlineRewardsReceiveUpSuccessEvent', [values]),
  );
  onGranted(global.SuperFirstRechargeReward, ({ values }) =>
    model.dispatchEvent('SuperFirstRechargeRewardUpSuccessEvent', [values]),
  );
  onGranted(global.straightPackageInfo, (reply) => {
    // The whole reply is kept, since the event carries no data and listeners have to read it from
    // there.
    DataManager.straightPackageInfo = reply;
    model.dispatchEvent('GAccpulistSuccess');
  });
  onGranted(global.getIncreaseGift, ({ stageId }) => {
    DataManager.increaseGift = stageId;
    model.dispatchEvent('IncreaseGiftSuccessEvent');
  });
}
