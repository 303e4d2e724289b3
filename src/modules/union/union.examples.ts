import { ModuleManager } from '#managers/ModuleManager';
import UnionModule from './UnionModule';

const at = (tab: number) => async () => {
  ModuleManager.provide('Union', () => Promise.resolve(UnionModule));
  const module = (await ModuleManager.registerModule('Union')) as UnionModule;
  ModuleManager.openByClass('Union', undefined, false, false, false);
  module.view!.TypeList.select(tab);
};

export default { 'Guild lobby': at(0), 'Guild lobby, founding': at(1) };
