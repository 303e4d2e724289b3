import { puList } from '#data/addresses/puList';
import { goTo } from '#controls/goTo';
import { goalPage } from '../goalPage';

/** The page of the shop that sells for gold. */
const FOR_GOLD = 1;

/** Pays for what is spent in a day. */
export default class DailyConsumptionView extends goalPage(
  'DailyConsumptionView',
  puList.accDayConsume,
  puList.accDayConsumeGet,
  {
    title: 'puList_czxf',
    captions: ['puList_xf', 'puList_lq', 'puList_yl'],
    names: { desc: 'Desc', list: 'ConsumList', time: 'Time' },
    cell: {
      name: 'DailyConsumptionRender',
      title: 'BuyText',
      progress: 'BuyB',
      rewards: 'Rew',
      claim: 'Buy',
    },
  },
) {
  override lead(): void {
    goTo('Shop', FOR_GOLD);
  }
}
