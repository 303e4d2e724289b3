/*
 * Draws one errand as a row: its kind and quality, its rewards, and either its cost or its
 * progress, depending on the state. commitData sets up the whole row, while drawTime redraws just
 * the bar and the clock, so that the owner of the list can call it as time passes. The button
 * doesn't act by itself but hands the record on, and the listener decides what the state allows.
 */
import { showClaimButton } from '#controls/claims';
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import {
  brushText,
  buttonLooks,
  ground,
  heading,
  inkText,
  jadeBar,
  mainButton,
  outline,
  qualityColor,
  qualitySkin,
  softText,
} from '#controls/kit';
import { ClaimState } from '#data/ClaimState';
import { ErrandState, ErrandType } from '#data/errands';
import type { ExpeditionTaskInfo } from '#data/messages/modules/expedition';
import { box, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/**
 * Texts and rewards start at LEFT and may be ROOM wide, so they end at 94 + 344 = 438. The button
 * begins at 584 - 16 - 118 = 450, which leaves 12 between them.
 */
const LEFT = 94;
const ROOM = 344;

/** An errand: what it asks for and brings, and how far it is. It fires "act" with its record. */
export class ExpeditionListRender extends viewOf(
  box(
    'ExpeditionListRender',
    { width: 584, height: 122 },
    ground('row'),
    image(
      'TaskFrame',
      { left: 16, centerY: 0, width: 64, height: 64 },
      brushText('Kind', { fontSize: 40, centerX: 0, centerY: 0, ...outline(4) }),
    ),
    heading('Name', { left: LEFT, top: 12 }),
    softText('Consume', { left: LEFT, top: 46 }),
    box(
      'ProgressFrame',
      { left: LEFT, top: 44, width: 300, height: 26 },
      jadeBar('ProgressBarValue', { width: 300, centerY: 0 }),
      inkText('TimeRemaining', { fontSize: 18, centerX: 0, centerY: 0, ...outline(3) }),
    ),
    view('RewardList', HItemListRender4, { left: LEFT, top: 74 }),
    mainButton('Complete', '', { right: 16, centerY: 0, width: 118 }),
  ),
) {
  declare Data: ExpeditionTaskInfo;

  override initEvent(): void {
    // The record is read at the click, so a cell that has been given other data sends the current
    // errand.
    this.Complete.addEventListener('click', this, () => this.dispatchEvent('act', [this.Data]));
  }

  override commitData(): void {
    const { rewards, state } = this.Data;
    const row = this.#row;
    // An errand without a row in the table is still drawn, with the lowest values and an empty
    // name, instead of failing.
    const { quality = 1, name = '', type = 0, race = 0 } = row ?? {};
    this.TaskFrame.skin = qualitySkin('item_bg', quality);
    this.Kind.text = kindOf(type, race);
    this.Name.text = StringHelper.unicodeDecode(name);
    this.Name.color = qualityColor(quality, 'paper');
    this.RewardList.setData(undefined, rewards, ROOM, 40);

    const isOffered = state === ErrandState.offered;
    // Cost and progress share the same spot: an offered errand shows what it takes, the others the
    // bar, so one of the two must be empty or hidden.
    this.Consume.text = isOffered && row ? costOf(row) : '';
    fit(this.Consume, ROOM, [20, 18]);
    this.ProgressFrame.visible = !isOffered;
    this.drawTime();
    this.#drawButton(type);
  }

  /** How far an errand is that is under way. */
  drawTime(): void {
    // secondsLeft counts from the moment at which the model marked the record with arrived, so
    // remainTime itself isn't counted down here.
    const { state, remainTime } = this.Data;
    const isRunning = state === ErrandState.running;
    const left = isRunning ? secondsLeft(this.Data, remainTime) : 0;
    const { need_time = 0 } = this.#row ?? {};
    // With a need_time of 3600 and 900 left the bar stands at 1 - 900 / 3600 = 0.75. An errand
    // that takes no time would divide by zero and gets a full bar. One that isn't running has 0
    // left and is full, too.
    this.ProgressBarValue.value = need_time ? 1 - left / need_time : 1;
    this.TimeRemaining.text = isRunning
      ? StringHelper.formatTime1(Math.ceil(left))
      : text(state === ErrandState.ended ? 'expedition_end' : 'expedition_complete');
  }

  #drawButton(type: number): void {
    const { state } = this.Data;
    const { Complete } = this;
    // A running errand offers nothing to press. For the others the state picks the caption in the
    // order open, claimable, claimed, and the fight type changes the first of them.
    Complete.visible = state !== ErrandState.running;
    showClaimButton(Complete, {
      state:
        state === ErrandState.done
          ? ClaimState.claimable
          : state === ErrandState.ended
            ? ClaimState.claimed
            : ClaimState.open,
      captions: [
        text(type === ErrandType.fight ? 'expedition_challenge' : 'expedition_accept'),
        text('expedition_receive'),
        text('expedition_end'),
      ],
      leads: true,
    });
    // Comes after showClaimButton so that the main look wins over the one set there for an errand
    // still on offer.
    if (state === ErrandState.offered) Object.assign(Complete, buttonLooks.main);
  }

  get #row() {
    return DataManager.getJsonItem('JsonExpedition', this.Data.taskId);
  }
}

/** Whom it asks for: a side, a fighting team, or anybody. */
function kindOf(type: number, race: number): string {
  // The type goes before the race, so a fight shows its own sign even if its row names a race.
  if (type === ErrandType.fight) return '战';
  return race ? (DataManager.findLanguage(`restraint_race${race}`) ?? '') : '行';
}

function costOf({ need_time, need_stamina }: { need_time: number; need_stamina: number }): string {
  const stamina = `${text('expedition_consume')}：${need_stamina}`;
  // An errand without a duration shows its stamina alone.
  return need_time
    ? `${stamina}　${text('expedition_time')}：${StringHelper.formatTime1(need_time)}`
    : stamina;
}
