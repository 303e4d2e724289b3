/*
 * Sends the request that makes a character and turns the answer into a success or a refusal event,
 * and also makes up random names. Login's model is told of a failure in either case of `refused`,
 * but only an answer that fails the result check makes the view ask for another name.
 */
import { createCharacter } from '#data/addresses/createCharacter';
import type { CreateCharacterRequest, CreateCharacterResponse } from '#data/messages/modules/createCharacter';
import type { Request } from '#data/codec';
import { Model } from '#framework/Model';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { Mathf } from '#helpers/Mathf';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { CreateCharacterConst } from './CreateCharacterConst';

/**
 * The upper bound is the last index, so three parts give the range 0 to 2. The list must not be
 * empty, since the range would then be 0 to -1.
 */
const pick = (parts: readonly string[]): string => parts[Mathf.randRange(0, parts.length - 1)]!;

interface Events {
  Create_Character_Refused_Event: [];
  Create_Character_Success_Event: [];
}

export class CreateCharacterModel extends Model<Events> {
  override initialize(): void {
    this.register(createCharacter.createCharacter, this.doCreateCharacterCallBack, this.refused);
  }

  /** A random name. */
  getName(): string {
    return pick(StringHelper.surname) + pick(StringHelper.oname);
  }

  doCreateCharacter(character: Request<CreateCharacterRequest>): void {
    this.request(createCharacter.createCharacter, character);
  }
  protected doCreateCharacterCallBack({ actionResult, characterId }: CreateCharacterResponse): void {
    if (!ActionResultCheck.Check(actionResult)) {
      this.refused();
      this.dispatchEvent(CreateCharacterConst.CREATE_CHARACTER_REFUSED_EVENT);
      return;
    }
    // Stored before the event, because the listener in the controller goes on to request entry to
    // the game.
    DataManager.characterId = characterId;
    this.dispatchEvent(CreateCharacterConst.CREATE_CHARACTER_SUCCESS_EVENT);
  }
  protected refused(): void {
    ModuleManager.getModelByName('Login')?.fail();
  }
}
