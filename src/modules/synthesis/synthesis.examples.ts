/*
 * Opens the synthesis window in several states, from empty places to the batch popup. The states
 * are reached by clicking the window's own buttons in order, since syns goes ahead only once
 * OneAdd has filled all five places.
 */
import { DataManager } from '#managers/DataManager';
import { openModule } from '../../inspect/modules';
import SynthesisModule from './SynthesisModule';
import { SynthesisBatchView } from './SynthesisBatchView';
import type { SynthesisView } from './SynthesisView';

async function open(tab = 0): Promise<SynthesisView> {
  const { view } = await openModule(SynthesisModule);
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
    // A spare hero is given a piece before the places are filled, because syns asks its question
    // only if one of the five wears something.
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
