/*
 * Shows the three best of the season above the player's own standing and reward. GloryPage deals
 * the records of one reply out to three GloryPlace cells and fills in the player's lines from the
 * same reply. Likes travel the other way: a cell fires its record, the page fires it again, and
 * whoever holds the page sends the request. Neither class changes the data itself.
 */
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import { claimButton, ground, heading, plainButton, softText } from '#controls/kit';
import { placeColor } from '#controls/rankCell';
import { serverName } from '#controls/serverName';
import type { CrossArenaRankResponse, CrossArenaValue } from '#data/messages/modules/crossServiceArena';
import { box, caption, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { portraitOf } from './portrait';
import { placeText, seasonReward } from './seasonReward';

/**
 * Three of these fill 564 of the page's 584, which leaves a gap of 10 on either side of the middle
 * one.
 */
const WIDTH = 188;

/** One of the best, who can be liked once a day. It fires "like" with its record. */
class GloryPlace extends viewOf(
  box(
    'GloryPlace',
    { width: WIDTH, height: 300 },
    ground('row'),
    heading('Rank', { centerX: 0, top: 14, fontSize: 26 }),
    image('Portrait', { centerX: 0, top: 54, width: 92, height: 92 }),
    heading('Name', { centerX: 0, top: 148, height: 38, valign: 'middle', underline: true, tappable: true }),
    softText('Server', { centerX: 0, top: 184 }),
    softText('WorsNum', { centerX: 0, top: 208 }),
    claimButton('Give', caption('crossservicearena_give'), {
      centerX: 0,
      bottom: 10,
      width: 130,
      height: 56,
    }),
  ),
) {
  declare Data: CrossArenaValue | undefined;

  override initEvent(): void {
    // The record is read at the moment of the click, so the event carries whatever the cell shows
    // by then.
    this.Give.addEventListener('click', this, () => this.dispatchEvent('like', [this.Data]));
    this.Name.addEventListener('click', this, () => {
      if (this.Data) LineupPreView.Show(this.Data.characterId, this.Data.nickname);
    });
  }

  override commitData(): void {
    const { Data } = this;
    // A place that nobody holds is hidden whole. Its old texts and picture stay underneath, which
    // does no harm because they are written again before it is next seen with a record.
    this.visible = Data !== undefined;
    if (!Data) return;
    const { rank, nickname = '', fashionId, serverId, worsNum, isWors } = Data;
    this.Rank.text = text('crossservicearena_rank', rank);
    this.Rank.color = placeColor(rank);
    this.Portrait.skin = portraitOf(fashionId);
    this.Name.text = nickname;
    // The name has to be set before it is fitted to 168, which leaves 10 free on either side.
    fit(this.Name, WIDTH - 20, [24, 18]);
    this.Server.text = serverName(serverId);
    this.WorsNum.text = text('crossservicearena_givenum') + worsNum;
    // The value 1 both blocks the button and changes its caption; the cell waits for new data to
    // show a like and does not mark it by itself.
    this.Give.disabled = isWors === 1;
    this.Give.label = text(isWors === 1 ? 'crossservicearena_gived' : 'crossservicearena_give');
  }
}

/** The best three of the season, and how the player stands. It fires "like" with a record, and "rankings". */
export class GloryPage extends viewOf(
  box(
    'CrossServiceArenaGloryListView',
    { width: 584, height: 538 },
    view('Place1', GloryPlace, { centerX: 0, top: 0 }),
    view('Place2', GloryPlace, { left: 0, top: 14 }),
    view('Place3', GloryPlace, { right: 0, top: 14 }),
    softText('Tips', { text: caption('crossservicearena_tips'), centerX: 0, top: 322 }),
    box(
      '',
      { left: 0, right: 0, top: 354, height: 112 },
      ground('row'),
      heading('CurrentRank', { left: 18, top: 10, fontSize: 22 }),
      heading('HighestRank', { left: 296, top: 10, fontSize: 22 }),
      softText('CurrentReward', { text: caption('crossservicearena_currentreward'), left: 18, top: 42 }),
      view('RewardList', HItemListRender4, { left: 18, top: 68 }),
    ),
    plainButton('Rankings', caption('crossservicearena_allrankings'), {
      left: 0,
      bottom: 0,
      width: 110,
      labelSize: 20,
    }),
  ),
) {
  declare Data: CrossArenaRankResponse | undefined;

  override initEvent(): void {
    for (const place of this.#places)
      place.addEventListener('like', this, (liked) => this.dispatchEvent('like', [liked]));
    this.Rankings.addEventListener('click', this, () => this.dispatchEvent('rankings'));
  }

  override commitData(): void {
    // Without a reply the list is empty and both ranks are 0, so the three places hide and the
    // texts say that there is no place.
    const { mineInfo, rankInfo = [] } = this.Data ?? {};
    // Records are found by rank and not by their position, so the order of the reply does not
    // matter. With only ranks 2 and 1 present, Place1 gets rank 1, Place2 gets rank 2 and Place3
    // gets undefined and hides.
    this.#places.forEach((place, index) => (place.Data = rankInfo.find(({ rank }) => rank === index + 1)));
    const { rank = 0, rankTop = 0 } = mineInfo ?? {};
    this.CurrentRank.text = text('crossservicearena_currentrank') + placeText(rank);
    this.HighestRank.text = text('crossservicearena_highestrank') + placeText(rankTop);
    // The reward follows the current rank, not the highest one.
    this.RewardList.setData(undefined, seasonReward(rank), 548, 36);
  }

  /**
   * The order matters: commitData takes index 0 for rank 1, and so on.
   */
  get #places(): readonly GloryPlace[] {
    return [this.Place1, this.Place2, this.Place3];
  }
}
