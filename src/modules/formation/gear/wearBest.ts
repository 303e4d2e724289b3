import { CustomAlert } from '#controls/CustomAlert';
import { betterEquips } from '#controls/redDots/spareGear';
import { text } from '#helpers/text';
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

/** Whether pieces that the hero would put on can still be traded, which ends when somebody wears them. */
const bindsGoods = (heroPid: number): boolean => betterEquips(heroPid).some(({ isBind }) => isBind !== 1);
