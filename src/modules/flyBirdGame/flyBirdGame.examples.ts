import { ModuleManager } from '#managers/ModuleManager';
import FlyBirdGameModule from './FlyBirdGameModule';
import type { FlyBirdGameView } from './FlyBirdGameView';

async function open(): Promise<FlyBirdGameView> {
  ModuleManager.provide('FlyBirdGame', () => Promise.resolve(FlyBirdGameModule));
  await ModuleManager.registerModule('FlyBirdGame');
  ModuleManager.openByClass('FlyBirdGame', undefined, false, false, false);
  return ModuleManager.getViewByName('FlyBirdGame') as unknown as FlyBirdGameView;
}

export default {
  FlyBirdGame: open,
  'FlyBirdGame, over': async () => (await open()).Begin.dispatchEvent('click'),
};
