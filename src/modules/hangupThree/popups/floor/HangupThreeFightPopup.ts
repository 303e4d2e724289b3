/*
 * Presents the player's floor ahead of the fight and starts the fight from there. Opening asks for
 * the floor through `wantFloor` if the model has none, and the paper stays hidden until
 * `commitData` finds both the floor and its table row. The enemies, their power and the first
 * reward come from helpers that the floor box uses too. The button leads to the choice of heroes
 * with this popup still open, and `battleStart` hides it.
 */
import { HItemListRender } from '#controls/items/strips';
import { colors, dialogPaper, ground, kit, mainButton, numberText, paperText, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { box, caption, dialog, each, frameAnimation, hbox, image, label, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import type { HangupThreeModel } from '../../HangupThreeModel';
import {
  enemyPower,
  fieldOf,
  fightFloor,
  firstReward,
  type FloorChallenge,
  showEnemy,
  wantFloor,
} from './floor';

const FIGURE = { interval: 83, scale: 0.75 };
/**
 * Named from 1, while `heros` counts from 0: `Anim1` shows `heros[0]`.
 */
const places = [1, 2, 3, 4, 5, 6] as const;
/**
 * Six places of 86 take 516 of the paper's 580.
 */
const PLACE = 86;
/**
 * This width is the one on the screen. Divided by the scale it becomes the strip's own width: 520
 * / 0.9, about 578.
 */
const REWARD = { scale: 0.9, width: 520 };

/** All about a floor before the fight: the place and its story, who holds it, and what the victory brings. */
export class HangupThreeFightPopup extends popup(
  viewOf(
    dialog(
      'HangupThreeFightPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Paper',
        { title: '黄巾大营', width: 580, height: 780 },
        box(
          '',
          { left: 24, right: 24, top: 76, height: 250 },
          ground('plate_ink'),
          image('TopBg', { left: 5, right: 5, top: 5, bottom: 5 }),
        ),
        image('', { skin: kit('btn_ink'), centerX: 0, top: 88, width: 132, height: 36 }),
        label('DifficultyDesc', {
          text: caption('hangup_prerisklabel'),
          centerX: 0,
          top: 93,
          fontSize: 20,
          color: colors.ink.soft,
        }),
        hbox(
          '',
          { centerX: 0, top: 200, height: 116 },
          each(places, (place) =>
            box(
              '',
              { width: PLACE, height: 116, top: place % 2 ? 0 : 10 },
              frameAnimation(`Anim${place}`, { interval: FIGURE.interval, x: PLACE / 2, y: 58 }),
            ),
          ),
        ),
        paperText('Desc', {
          left: 44,
          right: 44,
          top: 340,
          height: 62,
          wrap: true,
          leading: 8,
          align: 'center',
          valign: 'middle',
        }),
        box(
          '',
          { left: 24, right: 24, top: 414, height: 116 },
          ground('row'),
          image('Owner', { left: 20, top: 9, width: 70, height: 98 }),
          paperText('Name', { left: 112, top: 24, fontSize: 26, bold: true }),
          numberText('TotalAbility', { left: 112, top: 64, fontSize: 24 }),
        ),
        softText('ItemLabel', { text: caption('common_getrewardlabel'), centerX: 0, top: 546 }),
        box(
          'ItemRewardImg',
          { left: 24, right: 24, top: 580, height: 96 },
          view('Rewards', HItemListRender, { x: 0, y: 0, scale: REWARD.scale }),
        ),
        mainButton('BtnFight', caption('hangup_startfightlabel'), { centerX: 0, bottom: 26, width: 280 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (model: HangupThreeModel, difficulty: number) =>
    HangupThreeFightPopup.open({ model, difficulty });
  declare Data: FloorChallenge;

  override initUI(): void {
    this.Rewards.isCenter = true;
  }

  override initEvent(): void {
    this.BtnFight.addEventListener('click', this, this.onBtnFight);
    // The fight button doesn't hide the popup itself; this event does, once the battle begins.
    this.hear(GlobalModel.instance, 'battleStart', this.hide);
  }

  override onOpened(): void {
    wantFloor(this);
  }

  override commitData(): void {
    const { model, difficulty } = this.Data;
    const { curFloorValue: floor } = model;
    const row = floor && DataManager.getJsonItem('JsonHangup', floor.floor);
    // Hidden as a whole while there is no floor or no row for it, so that no texts of an earlier
    // floor are seen.
    this.Paper.visible = row !== undefined;
    if (!row) return;
    this.TopBg.skin = fieldOf(floor.floor);
    this.Title.text = StringHelper.unicodeDecode(row.name);
    this.Desc.text = StringHelper.unicodeDecode(row.floor_desc);
    this.Owner.skin = GameConfig.getHeroBreandImagePath(floor.fashionId);
    this.Name.text = floor.nickname ?? '';
    this.TotalAbility.text = text('hangup_prebattlenumlabel') + enemyPower(floor);
    for (const [index, place] of places.entries()) {
      const figure = this[`Anim${place}`];
      // The box around the figure is switched, not the figure alone: with two enemies the boxes 3
      // to 6 are hidden.
      figure.parent!.visible = index < floor.heros.length;
      // Called for empty places too: without an id it clears the figure left from an earlier
      // floor. Figures load on their own, and the drawing doesn't wait for them.
      void showEnemy(figure, floor.heros[index]?.id, FIGURE.scale);
    }

    // `difficulty` picks the column: 1 reads `floor_drop_fix_1`. An empty text hides the caption
    // and the strip together.
    const reward = firstReward(floor.floor, difficulty);
    this.ItemRewardImg.visible = this.ItemLabel.visible = reward !== '';
    if (reward) this.Rewards.setData(undefined, reward, REWARD.width / REWARD.scale);
  }

  protected onBtnFight(): void {
    fightFloor(this.Data);
  }
}
