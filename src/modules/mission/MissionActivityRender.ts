import { goldBar, heading, numberText, outline, softText } from '#controls/kit';
import { pulse } from '#controls/pulse';
import { RewardDisplayPopup } from '#controls/rewards/RewardDisplayPopup';
import type { TaskInfoResponse } from '#data/messages/mission';
import type { Button } from '#engine/Button';
import { box, button, each } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { type MissionModel, TaskState } from './MissionModel';

/** Activity points that open a chest each; the last ones fill the bar. */
const CHESTS = [30, 50, 70, 100] as const;
const FULL = 100;
const WIDTH = 480;
const LEFT = 22;

/** What the day's tasks have brought in activity points, and the chests that they open. */
export class MissionActivityRender extends viewOf(
  box(
    'MissionActivityRender',
    { width: 584, height: 112 },
    heading('ProgressText', { fontSize: 22, left: 4, top: 0 }),
    softText('fortext', { right: 4, top: 2 }),
    goldBar('Progress', { x: LEFT, y: 68, width: WIDTH }),
    each([0, 1, 2, 3] as const, (at) =>
      button(
        `Sche${at}`,
        {
          ...{ skin: 'images/HangupThree/chest.png', width: 62, height: 58, anchorX: 0.5, anchorY: 0.5 },
          ...{ x: LEFT + (CHESTS[at] * WIDTH) / FULL, y: 66 },
        },
        numberText(`Num${at}`, {
          text: String(CHESTS[at]),
          fontSize: 20,
          color: '#ffe9b0',
          right: 0,
          top: -4,
          ...outline(4),
        }),
        heading(`Lab${at}`, { fontSize: 20, centerX: 0, top: 46, color: '#ffffff', ...outline(4) }),
      ),
    ),
  ),
) {
  declare Data: TaskInfoResponse;

  override initEvent(): void {
    this.#chests.forEach((chest, at) => chest.addEventListener('click', this, this.look, [at]));
  }

  override commitData(): void {
    const { active, actives } = this.Data;
    const labels = [this.Lab0, this.Lab1, this.Lab2, this.Lab3];
    this.ProgressText.text = text('mission_CurrentActivity', active);
    this.fortext.text = text('mission_4text');
    this.Progress.value = Math.min(1, active / FULL);
    actives.sort((a, b) => a.id - b.id);
    this.#chests.forEach((chest, at) => {
      const state = this.#stateOf(at);
      labels[at]!.text = DataManager.GetLanguage(captions[state] ?? 'mission_chakan');
      chest.alpha = state === TaskState.claimed ? 0.55 : 1;
      pulse(chest, state === TaskState.claimable);
    });
  }

  get #chests(): Button[] {
    return [this.Sche0, this.Sche1, this.Sche2, this.Sche3];
  }

  #stateOf = (at: number): number => this.Data.actives[at]?.state ?? TaskState.open;

  protected look(at: number): void {
    const points = CHESTS[at]!;
    const model = ModuleManager.getModuleByName('Mission')?.model as MissionModel | undefined;
    RewardDisplayPopup.Show({
      title: text('mission_jdjl'),
      state: this.#stateOf(at),
      rewards: DataManager.getJsonItem('JsonEverydayTaskGift', points)?.vitality_reward ?? '',
      captions: [text('puList_wdc'), text('puList_lq'), text('puList_ylq')],
      closed: (claims) => {
        if (claims) model?.doTaskNormalGet(points);
      },
    });
  }
}

const captions = ['mission_chakan', 'mission_ReceiveAPrize', 'mission_HasReceivedTheAward'] as const;
