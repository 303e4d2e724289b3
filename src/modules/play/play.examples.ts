import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import PlayModule from './PlayModule';

async function open(): Promise<void> {
  ModuleManager.provide('Play', () => Promise.resolve(PlayModule));
  await ModuleManager.registerModule('Play');
  ModuleManager.openByClass('Play', undefined, false, false, false);
}

export default {
  Play: open,
  'Play, closed': () => {
    Object.assign(DataManager.userValue, { level: 26, start_day: 2 });
    return open();
  },
};
