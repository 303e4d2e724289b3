import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import SynthesisModule from './SynthesisModule';
import { SynthesisBatchView } from './SynthesisBatchView';
import type { SynthesisView } from './SynthesisView';

async function open(tab = 0): Promise<SynthesisView> {
  ModuleManager.provide('Synthesis', () => Promise.resolve(SynthesisModule));
  await ModuleManager.registerModule('Synthesis');
  ModuleManager.openByClass('Synthesis', undefined, false, false, false);
  const view = ModuleManager.getViewByName('Synthesis') as unknown as SynthesisView;
  view.synthesisTab.select(tab);
  return view;
}

export default {
  Synthesis: () => open(),
  async 'Synthesis, full'() {
    const view = await open(1);
    view.OneAdd.dispatchEvent('click');
  },
  async 'Synthesis, fusing'() {
    const view = await open(1);
    view.OneAdd.dispatchEvent('click');
    view.syns.dispatchEvent('click');
  },
  async 'Synthesis, in gear'() {
    const view = await open();
    const hero = DataManager.getMaterialHeroes().find(({ heroValue }) => heroValue!.quality === 2);
    DataManager.Equips.find(({ heroPid }) => heroPid === 0)!.heroPid = hero!.heroValue!.pid;
    view.OneAdd.dispatchEvent('click');
    view.syns.dispatchEvent('click');
  },
  async 'Synthesis, many'() {
    const { model } = await open();
    SynthesisBatchView.Show(model, 0);
  },
};
