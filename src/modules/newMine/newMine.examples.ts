import { ModuleManager } from '#managers/ModuleManager';
import type { NewMineModel } from './NewMineModel';
import NewMineModule from './NewMineModule';
import { NewMineRandomPopup } from './NewMineRandomPopup';

async function open(): Promise<NewMineModel> {
  ModuleManager.provide('NewMine', () => Promise.resolve(NewMineModule));
  await ModuleManager.registerModule('NewMine');
  ModuleManager.openByClass('NewMine', undefined, false, false, false);
  return ModuleManager.getModelByName('NewMine') as unknown as NewMineModel;
}

export default {
  async NewMine() {
    await open();
  },
  async NewMineRandomPopup() {
    const model = await open();
    NewMineRandomPopup.Show(model);
    model.draw();
  },
};
