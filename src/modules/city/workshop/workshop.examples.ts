import { ModuleManager } from '#managers/ModuleManager';
import CityModule from '../CityModule';
import { CityBlacksmithPopup } from './CityBlacksmithPopup';
import { CityDrawingSelectPopup } from './CityDrawingSelectPopup';
import { CityDrugstorePopup } from './CityDrugstorePopup';

async function open(Popup: typeof CityBlacksmithPopup, tab = 0): Promise<void> {
  ModuleManager.provide('City', () => Promise.resolve(CityModule));
  await ModuleManager.registerModule('City');
  Popup.Show();
  Popup.current()!.TabBar.select(tab);
}

export default {
  CityBlacksmithPopup: () => open(CityBlacksmithPopup),
  'CityBlacksmithPopup, making': () => open(CityBlacksmithPopup, 1),
  async 'CityBlacksmithPopup, chosen'() {
    await open(CityBlacksmithPopup, 1);
    setTimeout(() => CityBlacksmithPopup.current()!.onSelectHandler(30105), 500);
  },
  CityDrugstorePopup: () => open(CityDrugstorePopup),
  'CityDrugstorePopup, making': () => open(CityDrugstorePopup, 1),
  async CityDrawingSelectPopup() {
    await open(CityBlacksmithPopup, 1);
    setTimeout(() => CityDrawingSelectPopup.Show(CityBlacksmithPopup.current()!, () => {}), 500);
  },
};
