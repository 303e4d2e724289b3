import type { TextKey } from '#data/content';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

/** A text of the tables with its places filled. */
export const text = (key: TextKey, ...values: (string | number | undefined)[]): string =>
  StringHelper.stringFormat(DataManager.GetLanguage(key), values);
