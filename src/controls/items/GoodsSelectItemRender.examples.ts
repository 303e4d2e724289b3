/*
 * Fills a grid with one cell per kind of item, to show how `GoodsSelectItemRender` draws each. The
 * hero, gear and direct item are put into `DataManager` first, because the cells look up levels,
 * grades and trade state there.
 */
import { EquipValue } from '#data/messages/equip';
import { HeroInfo, HeroValue } from '#data/messages/hero';
import { ResourceValue } from '#data/messages/common';
import { DirectValue } from '#data/messages/direct';
import { GoodsData } from '#data/selection';
import { Node } from '#engine/Node';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { DataManager } from '#managers/DataManager';
import { GoodsSelectItemRender } from './GoodsSelectItemRender';

/**
 * Shared by the owned records and by the `tid` of all values, so that the cells' lookups by pid
 * find their record.
 */
const PID = 7;

function bag(): Node {
  const hero = new HeroInfo({ heroValue: new HeroValue({ pid: PID, id: 10145, level: 68 }) });
  DataManager.Heros = [hero];
  DataManager.upHeros = [{ heroInfo: hero, selected: false, openLevel: 0, upPos: 0 }];
  DataManager.Equips = [
    new EquipValue({ pid: PID, level: 120, refineLevel: 12, strength: 303, strengthAttr: '12' }),
  ];
  DataManager.Directs = [new DirectValue({ pid: PID, num: 1, bindNum: 1 })];
  const owned =
    '7,10145,1|1,30107,1|6,12061,99999|6,12082,1|8,10253,30|3,40104,1|16,50306,3|17,17007,12|18,1,1|19,70007,1';
  const values = ResourceHelper.itemStrToValue(owned)!;
  values.push(new ResourceValue({ bid: 6, id: 0 }));

  const node = new Node();
  values.forEach((value, index) => {
    const cell = node.addChild(GoodsSelectItemRender.create());
    // Four to a row, with a gap of 10 between cells 136 wide: index 5 lands at x 146, y 146.
    Object.assign(cell, { x: (index % 4) * 146, y: Math.floor(index / 4) * 146 });
    cell.Data = Object.assign(new GoodsData(), {
      resourceValue: Object.assign(value, { tid: PID }),
      selected: index === 3,
    });
  });
  return node;
}

export default { GoodsSelectItemRender: bag };
