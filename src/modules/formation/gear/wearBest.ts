import { CustomAlert } from '#controls/CustomAlert';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { FormationModel } from '../FormationModel';
import { isBetterEquip } from './isBetterEquip';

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

const rowOf = (equipId: number) => DataManager.getJsonItem('JsonItemArm', equipId);

/** Whether pieces that the hero would put on can still be traded, which ends when somebody wears them. */
function bindsGoods(heroPid: number): boolean {
  const worn = DataManager.getEquipListWithHeroPid(heroPid);
  return FormationRedAlert.instance.EquipTopArr.some((spare, index) => {
    if (!spare || spare.isBind === 1 || rowOf(spare.equipId)?.isSubmit !== 1) return false;
    const present = worn.find(({ equipId }) => rowOf(equipId)?.minor_type === index + 1);
    return !present || isBetterEquip(spare, present);
  });
}
