/*
 * Brings the altar screen and its popups into states worth looking at, one for each entry of the
 * exported table. open loads the module and waits until there are rivals; build goes on from there
 * until the player has a site of their own. The entries then show a popup or change the model.
 */
import { SiteBuildPopup } from '#controls/sites/SiteBuildPopup';
import { SiteRaidPopup } from '#controls/sites/SiteRaidPopup';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import type { GranaryModel } from './GranaryModel';
import GranaryModule from './GranaryModule';
import { GranaryRecordPopup } from './GranaryRecordPopup';

async function open(): Promise<GranaryModel> {
  const { model } = await loadModule(GranaryModule);
  // It may be that of the example before, which another player has seen.
  Object.assign(model, { info: undefined });
  ModuleManager.openByClass('Granary', undefined, false, false, false);
  // The popups read info, so this looks every 50 ms until an answer has brought at least one
  // rival.
  while (!model.info?.rivals.length) await new Promise((done) => setTimeout(done, 50));
  return model;
}

async function build(): Promise<GranaryModel> {
  const model = await open();
  // A pid of 0 means an empty place. A site left from an earlier example is used again instead of
  // building a second one.
  if (!model.info!.own!.pid) model.build(2);
  while (!model.info!.own!.pid) await new Promise((done) => setTimeout(done, 50));
  return model;
}

export default {
  async Granary() {
    await open();
  },
  SiteBuildPopup: async () => void SiteBuildPopup.Show(await open()),
  SiteRaidPopup: async () => {
    const model = await open();
    SiteRaidPopup.Show(model, model.info!.rivals[0]!);
  },
  async 'Granary, raided'() {
    const model = await build();
    // Changes the client's data without asking the server; the event is what makes the view draw
    // it.
    Object.assign(model.info!.own!, { isBurning: 1, burningTime: 40 });
    model.dispatchEvent('changed');
  },
  SiteResultPopup: async () => (await build()).speedUp(),
  GranaryRecordPopup: async () => void GranaryRecordPopup.Show(await open()),
};
