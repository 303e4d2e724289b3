/*
 * Opens the count dialogs with sample questions, one function for each entry, so a dialog opens
 * only when its entry is called. The entries share a callback that does nothing, so confirming
 * hands the count to nobody.
 */
import { ChangeNumPopup } from './ChangeNumPopup';
import { NumAddBuyPopup } from './NumAddBuyPopup';
import { NumAddCutPopup } from './NumAddCutPopup';
import { TriesPopup } from './TriesPopup';

const done = (): void => {};
const net = { bid: 17, id: 17007 };

export default {
  NumAddBuyPopup: () =>
    NumAddBuyPopup.Show({
      title: '购买物品',
      item: net,
      maximum: 8,
      currency: '银币',
      price: 12_000,
      showsLimit: true,
      done,
    }),
  'NumAddBuyPopup, to use': () =>
    NumAddBuyPopup.Show({
      title: '使用探索令',
      item: { bid: 6, id: 12071 },
      maximum: 25,
      currency: '元宝',
      price: 0,
      done,
    }),
  // Without a rise each try costs the same, so all 7 read 元宝350.
  NumAddCutPopup: () =>
    NumAddCutPopup.Show({
      title: '购买次数',
      text: '今日还可购买 7 次挑战，次数在每日零点重置。',
      maximum: 7,
      currency: '元宝',
      price: 50,
      done,
    }),
  ChangeNumPopup: () =>
    ChangeNumPopup.Show({
      title: '使用道具',
      text: '使用后可提高升级成功率',
      confirm: '使用',
      maximum: 20,
      line: ['转生丹', 20],
      done,
    }),
  'ChangeNumPopup, none left': () =>
    ChangeNumPopup.Show({ title: '竞猜下注', maximum: 0, line: ['竞猜币', 0], done }),
  // The price is a row number here, not an amount: Show looks the amount up with amountAt.
  TriesPopup: () => TriesPopup.Show({ text: '今日还可购买次数：3', maximum: 3, price: 7023, done }),
};
