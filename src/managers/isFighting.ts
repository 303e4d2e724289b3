import { ModuleManager } from './ModuleManager';

/** Whether the player watches a battle, from its record's arrival to the end of its result. */
export const isFighting = (): boolean => ModuleManager.getModelByName('Battle')?.isBattle === true;
