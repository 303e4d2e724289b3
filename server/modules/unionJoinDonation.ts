/*
 * Lets members build for their guild each day and opens chests as the guild's count of builds
 * rises. Three daily counts work together: builtOf is the guild's, triesOf limits the player, and
 * reachedOf keeps the highest guild count the player has shared in, which alone decides the
 * chests. Real and made-up members both go through build, which raises the guild's count and then
 * notes it for each member who is a player. Chests left unclaimed go out by mail when the day's
 * round closes.
 */
import gears from '#content/tables/JsonFamilyDonate';
import goals from '#content/tables/JsonFamilyDonateRew';
import { unionJoin } from '#data/addresses/unionJoin';
import { MOST_DONATIONS } from '#data/guild';
import { FamilyDayDonate } from '#data/messages/modules/unionJoin';
import { Slot } from '#data/Slot';
import { rounds } from '../activities';
import { amountsOf } from '../amounts';
import { onceEach } from '../claims';
import { daily, today } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { light } from '../core/redDots';
import type { Player, World } from '../core/state';
import {
  contribute,
  gainExp,
  type Guild,
  growthOf,
  guildOf,
  membership,
  showOthers,
  showRedDots,
} from '../guild/guilds';
import { pastimes } from '../guild/life';
import { Deed, log } from '../guild/log';
import { give, take } from '../rewards';
import { countTask, gainActivity, task } from '../tasks';

const builtOf = daily('guildConstruction', (_guild: Guild) => ({ times: 0 }));
/** How often a player has built today, for whichever guild. */
const triesOf = daily('construction', () => ({ times: 0 }));

/**
 * Without a guild this is 0, which noteBuilt can take without harm, since it never lowers what was
 * reached.
 */
function builtToday({ world, id }: Player): number {
  const guild = guildOf(world, id);
  return guild ? builtOf(guild).times : 0;
}

/**
 * How often the player's guild has built on a day, as far as the player is concerned: the guild's own count may have begun anew
 * before what the player has left of the day is sent.
 */
const reachedOf = daily('constructionReached', (player: Player) => ({ times: builtBefore(player) }));

/** Players' files that are older than this count have only the guild's, which is read as it stands: it may be of another day. */
function builtBefore({ world, id }: Player): number {
  const { day, times = 0 } = (guildOf(world, id)?.records['guildConstruction'] ?? {}) as {
    day?: string;
    times?: number;
  };
  // A record of another day counts for nothing today.
  return day === today() ? times : 0;
}

function noteBuilt(player: Player): void {
  const reached = reachedOf(player);
  // The larger count stays, so changing guilds closes no chest: who has reached 12 and joins a
  // guild that stands at 5 keeps 12.
  reached.times = Math.max(reached.times, builtToday(player));
}

/**
 * Goals are measured by reachedOf and not by the guild's present count, so they stay reached after
 * the player leaves.
 */
const rewards = onceEach(
  'constructionGoals',
  Object.fromEntries(Object.values(goals).map(({ id, family_rew }) => [id, family_rew])),
  (player, id) => reachedOf(player).times >= goals[id]!.donate_today,
  daily,
);
light(Slot.guildDonation, (player) => {
  // Noted before looking for chests, so that a new member shares in what the guild has built today
  // without waiting for its next build.
  noteBuilt(player);
  return rewards.isWaiting(player);
});
rounds.push({
  name: '今日建设',
  days: 1,
  close: (player) => [
    { rewards: rewards.collect(player), text: '此前每日建设的宝箱尚未领取，现已送达，请查收。' },
  ],
});

/**
 * Adds one build to the guild. Made-up members pass the time at which they did it; for players it
 * is left out. Paying and the player's own reward are up to the caller.
 */
function build(
  world: World,
  guild: Guild,
  id: number,
  { gear, time }: { gear: (typeof gears)[number]; time?: number },
): void {
  builtOf(guild).times += 1;
  // Made-up members have no entry in world.players and are skipped.
  for (const member of guild.members) {
    const player = world.players.get(member.id);
    if (player) noteBuilt(player);
  }
  // Only the first amount in family_construction counts as contribution, though the player is
  // given the whole of it.
  contribute(guild, id, amountsOf(gear.family_construction)[0]!.num);
  log(guild, Deed.donation, `进行了${gear.donate}`, id, time);
  gainExp(guild, gear.family_exp, time);
}
// Made-up members always use the same gear: an even id such as 10 takes gears[1], an odd one such
// as 11 takes gears[2].
pastimes.push((guild, id, time, world) => build(world, guild, id, { gear: gears[1 + (id % 2)]!, time }));

handle(unionJoin.familyConstructReq, (_request, player) => ({
  remainDonateNum: MOST_DONATIONS - triesOf(player).times,
  todayDonateNum: builtToday(player),
  familyDayDonate: rewards
    .rows(player)
    .map(({ id, state }) => new FamilyDayDonate({ gearId: id, isGet: state })),
}));

handle(unionJoin.familyConstructBuyReq, ({ gearId }, player) => {
  const { guild } = membership(player);
  const gear = gears[gearId] ?? refuse('请求无法读取');
  const tries = triesOf(player);
  // The limit is the player's own, so joining another guild brings no further builds that day.
  if (tries.times >= MOST_DONATIONS) refuse('今日建设次数已用完');
  take(player, gear.donate_num);
  tries.times += 1;
  build(player.world, guild, player.id, { gear });
  gainActivity(player, gear.activity);
  countTask(player, task.donate);
  showRedDots(player.world, guild);
  showOthers(player);
  // Read after build, so the count and the growth in the reply include this donation.
  return {
    todayDonateNum: builtToday(player),
    values: give(player, gear.family_construction),
    ...growthOf(guild),
  };
});

handle(unionJoin.familyConstructRewReq, ({ gearId }, player) => ({ values: rewards.claim(player, gearId) }));
