import type { TextKey, TextValues } from '#data/content';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

/** A text of the tables with its places filled. */
export const text = <const Key extends TextKey>(key: Key, ...values: TextValues<Key>): string =>
  StringHelper.stringFormat(DataManager.GetLanguage(key), values);

/** Both lines of a long name: cut between letters and digits near the middle if there are some, else in the middle. */
export function inTwoLines(name: string): [string, string] {
  const letters = Array.from(name);
  const middle = Math.ceil(letters.length / 2);
  const isPlain = (index: number): boolean => /[ -~]/.test(letters[index]!);
  const end = [middle, middle - 1, middle + 1].find(
    (place) => place > 0 && place < letters.length && isPlain(place - 1) !== isPlain(place),
  );
  return [letters.slice(0, end ?? middle).join(''), letters.slice(end ?? middle).join('')];
}

/** Writes texts of the tables into the labels of a view: `{ Title: 'restraint_title' }`. */
export function writeTexts<const Name extends string>(
  labels: Record<NoInfer<Name>, { text: string }>,
  keys: Readonly<Record<Name, TextKey>>,
): void {
  for (const name in keys) labels[name].text = DataManager.GetLanguage(keys[name]);
}
