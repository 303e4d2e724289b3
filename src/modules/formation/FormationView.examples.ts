import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import FormationModule from './FormationModule';
import { FormationHeroView } from './FormationHeroView';
import { FormationSelectPopup } from './FormationSelectPopup';

/** Values of `gotoModuleType` that turn to a kind of gear. */
const [TREASURES, STONES] = [11, 12];

async function open(part = -1): Promise<void> {
  await loadModule(FormationModule);
  GlobalModel.instance.gotoModuleType = part;
  ModuleManager.openByClass('Formation', undefined, false, false, false);
}

/** The player's own hero, alone and without gear, at the highest star and with the longest name. */
function standAlone(): void {
  const { userValue } = DataManager;
  const hero = DataManager.getHeroByPid(userValue.hpid)!.heroValue!;
  Object.assign(hero, {
    heroName: '天下第一猛将',
    level: 200,
    qualifications: 12,
    strength: 6,
    reliveLevel: 30,
  });
  DataManager.getCurHeroTeam()!.teamInfo!.upHerosPid = `${userValue.hpid},0,0,0,0,0`;
  GlobalModel.instance.heroPidClose(String(userValue.hpid));
}

export default {
  Formation: () => open(),
  'Formation, treasures': () => open(TREASURES),
  'Formation, stones': () => open(STONES),
  async 'Formation, one hero'() {
    standAlone();
    await open();
  },
  FormationHeroView() {
    const { heroValue } = DataManager.getUpHeros()[1]!;
    // The third form of the same hero.
    heroValue!.id += 2;
    return Object.assign(FormationHeroView.create(), { Data: DataManager.getUpHeros()[1] });
  },
  'FormationHeroView, nobody': () => Object.assign(FormationHeroView.create(), { Data: undefined }),
  async FormationSelectPopup() {
    await open();
    FormationSelectPopup.Show();
  },
};
