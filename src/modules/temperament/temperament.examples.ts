import { ModuleManager } from '#managers/ModuleManager';
import TemperamentModule from './TemperamentModule';
import type { TemperamentModel } from './TemperamentModel';
import { TemperamentOpenPopup } from './TemperamentOpenPopup';

async function open(): Promise<TemperamentModel> {
  ModuleManager.provide('Temperament', () => Promise.resolve(TemperamentModule));
  await ModuleManager.registerModule('Temperament');
  ModuleManager.openByClass('Temperament', undefined, false, false, false);
  return ModuleManager.getModelByName('Temperament') as TemperamentModel;
}

export default {
  Temperament: open,
  TemperamentOpenPopup: () => TemperamentOpenPopup.Show(3, 12),
  async 'Temperament, learnt'() {
    const model = await open();
    model.doGetUnlockTemperament(1);
    model.once('getUnlocktemperament', undefined, () => model.doGetSelectTemperament(1));
  },
};
