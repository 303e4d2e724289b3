/*
 * Opens the guild lobby once for each tab; the view is looked up only after openModule() has
 * finished.
 */
import { ModuleManager } from '#managers/ModuleManager';
import { openModule } from '../../inspect/modules';
import UnionModule from './UnionModule';
import type { UnionView } from './UnionView';

const at = (tab: number) => async () => {
  await openModule(UnionModule);
  (ModuleManager.getViewByName('Union') as UnionView).TypeList.select(tab);
};

export default { 'Guild lobby': at(0), 'Guild lobby, founding': at(1), 'Guild lobby, search': at(2) };
