import { moduleOf } from '#framework/Module';
import { ModuleManager } from '#managers/ModuleManager';
import { CreateCharacterController } from './CreateCharacterController';
import { CreateCharacterModel } from './CreateCharacterModel';
import { CreateCharacterView } from './CreateCharacterView';

/** What a player sees who has no character on the server yet. */
export default moduleOf(
  'CreateCharacter',
  CreateCharacterModel,
  CreateCharacterView,
  CreateCharacterController,
  {
    scenes: ['CreateCharacter'],
    hasAtlas: true,
    open: (view) => ModuleManager.openByView(view, undefined, true, false, false),
  },
);
