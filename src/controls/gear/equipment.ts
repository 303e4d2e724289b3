import { equipRank } from '#data/equipRank';
import { gainColumns, milestoneColumns } from '#data/equipSlots';
import type { EquipValue } from '#data/messages/equip';
import type { Label } from '#engine/Label';
import { attributesText } from '#helpers/attributes';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { type Ground, qualityColor } from '../kit';

export const equipRowOf = ({ equipId }: Pick<EquipValue, 'equipId'>) =>
  DataManager.getJsonItem('JsonItemArm', equipId);

/** The columns in which tables tell what a piece gains. */
export function columnsOf(piece: EquipValue) {
  const place = (equipRowOf(piece)?.minor_type ?? 1) - 1;
  return { gains: gainColumns[place] ?? 'weapon', milestone: milestoneColumns[place] ?? 'weapon_activation' };
}

/** The levels of its four gems: attack, life, physical and magic defence. */
export const gemsOf = ({ gemstone = '' }: EquipValue): number[] =>
  [0, 1, 2, 3].map((gem) => Number(gemstone.split(',')[gem]) || 0);

export const gemSum = (piece: EquipValue): number => gemsOf(piece).reduce((sum, level) => sum + level, 0);

/** By which the best piece is chosen. */
export const rankOfEquip = (piece: EquipValue): readonly number[] =>
  equipRank(equipRowOf(piece)!, piece, gemsOf(piece));

/** Something was spent on it. */
export const isTrained = ({ level, refineLevel }: EquipValue): boolean => level > 1 || refineLevel > 0;

/** The grade of fine equipment, and how much better its main attribute is for it: "良品 +10%". */
export function showGrade(label: Label, { strength, strengthAttr }: EquipValue, on: Ground): void {
  const grade = strengthAttr ? DataManager.getJsonItem('JsonWorldEquip', strength) : undefined;
  label.text = grade ? `${StringHelper.unicodeDecode(grade.name)} +${strengthAttr}%` : '';
  label.color = qualityColor(grade?.colour ?? 1, on);
}

/** What a set adds; the first field of the bonus is the number of pieces that it takes. */
export const suitText = (bonus: string): string =>
  attributesText(bonus.split('|').slice(1).join('|'), { separator: '  ' });

/** What a piece adds to its wearer, with the text for each total. */
export const totals = [
  ['attack', 'formation_newzbgj'],
  ['hp', 'formation_newzbxl'],
  ['pdef', 'formation_newzbwf'],
  ['mdef', 'formation_newzbff'],
] as const;
