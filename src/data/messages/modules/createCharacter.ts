// Generated from proto/ by `npm run messages`: change the schema, not this file.
import { type Message, type Optional, messageClass } from '../../codec';
import { ActionResult } from '../common';

/**
 * Interface and constant share one name, so a single import serves both as the type and as the
 * runtime class.
 */
export interface CreateCharacterRequest extends Message, Optional<'pId' | 'pName' | 'domin'> {
  userid?: string;
  loginToken?: string;
  serverId: number;
  pId?: string;
  pName?: string;
  domin?: string;
  sex: number;
  role: number;
  nickname?: string;
  status: number;
}
/**
 * In the schema string a name without ! is one of the Optional names above, and $ marks the string
 * fields. So !userid$ is required by the schema even though its property is typed with ?.
 */
export const CreateCharacterRequest = /* @__PURE__ */ messageClass<CreateCharacterRequest>(
  'com.modules.createCharacter.data.vo.CreateCharacterRequest',
  '!userid$ !loginToken$ !serverId pId$ pName$ domin$ !sex !role !nickname$ !status',
);

export interface CreateCharacterResponse extends Message, Optional<'characterId'> {
  actionResult?: ActionResult;
  characterId: number;
}
export const CreateCharacterResponse = /* @__PURE__ */ messageClass<CreateCharacterResponse>(
  'com.modules.createCharacter.data.vo.CreateCharacterResponse',
  '!actionResult@ characterId',
  () => [ActionResult],
);
