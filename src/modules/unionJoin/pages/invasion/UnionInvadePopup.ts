/*
 * Shows the invaders under three counts and starts a fight when a cell fires "fight". Each reply
 * fills the list and sets the countdown to the earliest return among the invaders. The countdown
 * refreshes the cells while it runs and asks the server at its end, and the new reply sets it
 * again for the next return.
 */
import { askingPage } from '#controls/askingPage';
import { Countdown } from '#controls/Countdown';
import { paperText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilySecret } from '#data/messages/modules/unionJoin';
import { dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { UnionInvadeRender } from './UnionInvadeRender';

/** So often can a member fight on one day. */
const MOST = 3;

/** Those who invade the guild, whom its members wear down together. */
export default class UnionInvadePopup extends askingPage(
  unionJoin.familySecretInfoReq,
  viewOf(
    dialog(
      'UnionInvadePopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      paperText('InvadeBattle', { left: 4, top: 6 }),
      paperText('InvadeTotal', { centerX: 20, top: 6 }),
      paperText('InvadeCont', { right: 4, top: 6 }),
      list('InvadeList', {
        left: 2,
        right: 2,
        top: 44,
        bottom: 0,
        itemRender: UnionInvadeRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
  ),
) {
  declare model: UnionJoinModel;
  /** Until the next one is back. */
  #time = new Countdown(
    this,
    () => this.InvadeList.refresh(),
    () => this.ask(),
  );

  override initEvent(): void {
    // The cell hands over its whole FamilySecret, from which fight takes the two fields of the
    // request.
    hearCells(this.InvadeList, 'fight', this, this.fight);
  }

  override commitData(): void {
    const { totalKillNum, partNum, remainFightNum, familySecret } = this.Data;
    this.InvadeTotal.text = text('union_cjrs', totalKillNum);
    this.InvadeCont.text = text('union_cyrs', partNum);
    this.InvadeBattle.text = text('union_tzcs', remainFightNum, MOST);
    showRows(this.InvadeList, familySecret);
    const ends = familySecret.map((invader) => secondsLeft(invader, invader.rebirthTime));
    // Invaders with no time left are taken out, or the minimum would be theirs: with 0, 40 and 90
    // seconds the countdown gets 40. If nobody is awaited, the minimum of nothing is Infinity.
    const next = Math.min(...ends.filter((left) => left > 0));
    // Infinity means that there is nothing to wait for. The countdown must then be stopped, as one
    // from an earlier reply may still be running.
    if (next < Infinity) this.#time.start(next);
    else this.#time.stop();
  }

  protected fight({ bossPid, bossType }: FamilySecret): void {
    // Goes by the count of the last reply. At 0 nothing is sent and a toast is shown instead.
    if (this.Data.remainFightNum > 0) this.model.invaderFight.send({ bossPid, bossType });
    else speaker.toast(text('union_newrzcsbz'));
  }
}
