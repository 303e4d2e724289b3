/*
 * Opens the hall for examples, with the player's values as they are or changed.
 */
import { DataManager } from '#managers/DataManager';
import { openModule } from '../../inspect/modules';
import PlayModule from './PlayModule';

async function open(): Promise<void> {
  await openModule(PlayModule);
}

export default {
  Play: open,
  'Play, closed': () => {
    // Set before opening, so the first draw already meets them.
    Object.assign(DataManager.userValue, { level: 26, start_day: 2 });
    return open();
  },
};
