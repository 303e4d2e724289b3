import { ModuleManager } from '#managers/ModuleManager';
import type { BossModel } from './BossModel';
import BossModule from './BossModule';

async function open(): Promise<BossModel> {
  ModuleManager.provide('Boss', () => Promise.resolve(BossModule));
  await ModuleManager.registerModule('Boss');
  ModuleManager.openByClass('Boss', undefined, false, false, false);
  return ModuleManager.getModelByName('Boss') as BossModel;
}

export default {
  Boss: open,
  'Boss, ranking': async () => (await open()).request('getBossRank', { bossPid: 5 }),
};
