import { type Player, record } from './state';

/** What each player has paid in all, in yuan, and the packages of JsonChargeGift that it has bought. */
export const paidOf = record('paid', () => ({ yuan: 0, packages: [] as number[] }));

export interface Purchase {
  /** The row of JsonCharge. */
  chargeId: string;
  /** What was paid for, as its `charge_id`: no other package may be had for it. */
  product: string;
  /** What was bought: the seller's own number. */
  params: number;
  pid: number;
}

/**
 * Every seller adds here what delivers its packages: the function gives the rewards' text when the package is its own,
 * and takes down that it was bought. The player gets the rewards without its doing.
 */
export const sellers: ((player: Player, purchase: Purchase) => string | undefined)[] = [];
