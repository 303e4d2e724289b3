/*
 * Lists a guild's members and lets its officers promote, demote, remove or replace them, besides
 * leaving and dissolving. Requests aimed at another member pass through subordinate, which checks
 * both ranks before anything changes. A smaller place number means a higher rank, which both the
 * sorting and that check rely on.
 */
import { unionJoin } from '#data/addresses/unionJoin';
import { GuildPlace } from '#data/guild';
import { FamilyMemberRoleValue } from '#data/messages/modules/unionJoin';
import { handle, refuse } from '../core/handlers';
import type { Player } from '../core/state';
import {
  appoint,
  contributionOf,
  dissolve,
  type Guild,
  type Member,
  memberOf,
  membership,
  remove,
  roomOf,
  showOthers,
} from '../guild/guilds';
import { admit } from '../guild/life';
import { awayFor } from '../players/friends';
import { roleOf } from '../players/strangers';

const MOST_VICES = 2;

const vicesOf = ({ members }: Guild): Member[] => members.filter(({ place }) => place === GuildPlace.vice);

handle(unionJoin.unionJoinManInfoReq, (_request, player) => {
  const { guild } = membership(player);
  return {
    num: guild.members.length,
    max: roomOf(guild),
    vpNum: vicesOf(guild).length,
    vpMax: MOST_VICES,
    values: guild.members
      .toSorted((one, other) => one.place - other.place || other.donated - one.donated)
      .map((member) => shown(player, guild, member)),
  };
});

function shown(player: Player, guild: Guild, { id, donated }: Member): FamilyMemberRoleValue {
  return new FamilyMemberRoleValue({
    online: awayFor(player, id),
    role: roleOf(player.world, id),
    donateTotalNum: donated,
    donateNum: contributionOf(guild, id),
  });
}

/** The guild and the member whom an officer wants to do something with, who has to be below the officer. */
function subordinate(player: Player, id: number, lowest: number): { guild: Guild; member: Member } {
  const { guild, own } = membership(player, lowest);
  const member = memberOf(guild, id) ?? refuse('该玩家不在军团中');
  // Equals are refused too: a vice can't remove another vice, and nobody can aim at themselves.
  return member.place > own.place ? { guild, member } : refuse('您没有权限');
}

handle(unionJoin.unionMainMemberTransReq, ({ characterId }, player) => {
  const { guild, member } = subordinate(player, characterId, GuildPlace.president);
  appoint(player.world, guild, member.id, GuildPlace.president);
  admit(player.world, guild);
  showOthers(player);
});

const APPOINT = 1;
handle(unionJoin.unionMainMemberViceReq, ({ characterId, type }, player) => {
  const { guild, member } = subordinate(player, characterId, GuildPlace.president);
  // Whatever type is not APPOINT turns the member back into a plain one.
  const place = type === APPOINT ? GuildPlace.vice : GuildPlace.member;
  // Counted before the appointment, so with two vices a third is refused. Demotions skip this, or
  // a full guild could never free a place.
  if (place === GuildPlace.vice && vicesOf(guild).length >= MOST_VICES) refuse('union_sfhzrsxx');
  // Naming the place that the member already has changes nothing.
  if (member.place !== place) appoint(player.world, guild, member.id, place);
  showOthers(player);
});

handle(unionJoin.unionMainMemberRemoveReq, ({ characterId }, player) => {
  const { guild, member } = subordinate(player, characterId, GuildPlace.vice);
  remove(player.world, guild, member.id);
  showOthers(player);
});

handle(unionJoin.unionJoinExitReq, (_request, player) => {
  const { guild, own } = membership(player);
  if (own.place === GuildPlace.president) refuse('团长不能退出军团');
  remove(player.world, guild, own.id);
  // The guild is handed over explicitly, as the player has been taken out of it by now.
  showOthers(player, guild);
});

handle(unionJoin.unionJoinDissReq, (_request, player) =>
  dissolve(player.world, membership(player, GuildPlace.president).guild),
);
