import { common } from './common';
import type { Recipe } from './picture';

/** All atlases; picture "x" of atlas "Common" is shown by the path "images/Common/x.png". */
export const atlases = { Common: common } satisfies Record<string, Record<string, Recipe>>;

export type AtlasName = keyof typeof atlases;

/** Every picture that a layout can name. */
export type PictureName = {
  [Atlas in AtlasName]: `images/${Atlas}/${keyof (typeof atlases)[Atlas] & string}.png`;
}[AtlasName];
