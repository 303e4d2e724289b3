import type { Values } from '#data/codec';
import { GuildPlace } from '#data/guild';
import type { FamilyMainInfoResponse, FamilyValue } from '#data/messages/modules/unionJoin';
import { type Guild, roomOf } from './guilds';
import type { Player, World } from './state';
import { roleOf } from './strangers';

/** What everybody can see of a guild. */
export function guildCard(world: World, guild: Guild): Values<FamilyValue> {
  const { id, name, level, desc, applyType, applyNum, members } = guild;
  const president = members.find(({ place }) => place === GuildPlace.president);
  const power = members.reduce((sum, member) => sum + (roleOf(world, member.id)?.battleNum ?? 0), 0);
  return {
    ...{ id, name, level, desc, applyType, applyNum, icon: 0, serverId: 1 },
    ...{ num: members.length, max: roomOf(guild), battleNum: String(power) },
    ...{ presidentId: president?.id ?? 0, presidentName: president && roleOf(world, president.id)?.nickname },
  };
}

/** What features add to the record that a member's screen opens with: `({ player, guild }) => ({ foolt: … })`. */
export const mainRecord: ((player: Player, guild: Guild) => Values<FamilyMainInfoResponse>)[] = [];
