import type { Craft } from './crafts';

/** Something to choose from: a drawing or prescription, or a thing that one of them teaches. */
export interface CityGoodsSelectData {
  craft: Craft;
  /** The item of a drawing, or the key of a recipe. */
  goodsId: number;
  selected: boolean;
}
