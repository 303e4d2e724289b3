/*
 * Lets the player browse, buy, list and withdraw goods on the trading market, mirroring each
 * granted step locally instead of loading everything again. DataManager holds the shared state:
 * businessInfo for the market itself, businessSell for the player's own goods, and transaction for
 * the town on show. Goods move between two lists of businessSell: upValues can be put on sale,
 * sellValues are on sale. Since replies can come late, `visited` and `pricedId` remember the last
 * question, and answers to earlier ones are dropped.
 */
import { global } from '#data/addresses/global';
import { ActionResult, ResourceValue } from '#data/messages/common';
import {
  BusinessBuyInfoResponse,
  type BusinessBuyRequest,
  type BusinessSellDownRequest,
  type BusinessSellUpRequest,
  BusinessValue,
} from '#data/messages/transaction';
import { ResourceType } from '#data/ResourceType';
import { isGranted } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { model, onGranted } from './model';
import { signed } from './signed';

/** The goods that the tutorial buys: listing and item bear the same number. */
const TUTORIAL_GOODS = 12075;

/** The goods whose price was asked for last. */
let pricedId = 0;
/** The town whose goods were asked for last; none while those of the tutorial are shown. */
let visited: number | undefined;

/** The trading market. */
export const market = {
  doBusinessInfo(): void {
    model.request(global.businessInfo);
  },
  doBusinessSellInfo(): void {
    model.request(global.businessSellInfo);
  },
  /** What a town sells; `isSys` is 0 where players trade. */
  doTransaction(pid: number, isSys: number, latlng: string): void {
    // Set before the request goes out. If town 3 and then town 5 are asked for, the answer for 3
    // no longer matches and cannot cover the goods of 5.
    visited = pid;
    model.request(global.businessGoods, { pid, isSys, latlng });
  },
  /** The tutorial brings its goods along. */
  GuideJsj(): void {
    // With no town remembered, a late answer for a real town fails the comparison and cannot
    // replace the tutorial's goods.
    visited = undefined;
    const res = new ResourceValue({ bid: ResourceType.DirectBid, id: TUTORIAL_GOODS, num: 1 });
    // The listing has the same shape as a server reply, so the purchase later finds it by upPid
    // like any other.
    const values = [new BusinessValue({ upPid: TUTORIAL_GOODS, buyGold: 0, res })];
    DataManager.transaction = new BusinessBuyInfoResponse({ values });
    model.dispatchEvent('GtransactionInfoSu');
  },

  doBusinessBuy(pid: number, num: number, buyGold: number): void {
    // The signature covers the same three values in the order in which they are sent.
    model.request(global.businessBuy, { pid, num, buyGold, sign: signed(pid, num, buyGold) });
  },
  businessBuyCallback(reply: ActionResult, request?: BusinessBuyRequest): void {
    if (!request) return;
    // Refusals are shown by this method itself: first a text made for the known codes, otherwise
    // the general message for the code. The event then tells the view that nothing was bought.
    if (!ActionResultCheck.Check(reply, false, false)) {
      const refusal = refusalOf(reply, request);
      if (refusal) speaker.toast(refusal);
      else ActionResultCheck.ShowMsg(reply.msg ?? '');
      model.dispatchEvent('GtransactionBuyNo');
      return;
    }
    const { businessInfo, transaction } = DataManager;
    // Counts purchases and not pieces: buying 5 at once also takes off 1.
    if (businessInfo) businessInfo.cnum -= 1;
    const bought = transaction?.values.find(({ upPid }) => upPid === request.pid);
    if (transaction && bought?.res) {
      // With 5 on offer and 2 bought, 3 stay listed. At 0 or below the listing is dropped by
      // assigning a filtered array, so transaction.values has to be read afresh afterwards.
      bought.res.num -= request.num;
      if (bought.res.num <= 0) transaction.values = transaction.values.filter((goods) => goods !== bought);
    }
    model.dispatchEvent('GtransactionBuySi');
  },

  /** Asks what the goods with this id may cost. */
  doBusGlod(id: number): void {
    pricedId = id;
    model.request(global.businessPrice, { id });
  },
  doBusSellUp(bid: number, id: number, tid: number, num: number, buyGold: number, isGc: number): void {
    const { silver, id: playerId } = DataManager.userValue;
    const goods = EncodeHelper.SignKey([bid, id, num, buyGold, isGc].join(''));
    // A signature made of signatures: the text is the silver, then the signed goods, then the
    // signed player id. The order matters, and the silver is the amount known here at the moment
    // of sending.
    const sign = EncodeHelper.SignKey(`${silver}${goods}${EncodeHelper.SignKey(String(playerId))}`);
    model.request(global.GtransactionSellUpReq, { bid, id, tid, num, buyGold, isGc, sign });
  },
  businessSellUpCallback(reply: ActionResult, request?: BusinessSellUpRequest): void {
    if (!isGranted(reply) || !request) return;
    const { businessSell } = DataManager;
    const { bid, id, tid, num, buyGold } = request;
    const goods = businessSell?.upValues.find(({ res }) => res?.tid === tid);
    if (businessSell && goods?.res) {
      // Moves part of a stack: of 10 pieces with 4 put on sale, 6 stay in upValues and a new
      // listing of 4 goes to sellValues.
      goods.res.num -= num;
      businessSell.sellValues.push(
        new BusinessValue({
          upPid: reply.orders ?? 0,
          buyGold,
          strength: goods.strength,
          params: goods.params,
          inTime: reply.coldTime ?? 0,
          res: new ResourceValue({ bid, id, tid, num }),
        }),
      );
      // A stack that is wholly on sale leaves upValues; takeBack deals with its return later.
      if (goods.res.num <= 0)
        businessSell.upValues = businessSell.upValues.filter((other) => other !== goods);
    }
    // Stands outside the block above, so the equipment also leaves the player's list when the
    // goods were not found in businessSell.
    if (bid === ResourceType.EquipBid) market.isDataleEquipJy(tid);
    model.dispatchEvent('GtransactionSellUpSu');
  },
  /** A piece of equipment on sale is no longer the player's. */
  isDataleEquipJy(tid: number): void {
    DataManager.aloneDeleteEquip([tid]);
  },

  doBusSellDown(pid: number): void {
    model.request(global.businessSellDown, { pid, sign: signed(pid) });
  },
  businessSellDownCallback(reply: ActionResult, request?: BusinessSellDownRequest): void {
    // Somebody may have bought it meanwhile.
    if (!isGranted(reply)) return market.doBusinessSellInfo();
    const { businessSell } = DataManager;
    // The request's pid is the listing number, which businessSellUpCallback stored as upPid from
    // the reply's orders.
    const listing = businessSell?.sellValues.find(({ upPid }) => upPid === request?.pid);
    if (businessSell && listing?.res) {
      // The listing leaves sellValues before takeBack may put the very same object into upValues,
      // so it never stands in both.
      businessSell.sellValues = businessSell.sellValues.filter((other) => other !== listing);
      takeBack(businessSell.upValues, listing, reply.orders ?? 0);
    }
    model.dispatchEvent('GtransactionSellDOWNSu');
  },

  /** Opens the player's own stall. */
  doSellOpen(): void {
    model.request(global.businessStall, { sign: signed() });
  },
  /** Buys one more place in it. */
  doOpenGz(): void {
    model.request(global.businessSlot);
  },
  /** Pays what the player owes the market. */
  doBusionessQf(): void {
    model.request(global.businessArrears);
  },
  /** The trades of one day ("2026-03-01"). */
  doBill(timeStr: string): void {
    model.request(global.businessBill, { timeStr });
  },
};

/**
 * Turns known refusal codes into texts with numbers filled in: a request for 3 pieces refused with
 * 28_2_8 says that fewer than 3 are left. Undefined leaves the message to the caller.
 */
function refusalOf({ msg, gold = 0 }: ActionResult, { num }: BusinessBuyRequest): string | undefined {
  if (msg === '28_2_14') return StringHelper.stringFormat('需充值{0}元才能进行交易', [gold]);
  if (msg === '28_2_6' || msg === '28_2_12') return '商品已售空';
  if (msg === '28_2_8') return StringHelper.stringFormat('商品数量不足{0}个', [num]);
  return undefined;
}

/**
 * Goods that were not sold join the others of their kind. When all had been on sale they have got a new number, which
 * the answer tells.
 */
function takeBack(goods: BusinessValue[], listing: BusinessValue, pid: number): void {
  const { tid, id, num } = listing.res!;
  // Looks for a row under either the old number or the one from the answer. If 6 pieces stayed
  // behind and 4 come back, the row has 10 again.
  const same = goods.flatMap(({ res }) => (res && (res.tid === tid || res.tid === pid) ? res : []));
  for (const res of same) {
    res.num += num;
    res.tid = DataManager.getDirectById(id)?.pid ?? 0;
  }
  // No row was left, so the listing itself becomes one, under the number from the answer.
  if (same.length) return;
  listing.res!.tid = pid;
  goods.push(listing);
}

export function openMarket(): void {
  onGranted(global.businessInfo, (reply) => {
    DataManager.businessInfo = reply;
  });
  onGranted(global.businessSellInfo, (reply) => {
    DataManager.businessSell = reply;
    // The visit may have cost something.
    if (reply.actionResult?.msg) speaker.toast(reply.actionResult.msg);
    model.dispatchEvent('GtransactionInfoSu');
  });
  onGranted(global.businessGoods, (reply, request) => {
    // Compares the town of the request, as several requests can be under way; only the answer for
    // the last town is stored.
    if (request?.pid !== visited) return;
    DataManager.transaction = reply;
    model.dispatchEvent('GtransactionInfoSu');
  });
  onGranted(global.businessPrice, ({ price, highestPrice, lowestPrice, buyBackPrice }, request) => {
    // The same guard for prices: if the player has since picked other goods, their limits must not
    // be overwritten by the earlier ones.
    if (request?.id !== pricedId) return;
    Object.assign(model, { goldTop: highestPrice, goldButt: lowestPrice, goldDese: buyBackPrice });
    model.dispatchEvent('TransferData', [price]);
  });
  model.register(global.businessBuy, market.businessBuyCallback);
  model.register(global.GtransactionSellUpReq, market.businessSellUpCallback);
  model.register(global.businessSellDown, market.businessSellDownCallback);
  onGranted(global.businessStall, () => {
    if (DataManager.businessInfo) DataManager.businessInfo.isOpen = 1;
    speaker.toast(text('transaction_dpykq'));
    // The player's own goods are asked for again once the stall is open; that reply then fires the
    // event for the view.
    market.doBusinessSellInfo();
  });
  onGranted(global.businessArrears, () => {
    if (DataManager.businessInfo) DataManager.businessInfo.arrearsNum = 0;
    speaker.toast(text('transaction_qfyjq'));
  });
  onGranted(global.businessSlot, () => {
    // Adds the new place locally, without loading the player's goods again.
    if (DataManager.businessSell) DataManager.businessSell.upNum += 1;
    model.dispatchEvent('GtransactionOpenGzSu');
  });
  onGranted(global.businessBill, (reply) => {
    DataManager.timeBill = reply;
    model.dispatchEvent('RefreshData');
  });
}
