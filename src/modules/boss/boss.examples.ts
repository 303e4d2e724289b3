/*
 * Opens the boss window for inspection, plain or with a ranking requested for the boss with
 * bossPid 5.
 */
import { openModule } from '../../inspect/modules';
import type { BossModel } from './BossModel';
import BossModule from './BossModule';

async function open(): Promise<BossModel> {
  return (await openModule(BossModule)).model;
}

export default {
  Boss: open,
  'Boss, ranking': async () => (await open()).request('getBossRank', { bossPid: 5 }),
};
