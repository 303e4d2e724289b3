/*
 * Shows a table of rewards by place, either one table or up to three behind tabs, and sizes the
 * paper to fit it. `commitData` sets the title and the tabs and ends with `select(0)`; the rows
 * are filled by `draw`, which the tab bar runs as its `selectHandler`. `draw` then takes the table
 * from the chosen tab or from the data itself, and lays out everything below the list anew. Each
 * row is a `PlaceRewardRender`.
 */
import { box, dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { fit } from '../items/itemCell';
import { HItemListRender4 } from '../items/strips';
import { dialogPaper, ground, heading, softText, tabs } from '../kit';
import { fillRows } from '../lists';
import { popup } from '../Popup';
import { placeColor } from '../rankCell';
import { showTitle } from '../titles';
import { placesText } from '#data/places';

interface PlaceReward {
  /** As tables name them: "1", "2,5", "2~5", or in words. */
  places: string;
  /**
   * An empty string makes the row show the label for none in place of the items.
   */
  rewards: string;
}

interface Rewards {
  rows: readonly PlaceReward[];
  /** Stands below them, such as the reward for the last blow or for the player's own place. */
  extra?: { title: string; rewards: string };
  /** When they are given. */
  note?: string;
}

interface PlaceRewards extends Rewards {
  title: string;
}

/** Up to three kinds of them, such as those of every day and of the season, in a tab each. */
interface TabbedRewards {
  title: string;
  tabs: readonly (Rewards & { name: string })[];
}

const PLACE = 96;
const HEIGHT = 56;
const GAP = 4;
const MOST = 9;
const TOP = 84;
/**
 * Added to `TOP` when there are tabs, so the list starts at 84 + 66 = 150 instead of 84.
 */
const TABS = 66;
const NOTE = 32;

/** What a place, or a few of them, brings. */
class PlaceRewardRender extends viewOf(
  box(
    'PlaceRewardRender',
    { width: 536, height: HEIGHT },
    ground('row'),
    heading('Rank', { left: 0, width: PLACE, centerY: 0, align: 'center' }),
    view('RewardList', HItemListRender4, { left: PLACE, top: 8 }),
    softText('None', { left: PLACE, centerY: 0 }),
  ),
) {
  declare Data: PlaceReward;

  override commitData(): void {
    const { places, rewards } = this.Data;
    this.Rank.text = placesText(places);
    fit(this.Rank, PLACE - 12, [24, 16]);
    this.Rank.color = placeColor(places);
    this.RewardList.setData(undefined, rewards, this.width - PLACE - 10, 40);
    this.None.text = rewards ? '' : text('common_nonelabel');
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
        tabs('TabBar', ['', '', ''], { centerX: 0, top: 80, width: 172 }),
        list('RewardList', {
          left: 22,
          right: 22,
          top: TOP,
          gapY: GAP,
          itemRender: PlaceRewardRender,
          repeatX: 1,
        }),
        box(
          'Extra',
          { left: 22, right: 22, bottom: 24, height: 84 },
          heading('ExtraTitle', { left: 4, top: 0 }),
          view('ExtraList', HItemListRender4, { left: 4, top: 38 }),
        ),
        softText('Note', { centerX: 0, bottom: 22 }),
      ),
    ),
  ),
) {
  static Show = (rewards: PlaceRewards | TabbedRewards) => PlaceRewardsPopup.open(rewards);
  declare Data: PlaceRewards | TabbedRewards;

  override initEvent(): void {
    this.TabBar.selectHandler = () => this.draw();
  }

  override commitData(): void {
    showTitle(this.Title, this.Data.title);
    // The key `tabs` tells the two shapes of data apart, here and in `draw`.
    const names = 'tabs' in this.Data ? this.Data.tabs.map(({ name }) => name) : [];
    this.TabBar.visible = names.length > 0;
    // Names are matched by index: with two of them, items 0 and 1 show and item 2 is emptied and
    // hidden.
    this.TabBar.items.forEach((item, index) => {
      item.label = names[index] ?? '';
      item.visible = index < names.length;
    });
    // Comes last, since `draw` reads `selectedIndex`. It is also needed without tabs, when the bar
    // is hidden, because nothing else here leads to `draw`.
    this.TabBar.select(0);
  }

  protected draw(): void {
    const { Data } = this;
    const { rows, extra, note = '' } = 'tabs' in Data ? Data.tabs[this.TabBar.selectedIndex]! : Data;
    this.Note.text = note;
    const below = note ? NOTE : 0;
    this.RewardList.top = TOP + ('tabs' in Data ? TABS : 0);
    // The pitch includes the gap: 56 + 4 = 60 for a row.
    const height = fillRows(this.RewardList, rows, { pitch: HEIGHT + GAP, most: MOST });
    ControlsHelper.startListAnimation(this.RewardList, 1);
    this.Extra.visible = extra !== undefined;
    // A note lifts this from 24 to 56, which leaves the lower edge to the note.
    this.Extra.bottom = 24 + below;
    this.ExtraTitle.text = extra?.title ?? '';
    this.ExtraList.setData(undefined, extra?.rewards, 528, 40);
    // Below the list go 124 with an extra (its 84, the 24 under it and 16 between) or 26 without.
    // Tabs and a note but no extra give 150 + height + 26 + 32.
    this.Box.height = this.RewardList.top + height + (extra ? 124 : 26) + below;
  }
}
