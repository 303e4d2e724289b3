/*
 * Lists the daily dungeons and checks each tap before anything is sent. The rows fire their
 * records; the handlers here look at the tries or purchases left and then start a fight, a sweep
 * or the buying popup, or explain with a toast why not. The list is drawn from the model whenever
 * data is committed.
 */
import { backTo } from '#controls/hall/hall';
import { hearCells } from '#controls/lists';
import { softText } from '#controls/kit';
import { TriesPopup } from '#controls/quantity/TriesPopup';
import { moduleWindow, windowLayout } from '#controls/window';
import type { DayTreasureValue } from '#data/messages/modules/dailyTreasure';
import { Slot } from '#data/Slot';
import { caption, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { DailyTreasureModel } from './DailyTreasureModel';
import { DungeonRender } from './DungeonRender';

const PRICE = 7023;

/** Dungeons whose floors are fought for anew every day. */
export class DailyTreasureView extends moduleWindow(
  viewOf(
    windowLayout(
      'DailyTreasureModule',
      { title: caption('dailyTreasure_title') },
      list('popupList', {
        left: 18,
        right: 18,
        top: 90,
        bottom: 100,
        gapY: 8,
        itemRender: DungeonRender,
        repeatX: 1,
      }),
      softText('Tips', { text: caption('dailyTreasure_tips'), left: 26, right: 26, bottom: 26, leading: 6 }),
    ),
  ),
) {
  declare model: DailyTreasureModel;

  override initEvent(): void {
    hearCells(this.popupList, 'challenge', this, this.challenge);
    hearCells(this.popupList, 'sweep', this, this.sweep);
    hearCells(this.popupList, 'buy', this, this.buy);
  }

  override commitData(): void {
    const { dailyTreasureArray: dungeons } = this.model;
    // A purchase changes the model's array in place, so the list is given a new copy at each
    // commit and does not share that array.
    this.popupList.array = [...dungeons];
    // The mark is only ever cleared here, never set. An empty list counts as nothing waiting.
    if (!dungeons.some(isWaiting)) GlobalModel.instance.redChange(Slot.dailyDungeon, 0);
  }

  override close(): void {
    backTo('Play');
  }

  protected challenge({ type, cnum }: DayTreasureValue): void {
    if (cnum > 0) this.model.fight.send({ type });
    else speaker.toast(text('dailyTreasure_notchallengefrequency'));
  }

  protected sweep({ type, cnum }: DayTreasureValue): void {
    // A running fight is checked before the tries, so during a fight its toast is shown even when
    // no tries are left.
    if (this.model.fight.isOn) speaker.toast(text('dailyTreasure_dontallchallenge'));
    else if (cnum > 0) this.model.doDailyTreasureSweeping(type);
    else speaker.toast(text('dailyTreasure_notchallengefrequency'));
  }

  protected buy({ type, bnum }: DayTreasureValue): void {
    // bnum is what may still be bought, and it becomes the popup's maximum; at 0 the popup does
    // not open.
    if (bnum <= 0) return speaker.toast(text('dailyTreasure_notbuynumber'));
    TriesPopup.Show({
      text: text('dailyTreasure_maxbuynum') + bnum,
      maximum: bnum,
      price: PRICE,
      // The type is taken from the record that was tapped, so the purchase goes to that dungeon
      // even if the list is redrawn meanwhile.
      done: (count) => this.model.doDailyTreasurePurchases(type, count),
    });
  }
}

/** Whether a dungeon that the player's level opens has tries left. */
function isWaiting({ type, cnum }: DayTreasureValue): boolean {
  // The lowest floor of a type stands for the whole dungeon. If the table has no such row, the
  // required level falls back to 0 and the tries alone decide.
  const first = Object.values(DataManager.getJson('JsonDayTreasure')).find(
    ({ new_type, difficulty_lv }) => new_type === type && difficulty_lv === 1,
  );
  return cnum > 0 && DataManager.userValue.level >= (first?.open_lv ?? 0);
}
