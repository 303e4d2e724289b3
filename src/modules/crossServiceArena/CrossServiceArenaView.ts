/*
 * Runs the arena window: two pages lie in the same place and one of them is visible at a time.
 * Replies are kept in the model, and commitData hands them down to both pages. The pages send
 * nothing themselves; they fire events, which this window turns into requests, popups or toasts.
 * Switching a tab and asking the server are separate steps, so openTab can be used alone, while
 * changeTab does both in that order. The only state kept here is the countdown that holds the
 * refresh button back.
 */
import { ExplainPopup } from '#controls/dialogs/ExplainPopup';
import { FightRecordsPopup } from '#controls/dialogs/FightRecordsPopup';
import { goTo } from '#controls/goTo';
import { backTo } from '#controls/hall/hall';
import { pictureButton, plainButton, softText, tabs } from '#controls/kit';
import { openLeaderboard } from '#controls/leaderboard';
import { TriesPopup } from '#controls/quantity/TriesPopup';
import { PlaceRewardsPopup } from '#controls/rewards/PlaceRewardsPopup';
import { RewardDisplayPopup } from '#controls/rewards/RewardDisplayPopup';
import { serverName } from '#controls/serverName';
import { moduleWindow, windowLayout } from '#controls/window';
import { crossServiceArena as arena } from '#data/addresses/crossServiceArena';
import { arenaPoints, boxSteps, challengePrestige } from '#data/arena';
import type { TextKey } from '#data/content';
import type { CrossArenaRecord, CrossArenaValue, DailyBox } from '#data/messages/modules/crossServiceArena';
import { caption, view } from '#engine/layout';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { CrossServiceArenaModel } from './CrossServiceArenaModel';
import { CrossServiceArenaRankPopup } from './CrossServiceArenaRankPopup';
import { GloryPage } from './GloryPage';
import { placeText, seasonReward } from './seasonReward';
import { SportsPage } from './SportsPage';

const PRICE = 7023;
/** The page of the shop that takes prestige. */
const PRESTIGE = 2;
const GLORY = 1;
/** New opponents can be asked for once in so many seconds. */
const PAUSE = 3;

/**
 * Keyed by the win code of a record. A code that is not listed is shown as a draw by showRecords.
 */
const results: Partial<Record<number, TextKey>> = {
  1: 'rankmatch_win',
  2: 'rankmatch_loss',
  3: 'rankmatch_draw',
};

const PAGE = { left: 18, top: 146 } as const;
/**
 * The buttons are 110 wide and placed from the right edge, so the offsets 18, 136, 255 and 373
 * leave gaps of 8 or 9 between them.
 */
const below = (right: number) => ({ right, bottom: 21, width: 110, labelSize: 20 });

/** The contest between servers: opponents, and the best of the season. */
export class CrossServiceArenaView extends moduleWindow(
  viewOf(
    windowLayout(
      'CrossServiceArenaModule',
      { title: caption('crossservicearena_crossservicearena') },
      tabs('TabBar', [caption('crossservicearena_crossservicearena'), caption('crossservicearena_glory')], {
        left: 22,
        top: 84,
      }),
      softText('Time', { text: caption('crossservicearena_opentime'), right: 84, top: 100 }),
      pictureButton('Help', 'btn_help', { right: 24, top: 86, width: 48, height: 48 }),
      view('Sports', SportsPage, PAGE),
      view('Glory', GloryPage, { ...PAGE, visible: false }),
      plainButton('RankingList', caption('crossservicearena_rankinglist'), below(373)),
      plainButton('RankReward', caption('crossservicearena_rankreward'), below(255)),
      plainButton('Record', caption('crossservicearena_record'), below(136)),
      plainButton('Shop', caption('crossservicearena_shop'), below(18)),
    ),
  ),
) {
  declare model: CrossServiceArenaModel;
  /**
   * Seconds left before new opponents can be asked for; 0 means that the button is free.
   */
  #pause = 0;

  override initEvent(): void {
    this.TabBar.selectHandler = () => this.changeTab();
    this.Help.addEventListener('click', this, this.explain);
    // The ranking comes with the reply, by which time the window may have been closed; without a
    // stage no popup opens.
    this.RankingList.addEventListener('click', this, () =>
      this.model.doGetCrossServiceArenaRank(
        (ranking) => this.stage && CrossServiceArenaRankPopup.Show(ranking),
      ),
    );
    this.RankReward.addEventListener('click', this, this.showRewards);
    this.Record.addEventListener('click', this, this.askForRecords);
    this.Shop.addEventListener('click', this, () => goTo('Shop', PRESTIGE));

    this.Sports.addEventListener('challenge', this, this.challenge);
    this.Sports.addEventListener('look', this, this.showBox);
    this.Sports.addEventListener('buy', this, this.buy);
    this.Sports.addEventListener('refresh', this, this.replace);
    // The page fires the whole record, but the request needs only its arenaId.
    this.Glory.addEventListener('like', this, ({ arenaId }: CrossArenaValue) =>
      this.model.doGetCrossServiceArenaWors(arenaId),
    );
    // Above this window, which stays.
    this.Glory.addEventListener('rankings', this, () => openLeaderboard());
    // Without this the countdown would go on ticking for a window that is no longer shown.
    this.addEventListener('removed', this, this.endPause);
  }

  override commitData(): void {
    // Both pages get their data, the hidden one too, so a tab can be switched without another
    // commit. Either value may still be undefined before its reply, and both pages allow for that.
    this.Sports.Data = this.model.crossServiceInfo;
    this.Glory.Data = this.model.crossServiceArenaRank;
  }

  override close(): void {
    backTo('Battlefield');
  }

  /** Shows a tab without asking the server. */
  openTab(tab: number): void {
    // Any number other than GLORY, 5 for instance, ends on the first tab.
    this.TabBar.show(tab === GLORY ? GLORY : 0);
    this.Sports.visible = this.TabBar.selectedIndex !== GLORY;
    this.Glory.visible = !this.Sports.visible;
  }

  /** Asks the server for what the open tab shows. */
  ask(): void {
    // Goes by the visible page and not by the tab bar, so openTab has to run first.
    if (this.Glory.visible) this.model.doGetCrossServiceArenaRank();
    else this.model.doGetCrossServiceArena();
  }

  protected changeTab(): void {
    this.openTab(this.TabBar.selectedIndex);
    this.ask();
  }

  askForRecords(): void {
    // The records go straight from the reply to the popup, provided the window is still on stage.
    this.model.askServer(
      arena.getCrossServiceArenaRecord,
      {},
      ({ record }) => this.stage && this.showRecords(record),
    );
  }

  protected showRecords(records: readonly CrossArenaRecord[]): void {
    FightRecordsPopup.Show({
      title: text('crossservicearena_record'),
      none: text('crossservicearena_nonerecord'),
      records: records.map(({ nickName: name = '', serverId, fightTime, win, battleKey }) => ({
        name,
        from: serverName(serverId),
        time: StringHelper.formatTime5(fightTime),
        battleKey,
        result: { text: text(results[win] ?? 'rankmatch_draw'), isGood: win === 1 },
      })),
    });
  }

  protected showRewards(): void {
    // Before the first reply, or without an entry of the player's own, the rank is 0, which
    // placeText turns into the text for no place.
    const rank = this.model.crossServiceInfo?.mineInfo?.rank ?? 0;
    PlaceRewardsPopup.Show({
      title: text('crossservicearena_rankreward'),
      rows: Object.values(DataManager.getJson('JsonCrossArenaRankReward')).map((row) => ({
        places: row.ranking,
        rewards: row.rewards_item,
      })),
      extra: { title: text('crossservicearena_currentrank') + placeText(rank), rewards: seasonReward(rank) },
      note: `${text('crossservicearena_endtime')}${text('crossservicearena_sunday')} 22:00`,
    });
  }

  /**
   * Box ids count from 1 and boxSteps from 0, so box 3 takes its number from boxSteps[2]. An id
   * without a step shows 0, and one without a table row shows no rewards.
   */
  protected showBox({ boxId, boxState }: DailyBox): void {
    RewardDisplayPopup.Show({
      title: text('crossservicearena_daytreasure'),
      text: text('crossservicearena_boxneeds', boxSteps[boxId - 1] ?? 0),
      state: boxState,
      rewards: DataManager.getJsonItem('JsonCrossArenaDailyBox', boxId)?.reward ?? '',
      captions: [
        text('crossservicearena_notachieved'),
        text('crossservicearena_receive'),
        text('crossservicearena_received'),
      ],
      // The reward is requested only if the popup closes with a truthy answer; merely closing it
      // sends nothing.
      closed: (claims) => claims && this.model.doGetCrossServiceArenaBoxReward(boxId),
    });
  }

  protected challenge(opponent: CrossArenaValue): void {
    // Zero fights left and information that has not arrived both end in the toast.
    if (this.model.crossServiceInfo?.fightNumFree) this.model.doChallenge(opponent);
    else speaker.toast(text('crossservicearena_nonechallengeticke'));
  }

  protected buy(): void {
    // The most that can be bought now, which is also the popup's limit. It counts as 0 until the
    // information is there, so the popup never opens with nothing to buy.
    const maximum = this.model.crossServiceInfo?.remainBuyNum ?? 0;
    if (maximum <= 0) return speaker.toast(text('crossservicearena_nonebuynumber'));
    TriesPopup.Show({
      text: text('crossservicearena_canbuynumber') + maximum,
      maximum,
      price: PRICE,
      done: (count) => this.model.doGetCrossServiceArenaBuy(count),
    });
  }

  /**
   * The pause starts with the request and does not wait for the reply. The label is drawn at once
   * with 3, then the ticks show 2 and 1, and the third tick frees the button.
   */
  protected replace(): void {
    this.model.doGetCrossServiceArenaRefersh();
    this.#pause = PAUSE;
    this.drawPause();
    timer.loop(1000, this, this.countPause);
  }

  /**
   * At 0 the loop itself must stop too, so the last tick goes through endPause and not just
   * drawPause.
   */
  protected countPause(): void {
    this.#pause -= 1;
    if (this.#pause > 0) this.drawPause();
    else this.endPause();
  }

  /**
   * Serves both the end of the countdown and the removal of the window. Setting the count to 0
   * before drawing is what enables the button and takes the number off its label.
   */
  protected endPause(): void {
    timer.clear(this, this.countPause);
    this.#pause = 0;
    this.drawPause();
  }

  protected drawPause(): void {
    // The button belongs to the Sports page, but its state is written from here because the count
    // is kept here. With 2 seconds left the caption is followed by "(2)"; with 0 it stands alone.
    const { Refresh } = this.Sports;
    Refresh.disabled = this.#pause > 0;
    Refresh.label = text('crossservicearena_refresh') + (this.#pause ? `(${this.#pause})` : '');
  }

  protected explain(): void {
    ExplainPopup.Show(text('crossservicearena_info', arenaPoints.won, arenaPoints.lost, challengePrestige));
  }
}
