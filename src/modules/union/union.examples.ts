import { ModuleManager } from '#managers/ModuleManager';
import UnionModule from './UnionModule';
import type { UnionView } from './UnionView';

const at = (tab: number) => async () => {
  ModuleManager.provide('Union', () => Promise.resolve(UnionModule));
  await ModuleManager.registerModule('Union');
  ModuleManager.openByClass('Union', undefined, false, false, false);
  (ModuleManager.getViewByName('Union') as UnionView).TypeList.select(tab);
};

export default { 'Guild lobby': at(0), 'Guild lobby, founding': at(1), 'Guild lobby, search': at(2) };
