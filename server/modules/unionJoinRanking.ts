/*
 * Ranks the guilds of the player's world by battle strength, each with its card and the hero that
 * its president shows. The player's own guild is sent separately, so it appears even when it is
 * not among those listed.
 */
import { unionJoin } from '#data/addresses/unionJoin';
import { FamilyRankValue, FamilyValue } from '#data/messages/modules/unionJoin';
import { handle } from '../core/handlers';
import { guildCard, heroShownBy } from '../guild/cards';
import { guildsIn, membership } from '../guild/guilds';

/** So many guilds are listed. */
const LISTED = 50;

/** The strongest guild comes first. */
handle(unionJoin.unionJoinRankInfoReq, (_request, player) => {
  const { world } = player;
  const { guild } = membership(player);
  // Guilds of equal strength keep the order of guildsIn, because the sort is stable.
  const all = guildsIn(world)
    .map((one) => guildCard(world, one))
    .toSorted((one, other) => Number(other.battleNum) - Number(one.battleNum));
  return {
    mine: new FamilyValue(guildCard(world, guild)),
    values: all.slice(0, LISTED).map(
      (family, index) =>
        new FamilyRankValue({
          rank: index + 1,
          family: new FamilyValue(family),
          ...heroShownBy(world, family.presidentId!),
        }),
    ),
  };
});
