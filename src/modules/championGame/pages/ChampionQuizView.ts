/*
 * Shows the match of the current round, takes one bet on it and later opens its fights. Two
 * sources meet here: the season in the model decides which parts are visible, and the page's own
 * `Data` holds the match and the player's guess coins. `drawPhase` combines both, so it runs when
 * the page is added, perhaps before any data is there, and again at the start of `commitData`,
 * which then fills in the two sides. A bet passes through `askBet`, the number popup and `#bet`,
 * which changes the data at hand and asks for it afresh. The switch for flying comments is kept in
 * the model, not in the page.
 */
import { askingPage } from '#controls/askingPage';
import { countdownLabel } from '#controls/Countdown';
import { EditTextPopup } from '#controls/dialogs/EditTextPopup';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { fit } from '#controls/items/itemCell';
import {
  buttonLooks,
  goldBar,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { showPopup } from '#controls/popups';
import { ChangeNumPopup } from '#controls/quantity/ChangeNumPopup';
import { serverName } from '#controls/serverName';
import { championGame } from '#data/addresses/championGame';
import { REST, Stage } from '#data/championship';
import type { PinnacleGuessInfo } from '#data/messages/modules/championGame';
import { box, dialog, each, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import type { Barrage } from '../Barrage';
import type { ChampionGameModel } from '../ChampionGameModel';
import { actOf, nextText, secondsUntil } from '../phases';
import { ChampionGameGuessPopup } from '../popups/ChampionGameGuessPopup';
import { ChampionGameReplayPopup } from '../popups/ChampionGameReplayPopup';

/**
 * The layout, the click handlers and `#drawSide` build control names from these numbers, such as
 * `PlaceLab1`. Side 1 is `atkInfo` on the left, side 2 is `defInfo` on the right.
 */
const sides = [1, 2] as const;
type Side = (typeof sides)[number];
/**
 * Each label names what a tap will do, not the present state: while comments are on, the button
 * offers to turn them off.
 */
const commentTexts = { on: '关闭弹幕', off: '开启弹幕' };

/** One match of the round: before it is fought the player bets on it, then it can be watched. */
export default class ChampionQuizView extends askingPage(
  championGame.FullChampionshipMeetHeroUpReq,
  viewOf(
    dialog(
      'ChampionQuizView',
      { left: 0, right: 0, top: 0, bottom: 0 },
      heading('RoundDesc', { left: 6, top: 6 }),
      softText('TypesDesc', { left: 90, top: 9 }),
      hbox(
        'HboxDb',
        { right: 6, top: 6, height: 28, align: 'middle' },
        paperText('DbDese', { text: '我的竞猜币：', fontSize: 20 }),
        numberText('DbNum'),
      ),
      heading('IsDesc', { centerX: 0, top: 184 }),
      numberText('Next', { centerX: 0, top: 224 }),
      box(
        'Fight',
        { left: 0, right: 0, top: 44, height: 180 },
        ground('row'),
        each(sides, (side) =>
          box(
            `Rend${side}`,
            { ...(side === 1 ? { left: 0 } : { right: 0 }), top: 0, width: 226, height: 180, tappable: true },
            heading(`Name${side}`, { centerX: 0, top: 34 }),
            numberText(`BattleNum${side}`, { centerX: 0, top: 74 }),
            softText('', { text: '查看阵容', underline: true, centerX: 0, top: 118 }),
          ),
        ),
        image('', { skin: 'images/Battle/vs.png', width: 128, height: 80, centerX: 0, top: 16 }),
        plainButton('BtnAgainst', '对战详情', { centerX: 0, bottom: 18, width: 140 }),
      ),
      box(
        'Place',
        { left: 0, right: 0, top: 236, height: 206 },
        ground('hollow'),
        each(sides, (side) => paperText(`QuizName${side}`, { top: 14, fontSize: 20, ...edge(side, 16) })),
        goldBar('QuizProgr', { left: 14, right: 14, top: 48, height: 24 }),
        each(sides, (side) => numberText(`OddsDesc${side}`, { top: 82, ...edge(side, 16) })),
        each(sides, (side) => mainButton(`PlaceLab${side}`, '下注', { top: 124, ...edge(side, 16) })),
        softText('', { text: '剩余时间', centerX: 0, top: 128 }),
        numberText('Time', { centerX: 0, top: 156, fontSize: 20 }),
      ),
      numberText('Chosen', { centerX: 0 }),
      plainButton('BtnRecording', '竞猜记录', { left: 0, bottom: 10, width: 140 }),
      plainButton('BtnExplanation', '规则说明', { left: 148, bottom: 10, width: 140 }),
      plainButton('BtnBarrage', '', { right: 148, bottom: 10, width: 140 }),
      plainButton('BtnSend', '发送弹幕', { right: 0, bottom: 10, width: 140 }),
    ),
  ),
) {
  /**
   * `declare` emits no field, so nothing here resets the values that the owner of the page assigns
   * from outside.
   */
  declare model: ChampionGameModel;
  declare barrage: Barrage;
  /**
   * Counts down the betting time; at zero the label changes to the word for "ended" instead of
   * showing an empty time.
   */
  #left = countdownLabel(this.Time, undefined, (seconds) =>
    seconds > 0 ? StringHelper.formatTime1(seconds) : '已结束',
  );

  /**
   * The model is read when the callback runs, not when this field is set up, because the page gets
   * its model after construction. `season!` holds since `drawPhase` starts this countdown only
   * with a season.
   */
  #next = countdownLabel(this.Next, undefined, (seconds) => nextText(this.model.season!, seconds));

  override initEvent(): void {
    for (const side of sides) {
      this[`PlaceLab${side}`].addEventListener('click', this, this.askBet, [side]);
      this[`Rend${side}`].addEventListener('click', this, this.showTeam, [side]);
    }
    this.BtnAgainst.addEventListener('click', this, this.showFights);
    this.BtnRecording.addEventListener('click', this, () => ChampionGameGuessPopup.Show(this.model));
    this.BtnExplanation.addEventListener('click', this, () => ExplainPopup.Show(text('championgame_info')));
    this.BtnBarrage.addEventListener('click', this, this.switchComments);
    this.BtnSend.addEventListener('click', this, this.writeComment);
    this.addEventListener('added', this, this.drawPhase);
  }

  /** What can be done now follows from the season; the match comes from the server. */
  protected drawPhase(): void {
    // A missing season counts as `Stage.off` with phase 0, which hides the match and leads to the
    // first answer of `#reason`.
    const { season, isCommented } = this.model;
    this.BtnBarrage.label = isCommented ? commentTexts.on : commentTexts.off;
    const { curStage = Stage.off, smallStage = 0 } = season ?? {};
    // This and the tests below compare stages by size, so the two contest stages must stay
    // numbered above the preliminary one.
    const isContest = curStage > Stage.preliminary;
    // `Data` may not have come yet when the page is added, hence the optional access. Without a
    // match the page shows a reason in its place.
    const hasMatch = isContest && smallStage > REST && this.Data?.guessInfo !== undefined;
    // Even phases are for guessing and odd ones for fighting. Phase 2 opens the betting box, phase
    // 3 closes it for the same round, and phase 4 opens it again.
    const isOpen = hasMatch && smallStage % 2 === 0;
    this.RoundDesc.text = isContest ? text(curStage === Stage.promotion ? '晋级赛' : '冠军赛') : '';
    this.TypesDesc.text = season && isContest ? actOf(season) : '';
    this.IsDesc.text = hasMatch ? '' : this.#reason(curStage, smallStage);
    this.HboxDb.visible = this.Fight.visible = hasMatch;
    this.Chosen.visible = hasMatch;
    this.Place.visible = isOpen;
    // With betting open, the match takes 44 to 224 and the betting box starts at 236. Closed, the
    // match moves down to 110 and ends at 290, which leaves room for the countdown at 68 above it
    // and the player's bet at 306 below.
    this.Fight.top = isOpen ? 44 : 110;
    this.Chosen.top = isOpen ? 319 : 306;
    this.Next.top = hasMatch ? 68 : 224;
    // While bets are open, `Time` in the betting box does the counting, so the general countdown
    // is hidden.
    this.Next.visible = !isOpen;
    // Restarted at every drawing, so that a new `nextStateTime` replaces the old one.
    if (season) this.#next.start(secondsUntil(season.nextStateTime));
    Object.assign(this.BtnAgainst, buttonLooks[isOpen ? 'plain' : 'main']);
  }

  /**
   * The order matters: the first state that fits gives the reason. The last line stays empty until
   * data has come, so that a slow answer is not taken for a round without a match.
   */
  #reason(stage: number, phase: number): string {
    if (stage === Stage.off) return '冠军赛暂未开赛';
    if (stage === Stage.preliminary) return '预选赛阶段无竞猜';
    if (phase <= REST) return '休整阶段无竞猜';
    return this.Data ? '本轮没有可竞猜的比赛' : '';
  }

  override commitData(): void {
    // Comes first because visibility depends on the new `guessInfo`. It must also run when there
    // is no match, before the early return below.
    this.drawPhase();
    const { guessCurrency, guessInfo } = this.Data;
    this.DbNum.text = StringHelper.formatNumber(guessCurrency);
    if (!guessInfo) return;
    const { atkInfo, defInfo, betPlayer, betNum, winId, remainTime } = guessInfo;
    // With no bet the id matches neither player, and the line about the bet stays empty.
    const chosen = [atkInfo, defInfo].find((player) => player!.characterId === betPlayer);
    // Until `winId` is set the bet is shown without a result, rather than as a wrong guess.
    const result = winId ? (winId === betPlayer ? '，猜中了' : '，没有猜中') : '';
    this.Chosen.text = chosen ? `已押${chosen.nickname}：${betNum}竞猜币${result}` : '';
    this.#drawSide(1, atkInfo!, betPlayer);
    this.#drawSide(2, defInfo!, betPlayer);
    // The bar shows the first side's share of all bets: 300 against 100 gives 0.75. With no bets
    // at all it stands in the middle, which also avoids dividing zero by zero.
    const all = atkInfo!.allBetNum + defInfo!.allBetNum;
    this.QuizProgr.value = all ? atkInfo!.allBetNum / all : 0.5;
    this.#left.start(secondsLeft(guessInfo, remainTime));
  }

  /**
   * `betPlayer` is the id on which the player has bet, or zero for none; both sides are drawn with
   * the same value so that their buttons agree.
   */
  #drawSide(side: Side, { characterId, nickname = '', ...info }: PinnacleGuessInfo, betPlayer: number): void {
    const server = serverName(info.serverId);
    this[`Name${side}`].text = nickname;
    // The text must be set before it is fitted, here to a width of 210 with font sizes from 24
    // down to 18.
    fit(this[`Name${side}`], 210, [24, 18]);
    this[`BattleNum${side}`].text = `战力：${StringHelper.formatNumber(Number(info.battleNum ?? 0))}`;
    this[`QuizName${side}`].text = server ? `[${server}]${nickname}` : nickname;
    fit(this[`QuizName${side}`], 268, [20, 16]);
    this[`OddsDesc${side}`].text = `赔率：${info.odds}`;
    const place = this[`PlaceLab${side}`];
    const isChosen = characterId === betPlayer;
    // The side with the bet looks done, the other one turns plain once a bet stands, and both
    // invite while there is none. The other button still takes taps; `askBet` answers them with a
    // message.
    Object.assign(place, buttonLooks[isChosen ? 'done' : betPlayer ? 'plain' : 'main']);
    place.label = isChosen ? '已下注' : '下注';
  }

  /**
   * Gives undefined while there is no data or no match, so callers have to test the result.
   */
  #sideOf(side: Side): PinnacleGuessInfo | undefined {
    const { atkInfo, defInfo } = this.Data?.guessInfo ?? {};
    return side === 1 ? atkInfo : defInfo;
  }

  /**
   * Refuses in a fixed order: time over, bet already placed, no coins. The popup's maximum is the
   * player's balance, so one bet can't exceed it.
   */
  protected askBet(side: Side): void {
    const { guessInfo, guessCurrency } = this.Data ?? {};
    const { characterId } = this.#sideOf(side) ?? {};
    if (!guessInfo || !characterId) return;
    // A function rather than a value, because it is asked twice: at the tap and again when the
    // amount is confirmed. It keeps the `guessInfo` of the tap, so the deadline tested is that of
    // the match for which the popup was opened, as is the `characterId` that is sent.
    const isOver = (): boolean => secondsLeft(guessInfo, guessInfo.remainTime) <= 0;
    if (isOver()) speaker.toast('已过下注时间');
    else if (guessInfo.betPlayer) speaker.toast('您已下注过');
    else if (!guessCurrency) speaker.toast('无竞猜币');
    else
      ChangeNumPopup.Show({
        title: '竞猜下注',
        text: '多下多得，快去赢取属于自己的竞猜币吧',
        confirm: '下注',
        line: ['竞猜币', guessCurrency],
        maximum: guessCurrency,
        // The next match may have come meanwhile.
        done: (count) => (isOver() ? speaker.toast('已过下注时间') : this.#bet(characterId, count)),
      });
  }

  #bet(playerId: number, betNum: number): void {
    this.act(
      championGame.PinnacleBettingReq,
      { playerId, betNum },
      {
        // Makes the bet visible at once: 500 coins less a bet of 120 leave 380, and `betPlayer`
        // blocks a second bet. The totals and odds are not worked out here; they come with the
        // answer to `ask`.
        change: (info) => {
          info.guessCurrency -= betNum;
          Object.assign(info.guessInfo!, { betPlayer: playerId, betNum });
          speaker.toast('下注成功');
          this.ask();
        },
      },
    );
  }

  protected showTeam(side: Side): void {
    const player = this.#sideOf(side);
    if (player) void showPopup('LineupPreView', player.characterId, player.nickname);
  }

  protected showFights(): void {
    // The season may still be in a guessing phase here, since the button is shown with the match
    // in either phase. So the remaining time decides whether the fights may be seen.
    const { guessInfo } = this.Data ?? {};
    if (!guessInfo) return;
    const { atkInfo, defInfo, pinnacleBattleInfo, remainTime } = guessInfo;
    if (secondsLeft(guessInfo, remainTime) > 0) speaker.toast('竞猜结束后可查看详细对局');
    else ChampionGameReplayPopup.Show({ playerOne: atkInfo, playerTow: defInfo, pinnacleBattleInfo });
  }

  protected switchComments(): void {
    const { model } = this;
    // The choice is written to the model, from which `drawPhase` reads it when another page of
    // this kind is added.
    model.isCommented = !model.isCommented;
    this.BtnBarrage.label = model.isCommented ? commentTexts.on : commentTexts.off;
    // Turning comments off ends here; nothing is asked of the server.
    if (!model.isCommented) return this.barrage.stop();
    model.askComments();
    this.barrage.start(model.comments);
  }

  protected writeComment(): void {
    const done = (content: string): void =>
      this.model.askServer(championGame.PinnacleGetBarrageGet, { content }, () => {
        // Runs in the answer, so a comment that gets no answer is not shown. With comments turned
        // off the player wouldn't see it fly, so a message confirms the sending.
        this.barrage.add(content);
        if (!this.model.isCommented) speaker.toast('弹幕已发送');
      });
    EditTextPopup.Show({ title: '发送弹幕', label: '发送弹幕', done });
  }
}

/**
 * Mirrors a place for the two sides: a margin of 16 becomes `left: 16` for side 1 and `right: 16`
 * for side 2. It must remain a function declaration, since the layout of the class above calls it
 * while the module loads, before this line is reached.
 */
function edge(side: Side, margin: number) {
  return side === 1 ? { left: margin } : { right: margin };
}
