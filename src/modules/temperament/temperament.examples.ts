import { ModuleManager } from '#managers/ModuleManager';
import TemperamentModule from './TemperamentModule';
import type { TemperamentModel } from './TemperamentModel';

async function open(): Promise<TemperamentModel> {
  ModuleManager.provide('Temperament', () => Promise.resolve(TemperamentModule));
  await ModuleManager.registerModule('Temperament');
  ModuleManager.openByClass('Temperament', undefined, false, false, false);
  return ModuleManager.getModelByName('Temperament') as TemperamentModel;
}

export default {
  Temperament: open,
  async 'Temperament, learnt'() {
    const model = await open();
    model.doGetUnlockTemperament(1);
    model.once('getUnlocktemperament', undefined, () => model.doGetSelectTemperament(1));
  },
};
