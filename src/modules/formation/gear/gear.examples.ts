/*
 * Offers named samples of the gear views, each a function that builds its view on a panel when it
 * is called. The samples differ in the hero they take and in the tab they open.
 */
import { build } from '#engine/build';
import { box } from '#engine/layout';
import { Node } from '#engine/Node';
import type { View } from '#engine/View';
import { ground } from '#controls/kit';
import { DataManager } from '#managers/DataManager';
import { loadModule } from '../../../inspect/modules';
import FormationModule from '../FormationModule';
import { FormationEquipView } from './FormationEquipView';
import { FormationDFetishView, FormationDMountView } from './GrownTab';

function show(tab: FormationDFetishView | FormationDMountView, index: number, heroAt = 0): Node {
  const paper = new Node();
  build(box('', { width: 600, height: 630 }, ground('panel')), paper);
  Object.assign(paper.addChild(tab as View), { x: 20, y: 20 });
  // The hero comes before the tab: without a piece, onCommanderTab turns any other tab back to the
  // overview.
  tab.Data = DataManager.Heros[heroAt];
  tab.FetishTab.select(index);
  return paper;
}

/**
 * Without a place the index is -1, which finds no hero, so the view is shown with nobody chosen.
 * The module is loaded before the view is created.
 */
async function page(place?: number): Promise<Node> {
  await loadModule(FormationModule);
  const paper = new Node();
  build(box('', { width: 600, height: 560 }, ground('panel')), paper);
  const view = FormationEquipView.create<FormationEquipView>();
  Object.assign(paper.addChild(view), { x: 20, y: 20, Data: DataManager.Heros[place ?? -1] });
  return paper;
}

export default {
  FormationEquipView: () => page(0),
  'FormationEquipView, nobody': () => page(),
  FormationDFetishView: () => show(FormationDFetishView.create(), 0),
  'FormationDFetishView, advance': () => show(FormationDFetishView.create(), 1),
  'FormationDFetishView, star': () => show(FormationDFetishView.create(), 3),
  'FormationDFetishView, cultivation': () => show(FormationDFetishView.create(), 4),
  // Opens tab 2, the refinement of the mount.
  FormationDMountView: () => show(FormationDMountView.create(), 2),
  'FormationDMountView, none': () => show(FormationDMountView.create(), 0, 30),
};
