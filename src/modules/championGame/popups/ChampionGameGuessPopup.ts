/*
 * Lists the matches on which the player has bet, with the amount, the side chosen and the result.
 * The popup gets the model as its `Data` and uses `keepAsking` to have `ask` fetch the records;
 * `fillMatches` puts them into the list, where each row draws itself from one `GuessInfo`. An
 * empty answer shows a line of text instead.
 */
import { dialogPaper, heading, numberText, softText } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { championGame } from '#data/addresses/championGame';
import { Stage } from '#data/championship';
import type { GuessInfo } from '#data/messages/modules/championGame';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import type { ChampionGameModel } from '../ChampionGameModel';
import { drawSide, fillMatches, matchRow, rowGap } from './match';

/**
 * A stage without an entry leaves the heading empty.
 */
const stages: Partial<Record<number, string>> = {
  [Stage.preliminary]: '预选赛',
  [Stage.promotion]: '晋级赛',
  [Stage.championship]: '冠军赛',
};
/**
 * Keyed by the guessing phases, which are the even ones: phase 4 is the second round. Other phases
 * give an empty text.
 */
const rounds: Partial<Record<number, string>> = { 2: '第一轮', 4: '第二轮', 6: '第三轮' };

/** A match on which the player has bet. */
class ChampionGameGuessRender extends viewOf(
  box(
    'ChampionGameGuessRender',
    { width: 552, height: 150 },
    matchRow(),
    heading('CurStageDesc', { left: 14, top: 8, fontSize: 20 }),
    softText('SmallStageDesc', { left: 82, top: 9 }),
    numberText('GoldDesc', { centerX: 0, top: 8, fontSize: 20 }),
    softText('Desc', { right: 14, top: 9 }),
    softText('Chosen', { centerX: 0, top: 96, fontSize: 18 }),
  ),
) {
  declare Data: GuessInfo;

  override commitData(): void {
    const { atkInfo, defInfo, curStage, smallStage, betNum, betPlayer, remainTime, winId } = this.Data;
    // The index turns into the side number that `drawSide` expects: 0 becomes 1 for `atkInfo`, 1
    // becomes 2 for `defInfo`.
    for (const [index, player] of [atkInfo!, defInfo!].entries()) {
      // A `winId` of zero means that the match is undecided, so neither side gets a mark.
      const result = winId ? (player.characterId === winId ? '胜' : '败') : '';
      drawSide(this, (index + 1) as 1 | 2, player, {
        power: `战力：${StringHelper.formatNumber(Number(player.battleNum ?? 0))}`,
        result,
      });
    }
    this.CurStageDesc.text = stages[curStage] ?? '';
    this.SmallStageDesc.text = rounds[smallStage] ?? '';
    this.GoldDesc.text = `投注：${StringHelper.formatNumber6(betNum)}竞猜币`;
    this.Desc.text = remainTime > 0 ? '进行中' : '已结束';
    // The arrow points at the side with the bet. Whatever is not the first player's id counts as
    // the second, which relies on each record having a bet.
    this.Chosen.text = betPlayer === atkInfo!.characterId ? '◀ 已下注' : '已下注 ▶';
  }
}

/** The player's bets, and how they have ended. */
export class ChampionGameGuessPopup extends popup(
  viewOf(
    dialog(
      'ChampionGameGuessPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('竞猜'), width: 600 },
        list('DaList', {
          left: 24,
          right: 24,
          top: 84,
          gapY: rowGap,
          itemRender: ChampionGameGuessRender,
          repeatX: 1,
        }),
        softText('Nothing', { centerX: 0, centerY: 0, fontSize: 22 }),
      ),
    ),
  ),
) {
  static Show = (model: ChampionGameModel) => ChampionGameGuessPopup.open(model);
  declare Data: ChampionGameModel;

  override initEvent(): void {
    keepAsking(this, this.ask);
  }

  protected ask(): void {
    this.Data.askServer(championGame.GetGuessRecordReq, {}, ({ guessInfo }) => {
      fillMatches(this, guessInfo);
      // Set in the answer and not before, so the text can't appear while the records are still
      // awaited; it is cleared again once there are some.
      this.Nothing.text = guessInfo.length ? '' : '本赛季还没有下注';
    });
  }
}
