/*
 * Named states of the arena window. Each entry opens the module first and then, where needed,
 * selects a tab or fires a button's click, so the usual handlers run.
 */
import { openModule } from '../../inspect/modules';
import CrossServiceArenaModule from './CrossServiceArenaModule';
import type { CrossServiceArenaView } from './CrossServiceArenaView';

async function open(): Promise<CrossServiceArenaView> {
  return (await openModule(CrossServiceArenaModule)).view;
}

export default {
  CrossServiceArena: open,
  'CrossServiceArena, glory': async () => (await open()).TabBar.select(1),
  'CrossServiceArena, ranking': async () => (await open()).RankingList.dispatchEvent('click'),
  'CrossServiceArena, rewards': async () => (await open()).RankReward.dispatchEvent('click'),
};
