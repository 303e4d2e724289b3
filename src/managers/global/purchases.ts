import { global } from '#data/addresses/global';
import type { RechargeResponse } from '#data/messages/recharge';
import { speaker } from '#framework/speaker';
import { platform } from '#managers/apis/platform';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { usesSdk } from '#platform/channels';
import { model, onGranted } from './model';
import { signed } from './signed';

/** A second tap on the same offer within this time is no second purchase. */
const DOUBLE_TAP = 1000;

let lastPurchase = { text: '', time: 0 };

/** Real money and adverts. */
export const purchases = {
  /** The road of every purchase; "monthlyBuyCard" tells when it was delivered. `name` is for the platform. */
  doRecharge(chargeId: string | number, money: number, params: number, pid = 0, name = ''): void {
    if (!GameConfig.isPay) return speaker.toast('充值已关闭');
    const text = [chargeId, money, params, pid].join();
    const now = Date.now();
    if (text === lastPurchase.text && now - lastPurchase.time < DOUBLE_TAP) return;
    lastPurchase = { text, time: now };
    if (usesSdk(GameConfig.LOGIN_PLATFORM)) {
      platform.Pay(String(chargeId), String(params), String(pid), name);
    } else {
      const token = signed(chargeId, money, params);
      model.request(global.recharge, { chargeId: String(chargeId), money, params, pid, token });
    }
  },

  /** An advert of this type was started. */
  doAdvertisement(advType: number): void {
    model.request(global.advertisement, { advType });
  },
  /** It was watched to its end. */
  doAdvertisementWatch(advType: number, activityPid?: number): void {
    model.request(
      global.advertisementWatch,
      activityPid === undefined ? { advType } : { advType, activityPid },
    );
  },
  advertEvent(type: number, exData: unknown, success: boolean): void {
    model.dispatchEvent('AdvertEvent', [type, exData, success]);
  },

  /** Takes the reward for having shared the game. */
  doShareReward(): void {
    model.request(global.shareReward);
  },
};

function onDelivered({ chargeId = '', money, gold, params, rewards = '' }: RechargeResponse): void {
  // The purchase was only taken down, or refused.
  if (!chargeId) return;
  const { pay_money: bought } = DataManager.userValue;
  if (!bought.includes(chargeId)) bought.push(chargeId);
  model.dispatchEvent('monthlyBuyCard', [chargeId, money, gold, params, rewards]);
}

export function openPurchases(): void {
  model.register(global.recharge, onDelivered);
  onGranted(global.advertisement, () => {});
  onGranted(global.advertisementWatch, ({ advWatchNum, advRemainTime, values }, request) =>
    model.dispatchEvent('AdvertEventModel', [request?.advType ?? 0, advWatchNum, advRemainTime, values]),
  );
  onGranted(global.shareReward, ({ values }) =>
    speaker.rewards(DataManager.GetLanguage('bag_get'), DataManager.GetLanguage('bag_getlist'), values),
  );
}
