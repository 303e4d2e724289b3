import { puList } from '#data/addresses/puList';
import { goalPage } from '../goalPage';

/** Pays for what is recharged in a day. */
export default goalPage('DailyRechargeView', puList.accDayCharge, puList.accDayChargeGet, {
  title: 'puList_czm',
  captions: ['puList_cz', 'puList_lq', 'puList_yl'],
  names: { desc: 'Desc', list: 'DailyList', time: 'Time' },
  cell: { name: 'DailyRechargeRender', title: 'BuyText', progress: 'BuyB', rewards: 'Rew', claim: 'Buy' },
});
