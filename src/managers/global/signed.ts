import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager } from '#managers/DataManager';

/** The token of a request: the texts of its other fields in their order, then the player's number. */
export const signed = (...values: (string | number)[]): string =>
  EncodeHelper.SignKey([...values, DataManager.userValue.id].join(''));
