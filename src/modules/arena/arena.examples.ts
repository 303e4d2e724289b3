import { ModuleManager } from '#managers/ModuleManager';
import ArenaModule from './ArenaModule';
import type { ArenaView } from './ArenaView';

async function open(): Promise<ArenaView> {
  ModuleManager.provide('Arena', () => Promise.resolve(ArenaModule));
  await ModuleManager.registerModule('Arena');
  ModuleManager.openByClass('Arena', undefined, false, false, false);
  return ModuleManager.getViewByName('Arena') as ArenaView;
}

export default {
  Arena: open,
  'Arena, records': async () => (await open()).askForRecords(),
};
