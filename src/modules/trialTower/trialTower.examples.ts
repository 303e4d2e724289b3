/*
 * Opens the tower and its popup in chosen states, to be looked at. Each example lets the module
 * load and ask as usual, lays its own values over the first answer and then draws again. The popup
 * examples wait for that, since they need the filled model.
 */
import { TowerInfoResponse, TowerRoleValue } from '#data/messages/modules/trialTower';
import type { Values } from '#data/codec';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import type { TrialTowerModel } from './TrialTowerModel';
import TrialTowerModule from './TrialTowerModule';
import { TrialTowerPopup } from './TrialTowerPopup';

/** Shows it as the server tells it, but for these values. */
async function open(values: Values<TowerInfoResponse> = {}): Promise<TrialTowerModel> {
  const { model } = await loadModule(TrialTowerModule);
  const { doTrialTower } = model;
  const told = new Promise<void>((resolve) => {
    // Listening starts before the module is opened, so that the first answer can't be missed.
    // Being heard only once, it isn't set off again by the "changed" sent below.
    model.once('changed', undefined, () => {
      if (model.towerInfo) Object.assign(model.towerInfo, values);
      // From here on asking only announces a change, so a later refresh can't overwrite the chosen
      // values.
      model.doTrialTower = () => model.dispatchEvent('changed');
      model.doTrialTower();
      resolve();
    });
  });
  model.doTrialTower = doTrialTower;
  ModuleManager.openByClass('TrialTower', undefined, false, false, false);
  await told;
  return model;
}

const master = (floorId: number, id: number, nickname: string) =>
  new TowerRoleValue({ floorId, id, nickname });

export default {
  TrialTower: () => open(),
  'TrialTower, cleared': () => open({ curFloor: 166, towerRoles: [master(165, 7, '南宫无忌破虏侯_12')] }),
  'TrialTower masters': async () => void TrialTowerPopup.Show(await open()),
  'TrialTower masters, resting': async () =>
    void TrialTowerPopup.Show(await open({ mineFLoor: 0, fightTime: 1234, curFloor: 12 })),
};
