/*
 * Opens the support popup with an empty platform or with up to five heroes sent there, after
 * loading the city module and asking for the buildings' data.
 */
import { Stationing } from '#data/buildings';
import { HeroState } from '#data/HeroState';
import { DataManager } from '#managers/DataManager';
import { loadModule } from '../../../inspect/modules';
import { cityModel } from '../CityModel';
import CityModule from '../CityModule';
import { CitySupportPopup } from './CitySupportPopup';

async function open(heroes: number): Promise<void> {
  await loadModule(CityModule);
  const model = cityModel()!;
  model.doGetGovernment();
  model.doGetSupport();
  const idle = DataManager.Heros.filter(({ state }) => state === HeroState.Idle).toReversed();
  // The map holds one pid for each hero id, so no hero is sent twice in two copies. A later entry
  // replaces an earlier one, and as the list is reversed, the copy that comes first in Heros
  // remains.
  const kinds = new Map(idle.map(({ heroValue }) => [heroValue!.id, heroValue!.pid]));
  [...kinds.values()]
    .slice(0, heroes)
    .forEach((pid, index) => model.doGetSupportInfoArraying(Stationing.in, index + 1, pid));
  model.doGetSupportInfo();
  CitySupportPopup.Show();
}

export default {
  CitySupportPopup: () => open(0),
  'CitySupportPopup, full': () => open(5),
};
