/*
 * Shows the player's place, tries and rewards above the ladder, and turns taps into requests of
 * the model. Answers change `arenaInfo` in the model, the controller hears "changed", and
 * `commitData` draws everything from there. The view itself remembers only which answer it has
 * scrolled for and the running countdown. Fights, sweeps and purchases check the tries or the
 * remaining purchases at the tap, before anything is sent.
 */
import { Countdown } from '#controls/Countdown';
import { FightRecordsPopup } from '#controls/dialogs/FightRecordsPopup';
import { backTo } from '#controls/hall/hall';
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import { colors, ground, heading, pictureButton, plainButton, softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { ChangeNumPopup } from '#controls/quantity/ChangeNumPopup';
import { TriesPopup } from '#controls/quantity/TriesPopup';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { moduleWindow, windowLayout } from '#controls/window';
import { arena } from '#data/addresses/arena';
import { ArenaEntry, arenaPrestige, FightEnd } from '#data/arena';
import type { TextKey } from '#data/content';
import type { ArenaInfoResponse, ArenaRecord } from '#data/messages/modules/arena';
import { rowAt } from '#data/places';
import { ResourceType } from '#data/ResourceType';
import { box, caption, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { ownedOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ArenaListItemRender, type Entry } from './ArenaListItemRender';
import type { ArenaModel } from './ArenaModel';

const PRICE = 7023;
/** Pays for a fight when no free try is left. */
const LETTER = { bid: ResourceType.DirectBid, id: 19001 };

/**
 * Text of a record and whether it ended well for the player. `Partial` makes a lookup possibly
 * undefined, so that readers have to provide for other ends.
 */
const ends: Partial<Record<number, readonly [result: TextKey, isGood: boolean]>> = {
  [FightEnd.won]: ['arena_challengesuccess', true],
  [FightEnd.lost]: ['arena_challengelose', false],
  [FightEnd.held]: ['arena_defensesuccess', true],
  [FightEnd.robbed]: ['arena_defenselose', false],
};

/** The player's place on the ladder, and who can be met from there. */
export class ArenaView extends moduleWindow(
  viewOf(
    windowLayout(
      'ArenaModule',
      { title: caption('arena_arena') },
      box(
        'ArenaInformation',
        { left: 18, right: 18, top: 84, height: 100 },
        ground('row'),
        heading('MyRank', { left: 18, top: 16 }),
        softText('Score', { top: 19 }),
        hbox(
          'AddNumTimes',
          { right: 12, top: 4, height: 52, gap: 8, align: 'middle', tappable: true },
          heading('RemainingNumber', { fontSize: 22 }),
          pictureButton('Add', 'btn_plus', { width: 46, height: 46, tappable: false }),
        ),
        softText('RankingReward', { text: caption('arena_seasonrankreward'), left: 18, top: 62 }),
        view('RewardList', HItemListRender4, { left: 112, top: 54 }),
      ),
      list('ArenaList', {
        left: 18,
        right: 18,
        top: 190,
        bottom: 84,
        gapY: 4,
        itemRender: ArenaListItemRender,
        repeatX: 1,
      }),
      softText('Tips', { left: 24, bottom: 50 }),
      softText('SettlementTime', { left: 24, bottom: 22 }),
      plainButton('Record', caption('arena_record'), { right: 158, bottom: 18, width: 104 }),
      plainButton('RankReward', caption('arena_rankreward'), { right: 18, bottom: 18, width: 132 }),
    ),
  ),
) {
  declare model: ArenaModel;
  /**
   * Compared by identity: a new answer is a new object, while a used try changes the old one.
   */
  #shown: ArenaInfoResponse | undefined;
  /**
   * Calls `drawTime` with the seconds that are left.
   */
  #time = new Countdown(this, (seconds) => this.drawTime(seconds));

  override initUI(): void {
    this.Tips.text = text('arena_tips', arenaPrestige.won, arenaPrestige.lost);
  }

  override initEvent(): void {
    hearCells(this.ArenaList, 'challenge', this, this.challenge);
    hearCells(this.ArenaList, 'sweep', this, this.sweep);
    // The whole strip takes the tap; its plus button is not tappable by itself.
    this.AddNumTimes.addEventListener('click', this, this.buy);
    this.RankReward.addEventListener('click', this, this.showRewards);
    this.Record.addEventListener('click', this, this.askForRecords);
  }

  /**
   * Runs after each change, also when only the tries have changed. Before the first answer there
   * is nothing to draw.
   */
  override commitData(): void {
    const { arenaInfo } = this.model;
    if (!arenaInfo) return;
    const { rank, points, rmFreeNum, rewards, nextTime } = arenaInfo;
    this.MyRank.text = text('arena_myrank') + rank;
    this.Score.text = text('arena_score') + points;
    // Needs the text of `MyRank` to be set, since the score follows it: with a width of 110 it
    // starts at 18 + 110 + 20 = 148.
    this.Score.left = this.MyRank.left! + this.MyRank.textWidth + 20;
    // Letters are shown only once the free tries are used up, as they are spent after them.
    this.RemainingNumber.text = rmFreeNum
      ? text('arena_remainingnumber') + rmFreeNum
      : text('arena_tickets', ownedOf(LETTER));
    // Judged by both kinds of tries: no free one but 3 letters still counts as good.
    this.RemainingNumber.color = colors.paper[this.#tries ? 'good' : 'bad'];
    this.RewardList.setData(rewards, undefined, 460, 36);
    showRows(
      this.ArenaList,
      arenaInfo.list.map((value): Entry => ({ value, ownRank: rank, hasTries: this.#tries > 0 })),
    );
    this.#time.start(secondsLeft(arenaInfo, nextTime));
    // A fight or a purchase alters the same object and redraws the rows, but the list must not
    // jump away from where the player has scrolled. Only a fresh answer brings the own row into
    // view again.
    if (arenaInfo === this.#shown) return;
    this.#shown = arenaInfo;
    // Who can be swept stands below the player.
    this.ArenaList.scrollToIndex(arenaInfo.list.findIndex(({ state }) => state === ArenaEntry.own));
  }

  override close(): void {
    backTo('Battlefield');
  }

  askForRecords(): void {
    // The answer may come after the window was closed; then no popup opens.
    this.model.askServer(arena.arenaRecord, {}, ({ record }) => this.stage && this.showRecords(record));
  }

  /**
   * Newest first; `toSorted` makes a copy and leaves the received records in their order. Gains
   * get a plus sign and losses bring their own minus: 12 becomes +12, -8 stays, and 0 reads +0.
   */
  protected showRecords(records: readonly ArenaRecord[]): void {
    FightRecordsPopup.Show({
      title: text('arena_record'),
      none: text('arena_notrecord'),
      records: records
        .toSorted((one, other) => other.fightTime - one.fightTime)
        .map(({ role, fightTime, win, changeNum, battleKey }) => {
          // An end that the table does not know is shown as a lost challenge.
          const [result, isGood] = ends[win] ?? ['arena_challengelose', false];
          return {
            name: role?.nickname ?? '',
            time: StringHelper.formatTime5(fightTime),
            battleKey,
            result: { text: text(result), isGood },
            score: text('arena_score') + (changeNum < 0 ? changeNum : `+${changeNum}`),
          };
        }),
    });
  }

  protected drawTime(seconds: number): void {
    // 0 seconds mean that the settlement is going on, not that the time is unknown.
    this.SettlementTime.text = seconds
      ? text('arena_nextsettlementtime', StringHelper.formatTime2(seconds))
      : text('arena_insettlement');
    fit(this.SettlementTime, 330, [20, 16]);
  }

  /** How many free tries are left is known with the answer: until then a letter could be taken for one. */
  get #isSweeping(): boolean {
    return this.model.isAsking(arena.arenaAllChallenge);
  }

  /**
   * The tries are counted at the tap, since letters may have been spent or won since the row was
   * drawn. While a sweep is unanswered the tap does nothing, without a message.
   */
  protected challenge({ value }: Entry): void {
    if (this.#isSweeping) return;
    if (this.#tries) this.model.doChallenge(value);
    else speaker.toast(text('arena_insufficientfrequency'));
  }

  protected sweep({ value }: Entry): void {
    if (this.#isSweeping) return;
    if (!this.#tries) return speaker.toast(text('arena_insufficientfrequency'));
    // One sweep uses a single kind of try: with 3 free tries and 5 letters the maximum is 3, and
    // the 5 letters are offered once no free one is left. The check above makes sure that the
    // maximum is at least 1.
    const free = this.model.arenaInfo?.rmFreeNum;
    const line = free ? (['剩余次数', free] as const) : (['挑战书', ownedOf(LETTER)] as const);
    ChangeNumPopup.Show({
      title: text('arena_allchallenge'),
      text: text('arena_continuouschallengetimes', arenaPrestige.won),
      maximum: line[1],
      line,
      confirm: text('arena_allchallenge'),
      // The record is the one tapped, so its rank goes out as the player saw it, even if the list
      // has been renewed behind the popup.
      done: (count) => this.model.doGetArenaAllChallenge(value, count),
    });
  }

  protected buy(): void {
    const maximum = this.model.arenaInfo?.rmBuyNum;
    // Stops both when no purchase is left and when the ladder has not arrived yet.
    if (!maximum) return speaker.toast(text('arena_nonebuynumber'));
    TriesPopup.Show({
      text: text('arena_canbuynumber', maximum),
      maximum,
      price: PRICE,
      // The answer brings the new numbers of purchases and free tries, so nothing is counted here.
      done: (count) => this.model.doGetArenaBuyNum(count),
    });
  }

  protected showRewards(): void {
    const rank = this.model.arenaInfo?.rank ?? 0;
    // The last row stands for everybody behind, who gets nothing.
    const daily = Object.values(DataManager.getJson('JsonArena')).slice(0, -1);
    // `Object.values` goes through whole-number keys in rising order, so the row cut off is the
    // one with the highest key, here as in the daily table.
    const season = Object.values(DataManager.getJson('JsonArenaSeasonReward')).slice(0, -1);
    // The own reward is looked up in the daily table only; the season's tab has no such line.
    const own = rowAt(daily, rank, (row) => row.ranking_limits)?.rewards_item ?? '';
    PlaceRewardsPopup.Show({
      title: text('arena_rankreward'),
      tabs: [
        {
          name: text('arena_dailyreward'),
          note: text('arena_daily'),
          rows: daily.map((row) => ({ places: row.ranking_limits, rewards: row.rewards_item })),
          extra: { title: text('arena_ownreward', rank), rewards: own },
        },
        {
          name: text('arena_seasonreward'),
          note: text('arena_season'),
          rows: season.map((row) => ({ places: row.ranking, rewards: row.rewards_item })),
        },
      ],
    });
  }

  /** How many fights can be had now. */
  get #tries(): number {
    // Free tries and letters together: 2 and 3 give 5. Row buttons, colour and tap handlers share
    // this sum, so what is drawn and what is allowed follow one rule. Before the first answer only
    // the letters count.
    return (this.model.arenaInfo?.rmFreeNum ?? 0) + ownedOf(LETTER);
  }
}
