import { Module } from '#framework/Module';
import { ModuleManager } from '#managers/ModuleManager';
import { CreateCharacterController } from './CreateCharacterController';
import { CreateCharacterModel } from './CreateCharacterModel';
import { CreateCharacterView } from './CreateCharacterView';

/** What a player sees who has no character on the server yet. */
export default class CreateCharacterModule extends Module<
  'CreateCharacter',
  CreateCharacterModel,
  CreateCharacterView,
  CreateCharacterController
> {
  constructor() {
    super('CreateCharacter');
  }

  override get scenes() {
    return ['CreateCharacter'];
  }
  override get hasAtlas() {
    return true;
  }

  override open(): void {
    ModuleManager.openByView(this.view!, undefined, true, false, false);
  }

  protected override make() {
    return {
      model: new CreateCharacterModel(),
      view: CreateCharacterView.create(),
      controller: new CreateCharacterController(),
    };
  }
}
