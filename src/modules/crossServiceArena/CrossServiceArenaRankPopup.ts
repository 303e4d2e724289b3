/*
 * Shows the arena's ranking in a scrolling list, with the player's own place and points in a row
 * below it. The popup fetches nothing itself: the ranking is passed to `Show` and reaches
 * `commitData` as `Data`. Rows appear in the order of `rankInfo`, so the caller has to pass it
 * sorted, as the model does when it loads the ranking.
 */
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { dialogPaper, ground, heading, softText } from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { rankCell } from '#controls/rankCell';
import { serverName } from '#controls/serverName';
import type { CrossArenaRankResponse, CrossArenaValue } from '#data/messages/modules/crossServiceArena';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { placeText } from './seasonReward';

/**
 * Turns an entry into the texts of a row. Empty parts are filtered out before joining, so a player
 * without a family gets level and server with one dot between them and none at the end.
 */
const CrossServiceArenaRankRender = rankCell(
  'CrossServiceArenaRankRender',
  ({ rank, nickname = '', level, familyName, serverId, points }: CrossArenaValue) => ({
    place: rank,
    name: nickname,
    score: `${points}分`,
    from: [text('crossservicearena_level', level), serverName(serverId), familyName]
      .filter(Boolean)
      .join(' · '),
  }),
  84,
);

/** Everybody who takes part; a tap shows the line-up. */
export class CrossServiceArenaRankPopup extends popup(
  viewOf(
    dialog(
      'CrossServiceArenaRankPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('crossservicearena_rankinglist'), width: 620, height: 820 },
        list('RankList', {
          left: 18,
          right: 18,
          top: 84,
          bottom: 92,
          gapY: 5,
          itemRender: CrossServiceArenaRankRender,
          repeatX: 1,
        }),
        box(
          '',
          { left: 18, right: 18, bottom: 24, height: 60 },
          ground('row_selected'),
          heading('MyRank', { left: 20, centerY: 0 }),
          softText('MyPoints', { right: 20, centerY: 0 }),
        ),
      ),
    ),
  ),
) {
  static Show = (ranking: CrossArenaRankResponse) => CrossServiceArenaRankPopup.open(ranking);
  declare Data: CrossArenaRankResponse;

  override initEvent(): void {
    // The picked entry supplies both the id for the line-up and the name shown with it.
    onPick(this.RankList, this, ({ characterId, nickname }) => LineupPreView.Show(characterId, nickname));
  }

  override commitData(): void {
    const { rankInfo, mineInfo } = this.Data;
    // Back to the top, so that the list begins with the first place wherever it was scrolled
    // before.
    this.RankList.scrollTo(0);
    this.RankList.array = rankInfo;
    ControlsHelper.startListAnimation(this.RankList, 1);
    // `mineInfo` may be absent; rank 0 then goes to `placeText`, which chooses the wording, and
    // the points read 0.
    this.MyRank.text = text('crossservicearena_myrank') + placeText(mineInfo?.rank ?? 0);
    this.MyPoints.text = `${text('crossservicearena_accumulate')}${mineInfo?.points ?? 0}`;
  }
}
