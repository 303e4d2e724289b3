import { dialog } from '#engine/layout';
import { Node } from '#engine/Node';
import { viewOf } from '#engine/View';
import { type Claim, claimRow, showClaim } from './claims';

class Row extends viewOf(dialog('Row', { width: 580, height: 100 }, claimRow())) {
  declare Data: Claim;

  override commitData(): void {
    showClaim(this, this.Data);
  }
}

const claims: Claim[] = [
  { state: 0, title: '竞技场挑战三次', rewards: '9,99901,12000|6,12071,3', progress: [1, 3], leads: true },
  { state: 0, title: '达到六十级', rewards: '9,99902,100', progress: [42, 60], captions: ['未达成', '', ''] },
  {
    state: 1,
    title: '在任意商店购买招募令或者转生丹五次',
    rewards: '9,99902,20|6,12082,1',
    progress: [5, 5],
  },
  { state: 2, title: '登录游戏', rewards: '9,99901,5000' },
];

export const inGallery = true;

export default {
  'Claim rows': () => {
    const rows = new Node();
    claims.forEach((Data, index) => Object.assign(rows.addChild(Row.create()), { Data, y: index * 108 }));
    return Object.assign(rows, { width: 580 });
  },
};
