/*
 * Shows sale cells one below the other, each record trying another mix of price, discount, stock
 * and state.
 */
import { Node } from '#engine/Node';
import { type Sale, saleCell } from './saleCell';

/**
 * The records are sales already, so describe hands them back as they are.
 */
const Row = saleCell('SaleRow', {}, (sale: Sale) => sale);

const rewards = '9,99902,100|6,12071,30|6,12082,5';
/**
 * The first costs 120 instead of 300, which the cell works out as 4折. The sold one hides its 8折.
 */
const sales: Sale[] = [
  { name: '每日特惠礼包', rewards, price: '9,99902,120', before: 300, left: ['今日剩余', 3] },
  { name: '六元直购礼包', rewards: '9,99901,20000', price: 6 },
  { name: '名字很长的无双名将大礼包', rewards, price: 98, before: 328, left: ['限购', 1] },
  { name: '八折礼包', rewards, price: '9,99901,1280000', tenths: 8, left: ['今日剩余', 0], state: 2 },
  { name: 'VIP7礼包', rewards, price: '9,99902,500', before: 2000, state: 0, closed: 'VIP7可购' },
];

function rows(): Node {
  const shown = Object.assign(new Node(), { width: 584 });
  // Cells are 108 high, which leaves 8 between them.
  sales.forEach((Data, index) => Object.assign(shown.addChild(Row.create()), { Data, y: index * 116 }));
  return shown;
}

export const inGallery = true;

export default { 'Things on sale': rows };
