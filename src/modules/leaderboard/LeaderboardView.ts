/*
 * Lays out the ranking window and fills it from the model. Drawing is split in two: drawTabs
 * rebuilds the tabs and the heading of the value column, commitData the rows and the player's own
 * line at the bottom. A picked tab goes through turnTo, which resets the model, redraws both parts
 * and asks the server; the answer comes back as another commitData. A like goes from a row through
 * the model to the server.
 */
import { dialogPaper, ground, heading, softText } from '#controls/kit';
import { hearCells, onPick, showRows } from '#controls/lists';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { CustomPopUpManager } from '#managers/CustomPopUpManager';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { Ranking } from '#data/rankings';
import { kindOf } from './kinds';
import { LeaderboardCRender, type Place } from './LeaderboardCRender';
import type { LeaderboardModel } from './LeaderboardModel';
import { type LeaderboardData, LeaderboardTRender } from './LeaderboardTRender';

/** The rankings of all players, a tab each. */
export class LeaderboardView extends viewOf(
  dialog(
    'LeaderboardModule',
    { width: 640, height: 1136 },
    ground('overlay'),
    dialogPaper(
      'Box',
      { title: caption('formation_leaderboard'), width: 620, height: 960 },
      list('TypeList', {
        left: 22,
        right: 22,
        top: 80,
        height: 58,
        gapX: 6,
        itemRender: LeaderboardTRender,
        repeatY: 1,
        vertical: false,
      }),
      softText('TopDesc1', {
        text: caption('leaderboard_pm'),
        left: 22,
        top: 150,
        width: 80,
        align: 'center',
      }),
      softText('TopDesc3', { text: caption('leaderboard_nic'), left: 102, top: 150 }),
      softText('TopDesc2', { text: caption('leaderboard_jtuan'), left: 156, top: 150 }),
      softText('TopDesc4', { right: 42, top: 150 }),
      list('ComparisonList', {
        left: 22,
        right: 22,
        top: 182,
        bottom: 96,
        gapY: 4,
        itemRender: LeaderboardCRender,
        repeatX: 1,
      }),
      softText('Zwsj', { text: '暂无数据', centerX: 0, top: 420, fontSize: 24 }),
      box(
        '',
        { left: 22, right: 22, bottom: 24, height: 64 },
        ground('row_selected'),
        softText('', { text: caption('leaderboard_wdpm'), left: 20, centerY: 0 }),
        heading('Name', { left: 120, centerY: 0 }),
        heading('PhNum', { right: 20, centerY: 0 }),
      ),
    ),
  ),
) {
  declare model: LeaderboardModel;

  override initEvent(): void {
    this.Close.addEventListener('click', this, this.onClose);
    onPick(this.TypeList, this, this.turnTo);
    hearCells(this.ComparisonList, 'like', this, this.like);
    // Red marks are read while a tab is drawn, so a change of them has to redraw the tabs.
    this.hear(GlobalModel.instance, 'TypeRedDisplay', this.drawTabs);
  }

  /** Draws the ranking, or none while the server has not answered. */
  override commitData(): void {
    const { rank, type } = this.model;
    const ranks = rank?.ranks ?? [];
    // One flag for the whole ranking: after a like is granted the model sets isLike to 1, and the
    // next drawing locks every row.
    const canLike = rank?.isLike !== 1;
    showRows(
      this.ComparisonList,
      ranks.map((value): Place => ({ type, value, canLike })),
    );
    // An answer without rows shows the note; a missing answer leaves the list blank, so that
    // loading is not taken for an empty ranking.
    this.Zwsj.visible = rank !== undefined && ranks.length === 0;
    const { id, nickname } = DataManager.userValue;
    this.Name.text = nickname;
    const own = ranks.find(({ role }) => role?.id === id);
    // Three cases: a player found at rank 12 reads "12", one absent from the rows that were sent
    // gets the text for it, and before an answer the field stays empty.
    this.PhNum.text = own ? String(own.rank) : rank ? text('leaderboard_wsb') : '';
  }

  drawTabs(): void {
    const { type } = this.model;
    // A row needs both a name and isShow to become a tab, and the vip ranking also needs
    // GameConfig.isPay.
    this.TypeList.array = Object.values(DataManager.getJson('JsonRankList'))
      .filter(({ id, name, isShow }) => name && isShow && (GameConfig.isPay || id !== Ranking.vip))
      .map(({ id }): LeaderboardData => ({ id, select: id === type }));
    this.TopDesc4.text = text(kindOf(type).column);
  }

  onClose(): void {
    CustomPopUpManager.removePopUp(this);
  }

  protected turnTo({ id }: LeaderboardData): void {
    const { model } = this;
    // Has to come before the new type is set, since clear() puts the type back to Ranking.level.
    // It also drops the old rank, so commitData empties the list until the request below is
    // answered.
    model.clear();
    model.type = id;
    this.drawTabs();
    this.commitData();
    model.doRankl();
  }

  protected like({ value, canLike }: Place): void {
    // A row without a role has no id to send, so it ends in the same toast as a ranking already
    // liked.
    if (canLike && value.role) this.model.doRanklistGift(value.role.id);
    else speaker.toast(text('leaderboard_nyjdz'));
  }
}
