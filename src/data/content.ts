import type { Tables, Texts } from '#content/index';
import type { PictureName } from '#content/pictures/index';

/** The name of a table with what designers own, such as "JsonHero". */
export type TableName = keyof Tables;
export type TableRow<Name extends TableName> = Tables[Name][string];

/** The key of a text that is shown to the player. */
export type TextKey = { [Area in keyof Texts]: keyof Texts[Area] }[keyof Texts];

type TextOf<Key extends TextKey> = {
  [Area in keyof Texts]: Key extends keyof Texts[Area] ? Texts[Area][Key] : never;
}[keyof Texts];

type Value = string | number | undefined;
type ValuesFor<Text, Found extends Value[] = []> = Text extends `${string}{${Found['length']}}${string}`
  ? ValuesFor<Text, [...Found, Value]>
  : Found;
/** What fills the places of a text, "{0}" and so on. */
export type TextValues<Key extends TextKey> = ValuesFor<TextOf<Key>>;

/** Without "as const" behind an area's texts, nobody knows how many places they have. */
type MustBeConst<Area extends never> = Area;
export type AreasWithoutConst = MustBeConst<
  { [Area in keyof Texts]: string extends Texts[Area][keyof Texts[Area]] ? Area : never }[keyof Texts]
>;

declare module '#engine/layout' {
  interface KnownPictures extends Record<PictureName, true> {}
  interface KnownTexts extends Record<TextKey, true> {}
}
