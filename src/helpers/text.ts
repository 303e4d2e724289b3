import type { TextKey } from '#data/content';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

/** A text of the tables with its places filled. */
export const text = (key: TextKey, ...values: (string | number | undefined)[]): string =>
  StringHelper.stringFormat(DataManager.GetLanguage(key), values);

/** Writes texts of the tables into the labels of a view: `{ Title: 'restraint_title' }`. */
export function writeTexts<const Name extends string>(
  labels: Record<NoInfer<Name>, { text: string }>,
  keys: Readonly<Record<Name, TextKey>>,
): void {
  for (const name in keys) labels[name].text = text(keys[name]);
}
