/*
 * Sends the requests of the shops and of the silver exchange, and takes in their answers. Each
 * `do` method only asks; the answer arrives later at the handler that `openShop` has bound to the
 * same address. The lists are kept in `model.shopInfo` and `model.silverValues`, and a purchase is
 * worked into them or reckoned from them. Views learn of the outcome through the events that the
 * model fires.
 */
import { global } from '#data/addresses/global';
import type { ResourceValue } from '#data/messages/common';
import type {
  ShopBuyRequest,
  ShopBuyResponse,
  ShopInfoResponse,
  ShopSilverGetRequest,
  ShopSilverGetResponse,
} from '#data/messages/shop';
import { isGranted } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { onList } from './initialData';
import { model, onGranted } from './model';

/**
 * Decides which follow-up event an exchange fires: this offer leads to `receiveGlod`, the others
 * to `buyGlod`.
 */
const FREE_SILVER = 1;

/** The main shops and the exchange of gold for silver. */
export const shop = {
  doGetShop(): void {
    model.request(global.getShop);
  },
  // Items without a row in `JsonShop`, or whose row is not to be shown, are dropped before the
  // pages are stored, so whoever reads `model.shopInfo` need not check again.
  getShopCallback({ values }: ShopInfoResponse): void {
    for (const page of values)
      page.items = page.items.filter(({ id }) => DataManager.getJsonItem('JsonShop', id)?.is_show);
    model.shopInfo = values;
    model.dispatchEvent('getShopInfoSuccessEvent');
  },

  /** `type` is the `purchase_type` of the item's row. */
  doGetBuyShop(id: number, num: number, type: number): void {
    model.request(global.getBuyShop, { id, num, type });
  },
  getBuyShopCallback(reply: ShopBuyResponse, request?: ShopBuyRequest): void {
    if (!isGranted(reply)) {
      speaker.endGuide();
      return;
    }
    // The reply does not say what was bought, so page and item are found through the request. The
    // new count goes into the stored item itself, and the list need not be asked for again. Before
    // the list has arrived the loop has nothing to go through.
    const page = model.shopInfo?.find(({ type }) => type === request?.type);
    for (const item of page?.items ?? []) if (item.id === request?.id) item.bnum = reply.bnum;
    model.dispatchEvent('getBuyShopSuccess', [reply.values]);
  },

  doGetShopSilver(): void {
    model.request(global.getShopSilver);
  },
  /** 1 takes the free silver, doubled after an advert; 2 and 3 buy some. */
  doGetBuyShopSilver(id: number, isAdv = 0): void {
    model.request(global.getBuyShopSilver, { id, isAdv });
  },
  getBuyShopSilverCallback(reply: ShopSilverGetResponse, request?: ShopSilverGetRequest): void {
    if (!isGranted(reply) || !request) return;
    const offer = model.silverValues?.find(({ id }) => id === request.id);
    // `buyNum` dates from the last list, so 1 is added for the purchase just made: with 10 times
    // for the VIP level and a `buyNum` of 3, 6 are left. A level without a number of times gives
    // 0.
    const times = DataManager.getJsonItem('JsonVip', DataManager.userValue.vip)?.Goldcoin_time;
    model.dispatchEvent('getBuyShopSliverSuccess', [reply.values]);
    if (request.id === FREE_SILVER) shop.receiveGlod(reply.values, reply.isCrit);
    else shop.buyGlod(reply.values, times ? times - (offer ? offer.buyNum + 1 : 0) : 0);
  },
  receiveGlod(values: ResourceValue[], isCrit: number): void {
    model.dispatchEvent('receiveGlod', [values, isCrit]);
  },
  buyGlod(values: ResourceValue[], left: number): void {
    model.dispatchEvent('buyglod', [values, left]);
  },
};

export function openShop(): void {
  onList(global.getShop, shop.getShopCallback);
  model.register(global.getBuyShop, shop.getBuyShopCallback);
  model.register(global.getBuyShopSilver, shop.getBuyShopSilverCallback);
  onGranted(global.getShopSilver, ({ values }) => {
    model.silverValues = values;
    model.dispatchEvent('getShopSliverSuccess');
  });
}
