/*
 * Lists the player's own matches and opens the replay of one. `ask` fetches the records through
 * the model and then settles which of three things accompanies them: a note that they belong to
 * the last season, a hint that there are none yet, or an invitation to go and guess. A row knows
 * nothing of the popup; it fires "details", which the popup hears through the list. The way to the
 * guesses is a callback from whoever opened the popup.
 */
import { dialogPaper, heading, paperText, plainButton, softText } from '#controls/kit';
import { hearCells } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { championGame } from '#data/addresses/championGame';
import { Stage } from '#data/championship';
import type { PinnacleInfoResponse, PinnacleScheduleInfo } from '#data/messages/modules/championGame';
import { box, caption, dialog, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import type { ChampionGameModel } from '../ChampionGameModel';
import { ChampionGameReplayPopup } from './ChampionGameReplayPopup';
import { drawSide, fillMatches, matchRow, rowGap } from './match';

/**
 * Sent as the `type` of the request for the player's own matches.
 */
const OWN = 1;
/** By who has won: the first player, the second, or nobody. */
const results: Partial<Record<number, readonly [string, string]>> = {
  1: ['胜', '败'],
  2: ['败', '胜'],
  3: ['平', '平'],
};

/** One match; it fires "details" with its record. */
class ChampionGameMainSchRender extends viewOf(
  box(
    'ChampionGameMainSchRender',
    { width: 552, height: 150 },
    matchRow(),
    heading('StageDesc', { centerX: 0, top: 8, fontSize: 20 }),
    plainButton('BtnDetails', caption('对战详情'), {
      centerX: 0,
      bottom: 8,
      width: 116,
      height: 52,
      labelSize: 20,
    }),
  ),
) {
  declare Data: PinnacleScheduleInfo;

  override initEvent(): void {
    // The record is read at the tap, so a row that has been given another match passes on the
    // present one.
    this.BtnDetails.addEventListener('click', this, () => this.dispatchEvent('details', [this.Data]));
  }

  override commitData(): void {
    const { playerOne, playerTow, winner } = this.Data;
    // The same index picks the side and its word in `results`: with `winner` 2, index 0 gets the
    // word for defeat and index 1 that for victory. An unknown `winner` leaves both empty.
    for (const [index, player] of [playerOne!, playerTow!].entries())
      drawSide(this, (index + 1) as 1 | 2, player, {
        power: `战力${StringHelper.formatNumber(Number(player.battleNum ?? 0))}`,
        result: results[winner]?.[index] ?? '',
      });
    this.StageDesc.text = stageOf(this.Data);
  }
}

/**
 * Fight 3 falls on day 2, as (3 + 1) / 2 is 2, and fight 4 does too, as 2.5 is rounded down. In
 * the championship `curFightNum` is not a count of fights but the number of players left, so it
 * stands directly in the name of the round and the day is unused.
 */
function stageOf({ curStage, curFightNum }: PinnacleScheduleInfo): string {
  // There are two fights a day.
  const day = Math.floor((curFightNum + 1) / 2);
  if (curStage === Stage.preliminary) return `预选赛第${day}天第${curFightNum}场`;
  if (curStage === Stage.promotion) return `普及赛第${day}天第${curFightNum}场`;
  return curStage === Stage.championship ? `冠军赛${curFightNum}强` : '';
}

/** Until the player has fought in a season, the matches of the last one are shown. */
const isOfLastSeason = (
  match: PinnacleScheduleInfo,
  { curStage, smallStage }: PinnacleInfoResponse,
): boolean => curStage <= Stage.preliminary && (match.curStage > curStage || match.curFightNum > smallStage);

/** The player's matches, the last one first. Who has none can go and guess, once the contest is open. */
export class ChampionGameMainSchPopup extends popup(
  viewOf(
    dialog(
      'ChampionGameMainSchPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '我的赛程', width: 600 },
        softText('SeasonDesc', { text: '上赛季的比赛', right: 28, top: 48, visible: false }),
        list('DaList', {
          left: 24,
          right: 24,
          top: 84,
          gapY: rowGap,
          itemRender: ChampionGameMainSchRender,
          repeatX: 1,
        }),
        paperText('None', { text: '本赛季还没有比赛', centerX: 0, centerY: 0, visible: false }),
        hbox(
          'ScDescImg',
          { centerX: 0, centerY: 0, height: 60, align: 'middle', tappable: true, visible: false },
          paperText('ScDesc1', { text: '您未能参加本次冠军赛可' }),
          paperText('ScDesc2', { text: '前往竞猜', underline: true, bold: true }),
          paperText('ScDesc3', { text: '界面参与竞猜' }),
        ),
      ),
    ),
  ),
) {
  /** `guess` leads to the guesses. */
  static Show = (model: ChampionGameModel, guess: () => void) =>
    ChampionGameMainSchPopup.open({ model, guess });
  /**
   * Both values travel together because the popup has to reach the server through the model and
   * also lead away from itself.
   */
  declare Data: { model: ChampionGameModel; guess: () => void };

  override initEvent(): void {
    keepAsking(this, this.ask);
    hearCells(this.DaList, 'details', this, (match) => ChampionGameReplayPopup.Show(match));
    this.ScDescImg.addEventListener('click', this, () => {
      // The popup hides before the caller is told to switch, so that it doesn't cover the page
      // with the guesses.
      this.hide();
      this.Data.guess();
    });
  }

  protected ask(): void {
    this.Data.model.askServer(championGame.FullChampionshipDetailReq, { type: OWN }, ({ scheduleInfo }) => {
      fillMatches(this, scheduleInfo);
      // The stage is read when the answer comes, not when it was asked for, so the notes fit the
      // season as it now stands. The popup needs a model whose season has been loaded.
      const season = this.Data.model.season!;
      const isContestOpen = season.curStage > Stage.preliminary;
      // The first record decides for the whole list. In the preliminary stage at phase 2, a first
      // match with fight number 5 can't have been fought yet, so it belongs to the last season.
      // The length is tested first because an empty list has no such record.
      this.SeasonDesc.visible = scheduleInfo.length > 0 && isOfLastSeason(scheduleInfo[0]!, season);
      // With no matches exactly one of this and the next is shown: the invitation once the contest
      // is open, the plain hint before that. With matches both are hidden.
      this.ScDescImg.visible = scheduleInfo.length === 0 && isContestOpen;
      this.None.visible = scheduleInfo.length === 0 && !isContestOpen;
    });
  }
}
