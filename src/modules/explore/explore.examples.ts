import { ModuleManager } from '#managers/ModuleManager';
import ExploreModule from './ExploreModule';

export default {
  async Explore() {
    ModuleManager.provide('Explore', () => Promise.resolve(ExploreModule));
    await ModuleManager.registerModule('Explore');
    ModuleManager.openByClass('Explore', undefined, false, false, false);
  },
};
