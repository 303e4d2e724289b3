import gears from '#content/tables/JsonFamilyDonate';
import goals from '#content/tables/JsonFamilyDonateRew';
import { unionJoin } from '#data/addresses/unionJoin';
import { FamilyDayDonate } from '#data/messages/modules/unionJoin';
import { Slot } from '#data/Slot';
import { onceEach } from '../claims';
import { daily } from '../clock';
import { gainExp, type Guild, guildOf, membership, neededExp, showRedDots } from '../guilds';
import { handle, refuse } from '../handlers';
import { light } from '../redDots';
import { amountsOf, give, take } from '../rewards';
import type { Player } from '../state';

/** So often can a member build on one day. */
const MOST = 10;

const builtOf = daily('guildConstruction', (_guild: Guild) => ({ times: 0 }));
/** What a player has done for it today. */
export const contributionOf = daily('construction', () => ({ times: 0, given: 0 }));

function builtToday({ world, id }: Player): number {
  const guild = guildOf(world, id);
  return guild ? builtOf(guild).times : 0;
}

const rewards = onceEach(
  'constructionGoals',
  Object.fromEntries(Object.values(goals).map(({ id, family_rew }) => [id, family_rew])),
  (player, id) => builtToday(player) >= goals[id]!.donate_today,
  daily,
);
light(Slot.guildDonation, rewards.isWaiting);

handle(unionJoin.familyConstructReq, (_request, player) => ({
  remainDonateNum: MOST - contributionOf(player).times,
  todayDonateNum: builtToday(player),
  familyDayDonate: rewards
    .rows(player)
    .map(({ id, state }) => new FamilyDayDonate({ gearId: id, isGet: state })),
}));

handle(unionJoin.familyConstructBuyReq, ({ gearId }, player) => {
  const { guild, own } = membership(player);
  const gear = gears[gearId] ?? refuse('请求无法读取');
  const contribution = contributionOf(player);
  if (contribution.times >= MOST) refuse('今日建设次数已用完');
  take(player, gear.donate_num);
  const { num = 0 } = amountsOf(gear.family_construction)[0] ?? {};
  contribution.times += 1;
  contribution.given += num;
  own.donated += num;
  builtOf(guild).times += 1;
  gainExp(guild, gear.family_exp);
  showRedDots(player.world, guild);
  return {
    ...{ todayDonateNum: builtToday(player), values: give(player, gear.family_construction) },
    ...{ familyLevel: guild.level, familyExp: guild.exp, familyExpMax: neededExp(guild) },
  };
});

handle(unionJoin.familyConstructRewReq, ({ gearId }, player) => ({ values: rewards.claim(player, gearId) }));
