/*
 * Opens the gear dialogs with sample data, one named function for each case: pieces the player
 * wears, goods known only from the tables, an empty list and very high values. Each function reads
 * `DataManager` when it is called, so the player's data must be loaded by then. Some of them
 * change that data in place, and the change remains for whatever runs afterwards.
 */
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { GoodsData } from '#data/selection';
import { DataManager } from '#managers/DataManager';
import { EquipSelectPopup } from './EquipSelectPopup';
import { EquipShowPopup } from './EquipShowPopup';
import { EquipTrainView } from './EquipTrainView';
import { FormationFetishPopup } from './FormationFetishPopup';
import { GearKind } from './kinds';
import { WeaponSelectPopup } from './WeaponSelectPopup';
import { WeaponShowPopup } from './WeaponShowPopup';
import { WeaponTrainView } from './WeaponTrainView';

/** A piece that the player owns, or with `tid` 0 a kind of them. */
const goods = (bid: number, id: number, tid = 0) =>
  Object.assign(new GoodsData(), { resourceValue: new ResourceValue({ bid, id, tid }) });

const nobody = (): void => {};
/**
 * The `!` asserts that at least one piece is worn. What comes back is the player's own object, not
 * a copy, so an `Object.assign` on it alters the piece in the list.
 */
const wornEquip = () => DataManager.Equips.find(({ heroPid }) => heroPid > 0)!;
const wornTreasure = () => DataManager.Weapons.find(({ heroPid }) => heroPid > 0)!;
const wornStone = () => DataManager.Dharms.find(({ heroPid }) => heroPid > 0)!;

export default {
  EquipSelectPopup: () => EquipSelectPopup.Show(undefined, nobody, [1]),
  'EquipSelectPopup, nothing': () => {
    // Setting the length empties the shared list itself, so `wornEquip` finds nothing after this
    // example has run.
    DataManager.Equips.length = 0;
    EquipSelectPopup.Show(undefined, nobody);
  },
  EquipTrainView: () => EquipTrainView.Show(wornEquip()),
  'EquipTrainView, at the top': () =>
    EquipTrainView.Show(
      Object.assign(wornEquip(), {
        equipId: 30107,
        level: 400,
        refineLevel: 50,
        enchant: 30,
        gemstone: '20,20,20,20',
        attack: 1_234_567,
        hp: 12_345_678,
        pdef: 1_234_567,
        mdef: 1_234_567,
      }),
    ),
  EquipShowPopup: () => {
    const { equipId, pid } = wornEquip();
    EquipShowPopup.Show(goods(ResourceType.EquipBid, equipId, pid));
  },
  'EquipShowPopup, of the tables': () => EquipShowPopup.Show(goods(ResourceType.EquipBid, 30101)),

  'WeaponShowPopup, stone': () => {
    // Both numbers must come from the same stone, because `WeaponShowPopup` ignores a piece whose
    // `stoneId` differs from the given `id`.
    const { stoneId, pid } = wornStone();
    WeaponShowPopup.Show(goods(ResourceType.StoneNewBid, stoneId, pid));
  },
  'WeaponShowPopup, treasure': () => WeaponShowPopup.Show(goods(ResourceType.TreasureBid, 40107)),
  FormationFetishPopup: () => {
    // Needs an artifact that is worn, as its fields are unpacked at once.
    const { artifactId, pid } = DataManager.Artifactss.find(({ heroPid }) => heroPid > 0)!;
    FormationFetishPopup.Show(goods(ResourceType.ArtifactBid, artifactId, pid));
  },
  'FormationFetishPopup, mount of the tables': () =>
    FormationFetishPopup.Show(goods(ResourceType.PetgodBid, 70007)),

  'WeaponSelectPopup, treasures': () =>
    WeaponSelectPopup.Show(undefined, nobody, [], [], '选择宝物', GearKind.treasure),
  'WeaponSelectPopup, mounts': () =>
    WeaponSelectPopup.Show(undefined, nobody, [], [], '选择坐骑', GearKind.mount),
  'WeaponTrainView, treasure': () => WeaponTrainView.Show(wornTreasure(), GearKind.treasure),
  'WeaponTrainView, stone': () => WeaponTrainView.Show(wornStone(), GearKind.stone),
  'WeaponTrainView, at the top': () =>
    WeaponTrainView.Show(Object.assign(wornTreasure(), { level: 60 }), GearKind.treasure),
};
