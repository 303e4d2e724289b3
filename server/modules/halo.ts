/*
 * Draws halos for a price while the player moves along steps from 1 to `TOP_STEP`. Each draw picks
 * a halo by the quality shares of the current step, then climbs one step or falls back to 1, so
 * the draws of one request build on each other in order. The step is kept per player between
 * requests, and a second request buys the top step outright.
 */
import { amount, list } from '#content/items';
import halos from '#content/tables/JsonZhenQi';
import { halo } from '#data/addresses/halo';
import { FREE_BLESSING, GUIDED_BLESSING, halosOn, riseFrom, TOP_STEP } from '#data/blessing';
import { ResourceType } from '#data/ResourceType';
import { priceAt } from '../amounts';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record } from '../core/state';
import { give, roomFor, take } from '../rewards';

/** On which step the player blesses, 1 to 5. */
const blessingOf = record('blessing', () => ({ star: 1 }));

const percent = (): number => Math.random() * 100;

/** One of the halos that the step brings. */
function drawOn(step: number): number {
  // Takes one share after the other from a roll of 0 to just under 100. With shares of 70 and 30 a
  // roll of 80 leaves 10, then -20, and picks the second. If the shares add up to less than the
  // roll, the first one stands in.
  let rest = percent();
  const fitting = halosOn(step);
  const { quality } = fitting.find(({ share }) => (rest -= share) < 0) ?? fitting[0]!;
  const ids = Object.values(halos).filter((row) => row.quality === quality);
  return ids[Math.floor(Math.random() * ids.length)]!.id;
}

function payFor(player: Player, count: number): void {
  const profile = profileOf(player);
  // Only a single draw can be free. The mark goes to 0 after any draw, so a paid one uses it up
  // too.
  const isFree =
    count === 1 && profile.step_point === GUIDED_BLESSING && profile.ext_First[FREE_BLESSING] === 1;
  if (!isFree) take(player, priceAt(7020), count);
  profile.ext_First[FREE_BLESSING] = 0;
}

handle(halo.getHalo, (_request, player) => blessingOf(player));

handle(halo.getHaloStart, ({ num }, player) => {
  if (num !== 1 && num !== 30) refuse('请求无法读取');
  if (roomFor(player, ResourceType.GenuineEnergyBid) < num) refuse('halo_maxnumlimit');
  payFor(player, num);
  const blessing = blessingOf(player);
  const values = Array.from({ length: num }, () => {
    const drawn = drawOn(blessing.star);
    // Rolled after the draw, so a halo belongs to the step before the move. Success on the top
    // step stays there.
    blessing.star = percent() < riseFrom(blessing.star) ? Math.min(blessing.star + 1, TOP_STEP) : 1;
    return drawn;
  });
  give(player, list(...values.map((id) => amount('halo', id))));
  return { star: blessing.star, values };
});

handle(halo.getHaloStartTop, (_request, player) => {
  const blessing = blessingOf(player);
  if (blessing.star === TOP_STEP) refuse('halo_highest');
  take(player, priceAt(7015));
  blessing.star = TOP_STEP;
  return { star: TOP_STEP };
});
