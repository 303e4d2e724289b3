import { ModuleManager } from '#managers/ModuleManager';
import CrossServiceArenaModule from './CrossServiceArenaModule';
import type { CrossServiceArenaView } from './CrossServiceArenaView';

async function open(): Promise<CrossServiceArenaView> {
  ModuleManager.provide('CrossServiceArena', () => Promise.resolve(CrossServiceArenaModule));
  await ModuleManager.registerModule('CrossServiceArena');
  ModuleManager.openByClass('CrossServiceArena', undefined, false, false, false);
  return ModuleManager.getViewByName('CrossServiceArena') as CrossServiceArenaView;
}

export default {
  CrossServiceArena: open,
  'CrossServiceArena, glory': async () => (await open()).TabBar.select(1),
  'CrossServiceArena, ranking': async () => (await open()).RankingList.dispatchEvent('click'),
  'CrossServiceArena, rewards': async () => (await open()).RankReward.dispatchEvent('click'),
};
