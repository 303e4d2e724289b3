/*
 * Shows the state of the season, the eight leaders of a division and the player's own standing,
 * with buttons to the popups and the contest. commitData draws everything from one answer and
 * starts the countdown to the next phase last. Another division chosen in the list asks for its
 * leaders alone and leaves the rest of the page as it is. The leaders on show are kept, so a tap
 * on a card can open the line-up of the right player.
 */
import { countdownLabel } from '#controls/Countdown';
import { goTo } from '#controls/goTo';
import { fit } from '#controls/items/itemCell';
import {
  brushText,
  ground,
  heading,
  inkNumberText,
  inkSoftText,
  inkText,
  mainButton,
  numberText,
  paperText,
  plainButton,
  redDot,
  softText,
} from '#controls/kit';
import { showPopup } from '#controls/popups';
import { placeColor } from '#controls/rankCell';
import { serverName } from '#controls/serverName';
import { championGame } from '#data/addresses/championGame';
import type { PinnacleInfoResponse, PinnacleMainRankInfo } from '#data/messages/modules/championGame';
import { Slot } from '#data/Slot';
import { Stage } from '#data/championship';
import { box, dialog, each, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { ChampionGameModel } from '../ChampionGameModel';
import { DivisionList } from '../DivisionList';
import { bestText, nextText, phaseOf, secondsUntil, standingOf } from '../phases';
import { ChampionGameMainSchPopup } from '../popups/ChampionGameMainSchPopup';
import { ChampionGameRankPopup } from '../popups/ChampionGameRankPopup';
import { ChampionLineUpPopup } from '../popups/ChampionLineUpPopup';

const places = [1, 2, 3, 4, 5, 6, 7, 8] as const;
/**
 * Cards stand in two rows of four. Place 6 has index 5, so it is at x = 1 × 148 and y = 162 + 1 ×
 * (96 + 8) = 266.
 */
const CARD = { width: 140, height: 96 };

/** The season: what is going on, who leads, and where the player stands. */
export default class ChampionGameShowView extends viewOf(
  dialog(
    'ChampionGameShowView',
    { left: 0, right: 0, top: 0, bottom: 0 },
    ground('plate_ink', { bottom: undefined, height: 152 }),
    brushText('ServerName', { left: 18, top: 8, fontSize: 32 }),
    view('Divisions', DivisionList, { right: 12, top: 10 }),
    inkText('DqscDesc', { left: 18, top: 56, bold: true }),
    inkNumberText('TimeDesc', { left: 18, top: 86 }),
    inkSoftText('SjsjDesc', { left: 18, top: 118, fontSize: 18 }),
    each(places, (place, index) =>
      box(
        `Rend${place}`,
        { ...CARD, x: (index % 4) * 148, y: 162 + Math.floor(index / 4) * (CARD.height + 8), tappable: true },
        ground('row'),
        heading(`No${place}`, { text: `第${place}名`, centerX: 0, top: 8, fontSize: 20 }),
        paperText(`Name${place}`, { centerX: 0, top: 36, bold: true }),
        softText(`Server${place}`, { centerX: 0, top: 66, fontSize: 18 }),
      ),
    ),
    box(
      '',
      { left: 0, right: 0, top: 374, height: 84 },
      ground('hollow'),
      numberText('MainlastPoints', { left: 18, top: 14 }),
      numberText('MainRankD', { left: 250, top: 14 }),
      softText('MainRank', { left: 18, top: 46 }),
      plainButton('BtnArena', '前往竞技场', { right: 12, centerY: 0, width: 150 }),
    ),
    softText('CytjDesc', {
      text: '参与条件：武道大会排名前100名，可以进入巅峰赛预选阶段',
      centerX: 0,
      top: 464,
    }),
    softText('OpensDesc', { text: '每周四晋级赛开始后，可进入大赛', centerX: 0, top: 490 }),
    plainButton('BtnMySchedule', '我的赛程', { left: 0, bottom: 14, width: 138 }, redDot('ScheduleRed')),
    plainButton('BtnRank', '排行榜', { left: 146, bottom: 14, width: 138 }),
    plainButton('BtnSetUp', '刷新阵容', { left: 292, bottom: 14, width: 138 }),
    mainButton(
      'BtnChallenge',
      '进入大赛',
      { right: 0, bottom: 10, width: 146, height: 68 },
      redDot('ChallengeRed'),
    ),
  ),
) {
  declare model: ChampionGameModel;
  declare Data: PinnacleInfoResponse;
  /**
   * Follows the chosen division, while Data.showInfo keeps the leaders that came with the page.
   */
  #leaders: readonly PinnacleMainRankInfo[] = [];
  /**
   * The text is made from Data at each tick, so Data must be there before the countdown starts.
   */
  #next = countdownLabel(this.TimeDesc, undefined, (seconds) => nextText(this.Data, seconds));

  override initEvent(): void {
    for (const place of places) {
      this[`No${place}`].color = placeColor(place);
      this[`Rend${place}`].addEventListener('click', this, this.showLeader, [place]);
    }
    this.Divisions.addEventListener('choose', this, this.askLeaders);
    // The popup gets enter as a callback, so its way into the contest passes the same check as the
    // button here.
    this.BtnMySchedule.addEventListener('click', this, () =>
      ChampionGameMainSchPopup.Show(this.model, () => this.enter()),
    );
    this.BtnRank.addEventListener('click', this, () => ChampionGameRankPopup.Show(this.model));
    this.BtnSetUp.addEventListener('click', this, () => ChampionLineUpPopup.Show(this.model));
    this.BtnArena.addEventListener('click', this, () => goTo('Arena'));
    this.BtnChallenge.addEventListener('click', this, this.enter);
    // The red dots change without a new answer for this page, so they are also redrawn on this
    // event.
    this.hear(GlobalModel.instance, 'TypeRedDisplay', this.drawRed);
  }

  override commitData(): void {
    const { seasonNum, seasonDate = '', seasonOverTime, nextStateTime, curStage, curDivision } = this.Data;
    const isOn = curStage !== Stage.off;
    // Worked out once for each answer: this time stands still while the page is open, unlike the
    // countdown to the next phase.
    const left = StringHelper.formatTime8(secondsUntil(seasonOverTime));
    this.ServerName.text = `第${seasonNum}赛季`;
    this.SjsjDesc.text = `赛季时间：${seasonDate}${isOn ? `(距离赛季结束还有${left})` : ''}`;
    this.DqscDesc.text = `当前赛程：${phaseOf(this.Data)[0]}`;
    this.OpensDesc.visible = curStage <= Stage.preliminary;
    // Each new answer sets the list back to the player's own division, which fits the leaders
    // drawn below.
    this.Divisions.Data = { division: curDivision, own: curDivision };
    this.#drawOwn();
    this.drawRed();
    this.drawLeaders(this.Data.showInfo);
    this.#next.start(secondsUntil(nextStateTime));
  }

  #drawOwn(): void {
    const { mineInfo, isJoin, curStage } = this.Data;
    // Without an own record the best place counts as 0, and bestText has to put that into words.
    const { rankTop = 0 } = mineInfo ?? {};
    // The arena is offered to those who don't take part, and no longer once the promotion has
    // begun.
    this.BtnArena.visible = !isJoin && curStage <= Stage.preliminary;
    const standing = standingOf(this.Data);
    // There may be fewer than two lines; the empty strings fill up, so neither label keeps its old
    // text or gets undefined.
    [this.MainlastPoints.text, this.MainRankD.text] = [...standing, '', ''] as [string, string];
    // With no standing above it, the best place moves up to the middle of the plate.
    this.MainRank.top = standing.length ? 46 : 30;
    this.MainRank.text = `历史最高排名：${bestText(rankTop)}`;
  }

  protected drawRed(): void {
    const { ext_icon: slots } = DataManager.userValue;
    // The order of the slots decides: the first belongs to the schedule, the second to the
    // contest.
    [this.ScheduleRed.visible, this.ChallengeRed.visible] = Slot.championship.map(
      (slot) => slots[slot] === 1,
    ) as [boolean, boolean];
  }

  protected drawLeaders(leaders: readonly PinnacleMainRankInfo[]): void {
    this.#leaders = leaders;
    for (const place of places) {
      // Looked up by rank and not by position, so the answer may be unsorted or have gaps; a
      // missing place is shown as vacant.
      const leader = leaders.find(({ rank }) => rank === place);
      this[`Name${place}`].text = leader?.nickname ?? '未上榜';
      // Names differ in length, so each is fitted after its text was set, to the card less 6 on
      // either side.
      fit(this[`Name${place}`], CARD.width - 12, [22, 16]);
      this[`Server${place}`].text = leader ? serverName(leader.serverId) : '';
    }
  }

  protected askLeaders(divisionId: number): void {
    this.model.askServer(championGame.FullChampionshipBaseReq, { divisionId }, ({ showInfo }) => {
      // Answers can come late. If 3 and then 5 was chosen, the answer for 3 finds 5 in the list
      // and is dropped; so is one that comes after the page has left the stage.
      if (this.stage && this.Divisions.Data.division === divisionId) this.drawLeaders(showInfo);
    });
  }

  protected showLeader(place: number): void {
    const leader = this.#leaders.find(({ rank }) => rank === place);
    // A vacant place has nobody to show, so the tap is ignored.
    if (leader) void showPopup('LineupPreView', leader.characterId, leader.nickname);
  }

  protected enter(): void {
    // The stages are numbered in their order, so one comparison shuts out both the rest and the
    // preliminary. The page doesn't turn by itself; it fires "turn" and leaves that to whoever
    // listens.
    if (this.Data.curStage > Stage.preliminary) this.dispatchEvent('turn', ['contest']);
    else speaker.toast('当前休赛期和预选赛阶段还不能进入大赛');
  }
}
