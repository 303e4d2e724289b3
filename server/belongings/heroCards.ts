/*
 * Builds one card per hero of a line-up, for real players and invented ones alike. A hero found
 * among the player's own gets its values and worn pieces from the records; for one not found
 * there, both are invented from the hero itself, so the two halves of a card come from the same
 * source.
 */
import { HeroCheckInfo } from '#data/messages/leaderboard';
import { ResourceType as type } from '#data/ResourceType';
import type { World } from '../core/state';
import { inventedPieces, inventedRates, inventedTotals, lineUpOf } from '../players/strangers';
import { heroInfo, heroValue, heroWith } from './heroes';
import { valueOf, wornPieces } from './things';

/** Where a hero's card lists the pieces of each kind. */
const lists: Partial<Record<number, string>> = {
  [type.EquipBid]: 'equipValue',
  [type.GenuineEnergyBid]: 'genuineValue',
  [type.StoneBid]: 'stoneValue',
  [type.TreasureBid]: 'treasureValue',
  [type.StoneNewBid]: 'stonenewValue',
  [type.ArtifactBid]: 'artifactValue',
  [type.PetgodBid]: 'petgodValue',
};

/** The line-up of a player, real or not, with all that the heroes wear. */
export const heroCardsOf = (world: World, id: number): HeroCheckInfo[] =>
  lineUpOf(world, id).map((hero, index) => {
    const player = world.players.get(id);
    const owned = player && heroWith(player, hero.pid);
    const shown = owned
      ? heroInfo(player, owned).heroValue
      : heroValue(hero, inventedTotals(hero), inventedRates(hero));
    const card = new HeroCheckInfo({ teamPos: index + 1, intimacyLevel: hero.favour, heroValue: shown });
    for (const [kind, piece] of owned ? wornPieces(player, hero.pid) : inventedPieces(hero)) {
      // The kind picks the card's field: an `EquipBid` piece goes into `equipValue`. A kind
      // without an entry in `lists` gives no array here, and the push below would throw.
      const list = (card as unknown as Record<string, unknown[]>)[lists[kind]!];
      list!.push(valueOf(kind, piece));
    }
    return card;
  });
