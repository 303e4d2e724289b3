import { now } from './core/clock';
import { profileOf } from './core/profile';
import { type Player, record } from './core/state';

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

/** Until when goods are traded at a lower fee. */
const passOf = record('marketPass', (player: Player) => ({
  until: now() + profileOf(player).endu_left_time,
}));

/** Seconds that are left of the market's pass. */
export const passLeft = (player: Player): number => Math.max(passOf(player).until - now(), 0);

export function extendPass(player: Player, seconds: number): void {
  passOf(player).until = now() + passLeft(player) + seconds;
  countPass(player);
}

/** Brings the player's record up to date. */
export function countPass(player: Player): void {
  const left = passLeft(player);
  Object.assign(profileOf(player), { endurace: Number(left > 0), endu_left_time: left });
}
