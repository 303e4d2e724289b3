import { global } from '#data/addresses/global';
import { PushPlayerExtValue } from '#data/messages/red';
import { profileOf } from './profile';
import type { Player } from './state';

type Waiting = (player: Player) => boolean | number;

const slots = new Map<number, Waiting>();

/**
 * Says what waits behind an entry of the game: `light(Slot.mail, hasNewMail)`. Its red dot follows by itself, from then on
 * and after every request. A number above 1 is a count, -1 hides the entry.
 */
export function light(slot: number, waiting: Waiting): void {
  if (slots.has(slot)) throw new Error(`Two features light slot ${slot}.`);
  slots.set(slot, waiting);
}

/** Brings the player's red dots up to date and tells the client which have changed. */
export function updateRedDots(player: Player): void {
  const { ext_icon: known } = profileOf(player);
  const changed = Array.from(slots, ([order, waiting]) => ({ order, value: Number(waiting(player)) })).filter(
    ({ order, value }) => known[order] !== value,
  );
  for (const { order, value } of changed) known[order] = value;
  if (changed.length)
    player.push(global.pushPlayerExt, { values: changed.map((dot) => new PushPlayerExtValue(dot)) });
}
