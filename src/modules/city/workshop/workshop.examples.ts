/*
 * Brings the workshop popups into named states, one function for each. They all start by loading
 * the city module and opening a popup; those that depend on the room's contents also wait for the
 * server's answer before they go on.
 */
import { TripodInfo } from '#data/messages/modules/city';
import { loadModule } from '../../../inspect/modules';
import { cityModel } from '../CityModel';
import CityModule from '../CityModule';
import { CityBlacksmithPopup } from './CityBlacksmithPopup';
import { CityDrawingSelectPopup } from './CityDrawingSelectPopup';
import { CityDrugstorePopup } from './CityDrugstorePopup';

async function open(Popup: typeof CityBlacksmithPopup, tab = 0): Promise<void> {
  // The module has to be loaded before the popup is shown, and the tab can be selected only once
  // there is a current popup.
  await loadModule(CityModule);
  Popup.Show();
  Popup.current()!.TabBar.select(tab);
}

/** The forge, once it has told what there is. */
async function openForge(): Promise<void> {
  await open(CityBlacksmithPopup, 1);
  // Waits for the next such event, so an answer that came before this line would leave it waiting.
  await new Promise<void>((done) => cityModel()!.once('getBlacksmithInfoSuccess', done, done));
}

const withAnvils = (anvils: readonly number[]) => async () => {
  await openForge();
  const model = cityModel()!;
  // Replaced after the real answer, which would otherwise overwrite it. The event is then sent
  // again so that listeners read the new anvils.
  model.blacksmithInfo!.tripodInfo = anvils.map((tripodId) => new TripodInfo({ tripodId }));
  model.dispatchEvent('getBlacksmithInfoSuccess');
};

export default {
  CityBlacksmithPopup: () => open(CityBlacksmithPopup),
  'CityBlacksmithPopup, making': () => open(CityBlacksmithPopup, 1),
  'CityBlacksmithPopup without anvils': withAnvils([]),
  'CityBlacksmithPopup with ten anvils': withAnvils([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]),
  async 'CityBlacksmithPopup, chosen'() {
    await openForge();
    // Hands over a recipe directly, without going through the picker.
    CityBlacksmithPopup.current()!.onSelectHandler(30105);
  },
  CityDrugstorePopup: () => open(CityDrugstorePopup),
  'CityDrugstorePopup, making': () => open(CityDrugstorePopup, 1),
  async CityDrawingSelectPopup() {
    await openForge();
    // The handler does nothing, so confirming a recipe here merely closes the picker.
    CityDrawingSelectPopup.Show(CityBlacksmithPopup.current()!, () => {});
  },
};
