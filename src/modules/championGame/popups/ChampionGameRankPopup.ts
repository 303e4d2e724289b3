/*
 * Shows the ranking with the player's own place below it and, on a second tab, what the places
 * bring. `ask` stores the sorted answer in `#ranking`, and `draw` fills the list and the own row
 * from it; `turnTo` decides what is visible and is called both by the tabs and by `draw`. Likes
 * from a row or from the own row end in `like`, which changes the stored records after the
 * server's answer and draws again. The rewards come from a local table, not from the server.
 */
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import {
  dialogPaper,
  ground,
  heading,
  numberText,
  paperText,
  plainButton,
  softText,
  tabs,
} from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { placeColor } from '#controls/rankCell';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import { serverName } from '#controls/serverName';
import { championGame } from '#data/addresses/championGame';
import { Stage } from '#data/championship';
import type { TableRow } from '#data/content';
import type { PinnacleInfo, PinnacleRankResponse } from '#data/messages/modules/championGame';
import { box, dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import type { ChampionGameModel } from '../ChampionGameModel';

/**
 * The index of the rewards tab; it must follow the order of the captions in `RankTab`.
 */
const REWARDS = 1;
/**
 * Both lists take up the same space, so one of them has to be hidden at any time; `turnTo` sees to
 * that.
 */
const LIST = { left: 24, right: 24, top: 146, gapY: 6, repeatX: 1 } as const;

/** A place of the ranking; it fires "like" with its record, and a tap elsewhere shows the player's line-up. */
class ChampionGameRankRender extends viewOf(
  box(
    'ChampionGameRankRender',
    { width: 552, height: 72 },
    ground('row'),
    heading('PhNum', { left: 0, width: 56, centerY: 0, align: 'center' }),
    box(
      'BtnUser',
      { left: 56, width: 370, top: 0, bottom: 0, tappable: true },
      heading('Name', { left: 0, top: 10, underline: true }),
      softText('LmName', { left: 0, top: 42, fontSize: 18 }),
      numberText('ZlNum', { right: 12, top: 24, fontSize: 20 }),
    ),
    plainButton('LabDz', '', { right: 8, centerY: 0, width: 112, height: 54, labelSize: 20 }),
  ),
) {
  declare Data: PinnacleInfo;

  override initEvent(): void {
    // The row changes nothing itself. It passes on its record, and the popup decides whether the
    // like is allowed.
    this.LabDz.addEventListener('click', this, () => this.dispatchEvent('like', [this.Data]));
    this.BtnUser.addEventListener('click', this, () => {
      void showPopup('LineupPreView', this.Data.characterId, this.Data.nickname);
    });
  }

  override commitData(): void {
    const { rank, nickname = '', familyName, serverId, battleNum, worsNum, isWors } = this.Data;
    this.PhNum.text = String(rank);
    this.PhNum.color = this.Name.color = placeColor(rank);
    this.Name.text = nickname;
    // A player without a family, or with an empty name for it, is shown with the server instead.
    this.LmName.text = familyName || serverName(serverId);
    this.ZlNum.text = `战力：${StringHelper.formatNumber(Number(battleNum ?? 0))}`;
    // The name and the power share one line, so the power must be set first to have its width. A
    // power 120 wide leaves 230 for the name; as it ends 12 before the edge of a box of 370, a gap
    // of 8 remains between them.
    fit(this.Name, 350 - this.ZlNum.textWidth, [24, 18]);
    this.LabDz.label = `${isWors ? '已赞' : '点赞'}：${StringHelper.formatNumber(worsNum)}`;
  }
}

/** How far a player has to come, and what it brings. */
class ChampionGameRankRewRender extends viewOf(
  box(
    'ChampionGameRankRewRender',
    { width: 552, height: 84 },
    ground('row'),
    heading('RankName', { left: 16, top: 10, fontSize: 22 }),
    view('RewBox', HItemListRender4, { left: 16, top: 42 }),
  ),
) {
  declare Data: TableRow<'JsonPinnacleReward'>;

  override commitData(): void {
    const { desc, rewards_item } = this.Data;
    // The description is stored with escaped characters and has to be decoded before it is shown.
    this.RankName.text = StringHelper.unicodeDecode(desc);
    this.RewBox.setData(undefined, rewards_item, 520, 36);
  }
}

/** Who stands where, whom spectators like, and what the places bring. */
export class ChampionGameRankPopup extends popup(
  viewOf(
    dialog(
      'ChampionGameRankPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '排行榜', width: 600, height: 800 },
        tabs('RankTab', ['排行榜', '奖励一览'], { left: 24, top: 80 }),
        softText('SeasonDesc', { right: 28, top: 98 }),
        list('RankList', { ...LIST, bottom: 116, itemRender: ChampionGameRankRender }),
        list('RewList', { ...LIST, bottom: 28, itemRender: ChampionGameRankRewRender }),
        box(
          'Main',
          { left: 24, right: 24, bottom: 24, height: 84 },
          ground('row_selected'),
          softText('MainRank', { text: '我的排名', left: 14, top: 14 }),
          numberText('RankNum', { left: 14, top: 44 }),
          heading('Name', { left: 116, top: 12, fontSize: 22 }),
          softText('Level', { left: 116, top: 46 }),
          paperText('BattleNum', { left: 200, top: 46, fontSize: 20 }),
          plainButton('MainDz', '', { right: 10, centerY: 0, width: 112, height: 54, labelSize: 20 }),
        ),
      ),
    ),
  ),
) {
  static Show = (model: ChampionGameModel) => ChampionGameRankPopup.open(model);
  declare Data: ChampionGameModel;
  /**
   * The last answer; undefined until the first one has come. The handlers of the own row and
   * `turnTo` test for that.
   */
  #ranking: PinnacleRankResponse | undefined;

  override initEvent(): void {
    keepAsking(this, this.ask);
    // The handler has to be in place before `select(0)` below, which brings the first tab into
    // view through it.
    this.RankTab.selectHandler = (index) => this.turnTo(index);
    hearCells(this.RankList, 'like', this, this.like);
    this.MainDz.addEventListener('click', this, () => {
      if (this.#ranking?.mineInfo) this.like(this.#ranking.mineInfo);
    });
    // Nothing is known of the player's own place yet; the row appears with the first answer.
    this.Main.visible = false;
    this.RankTab.select(0);
  }

  protected turnTo(index: number): void {
    const hasRewards = index === REWARDS;
    this.RankList.visible = this.SeasonDesc.visible = !hasRewards;
    this.RewList.visible = hasRewards;
    // The own row belongs to the ranking tab and needs an answer to show, so both conditions are
    // tested.
    this.Main.visible = !hasRewards && this.#ranking !== undefined;
    // The reward rows are filled when their tab opens and dropped when it closes.
    this.RewList.array = hasRewards ? Object.values(DataManager.getJson('JsonPinnacleReward')) : [];
  }

  protected ask(): void {
    this.Data.askServer(championGame.PinnacleRrenkReq, {}, (ranking) => {
      // Sorts the answer in place by ascending rank, so first place stands on top whatever the
      // order of arrival.
      ranking.rankInfo.sort((one, other) => one.rank - other.rank);
      this.#ranking = ranking;
      this.draw();
    });
  }

  protected draw(): void {
    const { rankInfo, mineInfo } = this.#ranking!;
    showRows(this.RankList, rankInfo);
    // Repeats the present tab, which lets the own row appear after the first answer without moving
    // a player who is reading the rewards.
    this.turnTo(this.RankTab.selectedIndex);
    // The defaults stand in for a player without a record: rank 0 then reads as unranked, and the
    // level as 1.
    const { nickname = '', level = 1, battleNum, rank = 0, worsNum = 0, isWors } = mineInfo ?? {};
    const { seasonNum = 1, curStage = Stage.off } = this.Data.season ?? {};
    // Until the preliminary stage is over the ranking is labelled as that of the last season.
    // Season 3 in that stage gets the label; season 1 has no forerunner and gets none.
    this.SeasonDesc.text = seasonNum > 1 && curStage <= Stage.preliminary ? '上赛季最终排名' : '';
    this.RankNum.text = rank > 0 ? String(rank) : '未上榜';
    this.Name.text = nickname;
    this.Level.text = `Lv.${level}`;
    this.BattleNum.text = `战力：${StringHelper.formatNumber(Number(battleNum ?? 0))}`;
    this.MainDz.label = `${isWors ? '已赞' : '点赞'}：${StringHelper.formatNumber6(worsNum)}`;
  }

  protected like({ characterId: playerId, isWors }: PinnacleInfo): void {
    // A record already liked ends here with a message, before any request is sent.
    if (isWors) return speaker.toast('已经点赞过了');
    this.Data.askServer(championGame.PinnacleRrenkDzReq, { playerId }, ({ values }) => {
      // Read inside the answer, because another `ask` may have replaced the ranking since the tap.
      const { rankInfo, mineInfo } = this.#ranking!;
      // The same player can stand in the list and in the own row, so both records are looked at.
      // The id is compared again because `mineInfo` is mostly someone other than the liked player,
      // and a player outside the list gives undefined. A record with 41 likes goes to 42 without
      // waiting for a new ranking.
      for (const info of [mineInfo, rankInfo.find(({ characterId }) => characterId === playerId)])
        if (info?.characterId === playerId) Object.assign(info, { isWors: 1, worsNum: info.worsNum + 1 });
      // The records were changed in place, so the rows on show have to be told to draw themselves
      // again; `draw` then brings the own row up to date.
      this.RankList.refresh();
      this.draw();
      RewardPopup.Show(values, '点赞奖励', '恭喜您获得以下物品');
    });
  }
}
