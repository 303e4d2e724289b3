import { ModuleManager } from '#managers/ModuleManager';
import FitnessModule from './FitnessModule';

export default {
  async Fitness() {
    ModuleManager.provide('Fitness', () => Promise.resolve(FitnessModule));
    await ModuleManager.registerModule('Fitness');
    ModuleManager.openByClass('Fitness', undefined, false, false, false);
  },
};
