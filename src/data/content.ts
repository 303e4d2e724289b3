import type { Tables, Texts } from '#content/index';
import type { PictureName } from '#content/pictures/index';

/** The name of a table with what designers own, such as "JsonHero". */
export type TableName = keyof Tables;
export type TableRow<Name extends TableName> = Tables[Name][string];

/** The key of a text that is shown to the player. */
export type TextKey = { [Area in keyof Texts]: keyof Texts[Area] }[keyof Texts];

declare module '#engine/layout' {
  interface KnownPictures extends Record<PictureName, true> {}
  interface KnownTexts extends Record<TextKey, true> {}
}
