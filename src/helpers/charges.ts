import type { TableRow } from '#data/content';
import { DataManager } from '#managers/DataManager';

/** Gold that comes on top of what is bought; the first time it is more. */
export function bonusOf({ id, gave_num, gave_num2 }: TableRow<'JsonCharge'>): {
  bonus: number;
  isFirst: boolean;
} {
  const isFirst = !DataManager.userValue.pay_money.some((bought) => Number(bought) === id);
  return { isFirst, bonus: isFirst ? gave_num2 : gave_num };
}

/** What a package is paid with; one without it can't be bought. */
export const chargeOf = (product: string | undefined): TableRow<'JsonCharge'> | undefined =>
  Object.values(DataManager.getJson('JsonCharge')).findLast(({ charge_id }) => charge_id === product);

/** What a row of that table costs, in yuan; nothing where there is none. */
export const priceOf = (chargeId: string | undefined): number | undefined =>
  DataManager.getJsonItem('JsonCharge', chargeId ?? '')?.price;
