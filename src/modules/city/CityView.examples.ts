import { ModuleManager } from '#managers/ModuleManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CityTrainingPopup } from './barracks/CityTrainingPopup';
import CityModule from './CityModule';
import { cityModel } from './CityModel';
import { CityCollegePopup } from './college/CityCollegePopup';
import { CityCollegeShopPopup } from './college/CityCollegeShopPopup';
import { CityAccelerateTipsPopup } from './upgrades/CityAccelerateTipsPopup';
import { CityUpgradeTipsPopup } from './upgrades/CityUpgradeTipsPopup';

async function open(tab: number): Promise<void> {
  ModuleManager.provide('City', () => Promise.resolve(CityModule));
  await ModuleManager.registerModule('City');
  GlobalModel.instance.gotoModuleType = tab;
  ModuleManager.openByClass('City', undefined, false, false, false);
}

export default {
  City: () => open(0),
  'City, houses': () => open(1),
  'City, college': () => open(3),
  'City, barracks': () => open(4),
  async CityCollegePopup() {
    await open(3);
    CityCollegePopup.Show();
  },
  async CityCollegeShopPopup() {
    await open(3);
    cityModel()?.doGetCollegeShop();
    CityCollegeShopPopup.Show();
  },
  async CityTrainingPopup() {
    await open(4);
    cityModel()?.doGetTrainingInfo();
    CityTrainingPopup.Show();
  },
  async CityUpgradeTipsPopup() {
    await open(0);
    CityUpgradeTipsPopup.Show(1, 200);
  },
  async CityAccelerateTipsPopup() {
    await open(0);
    CityAccelerateTipsPopup.Show(1);
  },
};
