import { CustomAlert } from '#controls/CustomAlert';
import { GuidePopup } from '#controls/GuidePopup';
import { betterEquips } from '#controls/redDots/spareGear';
import type { EquipValue } from '#data/messages/equip';
import { text } from '#helpers/text';
import type { FormationModel } from '../FormationModel';

const CHOOSE_BEST = 3;

/** Dresses a hero in the best that nobody wears, and asks before that costs the player anything. */
export function wearBest(model: FormationModel, heroPid: number): void {
  if (GuidePopup.instance.isShow || !weakens(heroPid)) return dress(model, heroPid);
  CustomAlert.Show({
    text: text('formation_untrained'),
    confirm: text('formation_equipreplacelabel'),
    cancel: '',
    done: (isSure) => isSure && dress(model, heroPid),
  });
}

function dress(model: FormationModel, heroPid: number): void {
  if (!bindsGoods(heroPid)) return model.doHeroEquip(heroPid, CHOOSE_BEST);
  CustomAlert.Show({
    title: text('formation_tsyu'),
    text: text('formation_xdwwgh'),
    confirm: text('formation_equipreplacelabel'),
    cancel: text('formation_qxf'),
    done: (isBinding) => model.doHeroEquip(heroPid, CHOOSE_BEST, 0, 0, isBinding ? 1 : 0),
  });
}

/** Whether pieces that the hero would put on can still be traded, which ends when somebody wears them. */
const bindsGoods = (heroPid: number): boolean =>
  betterEquips(heroPid).some(({ spare }) => spare.isBind !== 1);

/** Whether the hero is weaker at first: finer pieces that are still untrained take the place of trained ones. */
const weakens = (heroPid: number): boolean =>
  betterEquips(heroPid).reduce((gain, { spare, own }) => gain + strengthOf(spare) - strengthOf(own), 0) < 0;

const strengthOf = (piece: EquipValue | undefined): number =>
  piece ? piece.attack + piece.hp / 10 + piece.pdef + piece.mdef : 0;
