/*
 * Keeps the merchant's offer and the kind of goods on display, and sends the requests to load,
 * refresh and buy. Loading replaces the whole record, while a refresh or a purchase changes parts
 * of it. Answers can arrive after the player has turned to another kind, so they are compared with
 * shopType before any goods are touched. The event follows last, when the record is complete.
 */
import { mysteriousShop } from '#data/addresses/mysteriousShop';
import type { ResourceValue } from '#data/messages/common';
import type {
  MysteryShopBuyRequest,
  MysteryShopBuyResponse,
  MysteryShopInfoRequest,
  MysteryShopInfoResponse,
  RefreshMysterShopRequest,
  RefreshMysterShopResponse,
} from '#data/messages/modules/mysteriousShop';
import { Model } from '#framework/Model';
import { arrived } from '#helpers/arrivals';

interface Events {
  MysteriousShopInfoEvent: [];
  MysteriousShopRefreshEvent: [];
  MysteriousShopBuyEvent: [values: ResourceValue[]];
}

/** What the merchant has on offer. */
export class MysteriousShopModel extends Model<Events> {
  /**
   * Undefined until the first load has been answered.
   */
  MysteryShopInfos: MysteryShopInfoResponse | undefined;
  /** The kind of goods that is shown. */
  shopType = 0;

  override initialize(): void {
    this.onGranted(mysteriousShop.MysteriousShopInfoReq, this.mysteriousShopCallback);
    this.onGranted(mysteriousShop.MysteriousShopRefreshReq, this.mysteriousShopRefreshCallback);
    this.onGranted(mysteriousShop.MysteriousShopBuyReq, this.mysteriousShopBuyCallback);
  }

  /** 0 asks for the kind that the merchant himself shows first. */
  doMysteriousShop(shopType = 0): void {
    this.request(mysteriousShop.MysteriousShopInfoReq, { shopType });
  }
  protected mysteriousShopCallback(reply: MysteryShopInfoResponse, request?: MysteryShopInfoRequest): void {
    this.MysteryShopInfos = reply;
    // Uses || and not ??, because a requested 0 must also give way to the kind named in the
    // answer. A request for 2 sets 2, and a request for 0 with nowShopId 3 sets 3.
    this.shopType = request?.shopType || reply.nowShopId;
    arrived(reply);
    this.dispatchEvent('MysteriousShopInfoEvent');
  }

  doMysteriousShopRefresh(shopType: number): void {
    this.request(mysteriousShop.MysteriousShopRefreshReq, { shopType });
  }
  protected mysteriousShopRefreshCallback(
    reply: RefreshMysterShopResponse,
    request?: RefreshMysterShopRequest,
  ): void {
    const infos = this.MysteryShopInfos;
    // A refresh has nothing to update before the first load, and no event is raised then.
    if (!infos) return;
    // These counters are taken over whatever kind was refreshed. Only the goods depend on the kind
    // on display.
    const { maxRefreshNumToday, maxRefreshNumFree, refreshNumFree, addFreeTime, refreshNeedGold } = reply;
    Object.assign(infos, {
      maxRefreshNumToday,
      maxRefreshNumFree,
      refreshNumFree,
      addFreeTime,
      refreshNeedGold,
    });
    // Counted up here by one for each granted refresh, as it isn't among the values copied from
    // the answer.
    infos.refreshNumToday += 1;
    // The player may have turned to other goods meanwhile.
    if (request?.shopType === this.shopType) infos.commodityInfo = reply.commodityInfo;
    arrived(infos);
    this.dispatchEvent('MysteriousShopRefreshEvent');
  }

  doBuyMysterious(shopType: number, placeId: number): void {
    this.request(mysteriousShop.MysteriousShopBuyReq, { shopType, placeId });
  }
  protected mysteriousShopBuyCallback(
    { values }: MysteryShopBuyResponse,
    request?: MysteryShopBuyRequest,
  ): void {
    // If kind 1 was bought from while kind 2 is now shown, nothing is marked, since the same
    // placeId would point to different goods.
    const places = request?.shopType === this.shopType ? this.MysteryShopInfos?.commodityInfo : undefined;
    const place = places?.find(({ placeId }) => placeId === request?.placeId);
    if (place) place.isBuy = 1;
    // Raised even if no place was marked, so the player sees the rewards in either case.
    this.dispatchEvent('MysteriousShopBuyEvent', [values]);
  }
}
