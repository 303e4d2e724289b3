import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import FormationModule from '../FormationModule';
import { FormationDCueHeroPopup } from './FormationDCueHeroPopup';
import { FormationDevelopPopup } from './FormationDevelopPopup';
import { FormationReliveFramePopup } from './FormationReliveFramePopup';
import { FormationGrownUseView } from './FormationGrownUseView';

async function open(place: number, tab: number, alone?: number): Promise<void> {
  ModuleManager.provide('Formation', () => Promise.resolve(FormationModule));
  await ModuleManager.registerModule('Formation');
  DataManager.initUpHeros();
  FormationDevelopPopup.Show(DataManager.upHeros![place]!.heroInfo!, tab, alone);
}

/** Nothing is left to do for this hero. */
async function openAtTheTop(tab: number): Promise<void> {
  const hero = DataManager.getUpHeros()[1]!.heroValue!;
  Object.assign(hero, { qualifications: 12, reliveLevel: 30, strength: 20, heroName: '天下第一猛将' });
  await open(1, tab);
}

export default {
  'FormationDevelopPopup, advance': () => open(1, 0),
  'FormationDevelopPopup, advance, at the top': () => openAtTheTop(0),
  'FormationDevelopPopup, star': () => open(2, 1),
  'FormationDevelopPopup, star, at the top': () => openAtTheTop(1),
  'FormationDevelopPopup, rebirth': () => open(1, 4),
  'FormationDevelopPopup, artifact': () => open(1, 2),
  'FormationDevelopPopup, level': () => open(1, 0, 0),
  'FormationDevelopPopup, favour': () => open(1, 0, 3),
  'FormationDevelopPopup, growth': () => open(1, 0, 4),
  'FormationDevelopPopup, character': () => open(1, 0, 5),
  FormationGrownUseView: async () => {
    await open(1, 0, 4);
    FormationGrownUseView.Show(DataManager.Heros[0]!);
  },
  FormationReliveFramePopup: () => void FormationReliveFramePopup.Show(DataManager.Heros[0]!),
  async FormationDCueHeroPopup() {
    await open(0, 0);
    FormationDevelopPopup.Hide();
    FormationDCueHeroPopup.Show(DataManager.getMaterialHeroes()[0]!);
  },
};
