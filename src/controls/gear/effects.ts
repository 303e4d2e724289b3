import type { StoneNewValue, TreasureValue } from '#data/messages/stone';
import { pairsIn } from '#helpers/attributes';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { effectOf, treasureStage } from './kinds';

const PLAIN = 1;

/** What a stone does besides its stats: its effect grows with every level after the first. */
export function stoneEffect(stoneId: StoneNewValue['stoneId'], level: number): string {
  const row = DataManager.getJsonItem('JsonFushiNew', stoneId);
  const [attribute = 0, base = 0] = effectOf(row?.attr) ?? [];
  const [, step = 0] = effectOf(row?.add_attr) ?? [];
  const cell = DataManager.getJsonItem('JsonNumericCell', attribute);
  if (!cell) return '';
  const value =
    cell.num_type === PLAIN
      ? String(base + step * (level - 1))
      : `${((base + step * Math.max(level - 1, 0)) / 100).toFixed(1)}%`;
  return `${StringHelper.unicodeDecode(cell.display)}：${value}`;
}

/** The skill that a treasure has awakened at a level; empty for none. */
export function treasureSkill(treasureId: TreasureValue['treasureId'], level: number): string {
  const row = DataManager.getJsonItem('JsonTreasure', treasureId);
  const stage = treasureStage(row?.quality ?? 1, level)?.step;
  const skill = pairsIn(row?.buff).find(([from]) => from === stage)?.[1] ?? -1;
  const info = DataManager.getJsonItem('JsonSkillAwake', skill)?.info;
  return info ? StringHelper.unicodeDecode(info) : '';
}
