import { puList } from '#data/addresses/puList';
import { goalPage } from '../goalPage';

/** Pays back a part of what is recharged while it goes on. */
export default goalPage('AccumulatedCzkRechargeView', puList.accMultipleCzkReq, puList.accMultipleGetCzkReq, {
  title: 'puList_czm',
  captions: ['puList_cz', 'puList_lq', 'puList_yl'],
  names: { desc: 'text', list: 'AccList', period: ['hdsj', 'startTime', 'endTime'] },
  cell: {
    name: 'AccumulatedCzkRechargeRender',
    title: 'Htext1',
    progress: 'Htext2',
    rewards: 'ImgList',
    claim: 'Buy',
  },
});
