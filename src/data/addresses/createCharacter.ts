/*
 * Holds one request, (1, 1), without the waiting bar; enterGame shares its destination as command
 * 2.
 */
import { CreateCharacterRequest, CreateCharacterResponse } from '../messages/modules/createCharacter';
import { named, request } from './address';

export const createCharacter = named({
  createCharacter: request(1, 1, CreateCharacterRequest, CreateCharacterResponse, { bar: false }),
});
