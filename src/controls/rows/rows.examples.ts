/*
 * Examples of the row cells with made-up records, by the names under which they are shown. Each
 * entry is a function that builds a new node, so examples share no state.
 */
import { build } from '#engine/build';
import { box } from '#engine/layout';
import { Node } from '#engine/Node';
import { ground } from '../kit';
import { EquipTrainRender, FormationPropertyRender } from './attributeRows';
import { GuideDescItemRender } from './GuideDescItemRender';
import { LevellimitRender } from './LevellimitRender';

function attributes(): Node {
  const paper = new Node();
  build(box('', { width: 600, height: 260 }, ground('panel')), paper);
  // A reached and an unreached row of each class, so that both colours can be compared. They start
  // 46 apart, at 40, 86, 132 and 178.
  [
    Object.assign(EquipTrainRender.create(), { Data: { name: '精炼10级：攻击+5%', state: 1 } }),
    Object.assign(EquipTrainRender.create(), { Data: { name: '精炼20级：攻击+10%', state: 0 } }),
    Object.assign(FormationPropertyRender.create(), { Data: { desc: '暴击伤害+12.5%', state: 1 } }),
    Object.assign(FormationPropertyRender.create(), {
      Data: { desc: '全体队友受到治疗时，额外恢复自身生命上限3%的生命，每回合最多触发两次', state: 0 },
    }),
  ].forEach((row, index) => Object.assign(paper.addChild(row), { x: 40, y: 40 + index * 46 }));
  return paper;
}

function locked(): Node {
  const entry = new Node();
  build(box('', { width: 80, height: 80 }, ground('item_bg_4')), entry);
  // The cover shows while the player's level is below 90; from 90 on this example is the bare
  // entry.
  Object.assign(entry.addChild(LevellimitRender.create()), { Data: 90 });
  return entry;
}

export const inGallery = true;

export default {
  'Attribute rows': attributes,
  // Speaker 2 is the guide, so the picture shows and the words begin beside it. The parts after
  // the second "#" are dropped.
  GuideDescItemRender: () =>
    Object.assign(GuideDescItemRender.create(), {
      Data: '2#主公，前方便是虎牢关。吕布骁勇无双，不可力敌，还请先整顿兵马，再作打算。#1#2',
    }),
  LevellimitRender: locked,
};
