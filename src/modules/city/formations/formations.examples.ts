import { ModuleManager } from '#managers/ModuleManager';
import { cityModel } from '../CityModel';
import CityModule from '../CityModule';
import { CityTrainingGroundPopup } from './CityTrainingGroundPopup';

async function open(tab: number): Promise<void> {
  ModuleManager.provide('City', () => Promise.resolve(CityModule));
  await ModuleManager.registerModule('City');
  cityModel()!.doGetTrainingGround();
  CityTrainingGroundPopup.Show();
  CityTrainingGroundPopup.current()!.TabBar.select(tab);
}

export default {
  CityTrainingGroundPopup: () => open(0),
  'CityTrainingGroundPopup, dragon': () => open(3),
  'CityTrainingGroundPopup, closed': () => open(7),
};
