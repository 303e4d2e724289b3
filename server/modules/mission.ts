import achievements from '#content/tables/JsonAchievement';
import { mission } from '#data/addresses/mission';
import { ClaimState } from '#data/ClaimState';
import { AchievementValue } from '#data/messages/modules/mission';
import { best } from '../achievements';
import { amountsOf } from '../amounts';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { give, merged } from '../rewards';
import { dailyChests } from '../tasks';

/** How many stages of each achievement have been claimed. */
const claimedOf = record('achievements', () => ({}) as Record<number, number>);

/** What counts for each achievement. */
const counted = { 1: 'level', 2: 'floors', 3: 'heroes', 4: 'power', 5: 'vip' } as const;

const stagesOf = (id: number) => Object.values(achievements).filter(({ ac_id }) => ac_id === id);

/** The stage that comes next, or the last one when all have been claimed. */
function achievementOf(player: Player, id: number): AchievementValue {
  const claimed = claimedOf(player)[id] ?? 0;
  const stages = stagesOf(id);
  const next = stages[claimed];
  if (!next) return new AchievementValue({ id, num: stages.length, state: ClaimState.claimed });
  return new AchievementValue({
    id,
    num: claimed + 1,
    state: Number(best(player, counted[id as keyof typeof counted]) >= next.reach_times),
  });
}

export const achievementsOf = (player: Player): AchievementValue[] =>
  Object.keys(counted).map((id) => achievementOf(player, Number(id)));

handle(mission.achievementInfo, (_request, player) => ({ values: achievementsOf(player) }));

/** Claims the next stage, as text; nothing when it wasn't reached. */
function nextReward(player: Player, id: number): string {
  const { num, state } = achievementOf(player, id);
  if (state !== ClaimState.claimable) return '';
  claimedOf(player)[id] = num;
  return stagesOf(id)[num - 1]!.reach_ac_rewards;
}

// 0 claims every stage of all achievements that was reached.
handle(mission.taskActiveGet, ({ id }, player) => {
  const rewards: string[] = [];
  for (const one of id ? [id] : Object.keys(counted).map(Number))
    for (let next = nextReward(player, one); next; next = id ? '' : nextReward(player, one))
      rewards.push(next);
  if (!rewards.length) refuse('没有可领取的奖励');
  return { values: give(player, merged(rewards.flatMap((reward) => amountsOf(reward)))) };
});

handle(mission.taskNormalGet, ({ id }, player) => ({ values: dailyChests.claim(player, id) }));
