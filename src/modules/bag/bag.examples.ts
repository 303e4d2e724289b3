/*
 * Supplies named examples of the bag and its popups, each a function that brings up one state.
 * Those of the bag go through `open`, which loads the module and notes the wished tab before it
 * opens the view; the popups are shown directly, with a stack taken from the player's data.
 */
import items from '#content/tables/JsonItemDirect';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import { BagExpansionPopup } from './BagExpansionPopup';
import BagModule from './BagModule';
import { BagUsePopup } from './BagUsePopup';
import { stackOf } from './uses';

async function open(tab: number): Promise<void> {
  await loadModule(BagModule);
  GlobalModel.instance.modelNameAndIndex(`Bag,${tab},0|,0,0`);
  ModuleManager.openByClass('Bag', undefined, false, false, false);
}

const use = (id: number) => () =>
  BagUsePopup.Show({ bid: ResourceType.DirectBid, pid: DataManager.getDirectById(id)!.pid, row: items[id]! });

export default {
  Bag: () => open(0),
  'Bag, heroes': () => open(1),
  'Bag, equipment': () => open(2),
  'Bag, mounts': () => open(6),
  'Bag, empty': () => {
    // Tab 3 reads this list, so it has to be emptied before the tab opens to show the text for
    // nothing owned.
    DataManager.Weapons.length = 0;
    return open(3);
  },
  BagUsePopup: use(13004),
  'BagUsePopup, choice': use(13005),
  'BagUsePopup, pieces of a hero': () => {
    const { pid: tid, itemId: id } = DataManager.HeroFragments[0]!;
    return BagUsePopup.Show(stackOf(new ResourceValue({ bid: ResourceType.HeroFragmentBid, tid, id }))!);
  },
  BagExpansionPopup: () => BagExpansionPopup.Show({ type: 2, name: 'bag_hero' }),
};
