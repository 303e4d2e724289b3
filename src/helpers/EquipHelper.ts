import type { EquipValue } from '#data/messages/equip';
import type { TextKey } from '#data/content';
import type { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import { fillStars } from './stars';

type MainStat = [amount: number, label: string];

const stats = [
  ['hp', 'common_hplabel2'],
  ['attack', 'common_attacklabel'],
  ['pdef', 'common_pdeflabel2'],
  ['mdef', 'common_mdeflabel2'],
] as const satisfies [keyof EquipValue, TextKey][];

const columns = [
  ['base_hp', 'grow_hp'],
  ['base_attack', 'grow_attack'],
  ['base_physical_defend', 'grow_physical_defend'],
  ['base_magic_defend', 'grow_magic_defend'],
] as const;

/** What a piece of equipment gives, and what raising it costs. */
export const EquipHelper = {
  /** The amount and the name of its main attribute. */
  getEquipBaseAttrInfo(equip?: EquipValue): MainStat {
    const main = stats.find(([stat]) => (equip?.[stat] ?? 0) > 0);
    return main ? [equip![main[0]], DataManager.GetLanguage(main[1])] : [0, ''];
  },
  getEquipRefineAttrInfo: (equip?: EquipValue): MainStat => EquipHelper.getEquipBaseAttrInfo(equip),

  /** What its main attribute is at a level of strengthening. */
  getEquipInfoWithLevel(equip: EquipValue | undefined, level: number): number {
    const row = equip && DataManager.getJsonItem('JsonItemArm', equip.equipId);
    const main = row && columns.find(([base]) => (row[base] ?? 0) > 0);
    if (!main) return 0;
    const value = Math.floor(row[main[0]]! + ((row[main[1]] ?? 0) * level) / 100);
    const percent = Number.parseInt(equip.strengthAttr ?? '') || 0;
    return value + Math.floor((value * percent) / 100);
  },

  /** Silver for the next step of strengthening. */
  getEquipFee({ equipId, level }: EquipValue): number {
    const quality = DataManager.getJsonItem('JsonItemArm', equipId)?.quality;
    return DataManager.getJsonItem('JsonEquipStrength', `${quality}_${level}`)?.cost ?? 0;
  },
  /** The cost of the next refinement, from a list such as "10|20|30". */
  getRefineFee: ({ refineLevel }: EquipValue, costs: string): number =>
    Number.parseInt(costs.split('|')[refineLevel] ?? '') || 0,

  SetEquipStar: ({ quality }: { quality: number }, view: Node): void => fillStars(view, quality),
};
