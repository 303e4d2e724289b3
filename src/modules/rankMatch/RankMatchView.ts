/*
 * Draws the ranked match window and turns its taps into calls of the model. The model's events
 * come back to redraw the level, the match button or the records. commitData draws from rankInfo
 * and drawState from the waiting state, so either can run without the other. While the player
 * waits, a timer counts the seconds, and unlessWaiting holds back closing and several of the
 * popups.
 */
import { Countdown } from '#controls/Countdown';
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { FightRecordsPopup } from '#controls/dialogs/FightRecordsPopup';
import { GuidePopup } from '#controls/GuidePopup';
import { backTo } from '#controls/hall/hall';
import { HItemListRender4 } from '#controls/items/strips';
import {
  brushText,
  colors,
  ground,
  heading,
  inkNumberText,
  inkSoftText,
  inkText,
  kit,
  mainButton,
  pictureButton,
  qualityColor,
  softText,
} from '#controls/kit';
import { openLeaderboard } from '#controls/leaderboard';
import { pulse } from '#controls/pulse';
import { TriesPopup } from '#controls/quantity/TriesPopup';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { roundEntry } from '#controls/roundEntry';
import { serverName } from '#controls/serverName';
import { moduleWindow, windowLayout } from '#controls/window';
import type { TableRow, TextKey } from '#data/content';
import type { RankMatchingRecordValue } from '#data/messages/modules/rankMatch';
import { Ranking } from '#data/rankings';
import { box, caption, each, hbox, image, view } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import type { RankMatchModel } from './RankMatchModel';

const PRICE = 7023;
/**
 * Only the figure after the slash. Nothing here caps the tries at it, so 12 left read 12/5.
 */
const FREE = 5;
/**
 * The last level that is looked up; levelAt brings anything above it down to this row.
 */
const HIGHEST = 82;
const TUTORIAL = 13502;
/**
 * Names the star images and also sizes the array that collects them, so the numbers must run from
 * 1 without a gap.
 */
const STARS = [1, 2, 3, 4, 5] as const;

/**
 * Keyed by the win value of a record; showRecords treats a value that is not listed as a draw.
 */
const results: Partial<Record<number, readonly [result: TextKey, isGood: boolean]>> = {
  1: ['rankmatch_win', true],
  2: ['rankmatch_loss', false],
  3: ['rankmatch_draw', true],
};
/**
 * Must stay sorted from the largest unit down, because ageText takes the first one that fits.
 */
const units = [
  [86_400, 'rankmatch_day'],
  [3600, 'rankmatch_hour'],
  [60, 'rankmatch_minute'],
  [1, 'rankmatch_second'],
] as const;

/** How long ago a fight was, in the largest unit that fits. */
function ageText(seconds: number): string {
  // 7200 seconds skip the day and match the hour, which gives 2. 0 seconds match nothing, so the
  // fallback to the last unit gives 0 seconds.
  const [length, unit] = units.find(([shortest]) => seconds >= shortest) ?? units[3];
  return Math.floor(seconds / length) + text(unit);
}

/**
 * The keys are those of a label, so the result can be assigned straight onto one. The ground is
 * passed along because the colour of a quality depends on what it is drawn on.
 */
const nameOf = ({ name, quality }: TableRow<'JsonRankMatchLevel'>, on: 'ink' | 'paper') => ({
  text: StringHelper.unicodeDecode(name),
  color: qualityColor(quality, on),
});

/** The player's level in ranked matches, and the way to the next one. */
export class RankMatchView extends moduleWindow(
  viewOf(
    windowLayout(
      'RankMatchModule',
      { title: caption('rankmatch_rankmatch') },
      box(
        '',
        { left: 18, right: 18, top: 84, height: 232 },
        ground('plate_ink'),
        image('Emblem', { x: 124, y: 116, width: 200, height: 200, anchorX: 0.5, anchorY: 0.5 }),
        inkSoftText('RankLabelOther', { text: caption('rankmatch_ranklabel'), left: 248, top: 26 }),
        brushText('RankName', { left: 246, top: 52, fontSize: 44 }),
        hbox(
          'BoxStar',
          { left: 248, top: 114, height: 40, gap: 6 },
          each(STARS, (star) => image(`star${star}`, { width: 40, height: 40 })),
        ),
        inkText('RankTime', { left: 248, top: 164, fontSize: 20 }),
        inkSoftText('RankLabel', { text: caption('rankmatch_rankwintipslabel'), left: 248, top: 193 }),
      ),
      heading('EnterLabel', { centerX: 0, top: 358 }),
      box(
        'RewardFrame',
        { left: 18, right: 18, top: 324, height: 96 },
        ground('row'),
        hbox(
          '',
          { left: 20, top: 12, height: 32, gap: 8, align: 'middle' },
          softText('Tips1', { text: caption('rankmatch_achieve') }),
          heading('TargetRankName'),
          softText('Tips2', { text: caption('rankmatch_canget') }),
        ),
        softText('NotReached', { text: caption('rankmatch_notreached'), right: 20, top: 17 }),
        view('RewardList', HItemListRender4, { left: 20, top: 50 }),
      ),
      mainButton(
        'BtnRankFight',
        '',
        { x: 310, y: 476, width: 300, height: 84 },
        brushText('Matching', { centerX: 0, centerY: 0, fontSize: 36 }),
        inkNumberText('BtnRankFightLabel', { centerX: 0, bottom: 10, fontSize: 20 }),
      ),
      hbox(
        'AddFrame',
        { centerX: 0, top: 526, height: 52, gap: 8, align: 'middle', tappable: true },
        softText('RankCTime', { text: caption('rankmatch_cnumlabel'), fontSize: 22 }),
        heading('RankCTimeNum'),
        pictureButton('Add', 'btn_plus', { width: 46, height: 46, tappable: false }),
      ),
      box(
        '',
        { left: 8, right: 8, bottom: 8, height: 106 },
        ground('plate_ink'),
        roundEntry('Rank', 'Leaderboard', caption('rankmatch_rank'), { x: 88, y: 42 }),
        roundEntry('Reward', 'Courtesy', caption('rankmatch_rewardlabel'), {
          caption: 'RewardName',
          x: 230,
          y: 42,
        }),
        roundEntry('Explain', 'Handbook', caption('rankmatch_explainlabel'), {
          caption: 'ExplainName',
          x: 374,
          y: 42,
        }),
        roundEntry('Record', 'report', caption('rankmatch_recordlabel'), {
          caption: 'RecordName',
          x: 516,
          y: 42,
        }),
      ),
    ),
  ),
) {
  /**
   * Only narrows the type of the inherited property. Without declare this would be a field of its
   * own, which could overwrite the inherited value with undefined.
   */
  declare model: RankMatchModel;
  #stars = numbered<RankMatchView, 'star'>(this, 'star', 1, STARS.length);
  /**
   * When the season runs out the standing is requested again, and the reply starts the countdown
   * anew through commitData.
   */
  #season = new Countdown(
    this,
    (seconds) => this.drawTime(seconds),
    () => this.model.doRankMatchInfo(),
  );

  override initEvent(): void {
    this.BtnRankFight.addEventListener('click', this, this.match);
    // The whole frame takes the tap, since the plus inside it is set not to be tappable.
    this.AddFrame.addEventListener('click', this, this.buy);
    // The rewards and the purchase of tries stay open to a player who waits; the three entries
    // below do not.
    this.Reward.addEventListener('click', this, this.showRewards);
    this.Rank.addEventListener('click', this, () =>
      this.unlessWaiting(() => openLeaderboard(Ranking.matches)),
    );
    this.Explain.addEventListener('click', this, () =>
      this.unlessWaiting(() => ExplainPopup.Show(text('rankmatch_info'))),
    );
    this.Record.addEventListener('click', this, () =>
      this.unlessWaiting(() => this.model.doRankMatchRecord()),
    );
    // The state can turn while the window is closed, so it is drawn afresh each time the window is
    // added. That also restarts the timer, which removal stops, if the player still waits.
    this.addEventListener('added', this, this.drawState);
    this.addEventListener('removed', this, () => timer.clear(this, this.drawSeconds));
  }

  override commitData(): void {
    const { rankInfo } = this.model;
    // Nothing can be drawn until the first reply has arrived.
    if (!rankInfo) return;
    const { rankNum, rankLevel, paidLevel, rankEndTime } = rankInfo;
    this.RankCTimeNum.text = `${rankNum}/${FREE}`;
    this.RankCTimeNum.color = colors.paper[rankNum ? 'good' : 'bad'];
    this.#season.start(secondsLeft(rankInfo, rankEndTime));
    const row = levelAt(rankLevel);
    if (!row) return;
    // The guide is shown only at this step of the tutorial and while the season has an end time;
    // any other redraw hides it.
    if (DataManager.userValue.step_point === TUTORIAL && rankEndTime > 0) GuidePopup.instance.onDelayGuide();
    else GuidePopup.Hide();
    Object.assign(this.RankName, nameOf(row, 'ink'));
    this.Emblem.skin = GameConfig.getRankMatchImagePath(row.emblem);
    this.#stars.forEach((star, index) => {
      // star_max decides how many stars show and star how many are filled: with 5 and 2, five show
      // and the first two are full.
      star.visible = index < row.star_max;
      star.skin = kit(index < row.star ? 'star_big' : 'star_big_null');
    });
    // Whoever has fallen isn't paid again for what was reached before.
    const highest = levelAt(Math.max(rankLevel, paidLevel));
    // The next reward is looked up from the higher of the two levels. At level 10 with 13 already
    // paid, first_dis comes from row 13, so the target lies beyond what was paid.
    const target = DataManager.getJsonItem('JsonRankMatchLevel', highest?.first_dis ?? 0);
    // The frame and the label share one place, so exactly one of them shows: the frame with a
    // target, the label without.
    this.RewardFrame.visible = target !== undefined;
    this.EnterLabel.visible = !target;
    // The rows are the same object unless the player stands below a level already paid, so a
    // fallen player reads the second text.
    this.EnterLabel.text = text(highest === row ? 'rankmatch_ranktipslabel' : 'rankmatch_allpaid');
    if (!target) return;
    Object.assign(this.TargetRankName, nameOf(target, 'paper'));
    this.RewardList.setData(undefined, target.first_rewards, 540, 36);
  }

  /** The player waits for an opponent, fights one, or can do either. */
  drawState(): void {
    const { state } = this.model;
    const isWaiting = state === 'waiting';
    const words = {
      idle: 'rankmatch_startmatchlabel',
      waiting: 'rankmatch_cancelmatchlabel',
      fighting: 'rankmatch_inbattle',
    } as const;
    this.Matching.text = text(words[state]);
    // Moves the words up to make room for the seconds at the bottom of the button.
    this.Matching.centerY = isWaiting ? -12 : 0;
    // Drawn at once, because the loop first ticks after a second; when the waiting is over, this
    // call also empties the label.
    this.drawSeconds();
    // The loop is cleared by the same pair of owner and method, here and on removal, so both
    // places must keep naming drawSeconds.
    if (isWaiting) timer.loop(1000, this, this.drawSeconds);
    else timer.clear(this, this.drawSeconds);
    pulse(this.Emblem, isWaiting);
  }

  showRecords(records: RankMatchingRecordValue[]): void {
    // The records arrive some time after the tap, and the window may have left the stage by then.
    if (!this.stage) return;
    FightRecordsPopup.Show({
      title: text('rankmatch_record'),
      none: text('rankmatch_notrecord'),
      records: records.map(({ role, fightTime, win, battleKey }) => {
        const [result, isGood] = results[win] ?? ['rankmatch_draw', true];
        return {
          name: role?.nickname ?? '',
          from: role && serverName(role.serverId),
          time: ageText(fightTime),
          battleKey,
          result: { text: text(result), isGood },
        };
      }),
    });
  }

  /** Nobody is kept waiting by a hall that is open instead. */
  override close(): void {
    // A player who waits gets a message and stays; the match must be cancelled first.
    this.unlessWaiting(() => backTo('Battlefield'));
  }

  protected drawSeconds(): void {
    const { state, seconds } = this.model;
    this.BtnRankFightLabel.text = state === 'waiting' ? text('rankmatch_matching') + seconds : '';
  }

  protected drawTime(seconds: number): void {
    // 0 seconds select the text for a season that is over.
    this.RankTime.text = seconds
      ? text('rankmatch_endtimelabel', StringHelper.formatTime2(seconds))
      : text('rankmatch_currankendlabel');
  }

  /** Whoever waits can leave at any time, whatever the season does. */
  protected match(): void {
    const { state, rankInfo } = this.model;
    // Comes before the checks below, so neither an ended season nor used up tries can block the
    // way out of the queue.
    if (state === 'waiting') return this.model.doCancelRankMatch();
    if (!rankInfo) return;
    // The end of the season is told first, even if no tries are left either.
    if (secondsLeft(rankInfo, rankInfo.rankEndTime) <= 0) speaker.toast(text('rankmatch_end'));
    else if (rankInfo.rankNum <= 0) speaker.toast(text('rankmatch_notimes'));
    else this.model.doRankMatch();
  }

  protected buy(): void {
    const { rankInfo } = this.model;
    if (!rankInfo) return;
    const maximum = rankInfo.remainBuyRankNum;
    // With nothing left to buy the popup is not opened, so its maximum is never 0.
    if (!maximum) return speaker.toast(text('rankmatch_nonebuynum'));
    TriesPopup.Show({
      text: text('rankmatch_canbuynumber', maximum),
      maximum,
      price: PRICE,
      // The count on the window changes only when the reply to the purchase reaches the model, not
      // here.
      done: (count) => this.model.doRankMatchBuy(count),
    });
  }

  protected showRewards(): void {
    // Before the first reply there is no level, so 0 is looked up; if that finds no row, the popup
    // goes without the section on the current rank.
    const row = levelAt(this.model.rankInfo?.rankLevel ?? 0);
    PlaceRewardsPopup.Show({
      title: text('rankmatch_rankreward'),
      note: text('rankmatch_endtime'),
      // All stars of a step bring the same.
      rows: Object.values(DataManager.getJson('JsonRankMatchLevel'))
        .filter(({ star }) => star <= 1)
        .map(({ name, rewards }) => ({ places: StringHelper.unicodeDecode(name), rewards })),
      ...(row && {
        extra: { title: text('rankmatch_currentrank', nameOf(row, 'paper').text), rewards: row.rewards },
      }),
    });
  }

  /**
   * Runs the action at once or drops it with a message; nothing is kept for when the waiting ends.
   */
  protected unlessWaiting(act: () => void): void {
    if (this.model.state === 'waiting') speaker.toast(text('rankmatch_nomatchingbacklabel'));
    else act();
  }
}

/**
 * Level 90 would be read as 82. There is no lower bound, so callers must cope with undefined.
 */
const levelAt = (level: number) => DataManager.getJsonItem('JsonRankMatchLevel', Math.min(level, HIGHEST));
