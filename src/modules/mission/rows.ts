/*
 * Draws the rows of the mission page, one class for daily tasks and one for achievement stages.
 * Both look up the table row for their record and hand texts, rewards and state to showClaim,
 * which fills the shared claim row. A tap on the button reads the state again from Data: a
 * claimable row sends its claim, and a daily task may otherwise lead to another place in the game.
 */
import { claimRow, showClaim } from '#controls/claims';
import { goTo } from '#controls/goTo';
import { GuidePopup } from '#controls/GuidePopup';
import { numberText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { ClaimState } from '#data/ClaimState';
import type { TaskValue } from '#data/messages/mission';
import type { AchievementValue } from '#data/messages/modules/mission';
import { box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import type { MissionModel } from './MissionModel';

const SIZE = { width: 584, height: 100 } as const;
/**
 * Maps the parts of a claim row to the names of the child views, which the classes below then
 * reach as fields such as this.TextPrompt.
 */
const names = {
  ...({ title: 'TextPrompt', progress: 'NumberOfProgress' } as const),
  ...({ rewards: 'RewardLook', claim: 'ReceiveAPrize' } as const),
};

/** The rewards of a task were others in the days before the game opened. */
const TEST_DAYS = 3;
const TUTORIAL = 12703;

/** A daily task; its button claims the reward or leads to where the task is done. */
export class MissionRender extends viewOf(
  box('MissionRender', SIZE, claimRow(names), numberText('Activity', { right: 148, top: 58, fontSize: 20 })),
) {
  declare Data: TaskValue;
  declare dataSource: TaskValue;

  override initEvent(): void {
    this.ReceiveAPrize.addEventListener('click', this, this.act);
  }

  protected act(): void {
    const { id, state } = this.Data;
    // A missing table row gives way 0. If no place is found for the way, the player gets a message
    // instead of being led somewhere.
    const way = DataManager.getJsonItem('JsonEverydayTask', id)?.access_id ?? 0;
    const place = DataManager.getJsonItem('JsonAccessIcon', way);
    if (state === ClaimState.claimable) GlobalModel.instance.doAchievementGet(id);
    else if (place) goTo(place.module_ID, place.index);
    else LabelAlert.Show(text('mission_zswfqw'));
    if (DataManager.userValue.step_point === TUTORIAL) GuidePopup.instance.onDelayGuide();
  }

  override commitData(): void {
    const { id, state, pro } = this.Data;
    const row = DataManager.getJsonItem('JsonEverydayTask', id);
    // Without a table row there is nothing to show, and the row keeps what it displayed before.
    if (!row) return;
    const { mission_limit: needed, level_limit, minor_reward, minor_reward_test } = row;
    const { level, start_day } = DataManager.userValue;
    const isOpen = level >= level_limit;
    // Both conditions must hold: the closed test and a start_day of 3 or more. Otherwise the
    // regular reward is shown.
    const isTest = GameConfig.isCloseTest && start_day >= TEST_DAYS;
    this.Activity.text = text('mission_PointActivity', row.main_reward);
    // Progress never exceeds the goal: 12 of 10 is shown as 10 of 10, and a pro of -1 counts as
    // reached in full. Below the level limit the button doesn't lead anywhere, and its caption
    // names the level needed.
    showClaim(
      {
        Title: this.TextPrompt,
        Progress: this.NumberOfProgress,
        Rewards: this.RewardLook,
        BtnClaim: this.ReceiveAPrize,
      },
      {
        title: StringHelper.unicodeDecode(row.mission_info),
        rewards: isTest ? minor_reward_test : minor_reward,
        progress: [pro === -1 ? needed : Math.min(pro, needed), needed],
        state,
        leads: isOpen,
        captions: [
          isOpen ? text('mission_Goto') : text('mission_zwkf', level_limit),
          DataManager.GetLanguage('mission_ReceiveAPrize'),
          DataManager.GetLanguage('mission_HasReceivedTheAward'),
        ],
      },
    );
  }
}

/** A stage of an achievement, and its reward. */
export class MissionRender1 extends viewOf(
  box('MissionRender1', SIZE, claimRow({ ...names, progress: 'Progress' })),
) {
  declare Data: AchievementValue;
  declare dataSource: AchievementValue;

  override initEvent(): void {
    this.ReceiveAPrize.addEventListener('click', this, this.claim);
  }

  protected claim(): void {
    const model = ModuleManager.getModuleByName('Mission')?.model as MissionModel | undefined;
    // Taps in any other state are ignored, as an achievement has no place to lead to.
    if (this.Data.state === ClaimState.claimable) model?.doTaskActiveGet(this.Data.id);
  }

  override commitData(): void {
    const { id, num, state } = this.Data;
    const row = stageOf(id, num);
    const name = row?.achievement_name ?? '';
    // Stays undefined when the stage has no row, and the title then ends after the name.
    const goal = row && StringHelper.stringFormat(StringHelper.unicodeDecode(row.desc), [row.reach_times]);
    // The name VIP stands in the table as plain text and skips the decoding. An open stage without
    // a table row is shown as claimed, since no further stage is left to reach.
    showClaim(
      { Title: this.TextPrompt, Rewards: this.RewardLook, BtnClaim: this.ReceiveAPrize },
      {
        title: `${name === 'VIP' ? name : StringHelper.unicodeDecode(name)}　${goal ?? ''}`,
        rewards: row?.reach_ac_rewards ?? '',
        state: state === ClaimState.open && !row ? ClaimState.claimed : state,
        captions: [
          '未达成',
          DataManager.GetLanguage('mission_ReceiveAPrize'),
          DataManager.GetLanguage('mission_HasReceivedTheAward'),
        ],
      },
    );
  }
}

/** Where the stages of each achievement begin; looked for once. */
let firstStages: Map<number, number> | undefined;

/**
 * Relies on the stages of an achievement having consecutive row keys. If the first one is 21,
 * stage 3 is found at 21 + 3 - 1 = 23.
 */
function stageOf(achievement: number, stage: number) {
  const rows = DataManager.getJson('JsonAchievement');
  // Built on the first call and kept. Rows with the same ac_id overwrite each other in the map, so
  // they need to agree on ac_id_a.
  firstStages ??= new Map(Object.values(rows).map(({ ac_id, ac_id_a }) => [ac_id, ac_id_a]));
  // An unknown achievement counts from 0. A key without a row yields undefined, which the caller
  // handles.
  return rows[(firstStages.get(achievement) ?? 0) + stage - 1];
}
