import { now } from './core/clock';
import { refuse } from './core/handlers';
import { profileOf, pushValues } from './core/profile';
import { entering } from './core/Session';
import { type Player, record } from './core/state';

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

/** The same, and tells the player. */
export function tellStamina(player: Player): void {
  recover(player);
  pushValues(player, 'orders', 'order_full_time', 'order_left_time');
}

/** Takes stamina from the player, or refuses. */
export function exhaust(player: Player, points: number): void {
  recover(player);
  if (profileOf(player).orders < points) refuse('体力不足');
  change(player, points);
}

/** Gives back as much as the player is short of, at most. */
export const refresh = (player: Player, points: number): void => change(player, -points);

function change(player: Player, missing: number): void {
  const stamina = staminaOf(player);
  stamina.fullAt = Math.max(stamina.fullAt, now()) + missing * POINT;
  tellStamina(player);
}

entering.push(recover);
