/*
 * Draws one row of the tower's list from a Floor record, and hands that record on when its button
 * is tapped. The name and the rewards come from JsonTower under the floor's number; the record
 * only decides how the row is marked. The button shows on the current floor alone, and on none
 * once the tower is cleared.
 */
import { HItemListRender4 } from '#controls/items/strips';
import { colors, heading, kit, mainButton, paperText, softText } from '#controls/kit';
import { box, caption, hbox, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** A floor, as seen from where the player stands. */
export interface Floor {
  floor: number;
  current: number;
  /** All floors are beaten. */
  isCleared: boolean;
}

/** A floor to be beaten. It fires "challenge" with its record. */
export class TrialTowerRender extends viewOf(
  box(
    'TrialTowerRender',
    { width: 584, height: 90 },
    image('Ground', { skin: kit('row'), left: 0, right: 0, top: 0, bottom: 0 }),
    hbox(
      'NameBox',
      { left: 20, top: 12, height: 32, gap: 14, align: 'middle' },
      heading('NumberOfLayers'),
      paperText('Name', { fontSize: 20 }),
    ),
    softText('ScDesc', { text: caption('trialTower_newsjjl'), left: 20, top: 52 }),
    view('ScBox', HItemListRender4, { left: 82, top: 46 }),
    heading('TopDesc', { right: 20, top: 12, color: colors.paper.good }),
    mainButton('challenge', caption('trialTower_challenge'), { right: 14, centerY: 0, width: 136 }),
  ),
) {
  declare Data: Floor;

  override initEvent(): void {
    // Data is read at the tap and not when the listener is added, so a row that has been given
    // another floor sends the right one.
    this.challenge.addEventListener('click', this, () => this.dispatchEvent('challenge', [this.Data]));
  }

  override commitData(): void {
    const { floor, current, isCleared } = this.Data;
    const row = DataManager.getJsonItem('JsonTower', floor);
    const isCurrent = floor === current;
    // 35 is such a floor, 36 is not.
    const isLeaders = floor % 5 === 0;
    this.Ground.skin = kit(isCurrent ? 'row_selected' : 'row');
    this.NumberOfLayers.text = StringHelper.unicodeDecode(row?.tower_name);
    this.Name.text = text(isLeaders ? 'trialTower_newzzboss' : 'trialTower_newsw');
    this.Name.color = colors.paper[isLeaders ? 'number' : 'soft'];
    // The button is 136 wide and 14 from the right of a 584 wide row, so it begins at 434. Rewards
    // from 82 on with a width of 350 end at 432, just before it; rows without the button have room
    // for 480.
    this.ScBox.setData(undefined, row?.display_reward, isCurrent ? 350 : 480, 40);
    this.TopDesc.text = isCleared ? text('trialTower_newywctg') : '';
    // TopDesc has text only when isCleared is true, so it and the button never share the right
    // side.
    this.challenge.visible = isCurrent && !isCleared;
  }
}
