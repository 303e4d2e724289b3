/*
 * Opens the city in a number of named states, from a plain tab to popups with altered data. An
 * entry first waits for open, which loads the module and shows the city at a chosen building, and
 * then uses the model or shows a popup. Entries that bend the data do so in a one-time listener on
 * the model, so the answer has to arrive after the listener is set.
 */
import { TownBuildTime } from '#data/messages/modules/city';
import { ModuleManager } from '#managers/ModuleManager';
import { GlobalModel } from '#managers/GlobalModel';
import { loadModule } from '../../inspect/modules';
import { CityTrainingPopup } from './barracks/CityTrainingPopup';
import CityModule from './CityModule';
import { cityModel } from './CityModel';
import { CityCollegePopup } from './college/CityCollegePopup';
import { CityCollegeShopPopup } from './college/CityCollegeShopPopup';
import { CityAccelerateTipsPopup } from './upgrades/CityAccelerateTipsPopup';
import { CityUpgradeTipsPopup } from './upgrades/CityUpgradeTipsPopup';

/**
 * The tab counts from 0, so tab 4 is the building of type 5. It has to be set before the city
 * opens, because CityView.openPopup reads it and puts it back to -1.
 */
async function open(tab: number): Promise<void> {
  await loadModule(CityModule);
  GlobalModel.instance.gotoModuleType = tab;
  ModuleManager.openByClass('City', undefined, false, false, false);
}

/** Somebody works wherever it is possible, and the forge has finished something. */
async function openBusy(): Promise<void> {
  await open(4);
  const model = cityModel()!;
  model.once('getTrainingGroundSuccess', model, () => {
    Object.assign(model.blacksmithInfo!.tripodInfo[0]!, { drawItemId: 13202, remainTime: 0 });
    Object.assign(model.blacksmithInfo!.tripodInfo[1]!, { drawItemId: 13202, remainTime: 400 });
    Object.assign(model.drugstoreInfo!.furnaceInfo[0]!, { drawItemId: 13211, remainTime: 5000 });
    Object.assign(model.training!, { upgradeTime: 900 });
    // For a building other than the hall, upgradesOf looks for work in this list alone. Without
    // the entry the barracks would show no scaffold and the builders would count as free.
    model.government!.townBuildTime = [new TownBuildTime({ buildId: 5, buildLevel: 5, upgradeTime: 900 })];
    model.dispatchEvent('getHouseSuccess');
  });
}

export default {
  City: () => open(0),
  'City, busy': openBusy,
  'City, houses': () => open(1),
  'City, college': () => open(3),
  'City, barracks': () => open(4),
  async CityCollegePopup() {
    await open(3);
    CityCollegePopup.Show();
  },
  async 'CityCollegePopup, read to the end'() {
    await open(3);
    const model = cityModel()!;
    model.once('getCollegeInfoSuccess', model, () => {
      const [first, second] = model.collegeInfo!.tacticsInfo;
      Object.assign(first!, { tacticsId: 13201, stepNum: 5 });
      Object.assign(second!, { stepNum: 50, maxStep: 50, breachNum: 10 });
    });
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
    // Building type and price in provisions, in the order in which CityView.upgrade passes them.
    CityUpgradeTipsPopup.Show(1, 200);
  },
  async CityAccelerateTipsPopup() {
    await open(0);
    CityAccelerateTipsPopup.Show(1);
  },
};
