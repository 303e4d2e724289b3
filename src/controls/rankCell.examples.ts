/*
 * Stacks sample ranking rows in one node, so that both cell heights can be seen together with long
 * names, servers and rewards.
 */
import { Node } from '#engine/Node';
import { rankCell, type Ranked } from './rankCell';

const rewards = '9,99902,200|6,12071,3';
const ranked: Ranked[] = [
  { place: 1, name: '常胜将军赵子龙', score: '1286万' },
  { place: 2, name: '破虏', score: '第21波' },
  { place: 3, name: '踏雪寻梅', from: 'S12-江东猛虎', score: '920万' },
  { place: 4, name: '听雨', from: '桃园', score: '82万', rewards },
  { place: 128, name: '虚位以待', rewards },
];

const line = rankCell('RankLine', (row: Ranked) => row);
const block = rankCell('RankBlock', (row: Ranked) => row, 84);

export const inGallery = true;

export default {
  Rankings: () => {
    const rows = Object.assign(new Node(), { width: 584 });
    let y = 0;
    for (const Data of ranked) {
      const cell = (Data.from || Data.rewards ? block : line).create();
      Object.assign(rows.addChild(cell), { Data, y });
      // With 6 between them the first three rows start at 0, 50 and 100; the third is 84 high, so
      // the fourth starts at 190.
      y += cell.height + 6;
    }
    return rows;
  },
};
