/*
 * Sample shop rows, opened with none, two or five bought before.
 */
import { BuyGoodsView } from './BuyGoodsView';

export default {
  BuyGoodsView: () => BuyGoodsView.Show(1, 0),
  'BuyGoodsView, limited': () => BuyGoodsView.Show(2, 2),
  'BuyGoodsView, sold out': () => BuyGoodsView.Show(2, 5),
};
