import { ModuleManager } from '#managers/ModuleManager';
import type { ArenaModel } from './ArenaModel';
import ArenaModule from './ArenaModule';

async function open(): Promise<ArenaModel> {
  ModuleManager.provide('Arena', () => Promise.resolve(ArenaModule));
  await ModuleManager.registerModule('Arena');
  ModuleManager.openByClass('Arena', undefined, false, false, false);
  return ModuleManager.getModelByName('Arena') as ArenaModel;
}

export default {
  Arena: open,
  'Arena, records': async () => (await open()).doGetArenaRecord(),
};
