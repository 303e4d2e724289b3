import { numbered, table } from '../table';

interface CatchItem {
  name: string;
  info: string;
  quality: number;
  /** 1 for what can be thrown at heroes. */
  generation: number;
  head_icon: string;
}

const items: [name: string, icon: string, info: string][] = [
  ['麻绳', 'rope-coil', '捆人的麻绳，聊胜于无。'],
  ['绊马索', 'lasso', '藏于草丛，专绊敌将战马。'],
  ['捕兽夹', 'wolf-trap', '踩中便难以脱身。'],
  ['渔网阵', 'fishing-net', '四面合围，插翅难飞。'],
  ['迷魂香', 'incense', '一缕青烟，任你英雄盖世也要倒下。'],
  ['连环计', 'linked-rings', '环环相扣，请君入瓮。'],
  ['捆仙索', 'andromeda-chain', '传说连神仙也能捆住的绳索。'],
];

/** What raises the chance to catch a hero on the map. */
export default table<CatchItem>(
  numbered(17001, items, ([name, head_icon, info], index) => ({
    name,
    info,
    head_icon,
    quality: index + 1,
    generation: 1,
  })),
);
