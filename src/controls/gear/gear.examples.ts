import { DataManager } from '#managers/DataManager';
import { EquipSelectPopup } from './EquipSelectPopup';
import { EquipTrainView } from './EquipTrainView';
import { GearKind } from './kinds';
import { WeaponSelectPopup } from './WeaponSelectPopup';
import { WeaponTrainView } from './WeaponTrainView';

const nobody = (): void => {};
const wornEquip = () => DataManager.Equips.find(({ heroPid }) => heroPid > 0)!;
const wornTreasure = () => DataManager.Weapons.find(({ heroPid }) => heroPid > 0)!;
const wornStone = () => DataManager.Dharms.find(({ heroPid }) => heroPid > 0)!;

export default {
  EquipSelectPopup: () => EquipSelectPopup.Show(undefined, nobody, [1]),
  'EquipSelectPopup, nothing': () => {
    DataManager.Equips.length = 0;
    EquipSelectPopup.Show(undefined, nobody);
  },
  EquipTrainView: () => EquipTrainView.Show(wornEquip()),
  'EquipTrainView, at the top': () =>
    EquipTrainView.Show(
      Object.assign(wornEquip(), {
        ...{ equipId: 30107, level: 400, refineLevel: 50, enchant: 30, gemstone: '20,20,20,20' },
        ...{ attack: 1_234_567, hp: 12_345_678, pdef: 1_234_567, mdef: 1_234_567 },
      }),
    ),

  'WeaponSelectPopup, treasures': () =>
    WeaponSelectPopup.Show(undefined, nobody, [], [], '选择宝物', GearKind.treasure),
  'WeaponSelectPopup, mounts': () =>
    WeaponSelectPopup.Show(undefined, nobody, [], [], '选择坐骑', GearKind.mount),
  'WeaponTrainView, treasure': () => WeaponTrainView.Show(wornTreasure(), GearKind.treasure),
  'WeaponTrainView, stone': () => WeaponTrainView.Show(wornStone(), GearKind.stone),
  'WeaponTrainView, at the top': () =>
    WeaponTrainView.Show(Object.assign(wornTreasure(), { level: 60 }), GearKind.treasure),
};
