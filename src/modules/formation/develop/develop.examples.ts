/*
 * Names states of the hero training windows and brings each up when its function is run. The
 * entries share a few openers, which load the formation module first and then show a popup or a
 * page. Where a state needs special data, the client's own hero is changed before the window
 * opens, because the windows draw what they find there. Nothing here puts those changes back.
 */
import type { HeroInfo } from '#data/messages/hero';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../../inspect/modules';
import FormationModule from '../FormationModule';
import { FormationHaloPopup } from '../gear/FormationHaloPopup';
import type { FormationView } from '../FormationView';
import { kind } from '../training';
import { FormationDCueHeroPopup } from './FormationDCueHeroPopup';
import { FormationDevelopPopup } from './FormationDevelopPopup';
import { FormationReliveFramePopup } from './FormationReliveFramePopup';
import { FormationGrownUseView } from './FormationGrownUseView';

/**
 * `place` counts from 0 in the line-up and must be filled, since both lookups take a hero for
 * granted. `upHeros` is read only after `initUpHeros` has run.
 */
async function open(place: number, type: number): Promise<void> {
  await loadModule(FormationModule);
  DataManager.initUpHeros();
  FormationDevelopPopup.Show(DataManager.upHeros![place]!.heroInfo!, type);
}

/**
 * A function, so that the hero is looked up when a state opens and not when this module loads.
 */
const first = (): HeroInfo => DataManager.getUpHeros()[0]!;

async function openPage(page: number, change = (): unknown => undefined): Promise<void> {
  // Runs before anything opens, so the page is drawn from the changed data at once.
  change();
  await loadModule(FormationModule);
  // For page 3 this reads `Formation,3,0`; it has to be set before the module is opened.
  GlobalModel.instance.modelNameAndIndex(`Formation,${page},0`);
  ModuleManager.openByClass('Formation', undefined, false, false, false);
  // Page 0 is asked for once more by hand, which needs the view that the line above has opened.
  if (page === 0) (ModuleManager.getViewByName('Formation') as FormationView).openPage(0);
}

/** Nothing is left to do for this hero. */
async function openAtTheTop(type: number): Promise<void> {
  const hero = DataManager.getUpHeros()[1]!.heroValue!;
  // The highest that can be reached: 12 stars, 40 advances and 20 rebirths.
  Object.assign(hero, { qualifications: 12, reliveLevel: 40, strength: 20, heroName: '天下第一猛将' });
  await open(1, type);
}

/**
 * Each value is a function, so importing the list opens nothing.
 */
export default {
  'FormationDevelopPopup, advance': () => open(1, kind.advance),
  'FormationDevelopPopup, advance, at the top': () => openAtTheTop(kind.advance),
  'FormationDevelopPopup, star': () => open(2, kind.star),
  async 'FormationDevelopPopup, star for many heroes'() {
    await open(1, kind.star);
    // `current` has a popup to give only once `open` is done, hence the wait before the switch to
    // the wide kind.
    FormationDevelopPopup.current()!.gotoType(kind.wideStar);
  },
  'FormationDevelopPopup, star, at the top': () => openAtTheTop(kind.star),
  'FormationDevelopPopup, rebirth': () => open(1, kind.rebirth),
  'FormationDevelopPopup, artifact': () => open(1, kind.artifact),
  'FormationDevelopPopup, level': () => open(1, kind.level),
  'FormationDevelopPopup, favour': () => open(1, kind.favour),
  'FormationDevelopPopup, growth': () => open(1, kind.growth),
  'FormationDevelopPopup, character': () => open(1, kind.character),
  'HeroPage, favour, at the top': () => openPage(3, () => (first().intimacyLevel = 100)),
  'HeroPage, evolution, at the top': () => openPage(6, () => (first().heroValue!.id += 2)),
  'HeroPage, equipment, nothing worn': () =>
    openPage(0, () => GlobalModel.instance.heroPidClose(String(first().heroValue!.pid))),
  'HeroPage, equipment': () => openPage(0),
  'HeroPage, level': () => openPage(1, () => (first().heroValue!.level = 60)),
  'HeroPage, advance': () => openPage(2),
  'HeroPage, favour': () => openPage(3),
  'HeroPage, character': () => openPage(5),
  'HeroPage, evolution': () => openPage(6),
  'HeroPage, growth': () => openPage(8, () => (first().heroValue!.grownvalue = '125,80,125,1,0,300')),
  async FormationHaloPopup() {
    await openPage(0);
    FormationHaloPopup.Show(1, DataManager.getUpHeros()[1]!.heroValue!.pid);
  },
  async 'FormationHaloPopup, nothing worn'() {
    await openPage(0);
    FormationHaloPopup.Show(3, DataManager.getUpHeros()[1]!.heroValue!.pid);
  },
  FormationGrownUseView: async () => {
    await openPage(8);
    FormationGrownUseView.Show(DataManager.Heros[0]!);
  },
  FormationReliveFramePopup: () => void FormationReliveFramePopup.Show(DataManager.Heros[0]!),
  async FormationDCueHeroPopup() {
    await open(0, kind.advance);
    // The popup was opened for the module and the line-up that come with it; hidden again, it
    // leaves the next one to stand alone.
    FormationDevelopPopup.Hide();
    FormationDCueHeroPopup.Show(DataManager.getMaterialHeroes()[0]!);
  },
};
