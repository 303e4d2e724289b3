/*
 * Opens the reward popups with sample data, one entry for each case worth looking at. The reward
 * strings at the top go through `valuesOf` for popups that take values, and as they are to those
 * that parse them on their own.
 */
import { ResourceHelper } from '#helpers/ResourceHelper';
import { PlaceRewardsPopup } from './PlaceRewardsPopup';
import { RewardDisplayPopup } from './RewardDisplayPopup';
import { RewardPopup } from './RewardPopup';
import { RewardPopup2 } from './RewardPopup2';

const one = '6,12071,1';
const some = '9,99901,1280000|6,12071,3|9,99902,20';
const few = '9,99901,1280000|6,12071,3|7,10253,1,7|9,99902,20|1,30107,1';
/**
 * Sixteen entries, more than the `most: 10` of `rewardList`, so this tries the list at its limit.
 */
const many = `${few}|6,12061,3|1,30102,1|3,40104,1|7,10145,1|13,13506,2|6,12094,99999|16,50306,1|17,17007,12|14,14004,1|8,10253,30|19,70007,1`;

const valuesOf = (rewards: string) => ResourceHelper.itemStrToValue(rewards)!;
const receive = (rewards: string, title = '恭喜获得') =>
  RewardPopup.Show(valuesOf(rewards), title, '获得以下物品');

/**
 * Passes no `closed`, so claiming here just hides the popup.
 */
const milestone = (state: number, rewards = few, text = '今日活跃度达到 60 后可以领取以下奖励。') =>
  RewardDisplayPopup.Show({
    title: '活跃奖励',
    state,
    rewards,
    text,
    captions: ['未达成', '领取', '已领取'],
  });

export default {
  RewardPopup: () => receive(few),
  'RewardPopup, one': () => receive(one),
  'RewardPopup, many': () => receive(many, '第一百二十八关首次通关奖励'),
  RewardPopup2: () => RewardPopup2.Show(valuesOf(few)),
  RewardDisplayPopup: () => milestone(1),
  'RewardDisplayPopup, not reached': () => milestone(0, one, ''),
  'RewardDisplayPopup, claimed': () => milestone(2, many),
  PlaceRewardsPopup: () =>
    PlaceRewardsPopup.Show({
      title: '排名奖励',
      rows: ['1', '2', '3', '4~10', '11~50', '参与奖'].map((places) => ({ places, rewards: some })),
      extra: { title: '击杀奖励', rewards: some },
    }),
  'PlaceRewardsPopup, tabs': () => {
    // Both tabs share these rows and differ below them: one has an extra, the other a note.
    // Switching between them shows that `draw` lays out the lower part anew.
    const rows = ['1', '2', '3', '4~10', '11~50'].map((places) => ({ places, rewards: some }));
    PlaceRewardsPopup.Show({
      title: '排名奖励',
      tabs: [
        { name: '每日奖励', rows, extra: { title: '当前排名 3', rewards: some } },
        { name: '赛季奖励', rows, note: '结算时间:周日23:59:59' },
      ],
    });
  },
};
