import prices from '#content/tables/JsonConsumeItem';
import { unionJoin } from '#data/addresses/unionJoin';
import { GuildPlace } from '#data/guild';
import type { FamilyMainRecruitRequest } from '#data/messages/modules/unionJoin';
import { FamilyApplyListValue } from '#data/messages/modules/unionJoin';
import { Slot } from '#data/Slot';
import { daily, now } from '../clock';
import { awayFor } from '../friends';
import { mainRecord } from '../guild/cards';
import { candidates, enter } from '../guild/life';
import {
  type Guild,
  guildOf,
  isCondition,
  join,
  memberOf,
  membership,
  reject,
  roomOf,
  showOthers,
} from '../guild/guilds';
import { handle, refuse } from '../handlers';
import { later } from '../later';
import { profileOf } from '../profile';
import { light } from '../redDots';
import { take } from '../rewards';
import type { Player } from '../state';
import { roleOf } from '../strangers';
import { recruit } from './chat';

/** So often can a guild call for members on one day. */
const CALLS = 5;
const CALL = prices[7019]!.info;
/** The first call of a player's life costs nothing. */
const FREE_CALL = 7;
/** Seconds until somebody answers a call. */
const ANSWER = 4;

const callsOf = daily('guildCalls', (_guild: Guild) => ({ sent: 0 }));
mainRecord.push((_player, guild) => ({ rscnum: callsOf(guild).sent, rsmaxnum: CALLS }));

light(Slot.guildApplications, ({ id, world }) => {
  const guild = guildOf(world, id);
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
  if (!guild.applicants.includes(characterId)) refuse('该申请已失效');
  if (agree !== 1) reject(player.world, guild, characterId);
  else if (guild.members.length >= roomOf(guild)) refuse('union_lianmrenshu');
  else join(player.world, guild, characterId);
  showOthers(player);
});

handle(unionJoin.unionMainRecruitReq, (request, player) => {
  const { guild } = membership(player, GuildPlace.vice);
  setConditions(guild, request);
  showOthers(player);
});

handle(unionJoin.unionMainRecruitSendReq, (request, player) => {
  const { guild } = membership(player, GuildPlace.vice);
  const calls = callsOf(guild);
  const { ext_First } = profileOf(player);
  if (calls.sent >= CALLS) refuse('union_zxfbcsbz');
  setConditions(guild, request);
  if (ext_First[FREE_CALL] !== 1) take(player, CALL);
  ext_First[FREE_CALL] = 0;
  calls.sent += 1;
  recruit(player.world, player);
  showOthers(player);
  if (!guild.members.some(({ id }) => id !== player.id && player.world.players.has(id)))
    later(player, ANSWER, () => answerCall(player, guild));
});

function setConditions(
  guild: Guild,
  { applyType = 0, applyNum = 1 }: Partial<FamilyMainRecruitRequest>,
): void {
  if (!isCondition({ applyType, applyNum })) refuse('请求无法读取');
  Object.assign(guild, { applyType, applyNum });
}

/** A made-up player keeps company to who leads a guild alone. */
function answerCall(player: Player, guild: Guild): void {
  const { id: caller, world } = player;
  const fitting = candidates(world, guild);
  const one = fitting.find((id) => awayFor(player, id) === 0) ?? fitting[0];
  if (!one || !memberOf(guild, caller) || guild.members.length >= roomOf(guild)) return;
  enter(world, guild, one, now());
  showOthers({ id: one, world }, guild);
}
