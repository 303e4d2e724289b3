/*
 * Lists the sign-in days with their rewards, how many days are signed and how long the activity
 * still lasts. Every new Data restarts the countdown and refills the list; a claim fired by a cell
 * comes back with the value of its day and is sent to the server.
 */
import { claimCell } from '#controls/claimCell';
import { numberText, softText } from '#controls/kit';
import { countdownLabel } from '#controls/Countdown';
import { hearCells, showRows } from '#controls/lists';
import { puList } from '#data/addresses/puList';
import type { AccSignValue } from '#data/messages/modules/puList';
import { caption, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { now } from '#helpers/clock';
import { byClaim } from '#helpers/order';
import { text } from '#helpers/text';
import { activityLayout, activityPage } from '../activityPage';
import { timeLeft } from '../banner';

/**
 * Turns the value of a day into what the shared claim cell draws. Missing rewards become an empty
 * string.
 */
const CheckIn7dayRender = claimCell(
  'CheckIn7dayRender',
  { title: 'day', rewards: 'RewardLook', claim: 'Receive' },
  ({ day, state, rewards = '' }: AccSignValue) => ({ title: text('puList_d', day), rewards, state }),
);

/** A reward for each of the first days. */
export default class CheckIn7dayView extends activityPage(
  puList.accSignInfo,
  viewOf(
    activityLayout(
      'CheckIn7dayView',
      hbox(
        '',
        { left: 4, top: 2, height: 28, gap: 10, align: 'middle' },
        softText('', { text: caption('puList_ljqdt') }),
        numberText('signDay'),
      ),
      numberText('Time', { right: 6, top: 4, fontSize: 20 }),
      list('cinList', {
        left: 2,
        right: 2,
        top: 36,
        bottom: 0,
        itemRender: CheckIn7dayRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
  ),
) {
  /**
   * Field initialisers run after the base constructor, which has to have made the Time label by
   * then.
   */
  #left = countdownLabel(this.Time, () => this.ask(), timeLeft);

  override initEvent(): void {
    hearCells(this.cinList, 'claim', this, this.receive);
  }

  override commitData(): void {
    const { signDay, endTime, values } = this.Data;
    // The end is a moment in seconds, whereas the clock counts milliseconds, hence the division
    // before subtracting.
    this.#left.start(endTime - Math.floor(now() / 1000));
    this.signDay.text = `${signDay}/${values.length}`;
    // The days are sorted before byClaim gets them. toSorted makes a copy, so the order inside
    // Data stays untouched.
    showRows(this.cinList, byClaim(values.toSorted((one, other) => one.day - other.day)));
  }

  protected receive({ day }: AccSignValue): void {
    // Passes no change, unlike the claims that mark their entry themselves, so the day isn't
    // altered here.
    this.claim(puList.accSignGet, { day, isPro: 0 }, { title: 'puList_ljqds' });
  }
}
