import type { TableRow } from '#data/content';
import type { Spot } from '#data/mines';
import { DataManager } from '#managers/DataManager';

/** The last page of the last region. Its mine stands alone and is not looked after. */
export const LAST_PAGE = 21;

/** What the tables know of a mine. */
export const mineOf = ({ regionId, pageId, pagePos }: Spot): TableRow<'JsonOreholeCreate'> | undefined =>
  Object.values(DataManager.getJson('JsonOreholeCreate')).find(
    ({ r_id, page, pos }) => r_id === regionId && page === pageId && pos === pagePos,
  );

export const pictureOf = (quality: number) => `images/Sites/mine_${quality}.png` as const;
