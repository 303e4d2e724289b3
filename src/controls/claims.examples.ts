/*
 * Puts sample claims into a column of rows, to show the claim row in its different states.
 * `rowsOf` returns a function, so the nodes are made only when a sample is opened.
 */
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

/**
 * State 0 without `leads` gives a disabled button that reads "未达成".
 */
const waiting: Claim = {
  state: 0,
  title: '达到九十级',
  rewards: '9,99902,100',
  progress: [70, 90],
  captions: ['未达成', '领取', '已领取'],
};
/**
 * One claim for each state; the first has `leads`, so its button can be tapped although only 1 of
 * 3 is done.
 */
const claims: Claim[] = [
  { state: 0, title: '竞技场挑战三次', rewards: '9,99901,12000|6,12071,3', progress: [1, 3], leads: true },
  {
    state: 1,
    title: '在任意商店购买招募令或者转生丹五次',
    rewards: '9,99902,20|6,12082,1',
    progress: [5, 5],
  },
  { state: 2, title: '登录游戏', rewards: '9,99901,5000' },
];

const rowsOf = (shown: readonly Claim[]) => (): Node => {
  const rows = Object.assign(new Node(), { width: 580 });
  // Rows are 100 high and 108 apart, which leaves a gap of 8: they start at 0, 108 and 216.
  shown.forEach((Data, index) => Object.assign(rows.addChild(Row.create()), { Data, y: index * 108 }));
  return rows;
};

export const inGallery = true;

export default { 'Claim rows': rowsOf(claims), 'Claim row that leads nowhere': rowsOf([waiting]) };
