import { CustomAlert } from '#controls/CustomAlert';
import { worthOf } from '#data/gearStats';
import type { EquipValue } from '#data/messages/equip';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { FormationModel } from '../FormationModel';

const CHOOSE_BEST = 3;

/** Dresses a hero in the best that nobody wears, and asks before that binds anything to the player. */
export function wearBest(model: FormationModel, heroPid: number): void {
  if (!bindsGoods(heroPid)) return model.doHeroEquip(heroPid, CHOOSE_BEST);
  CustomAlert.Show({
    ...{ title: text('formation_tsyu'), text: text('formation_xdwwgh') },
    ...{ confirm: text('formation_equipreplacelabel'), cancel: text('formation_qxf') },
    done: (isBinding) => model.doHeroEquip(heroPid, CHOOSE_BEST, 0, 0, isBinding ? 1 : 0),
  });
}

const SLOTS = [1, 2, 3, 4];
const slotOf = ({ equipId }: EquipValue) => DataManager.getJsonItem('JsonItemArm', equipId)?.minor_type;

/** Whether pieces that the hero would put on can still be traded, which ends when somebody wears them. */
function bindsGoods(heroPid: number): boolean {
  // Among equals the hero keeps what it wears.
  const free = DataManager.Equips.filter((piece) => piece.heroPid === 0);
  const best = [...DataManager.getEquipListWithHeroPid(heroPid), ...free].toSorted(
    (a, b) => worthOf(b) - worthOf(a),
  );
  return SLOTS.some((slot) => {
    const piece = best.find((other) => slotOf(other) === slot);
    return piece?.heroPid === 0 && piece.isBind !== 1;
  });
}
