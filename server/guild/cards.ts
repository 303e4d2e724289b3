/*
 * Builds what others see of a guild and of a player's best hero, as plain values for messages.
 * Both are worked out from the world at each call and nothing is cached, so they follow changes in
 * members and line-ups. Features extend the member's screen by pushing functions to the list at
 * the end.
 */
import type { Values } from '#data/codec';
import { GuildPlace } from '#data/guild';
import type { FamilyMainInfoResponse, FamilyValue } from '#data/messages/modules/unionJoin';
import { powerOf } from '#data/power';
import { heroValue, type OwnedHero, totalsWithoutGear } from '../belongings/heroes';
import type { Player, World } from '../core/state';
import { lineUpOf, roleOf } from '../players/strangers';
import { newestServer } from '../servers';
import { type Guild, roomOf } from './guilds';

/** What everybody can see of a guild. */
export function guildCard(world: World, guild: Guild): Values<FamilyValue> {
  const { id, name, level, desc, applyType, applyNum, members } = guild;
  const president = members.find(({ place }) => place === GuildPlace.president);
  // Members for whom no role is found count as 0, so one of them can't spoil the sum.
  const power = members.reduce((sum, member) => sum + (roleOf(world, member.id)?.battleNum ?? 0), 0);
  return {
    id,
    name,
    level,
    desc,
    applyType,
    applyNum,
    icon: 0,
    serverId: newestServer,
    num: members.length,
    max: roomOf(guild),
    battleNum: String(power),
    presidentId: president?.id ?? 0,
    presidentName: president && roleOf(world, president.id)?.nickname,
  };
}

/** The strongest hero in a player's line-up, as rankings show it. */
export function heroShownBy(world: World, characterId: number) {
  const powerOfHero = (hero: OwnedHero): number => powerOf(totalsWithoutGear(hero));
  // `toSorted` sorts a copy, so the line-up keeps its order, and of two equally strong heroes the
  // earlier one wins. An empty line-up leaves `best` undefined.
  const [best] = lineUpOf(world, characterId).toSorted((one, other) => powerOfHero(other) - powerOfHero(one));
  if (!best) return {};
  const { quality, reliveLevel, qualifications } = heroValue(best);
  return {
    heroPid: best.pid,
    heroId: best.id,
    heroName: best.name,
    heroLevel: best.level,
    heroQuality: quality,
    heroReliveLevel: reliveLevel,
    heroQualifications: qualifications,
  };
}

/** What features add to the record that a member's screen opens with: `({ player, guild }) => ({ foolt: … })`. */
export const mainRecord: ((player: Player, guild: Guild) => Values<FamilyMainInfoResponse>)[] = [];
