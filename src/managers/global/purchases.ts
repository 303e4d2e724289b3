import { global } from '#data/addresses/global';
import { ResourceValue } from '#data/messages/common';
import type { RechargeResponse } from '#data/messages/recharge';
import { ResourceType } from '#data/ResourceType';
import { speaker } from '#framework/speaker';
import { bonusOf, priceOf } from '#helpers/charges';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { platform } from '#managers/apis/platform';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { SocketConnection } from '#network/SocketConnection';
import { usesSdk } from '#platform/channels';
import { model, onGranted } from './model';
import { signed } from './signed';

/** A second tap on the same offer within this time is no second purchase. */
const DOUBLE_TAP = 1000;

const GOLD = 99902;

let lastPurchase = { text: '', time: 0 };

/** Real money and adverts. */
export const purchases = {
  /**
   * The road of every purchase; "monthlyBuyCard" tells when it was delivered. Cards name no `money`: the server knows what
   * they cost. `name` is for the platform.
   */
  doRecharge(chargeId: string | number, money: number, params: number, pid = 0, name = ''): void {
    if (!GameConfig.isPay) return speaker.toast('充值已关闭');
    const text = [chargeId, money, params, pid].join();
    const now = Date.now();
    if (text === lastPurchase.text && now - lastPurchase.time < DOUBLE_TAP) return;
    lastPurchase = { text, time: now };
    if (usesSdk(GameConfig.LOGIN_PLATFORM)) {
      platform.Pay(String(chargeId), String(params), String(pid), name);
    } else {
      const order = { chargeId: String(chargeId), money, params, pid };
      const done = (isPaid: boolean): void => {
        // What is asked for from now on is another purchase.
        lastPurchase.text = '';
        if (!isPaid) return;
        if (SocketConnection.instance.isConnected) notePaid(order.chargeId);
        else speaker.toast(DataManager.GetLanguage('recharge_offline'));
        model.request(global.recharge, { ...order, token: signed(chargeId, money, params) });
      };
      const price = money || (priceOf(order.chargeId) ?? 0);
      speaker.pay({ money: price, name: name || goodsOf(order.chargeId, price), done });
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

/** What the shop sells is gold. */
function goodsOf(chargeId: string, money: number): string {
  const row = DataManager.getJsonItem('JsonCharge', chargeId);
  if (row?.is_month !== 0) return text('recharge_goods', money);
  const { bonus } = bonusOf(row);
  return text('recharge_zs', row.coins_num) + (bonus ? `，${text('recharge_lz', bonus)}` : '');
}

/** From the payment on, the next one of this sum brings no first bonus. */
function notePaid(chargeId: string): void {
  const { pay_money: bought } = DataManager.userValue;
  if (!bought.includes(chargeId)) bought.push(chargeId);
}

function onDelivered({ chargeId = '', money, gold, params, rewards = '' }: RechargeResponse): void {
  notePaid(chargeId);
  announce(gold, rewards);
  model.dispatchEvent('monthlyBuyCard', [chargeId, money, gold, params, rewards]);
  model.dispatchEvent('gained');
}

/** The player may have left the shop, or the game, since it was paid. */
function announce(gold: number, rewards: string): void {
  const values = gold
    ? [new ResourceValue({ bid: ResourceType.ResourceBid, id: GOLD, num: gold })]
    : ResourceHelper.itemStrToValue(rewards);
  // A plan brings nothing by itself.
  if (!values?.length) return speaker.toast(text('puList_gmcg'));
  speaker.rewards(text(gold ? 'recharge_czcg' : 'puList_gmcg'), text('puList_jl'), values);
}

export function openPurchases(): void {
  model.register(global.recharge, (reply, request) => {
    // The player also reads that something takes a while to arrive.
    if (ActionResultCheck.Check(reply, true)) model.dispatchEvent('rechargeTaken', [request?.params ?? 0]);
  });
  model.register(global.pushRecharge, onDelivered);
  onGranted(global.advertisement, () => {});
  onGranted(
    global.advertisementWatch,
    ({ advWatchNum, advRemainTime, values }, request) =>
      model.dispatchEvent('AdvertEventModel', [request?.advType ?? 0, advWatchNum, advRemainTime, values]),
    (request) => purchases.advertEvent(request?.advType ?? 0, undefined, false),
  );
  onGranted(global.shareReward, ({ values }) =>
    speaker.rewards(DataManager.GetLanguage('bag_get'), DataManager.GetLanguage('bag_getlist'), values),
  );
}
