import { ModuleManager } from '#managers/ModuleManager';
import HaloModule from './HaloModule';

export default {
  async Halo(): Promise<void> {
    ModuleManager.provide('Halo', () => Promise.resolve(HaloModule));
    await ModuleManager.registerModule('Halo');
    ModuleManager.openByClass('Halo', undefined, false, false, false);
  },
};
