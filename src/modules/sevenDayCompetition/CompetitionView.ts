/*
 * Draws the contest page: a strip of days, and below it the shown day's contest, the player's rank
 * and score, the time and the list of places. Choosing a day only stores and requests it; the
 * drawing happens in `commitData`, once the model holds a reply. The days come from a table, the
 * places and figures from `accCon`. Two flags decide whether the next draw scrolls and animates
 * the lists, and `clear` sets both again for the next opening.
 */
import { Countdown } from '#controls/Countdown';
import { sayEventEnded } from '#controls/eventEnd';
import { heading, numberText, softText } from '#controls/kit';
import { modulePage, pageLayout } from '#controls/window';
import { Slot } from '#data/Slot';
import { list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { CompetitionModel } from './CompetitionModel';
import { CompetitionItemRender, CompetitionRender } from './rows';

/** Who is best at what, on each of the first seven days. */
export class CompetitionView extends modulePage(
  viewOf(
    pageLayout(
      'CompetitionModule',
      { title: '七日竞赛' },
      list('headList', {
        left: 16,
        right: 16,
        top: 74,
        height: 74,
        itemRender: CompetitionRender,
        repeatY: 1,
        gapX: 6,
        vertical: false,
      }),
      heading('tests', { fontSize: 22, left: 22, top: 160 }),
      softText('timeNum', { left: 22, top: 192 }),
      numberText('pm', { right: 22, top: 160 }),
      softText('cs', { right: 22, top: 192 }),
      list('clist', {
        left: 18,
        right: 18,
        top: 226,
        bottom: 22,
        gapY: 6,
        itemRender: CompetitionItemRender,
        repeatX: 1,
      }),
    ),
  ),
) {
  declare model: CompetitionModel;
  /** Whether the days, and the places of the chosen one, still have to come in one after the other. */
  #hasNewDays = true;
  #hasNewPlaces = true;
  /**
   * The last callback asks for the same day again, so that its new state comes from a reply and is
   * not worked out here.
   */
  #time = new Countdown(
    this,
    (seconds) => (this.timeNum.text = text('sevenDayCo_hdjssj', StringHelper.formatTime2(seconds))),
    () => this.model.doAccSevenConTestInfo(this.model.days),
  );

  override initEvent(): void {
    this.headList.selectHandler = (index) => this.#choose(index + 1);
  }

  #choose(day: number): void {
    // An index of -1, as set by `clear`, would give day 0, which stands for no choice and must not
    // be requested.
    if (day < 1) return;
    this.model.days = day;
    this.model.doAccSevenConTestInfo(day);
    this.#hasNewPlaces = true;
  }

  override commitData(): void {
    const { accCon, days } = this.model;
    if (!accCon) return;
    const contests = Object.values(DataManager.getJson('JsonActivitySevenContest'));
    this.headList.array = contests;
    this.clist.array = [...accCon.values];
    // Only the first draw scrolls the strip, so later replies leave it where the player has moved
    // it. A `day` of 3 scrolls to index 2, and 0 stays at index 0.
    if (this.#hasNewDays) {
      this.headList.scrollToIndex(Math.max(0, accCon.day - 1));
      ControlsHelper.startListAnimation(this.headList);
    }
    if (this.#hasNewPlaces) {
      this.clist.scrollTo(0);
      ControlsHelper.startListAnimation(this.clist, 10);
    }
    // Dropped only after a draw with data: the early return above keeps both flags waiting for the
    // first reply.
    this.#hasNewDays = this.#hasNewPlaces = false;

    // A day without a row in the table leaves the texts and the countdown as they were, though
    // both lists are filled by now.
    const contest = contests.find(({ id }) => id === days);
    if (!contest) return;
    this.tests.text = StringHelper.unicodeDecode(contest.desc);
    this.pm.text = text('sevenDayCo_wdpm', accCon.rank || text('sevenDayCo_none'));
    // Who was not there on a day that is over has reached nothing on it.
    this.cs.visible = accCon.ctime >= 0 || accCon.rank > 0 || accCon.num > 0;
    this.cs.text = StringHelper.stringFormat(StringHelper.unicodeDecode(contest.value_lab), [
      StringHelper.formatNumber(accCon.num),
    ]);
    this.#showTime(accCon.ctime);
  }

  /**
   * Positive seconds run the countdown, 0 shows one text and a negative number another. Only -1
   * also announces the end, so -2 changes nothing but the text. The countdown is stopped first, or
   * one started for another day could write over that text.
   */
  #showTime(seconds: number): void {
    if (seconds > 0) return this.#time.start(seconds);
    this.#time.stop();
    this.timeNum.text = text(seconds === 0 ? 'sevenDayCo_hdwks' : 'sevenDayCo_hdyjs');
    if (seconds === -1) this.endAcc();
  }

  /**
   * Reached in two ways: from a reply whose time is -1, and from the model's end event.
   */
  endAcc(): void {
    sayEventEnded([Slot.sevenDayCompetition]);
  }

  clear(): void {
    this.#time.stop();
    this.headList.selectedIndex = -1;
    this.headList.array = [];
    this.clist.array = [];
    this.#hasNewDays = this.#hasNewPlaces = true;
  }
}
