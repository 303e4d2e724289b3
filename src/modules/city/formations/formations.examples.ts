/*
 * Opens the popup of the training ground in a chosen state, to be looked at. An example loads the
 * city module, asks for the ground's data, shows the popup and then selects a tab, counted from 0.
 */
import { loadModule } from '../../../inspect/modules';
import { cityModel } from '../CityModel';
import CityModule from '../CityModule';
import { CityTrainingGroundPopup } from './CityTrainingGroundPopup';

async function open(tab: number): Promise<void> {
  await loadModule(CityModule);
  cityModel()!.doGetTrainingGround();
  CityTrainingGroundPopup.Show();
  CityTrainingGroundPopup.current()!.TabBar.select(tab);
}

/** A formation that can rise no further. */
async function openHighest(): Promise<void> {
  await open(0);
  const model = cityModel()!;
  // The answer has to be in first: it brings the object that is altered below, and one that came
  // later could replace it. The event is then sent once more to announce the altered values.
  await new Promise<void>((done) => model.once('getTrainingGroundInfoSuccess', done, done));
  Object.assign(model.trainingGroundInfo!, { level: 10, nextAddAttr: '' });
  model.dispatchEvent('getTrainingGroundInfoSuccess');
}

export default {
  CityTrainingGroundPopup: () => open(0),
  'CityTrainingGroundPopup, dragon': () => open(3),
  'CityTrainingGroundPopup, highest': openHighest,
  'CityTrainingGroundPopup, closed': () => open(7),
};
