/*
 * Shows the day's activity points on a bar with four chests and lets the player look into each
 * chest. The page hands in the task reply as Data, and commitData turns it into points, states and
 * captions. A tap on a chest comes back as its index, which opens the reward popup, and a claim
 * made there goes to the mission model.
 */
import { heading, softText } from '#controls/kit';
import { MilestoneBar } from '#controls/rewards/MilestoneBar';
import { RewardDisplayPopup } from '#controls/rewards/RewardDisplayPopup';
import { ClaimState } from '#data/ClaimState';
import type { TaskInfoResponse } from '#data/messages/mission';
import { box, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { MissionModel } from './MissionModel';

/** Activity points that open a chest each. */
const CHESTS = [30, 50, 70, 100] as const;

/** What the day's tasks have brought in activity points, and the chests that they open. */
export class MissionActivityRender extends viewOf(
  box(
    'MissionActivityRender',
    { width: 584, height: 112 },
    heading('ProgressText', { fontSize: 22, left: 4, top: 0 }),
    softText('fortext', { right: 4, top: 2 }),
    view('Chests', MilestoneBar, { x: 0, y: 36 }),
  ),
) {
  declare Data: TaskInfoResponse;

  override initEvent(): void {
    this.Chests.addEventListener('look', this, this.look);
  }

  override commitData(): void {
    const { active, actives } = this.Data;
    this.ProgressText.text = text('mission_CurrentActivity', active);
    this.fortext.text = text('mission_4text');
    // Chests are matched by position, so the states must stand in the same ascending order as
    // CHESTS. This sorts the list of the reply itself, which #stateOf reads later.
    actives.sort((a, b) => a.id - b.id);
    this.Chests.Data = {
      done: active,
      chests: CHESTS.map((points, at) => ({ at: points, state: this.#stateOf(at) })),
      captions: [text('mission_chakan'), text('mission_ReceiveAPrize'), text('mission_HasReceivedTheAward')],
    };
  }

  /**
   * A chest that the reply doesn't mention counts as not yet reached.
   */
  #stateOf = (at: number): number => this.Data.actives[at]?.state ?? ClaimState.open;

  protected look(at: number): void {
    const points = CHESTS[at]!;
    const model = ModuleManager.getModuleByName('Mission')?.model as MissionModel | undefined;
    RewardDisplayPopup.Show({
      title: text('mission_jdjl'),
      state: this.#stateOf(at),
      rewards: DataManager.getJsonItem('JsonEverydayTaskGift', points)?.vitality_reward ?? '',
      captions: [text('puList_wdc'), text('puList_lq'), text('puList_ylq')],
      // Closing without a claim sends nothing. The request carries the points and not the index:
      // the third chest has index 2 and sends 70.
      closed: (claims) => {
        if (claims) model?.doTaskNormalGet(points);
      },
    });
  }
}
