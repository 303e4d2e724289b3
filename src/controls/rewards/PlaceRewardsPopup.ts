import { box, dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HItemListRender4 } from '../items/strips';
import { dialogPaper, ground, heading } from '../kit';
import { fillRows } from '../lists';
import { popup } from '../Popup';
import { placeColor } from '../rankCell';
import { showTitle } from '../titles';
import { placesText } from '#data/places';

interface PlaceReward {
  /** As tables name them: "1", "2,5", "2~5", or in words. */
  places: string;
  rewards: string;
}

interface PlaceRewards {
  title: string;
  rows: readonly PlaceReward[];
  /** Stands below them, such as the reward for the last blow or for the player's own place. */
  extra?: { title: string; rewards: string };
}

const PLACE = 96;
const HEIGHT = 56;
const GAP = 4;
const MOST = 9;

/** What a place, or a few of them, brings. */
export class PlaceRewardRender extends viewOf(
  box(
    'PlaceRewardRender',
    { width: 536, height: HEIGHT },
    ground('row'),
    heading('Rank', { left: 0, width: PLACE, centerY: 0, align: 'center' }),
    view('RewardList', HItemListRender4, { left: PLACE, top: 8 }),
  ),
) {
  declare Data: PlaceReward;

  override commitData(): void {
    const { places, rewards } = this.Data;
    this.Rank.text = placesText(places);
    this.Rank.color = placeColor(places);
    this.RewardList.setData(undefined, rewards, this.width - PLACE - 10, 40);
  }
}

/** The rewards of a ranking, by place. */
export class PlaceRewardsPopup extends popup(
  viewOf(
    dialog(
      'PlaceRewardsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', width: 580 },
        list('RewardList', {
          ...{ left: 22, right: 22, top: 84, gapY: GAP },
          ...{ itemRender: PlaceRewardRender, repeatX: 1 },
        }),
        box(
          'Extra',
          { left: 22, right: 22, bottom: 24, height: 84 },
          heading('ExtraTitle', { left: 4, top: 0 }),
          view('ExtraList', HItemListRender4, { left: 4, top: 38 }),
        ),
      ),
    ),
  ),
) {
  static Show = (rewards: PlaceRewards) => PlaceRewardsPopup.open(rewards);
  declare Data: PlaceRewards;

  override commitData(): void {
    const { title, rows, extra } = this.Data;
    showTitle(this.Title, title);
    const height = fillRows(this.RewardList, rows, { pitch: HEIGHT + GAP, most: MOST });
    this.Extra.visible = extra !== undefined;
    this.ExtraTitle.text = extra?.title ?? '';
    this.ExtraList.setData(undefined, extra?.rewards, 528, 40);
    this.Box.height = 84 + height + (extra ? 124 : 26);
  }
}
