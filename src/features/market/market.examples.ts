/*
 * Opens each of the market's dialogs with sample data, by the name of the dialog, with a variant
 * after a space where there are two. Most open at once with fixed arguments or the shared
 * `halberd`. Those that depend on the player's shop first wait for `visitShop`, so their functions
 * return a promise.
 */
import { BusinessValue } from '#data/messages/transaction';
import { ResourceValue } from '#data/messages/common';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { TradeCardPopup } from './TradeCardPopup';
import { TransactionAccPopup } from './TransactionAccPopup';
import { TransactionBuyPopup } from './TransactionBuyPopup';
import { TransactionDetPopup } from './TransactionDetPopup';
import { TransactionPopup } from './TransactionPopup';
import { TransactionSellPopup } from './TransactionSellPopup';
import { TransactionShelvesPopup } from './TransactionShelvesPopup';
import { TransactionShoppingPopup } from './TransactionShoppingPopup';
import { TransactionShopTextPopup } from './TransactionShopTextPopup';
import { TransactionTakeoPopup } from './TransactionTakeoPopup';

/**
 * Listens before asking, so that an answer which comes at once isn't missed. The promise stays
 * open for as long as the event doesn't come.
 */
const heard = (event: 'GtransactionInfoSu', ask: () => void): Promise<void> =>
  new Promise((done) => {
    GlobalModel.instance.once(event, {}, done);
    ask();
  });
/**
 * Sends both requests, but waits for one `GtransactionInfoSu` only.
 */
const visitShop = (): Promise<void> =>
  heard('GtransactionInfoSu', () => {
    GlobalModel.instance.doBusinessInfo();
    GlobalModel.instance.doBusinessSellInfo();
  });

/**
 * One piece of equipment with a grade and a percentage, so that the optional labels of
 * `goodsBlock` have something to show. It counts as put on sale 5000 seconds before this module
 * was loaded.
 */
const halberd = new BusinessValue({
  upPid: 1,
  buyGold: 158,
  strength: 304,
  params: '15',
  inTime: Math.floor(Date.now() / 1000) - 5000,
  res: new ResourceValue({ bid: 1, id: 30107, num: 1 }),
});

export default {
  TransactionPopup: () => TransactionPopup.Show(),
  TransactionShoppingPopup: () => TransactionShoppingPopup.Show(205, 0, '', '赵子龙的城池'),
  'TransactionShoppingPopup merchant': () => TransactionShoppingPopup.Show(206, 1, '', '行商的城池'),
  TransactionBuyPopup: () => TransactionBuyPopup.Show({ item: halberd, slect: true, isKong: false }),
  TransactionDetPopup: () => TransactionDetPopup.Show(halberd),
  TransactionSellPopup: () => TransactionSellPopup.Show(),
  TransactionShelvesPopup: async () => {
    await visitShop();
    // Needs `businessSell` and at least one entry in `upValues`.
    TransactionShelvesPopup.Show(DataManager.businessSell!.upValues[0]!);
  },
  'TransactionShelvesPopup item': async () => {
    await visitShop();
    // The last entry instead of the first; with a single entry both examples show the same.
    TransactionShelvesPopup.Show(DataManager.businessSell!.upValues.at(-1)!);
  },
  TransactionTakeoPopup: () => TransactionTakeoPopup.Show(halberd),
  TransactionShopTextPopup: async () => {
    await visitShop();
    TransactionShopTextPopup.Show();
  },
  TransactionAccPopup: () => TransactionAccPopup.Show(),
  TradeCardPopup: () => TradeCardPopup.Show(),
};
