/*
 * Shows one bracket of eight as a tree of slots and lets the player switch between sizes, groups
 * and divisions. Each choice changes the fields from which wish builds the request, then asks
 * again; commitData wipes the tree and draws the matches of the answer into it. A slot is named by
 * its match and side, such as 3_2, and a winner is also drawn in the slot of the following round.
 * The drawn players are kept by slot, so a tap can find the player and the match.
 */
import { askingPage } from '#controls/askingPage';
import { countdownLabel } from '#controls/Countdown';
import { fit } from '#controls/items/itemCell';
import { chips, colors, heading, kit, softText } from '#controls/kit';
import { showPopup } from '#controls/popups';
import { serverName } from '#controls/serverName';
import { championGame } from '#data/addresses/championGame';
import { brackets, Stage } from '#data/championship';
import type { PromotionPlayerInfo, ShowSessionInfo } from '#data/messages/modules/championGame';
import { box, dialog, each, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { now } from '#helpers/clock';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import type { ChampionGameModel } from '../ChampionGameModel';
import { DivisionList } from '../DivisionList';
import { actOf } from '../phases';
import { ChampionGameReplayPopup } from '../popups/ChampionGameReplayPopup';
import { columns, lineOf, next, placeOf, type Slot, slots, ways } from './slots';

const heads = [1, 2, 3, 4] as const;

/** Eight players of whom the best are left: who met whom, who has won, and where the player stands. */
export default class ChampionGameGeneralView extends askingPage(
  championGame.getPromotionInfoReq,
  viewOf(
    dialog(
      'ChampionGameGeneralView',
      { left: 0, right: 0, top: 0, bottom: 0 },
      chips('Scale', ['', ''], { left: 0, top: 0 }),
      softText('TypeName', { left: 210, top: 0 }),
      softText('Time', { left: 210, top: 24, fontSize: 18 }),
      view('Divisions', DivisionList, { right: 0, top: 0 }),
      chips('TypeList', ['1组', '2组', '3组', '4组', '5组', '6组', '7组', '8组'], {
        left: 0,
        top: 54,
        width: 66,
        pitch: 74,
      }),
      softText('Hint', { text: '点选手，看对战或阵容', right: 4, top: 66, fontSize: 18 }),
      each(heads, (head) => heading(`Rank${head}`, { y: 102, align: 'center', fontSize: 20 })),
      each(ways, (way) => image(`Arrow${way}`, { anchorY: 0 })),
      each(slots, (slot) =>
        box(
          `Rend${slot}`,
          { tappable: true },
          image(`RankImg${slot}`, { left: 0, right: 0, top: 0, bottom: 0 }),
          heading(`Name${slot}`, { centerX: 0, fontSize: 20 }),
          softText(`ServerName${slot}`, { centerX: 0, top: 23, fontSize: 18 }),
        ),
      ),
    ),
  ),
) {
  declare model: ChampionGameModel;
  /** The stage whose brackets it shows. */
  declare contest: typeof Stage.promotion | typeof Stage.championship;
  /**
   * 0 means that nothing was asked for yet; wish then picks the starting choice.
   */
  #division = 0;
  /**
   * Counted from 1, as the server expects it, while the tabs count from 0.
   */
  #group = 1;
  #left = countdownLabel(this.Time, undefined, (seconds) => `距赛季结束${StringHelper.formatTime8(seconds)}`);
  #players = new Map<Slot, PromotionPlayerInfo>();

  override initEvent(): void {
    // The two sizes have different numbers of groups, so a change of size goes back to the first
    // group.
    this.Scale.selectHandler = () => this.chooseGroup(0);
    this.TypeList.selectHandler = (index) => this.chooseGroup(index);
    this.Divisions.addEventListener('choose', this, (division: number) => {
      this.#division = division;
      this.ask();
    });
    for (const slot of slots) this[`Rend${slot}`].addEventListener('click', this, this.open, [slot]);
  }

  /** Each is played on a day of its own. */
  get #brackets() {
    // The position in this list is the index of the Scale tab, so their order must agree.
    return brackets.filter(({ stage }) => stage === this.contest);
  }

  get #bracket() {
    return this.#brackets[this.Scale.selectedIndex]!;
  }

  override wish(): object {
    // The starting choice has to be made before the fields are read, because the bracket depends
    // on the selected tab.
    if (!this.#division) this.#begin();
    return {
      curStage: this.contest,
      ranking: this.#bracket.size,
      divisionId: this.#division,
      groupId: this.#group,
    };
  }

  /** Where the player fights, or else where the fights are. */
  #begin(): void {
    const season = this.model.season!;
    const isNow = season.curStage === this.contest;
    this.#division = season.curDivision;
    // The player's own group counts only while this stage is being played; without one, or in
    // another stage, it is group 1.
    this.#group = (isNow && season.mineInfo?.divisionId) || 1;
    this.Divisions.visible = this.contest === Stage.promotion;
    this.Divisions.Data = { division: this.#division, own: season.curDivision };
    this.Scale.items.forEach((item, index) => (item.label = `${this.#brackets[index]!.size}强`));
    // True becomes 1, so the second, smaller bracket is shown from its first day on, and the first
    // one before that.
    this.Scale.show(Number(season.seasonDayNum >= this.#brackets[1]!.day));
    this.#arrange();
    // Comes after the size was selected, since the number of groups is read from the selected
    // bracket.
    this.#drawGroups();
  }

  /** In the promotion the last two of a group both go on. */
  get #hasFinal(): boolean {
    return this.contest === Stage.championship;
  }

  #arrange(): void {
    // Positions depend on whether there is a final, so they are set here and not in the layout.
    for (const slot of slots) Object.assign(this[`Rend${slot}`], placeOf(slot, this.#hasFinal));
    for (const way of ways) Object.assign(this[`Arrow${way}`], lineOf(way, this.#hasFinal));
    for (const head of heads) Object.assign(this[`Rank${head}`], columns(this.#hasFinal)[head - 1]);
    // Without a final the tree ends with match 6: the champion's slot, its heading and the lines
    // out of match 7 are hidden.
    this.Rank4.visible = this.Rend8_1.visible = this.#hasFinal;
    this.Arrow7_1.visible = this.Arrow7_2.visible = this.#hasFinal;
  }

  #drawGroups(): void {
    const { groups } = this.#bracket;
    // A single group needs no tabs, so all are hidden then; with four groups the first four are
    // shown.
    this.TypeList.items.forEach((item, index) => (item.visible = groups > 1 && index < groups));
    this.TypeList.show(this.#group - 1);
    // Eight tabs of 74 each need the width where the hint stands.
    this.Hint.visible = groups < 8;
  }

  protected chooseGroup(index: number): void {
    this.#group = index + 1;
    this.#drawGroups();
    this.ask();
  }

  override commitData(): void {
    const { season } = this.model;
    this.TypeName.text = season ? actOf(season) : '';
    // The season's end is in seconds and the clock in milliseconds. A missing or past end counts
    // as 0.
    this.#left.start(Math.max(0, (season?.seasonOverTime ?? 0) - now() / 1000));
    // The answer holds matches, not slots, so whatever the last bracket drew elsewhere would
    // otherwise stay.
    this.#clear();
    for (const session of this.Data.sessionInfo) this.#drawMatch(session);
  }

  #clear(): void {
    const { size } = this.#bracket;
    this.#players.clear();
    for (const head of heads) {
      // Halves with each column: 1024 gives 1024, 512, 256 and 128, while 8 gives 8, 4, 2 and 1,
      // and the 1 is shown as the champion.
      const left = size / 2 ** (head - 1);
      this[`Rank${head}`].text = left === 1 ? '冠军' : `${left}强`;
    }
    for (const slot of slots) this.#drawPlayer(slot, undefined);
    for (const way of ways) this[`Arrow${way}`].skin = kit('line_bgn');
  }

  #drawMatch({ sessionNo, winId, atkInfo, defInfo }: ShowSessionInfo): void {
    for (const [index, player] of [atkInfo, defInfo].entries()) {
      // The attacker is side 1 and the defender side 2, so the defender of match 3 gets 3_2.
      const slot = `${sessionNo}_${index + 1}` as Exclude<Slot, '8_1'>;
      const hasWon = player !== undefined && player.characterId === winId;
      // A winId of 0 means undecided, and then neither side is faded.
      this.#drawPlayer(slot, player, winId > 0 && !hasWon);
      if (!hasWon) continue;
      this[`Arrow${slot}`].skin = kit('line_bgy');
      // The winner moves on before the next match is known. Matches of earlier rounds must come
      // first in the answer, because drawing a player here takes away the fading that a later
      // match has given the slot.
      this.#drawPlayer(next[sessionNo]!, player);
    }
  }

  #drawPlayer(slot: Slot, player: PromotionPlayerInfo | undefined, isOut = false): void {
    // Empty slots are not stored, so a tap on them finds nobody and does nothing.
    if (player) this.#players.set(slot, player);
    const [name, server] = [this[`Name${slot}`], this[`ServerName${slot}`]];
    const isOwn = player?.characterId === DataManager.userValue.id;
    this[`RankImg${slot}`].skin = kit(isOwn ? 'row_selected' : player ? 'row' : 'hollow');
    this[`Rend${slot}`].alpha = isOut ? 0.6 : 1;
    name.text = player?.nickname ?? '无排名';
    name.color = isOwn ? colors.paper.number : player ? colors.paper.text : colors.paper.soft;
    // An empty slot has no server line below, so its text moves down to the middle.
    name.top = player ? 0 : 11;
    fit(name, this[`Rend${slot}`].width - 10, [20, 16]);
    server.text = player ? serverName(player.serverId) : '';
  }

  /** Shows how the player's match was fought, or with whom it will be. */
  protected open(slot: Slot): void {
    const player = this.#players.get(slot);
    // The digit before the underscore is the match, so 5_2 leads to match 5. The champion's slot
    // 8_1 finds none, as the matches end at 7, and shows the line-up.
    const match = this.Data?.sessionInfo.find(({ sessionNo }) => sessionNo === Number(slot[0]));
    if (!player) return;
    if (!match?.winId) return void showPopup('LineupPreView', player.characterId, player.nickname);
    // It was the last match of whoever has lost it.
    const { atkInfo, defInfo, winId } = match;
    const loser = (atkInfo!.characterId === winId ? defInfo : atkInfo)!.characterId;
    // The request takes the id of a player as its type and answers with the newest match first, so
    // the loser's first entry is this match. The winner's could be a later one.
    this.model.askServer(championGame.FullChampionshipDetailReq, { type: loser }, ({ scheduleInfo }) => {
      // The page may have been closed while the answer was on its way.
      if (this.stage && scheduleInfo[0]) ChampionGameReplayPopup.Show(scheduleInfo[0]);
    });
  }
}
