import { FLOOR_BASE } from '#data/floors';
import { GlobalModel } from '#managers/GlobalModel';

/** Whether it is known which idle floor comes next, and with which heroes. */
export const canFightOn = (): boolean => {
  const { instance } = GlobalModel;
  return Boolean(instance.isZuqThreeView()?.curFightHeroStr && instance.isZuqThreeModel()?.curFloorValue);
};

/** Fights an idle floor, at first the one where the player stands, with the same heroes as the last. A gift on the way is claimed first. */
export function fightOn(next?: number): void {
  const heroes = GlobalModel.instance.isZuqThreeView()?.curFightHeroStr;
  const floors = GlobalModel.instance.isZuqThreeModel();
  const known = floors?.curFloorValue;
  const floor = next ?? known?.floor;
  if (!heroes || !floors || !floor) return;
  if (known?.ispass) floors.doHangupFloorGift(known.floor - FLOOR_BASE);
  else floors.doHangupFloorFight(floor, 1, heroes);
}
