/*
 * Opens the module's window and its two popups as examples, with the model loaded first where it
 * is needed.
 */
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import { ExpeditionHandbookPopup } from './ExpeditionHandbookPopup';
import { ExpeditionHeroSelectPopup } from './ExpeditionHeroSelectPopup';
import type { ExpeditionModel } from './ExpeditionModel';
import ExpeditionModule from './ExpeditionModule';

async function open(): Promise<ExpeditionModel> {
  const { model } = await loadModule(ExpeditionModule);
  ModuleManager.openByClass('Expedition', undefined, false, false, false);
  // The info comes in later, so this looks for it every 50 milliseconds. If it doesn't come, the
  // wait has no end.
  while (!model.expeditionInfo) await new Promise((done) => setTimeout(done, 50));
  return model;
}

export default {
  Expedition: open,
  async ExpeditionHeroSelectPopup() {
    const model = await open();
    const [task] = model.tasks;
    // Gives the first errand a fixed taskId, so the popup shows the same conditions whatever was
    // on offer. It needs at least one errand.
    Object.assign(task!, { taskId: 8 });
    ExpeditionHeroSelectPopup.Show(model, task!);
  },
  ExpeditionHandbookPopup: () => void ExpeditionHandbookPopup.Show(),
};
