import { puList } from '#data/addresses/puList';
import { goalPage } from '../goalPage';

/** Pays for what is recharged while it goes on. */
export default goalPage(
  'AccumulatedRechargeView',
  puList.accumulativeRechargeInfo,
  puList.accumulativeRechargeGet,
  {
    title: 'puList_czm',
    captions: ['puList_cz', 'puList_lq', 'puList_yl'],
    names: { desc: 'text', list: 'AccList', period: ['hdsj', 'startTime', 'endTime'] },
    cell: {
      name: 'AccumulatedRechargeRender',
      title: 'Htext1',
      progress: 'Htext2',
      rewards: 'ImgList',
      claim: 'Buy',
    },
  },
);
