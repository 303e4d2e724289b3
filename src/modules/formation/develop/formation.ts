import { ModuleManager } from '#managers/ModuleManager';
import type { FormationModel } from '../FormationModel';
import type { FormationView } from '../FormationView';

// The module's own model and view, with all that others don't see of them.

export const formationModel = (): FormationModel =>
  ModuleManager.getModelByName('Formation') as FormationModel;
export const formationView = (): FormationView | undefined =>
  ModuleManager.getViewByName('Formation') as FormationView | undefined;
