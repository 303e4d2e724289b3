/*
 * Draws one dungeon from two sources: the record says which floor and how many tries, and the
 * table row found by tableId gives the name, rewards and opening condition. What the player has
 * passed then decides which buttons are there. Taps fire the record under the name of the wanted
 * action.
 */
import { HItemListRender4 } from '#controls/items/strips';
import { colors, ground, heading, mainButton, pictureButton, plainButton, softText } from '#controls/kit';
import type { TableRow } from '#data/content';
import { SWEEP_LEVEL } from '#data/challenges';
import type { DayTreasureValue } from '#data/messages/modules/dailyTreasure';
import { box, caption, hbox, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** A dungeon, at the floor where the player stands. It fires "challenge", "sweep" and "buy" with its record. */
export class DungeonRender extends viewOf(
  box(
    'DungeonRender',
    { width: 584, height: 158 },
    ground('row'),
    heading('xsname', { left: 20, top: 16, fontSize: 26 }),
    softText('Next', { left: 20, top: 56 }),
    hbox(
      'AddFrame',
      { left: 20, top: 92, height: 52, gap: 10, align: 'middle', tappable: true },
      heading('ChallengeTimes', { fontSize: 22 }),
      pictureButton('Add', 'btn_plus', { width: 48, height: 48, tappable: false }),
    ),
    view('Rewards', HItemListRender4, { left: 236, top: 98 }),
    heading('NoOpenLabel', { right: 40, centerY: 0, color: colors.paper.bad }),
    plainButton('AllChallenge', caption('dailyTreasure_sweep'), { right: 16, top: 16, width: 150 }),
    mainButton('Challenge', caption('dailyTreasure_challenge'), { right: 16, bottom: 16, width: 150 }),
  ),
) {
  declare Data: DayTreasureValue;

  override initEvent(): void {
    const buttons = { challenge: this.Challenge, sweep: this.AllChallenge, buy: this.AddFrame };
    // Each key is the name of the event that its button fires, so a new action needs only an entry
    // in the object above.
    for (const [event, button] of Object.entries(buttons))
      button.addEventListener('click', this, () => this.dispatchEvent(event, [this.Data]));
  }

  override commitData(): void {
    const { tableId, cnum, isMopUp } = this.Data;
    const { level, floor_star: passed } = DataManager.userValue;
    const floor = DataManager.getJsonItem('JsonDayTreasure', tableId);
    // A floor that is missing from the table counts as closed, which also hides its buttons.
    const isOpen = floor !== undefined && passed >= floor.open_lv;
    this.xsname.text = StringHelper.unicodeDecode(floor?.name);
    this.ChallengeTimes.text = `${text('dailyTreasure_challengefrequency')}${cnum}/${floor?.fight_times ?? 0}`;
    this.ChallengeTimes.color = colors.paper[cnum > 0 ? 'text' : 'bad'];
    this.Rewards.setData(undefined, floor?.rewards, 176, 40);
    this.Next.text = floor ? hint(floor, passed) : '';
    this.NoOpenLabel.text = isOpen ? '' : text('dailyTreasure_notopen');
    // The tries stay readable on a closed floor; only the plus, the tap on the frame and the
    // challenge button go away.
    this.AddFrame.tappable = this.Add.visible = this.Challenge.visible = isOpen;
    // Sweeping needs all three: an open floor, isMopUp of 1 and a level of at least SWEEP_LEVEL.
    this.AllChallenge.visible = isOpen && isMopUp === 1 && level >= SWEEP_LEVEL;
  }
}

/** What opens this floor or, when it is open, the next one. */
function hint({ id, open_lv, new_type, next_desc }: TableRow<'JsonDayTreasure'>, passed: number): string {
  // With 20 passed and an open_lv of 30, the hint names 30 and the next floor is not looked at.
  if (passed < open_lv) return text('dailyTreasure_throughopen', open_lv);
  // The next floor is the row with the following id, which may be missing or already belong to
  // another dungeon; hence the comparison of new_type below.
  const next = DataManager.getJsonItem('JsonDayTreasure', id + 1);
  const isNextOpen = next?.new_type === new_type && passed >= next.open_lv;
  // If this floor opens at 30 and the next at 40, then 35 passed gives this row's next_desc and 45
  // gives the text about passing through. The last floor of a dungeon also ends with its own
  // next_desc.
  return isNextOpen ? text('dailyTreasure_throughpass') : StringHelper.unicodeDecode(next_desc);
}
