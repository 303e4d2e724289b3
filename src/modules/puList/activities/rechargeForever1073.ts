import { puList } from '#data/addresses/puList';
import { goalPage } from '../goalPage';

/** Pays for all that was ever recharged. */
export default goalPage('AccumulatedYjRechargeView', puList.accMultipleReq, puList.accMultipleGetReq, {
  title: 'puList_czm',
  captions: ['puList_cz', 'puList_lq', 'puList_yl'],
  names: { desc: 'text', list: 'AccList' },
  cell: {
    name: 'AccumulatedYjRechargeRender',
    title: 'Htext1',
    progress: 'Htext2',
    rewards: 'ImgList',
    claim: 'Buy',
  },
});
