import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';

/** What a package is paid with; one without it can't be bought. */
export const chargeOf = (product: string | undefined): TableRow<'JsonCharge'> | undefined =>
  Object.values(DataManager.getJson('JsonCharge')).findLast(({ charge_id }) => charge_id === product);
