import type { EquipValue } from '#data/messages/equip';
import { DataManager } from '#managers/DataManager';

const grade = ({ equipId }: EquipValue): number =>
  DataManager.getJsonItem('JsonItemArm', equipId)?.qualifications ?? 0;
const gems = ({ gemstone = '' }: EquipValue): number =>
  gemstone.split(',').reduce((sum, gem) => sum + (Number.parseInt(gem) || 0), 0);

/** Grade, level and refinement decide, in this order; among equals a piece with other gems is worth a look. */
export function isBetterEquip(spare: EquipValue, worn: EquipValue): boolean {
  const steps = [grade(spare) - grade(worn), spare.level - worn.level, spare.refineLevel - worn.refineLevel];
  const decisive = steps.find((step) => step !== 0);
  if (decisive !== undefined) return decisive > 0;
  return gems(spare) !== gems(worn) || spare.enchant !== worn.enchant;
}
