/*
 * Sets up a goal page from two addresses, a set of captions and the names of its nodes, and
 * replaces only what happens when the page leads the player on.
 */
import { puList } from '#data/addresses/puList';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { goalPage } from '../goalPage';

/** Pays back a part of what is spent while it goes on. */
export default class ConsumerRebateView extends goalPage(
  'ConsumerRebateView',
  puList.accConsume,
  puList.accConsumeGet,
  {
    title: 'puList_czxf',
    captions: ['puList_wdc', 'puList_lq', 'puList_yl'],
    explains: true,
    names: { desc: 'Desc', list: 'ConsumerList', period: ['Hdsj', 'StorTime', 'EndTime'] },
    cell: {
      name: 'ConsumerRebateRender',
      title: 'Htext1',
      progress: 'Htext2',
      rewards: 'ImgList',
      claim: 'Buy',
    },
  },
) {
  /**
   * Opens no other page, unlike the daily consumption page, which goes to the shop; the player
   * just gets a toast.
   */
  override lead(): void {
    speaker.toast(text('puList_tjbz'));
  }
}
