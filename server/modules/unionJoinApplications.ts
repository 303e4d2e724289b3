/*
 * Handles how a guild gains members: its leaders answer applications, set the condition for
 * joining, and call for recruits. A call is checked by needAnswer before it is paid for, is then
 * announced in chat, and is answered by answerCall after ANSWER seconds. As the guild can change
 * in that time, answerCall checks again what it relies on. The count of calls belongs to the
 * guild, so its leaders share one daily limit.
 */
import { unionJoin } from '#data/addresses/unionJoin';
import { GuildPlace } from '#data/guild';
import { FamilyApplyListValue, type FamilyMainRecruitRequest } from '#data/messages/modules/unionJoin';
import { Slot } from '#data/Slot';
import { priceAt } from '../amounts';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { afterwards } from '../core/later';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import type { Player, World } from '../core/state';
import { mainRecord } from '../guild/cards';
import {
  type Guild,
  guildOf,
  isCondition,
  isFit,
  join,
  memberOf,
  membership,
  reject,
  remove,
  roomOf,
  showOthers,
} from '../guild/guilds';
import { enter, recruitsFor } from '../guild/life';
import { awayFor } from '../players/friends';
import { roleOf } from '../players/strangers';
import { take } from '../rewards';
import { recruit } from './chat';

/** So often can a guild call for members on one day. */
const CALLS = 5;
const CALL = priceAt(7019);
/** The first call of a player's life costs nothing. */
const FREE_CALL = 7;
/** Seconds until somebody answers a call. */
const ANSWER = 4;

const callsOf = daily('guildCalls', (_guild: Guild) => ({ sent: 0 }));
mainRecord.push((_player, guild) => ({ rscnum: callsOf(guild).sent, rsmaxnum: CALLS }));

light(Slot.guildApplications, ({ id, world }) => {
  const guild = guildOf(world, id);
  // Without a guild the place falls back to member, which keeps the next line from reading a guild
  // that is not there. Smaller numbers are higher places.
  const place = memberOf(guild, id)?.place ?? GuildPlace.member;
  return place < GuildPlace.member && guild!.applicants.length > 0;
});

handle(unionJoin.unionApplyListInfoReq, (_request, player) => {
  const { guild } = membership(player, GuildPlace.vice);
  return {
    values: guild.applicants.map(
      (id) => new FamilyApplyListValue({ online: awayFor(player, id), role: roleOf(player.world, id) }),
    ),
  };
});

handle(unionJoin.familyApplyConfirmReq, ({ characterId, agree }, player) => {
  const { guild } = membership(player, GuildPlace.vice);
  // The applicant may have withdrawn, or another leader may have answered, since the list was
  // sent.
  if (!guild.applicants.includes(characterId)) refuse('该申请已失效');
  // Rejecting comes before the test for room, so a full guild can still clear its list.
  if (agree !== 1) reject(player.world, guild, characterId);
  else if (guild.members.length >= roomOf(guild)) refuse('union_lianmrenshu');
  else join(player.world, guild, characterId);
  showOthers(player);
});

handle(unionJoin.unionMainRecruitReq, (request, player) => {
  const { guild } = membership(player, GuildPlace.vice);
  Object.assign(guild, conditionsOf(request));
  showOthers(player);
});

handle(unionJoin.unionMainRecruitSendReq, (request, player) => {
  const { guild } = membership(player, GuildPlace.vice);
  const calls = callsOf(guild);
  const { ext_First } = profileOf(player);
  if (calls.sent >= CALLS) refuse('union_zxfbcsbz');
  const conditions = conditionsOf(request);
  // The new condition is tried on a copy, so a refused call leaves the guild's own condition as it
  // was.
  needAnswer(player.world, { ...guild, ...conditions });
  // A 1 marks the free call as unused. It is set to 0 below after any call, paid or free.
  if (ext_First[FREE_CALL] !== 1) take(player, CALL);
  Object.assign(guild, conditions);
  ext_First[FREE_CALL] = 0;
  calls.sent += 1;
  recruit(player.world, player);
  showOthers(player);
  // Also when the caller has left by then.
  afterwards(player.world, ANSWER, () => answerCall(player, guild));
});

function conditionsOf({ applyType = 0, applyNum = 1 }: Partial<FamilyMainRecruitRequest>) {
  const conditions = { applyType, applyNum };
  // A condition that is left out counts as type 0 with number 1, and is checked like any other.
  return isCondition(conditions) ? conditions : refuse('请求无法读取');
}

/** Nobody pays for a call that brings no member. */
function needAnswer(world: World, guild: Guild): void {
  // Each applicant is counted against a free place: with room for 30 and 28 members, 2 places are
  // left, so 2 applicants are enough to refuse the call.
  const places = roomOf(guild) - guild.members.length;
  if (places <= 0) refuse('union_lianmrenshu');
  if (guild.applicants.length >= places) refuse('已有足够的入团申请，请先处理');
  const isFree = (player: Player): boolean => !guildOf(world, player.id) && isFit(profileOf(player), guild);
  // Real players are searched only when recruitsFor finds nobody. They count if they have no guild
  // and fit the condition being tried.
  if (!recruitsFor(world, guild).length && ![...world.players.values()].some(isFree))
    refuse('暂无符合要求的玩家，请降低等级要求');
}

/** Whoever calls for members gets one. */
function answerCall(player: Player, guild: Guild): void {
  const { id: caller, world } = player;
  const fitting = recruitsFor(world, guild);
  // Somebody who is not away is preferred; failing that, the first in the order of recruitsFor.
  const one = fitting.find((id) => awayFor(player, id) === 0) ?? fitting[0];
  // Within the delay the caller may have left the guild or the last place may have been filled.
  // The call then ends without a member.
  if (!one || !memberOf(guild, caller) || guild.members.length >= roomOf(guild)) return;
  const old = guildOf(world, one);
  // A recruit may come from another guild and has to leave it first, or would be a member of two.
  if (old) remove(world, old, one);
  enter(world, guild, one, now());
  showOthers({ id: one, world }, guild);
}
