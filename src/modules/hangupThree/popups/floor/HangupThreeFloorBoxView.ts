/*
 * Shows the player's current floor in one of two states: still to be fought, with its leader,
 * power and first reward, or passed, with a button that claims the gift. `commitData` chooses the
 * state from `ispass` and sizes the paper to match. Fighting goes through `fightFloor`, details
 * open `HangupThreeFightPopup` with the same data, and claiming goes to the model. The claim
 * button is locked from the tap until `resetBtnNextFloor`, and closing is held back for a moment
 * after a draw.
 */
import { HItemListRender2 } from '#controls/items/strips';
import {
  brushText,
  claimButton,
  dialogPaper,
  ground,
  mainButton,
  numberText,
  paperText,
  plainButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { FLOOR_BASE } from '#data/floors';
import { box, caption, dialog, frameAnimation, hbox, image, view } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { HangupThreeModel } from '../../HangupThreeModel';
import { text } from '#helpers/text';
import {
  enemyPower,
  fieldOf,
  fightFloor,
  firstReward,
  type FloorChallenge,
  showEnemy,
  wantFloor,
} from './floor';
import { HangupThreeFightPopup } from './HangupThreeFightPopup';

const height = { fight: 380, passed: 230 };
/** Floors under one title. */
const BLOCK = 5;
/** Whoever has just opened it, or sees it change, doesn't mean to close it yet. */
const CLOSES_AFTER = 350;
const FIGURE = { interval: 103, scale: 1.3 };
/**
 * Here the width is in the strip's own units: 460 at scale 0.64 covers about 294 on the screen,
 * within the 306 of `RewardBg`.
 */
const REWARD = { scale: 0.64, gap: 14, width: 460 };

/** The next fight on the road, and after every few floors the gift that opens the way on. */
export class HangupThreeFloorBoxView extends popup(
  viewOf(
    dialog(
      'HangupThreeFloorBoxView',
      { width: 640, height: 1136 },
      dialogPaper(
        'BoxHei',
        { title: '黄巾大营前营', width: 560, height: height.fight },
        box(
          'BoxFight',
          { left: 0, right: 0, top: 0, bottom: 0 },
          box(
            '',
            { left: 30, top: 84, width: 170, height: 196 },
            ground('plate_ink'),
            box(
              '',
              { left: 5, right: 5, top: 5, bottom: 5, clips: true },
              image('Field', { centerX: 0, top: 0, width: 397, height: 186 }),
            ),
            frameAnimation('Anim', { interval: FIGURE.interval, x: 85, y: 98 }),
          ),
          brushText('Name', { left: 224, top: 84, fontSize: 36 }),
          softText('FloorNumber', { right: 34, top: 92 }),
          hbox(
            '',
            { left: 224, top: 134, height: 30, align: 'middle' },
            softText('AbilityLabel', { text: caption('hangup_prebattlenumlabel') }),
            numberText('TotalAbility', { fontSize: 24 }),
          ),
          box(
            'RewardBg',
            { left: 224, top: 174, width: 306, height: 106 },
            softText('RewardLabel', { text: caption('hangup_firstreward'), left: 0, top: 0 }),
            view('Rewards', HItemListRender2, { x: 0, y: 34, scale: REWARD.scale }),
          ),
          plainButton('BtnCheck', caption('common_checkdesclabel'), { left: 30, bottom: 26, width: 200 }),
          mainButton('BtnFight', caption('hangup_startfightlabel'), { right: 30, bottom: 26, width: 280 }),
        ),
        box(
          'BoxPassed',
          { left: 0, right: 0, top: 0, bottom: 0 },
          paperText('Passed', { centerX: 0, top: 92, fontSize: 24, align: 'center' }),
          claimButton('BtnNextFloor', caption('hangup_nextfloorrewardlabel'), {
            centerX: 0,
            bottom: 26,
            width: 280,
          }),
        ),
      ),
    ),
  ),
  { life: 'kept', closing: false },
) {
  static Show = (model: HangupThreeModel, difficulty: number) =>
    HangupThreeFloorBoxView.open({ model, difficulty });
  declare Data: FloorChallenge;
  #drawnAt = 0;

  override initUI(): void {
    this.Rewards.isClick = false;
    this.Rewards.isSpaceX = REWARD.gap;
  }

  override initEvent(): void {
    this.BtnFight.addEventListener('click', this, this.onBtnFight);
    this.BtnCheck.addEventListener('click', this, this.onBtnCheck);
    this.BtnNextFloor.addEventListener('click', this, this.onNextFloor);
    this.hear(GlobalModel.instance, 'battleStart', this.hide);
  }

  override onOpened(): void {
    // A claim that was never answered could otherwise leave the button locked when the popup opens
    // again.
    this.resetBtnNextFloor();
    wantFloor(this);
  }

  override commitData(): void {
    const { model, difficulty } = this.Data;
    const { curFloorValue: floor } = model;
    // Set before the check for a floor, so that an empty draw starts the waiting time too.
    this.#drawnAt = timer.now;
    this.BoxHei.visible = floor !== undefined;
    if (!floor) return;
    const isPassed = floor.ispass !== 0;
    this.BoxFight.visible = !isPassed;
    this.BoxPassed.visible = isPassed;
    this.BoxHei.height = isPassed ? height.passed : height.fight;

    const number = floor.floor - FLOOR_BASE;
    // The row of a block's last floor names all five: floors 6 to 10 give 5 * ceil(number / 5) =
    // 10, and floor 5 still gives 5.
    const block = DataManager.getJsonItem('JsonHangupGift', BLOCK * Math.ceil(number / BLOCK));
    this.Title.text = StringHelper.unicodeDecode(block?.floor_name);
    this.FloorNumber.text = text('hangup_currentcheckpoint', number);
    // The road ends where the drop table has no row for the next floor. Then the text says so and
    // the button is hidden.
    const isLast = !DataManager.getJsonItem('JsonHangupDrop', floor.floor + 1);
    this.Passed.text = isLast ? text('hangup_passedall', number) : text('hangup_passedfloor', number);
    this.BtnNextFloor.visible = !isLast;
    this.TotalAbility.text = String(enemyPower(floor));
    this.Field.skin = fieldOf(floor.floor);
    // The first enemy stands for the whole floor. With an empty list the name is empty, the colour
    // is that of quality 1 and the figure is cleared.
    const [leader] = floor.heros;
    const row = leader && DataManager.getJsonItem('JsonHero', leader.id);
    this.Name.text = row ? StringHelper.unicodeDecode(row.name) : '';
    this.Name.color = qualityColor(leader?.quality ?? 1, 'paper');
    void showEnemy(this.Anim, leader?.id, FIGURE.scale);

    const reward = firstReward(floor.floor, difficulty);
    this.RewardBg.visible = reward !== '';
    if (reward) this.Rewards.setData(undefined, reward, REWARD.width);
  }

  override close(): void {
    // After a draw at 1000 a close at 1200 is ignored and one at 1350 goes through. A new draw
    // starts the wait again.
    if (timer.now - this.#drawnAt >= CLOSES_AFTER) super.close();
  }

  /** The claim was answered. */
  resetBtnNextFloor(): void {
    this.BtnNextFloor.disabled = false;
  }

  protected onBtnFight(): void {
    fightFloor(this.Data);
  }

  protected onBtnCheck(): void {
    const { model, difficulty } = this.Data;
    // This popup isn't hidden here. Both listen for `battleStart`, so a fight begun from the
    // details hides the two of them.
    HangupThreeFightPopup.Show(model, difficulty);
  }

  protected onNextFloor(): void {
    const { model } = this.Data;
    // Locked before asking, so that a second tap doesn't send the claim twice.
    this.BtnNextFloor.disabled = true;
    // The gift is asked for by the floor's number without `FLOOR_BASE`. The button shows only once
    // a floor was drawn, which is what the `!` relies on.
    model.doHangupFloorGift(model.curFloorValue!.floor - FLOOR_BASE);
  }
}
