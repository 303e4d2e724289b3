/*
 * Scenes of the window and its popups, kept by name in the default export. Those of the window
 * first adjust shared data where needed and then go through `open`, which loads the module and
 * picks the tab; those of the popups hand made-up rewards, a row or a new model straight to
 * `Show`.
 */
import { heroes } from '#content/heroes';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import { GashaponModel } from './GashaponModel';
import GashaponModule from './GashaponModule';
import { GashaponExchangePopup } from './GashaponExchangePopup';
import { GashaponOneSuccessPopup } from '#controls/draws/GashaponOneSuccessPopup';
import { GashaponPreviewPopup } from './GashaponPreviewPopup';
import { GashaponTenSuccessPopup } from '#controls/draws/GashaponTenSuccessPopup';

const hero = ({ id }: { id: number }) => new ResourceValue({ bid: ResourceType.HeroBid, id, num: 1 });
/**
 * `heroes` needs an entry at each of these places, up to 80; a gap would throw when `hero` takes
 * the id out of it.
 */
const drawn = [80, 40, 50, 34, 72, 36, 42, 56, 33, 41].map((place) => hero(heroes[place]!));
const weapon = new ResourceValue({ bid: ResourceType.EquipBid, id: 30106, num: 1 });

async function open(tab: number): Promise<void> {
  await loadModule(GashaponModule);
  GlobalModel.instance.modelNameAndIndex(`Gashapon,${tab},0|,0,0`);
  ModuleManager.openByClass('Gashapon', undefined, false, false, false);
}

export default {
  Gashapon: () => open(0),
  'Gashapon, little to pay with'() {
    Object.assign(DataManager.userValue, { gold: 300 });
    // Cuts a stack of 12 to 1 and leaves an empty one at 0. This comes before `open`, so the first
    // drawing already sees it.
    for (const stack of DataManager.Directs) stack.num = Math.min(stack.num, 1);
    return open(0);
  },
  async 'Gashapon, adverts'() {
    GameConfig.os = 'qq';
    await open(0);
  },
  async 'Gashapon, next advert later'() {
    GameConfig.os = 'qq';
    const { model, view } = await loadModule(GashaponModule);
    // Listens before the window opens, and changes the wait after the answer has come, which would
    // otherwise replace it. `once` leaves later answers alone.
    model.once('getGashaponSuccessEvent', model, () => {
      model.gashapon!.advRemainTime = 95;
      view.invalidNow();
    });
    await open(0);
  },
  'Gashapon, equipment': () => open(1),
  GashaponOneSuccessPopup: () => GashaponOneSuccessPopup.Show(drawn[0]!),
  'GashaponOneSuccessPopup, equipment': () => GashaponOneSuccessPopup.Show(weapon),
  GashaponTenSuccessPopup: () => GashaponTenSuccessPopup.Show(drawn),
  'GashaponTenSuccessPopup, equipment': () => GashaponTenSuccessPopup.Show(drawn.map(() => weapon)),
  GashaponPreviewPopup: () => GashaponPreviewPopup.Show(3102),
  // A new model has no state yet, so the popup must cope with `gashapon` being undefined.
  GashaponExchangePopup: () => GashaponExchangePopup.Show(new GashaponModel()),
};
