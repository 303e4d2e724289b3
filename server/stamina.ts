import { now } from './clock';
import { profileOf } from './profile';
import { entering } from './Session';
import { type Player, record } from './state';

/** Seconds in which a point comes back. */
const POINT = 360;

const staminaOf = record('stamina', () => ({ fullAt: 0 }));

/** Writes into the player's record what has come back by now, and when the next point and the last one will. */
export function recover(player: Player): void {
  const profile = profileOf(player);
  const left = Math.max(0, staminaOf(player).fullAt - now());
  profile.orders = profile.orders_max - Math.ceil(left / POINT);
  profile.order_full_time = left;
  profile.order_left_time = left && (left % POINT || POINT);
}

/** Takes stamina from the player, who has that much. */
export function exhaust(player: Player, points: number): void {
  const stamina = staminaOf(player);
  stamina.fullAt = Math.max(stamina.fullAt, now()) + points * POINT;
  recover(player);
}

entering.push(recover);
