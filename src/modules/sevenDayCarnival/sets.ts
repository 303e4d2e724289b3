/*
 * Builds the pages of the two reward sets of a day. A set holds either achievements or exchanges,
 * and the kind in the reply picks the row that draws its entries. Each row gets the entry together
 * with the number of its set, because the claim type that is sent depends on the set and not on
 * the kind. A granted achievement is marked in the model, while a granted exchange makes the
 * controller ask for the day again.
 */
import { claimRow, showClaim } from '#controls/claims';
import { HItemListRender } from '#controls/items/strips';
import { brushText, colors, ground, mainButton, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { ClaimState } from '#data/ClaimState';
import type { TableRow } from '#data/content';
import type { AccSevenCarnivalValue } from '#data/messages/modules/sevenDayCarnival';
import { box, list, view } from '#engine/layout';
import { type View, viewOf, type ViewClass } from '#engine/View';
import { ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { achievementsOf, carnival } from './day';
import { AREA } from './gifts';
import { ClaimType, SetKind } from './SevenDayModel';

/** An entry of a reward set, and in which of the two it stands. */
interface SetEntry {
  entry: AccSevenCarnivalValue;
  set: 1 | 2;
  /** What an achievement asks for. */
  goal?: TableRow<'JsonAchievement'> | undefined;
}

/**
 * Set 1 is sent as claim type 3 and set 2 as type 4, whether the entry is an achievement or an
 * exchange.
 */
const claim = ({ entry, set }: SetEntry): void =>
  carnival()?.doAccSevenCarnivalGet(set === 1 ? ClaimType.set1 : ClaimType.set2, entry.id);

/** An achievement and its reward. */
class AchiList extends viewOf(
  box('AchiList', { width: 584, height: 100 }, claimRow({ title: 'titl', rewards: 'hItem', claim: 'buy' })),
) {
  declare Data: SetEntry;
  declare dataSource: SetEntry;

  override initEvent(): void {
    this.buy.addEventListener('click', this, () => {
      // Data is read at the click, so a row that has been given another entry claims that one.
      if (this.Data.entry.state === ClaimState.claimable) claim(this.Data);
    });
  }

  override commitData(): void {
    // The goal may be missing, in which case the title and the rewards stay empty.
    const { entry, goal } = this.Data;
    this.Progress.text = '';
    showClaim(
      { Title: this.titl, Rewards: this.hItem, BtnClaim: this.buy },
      {
        title: goal
          ? StringHelper.stringFormat(StringHelper.unicodeDecode(goal.desc), [goal.reach_times])
          : '',
        rewards: goal?.reach_ac_rewards ?? '',
        state: entry.state,
        captions: [text('sevenDayCa_wdc'), text('sevenDayCa_lq'), text('sevenDayCa_ylq')],
      },
    );
  }
}

/** Things that are given for others. */
class AchiList1 extends viewOf(
  box(
    'AchiList1',
    { width: 584, height: 126 },
    ground('row'),
    view('hItem1', HItemListRender, { x: 16, y: 12 }),
    brushText('', { text: '换', color: colors.paper.soft, x: 244, top: 44 }),
    view('hItem2', HItemListRender, { x: 300, y: 12 }),
    mainButton('buy', '兑换', { right: 14, top: 20, width: 124 }),
    softText('Left', { right: 14, width: 124, align: 'center', top: 88 }),
  ),
) {
  declare Data: SetEntry;
  declare dataSource: SetEntry;

  override initEvent(): void {
    this.buy.addEventListener('click', this, this.onBuy);
  }

  /**
   * Looked up at each use, so it follows the entry that the row holds at that moment.
   */
  get #row() {
    return DataManager.getJsonItem('JsonSevenExchange', this.Data.entry.id);
  }

  override commitData(): void {
    this.hItem1.setData(undefined, this.#row?.price, 220, 104);
    this.hItem2.setData(undefined, this.#row?.sell_rewards, 120, 104);
    // Only a claimed exchange is blocked here; whether the price can be paid is checked at the
    // click, where the player can be told.
    this.buy.disabled = this.Data.entry.state === ClaimState.claimed;
    // The model doesn't count an exchange down itself; the number changes with the reply to the
    // request that follows.
    this.Left.text = text('sevenDayCa_left', this.Data.entry.value);
  }

  protected onBuy(): void {
    const price = ResourceHelper.itemStrToValueS(this.#row?.price) ?? [];
    // Every part of the price has to be owned in full: with 10 and 5 asked for, owning 10 and 4
    // only shows the message. A price without parts counts as paid.
    if (price.every((value) => ownedOf(value) >= value.num)) claim(this.Data);
    else LabelAlert.Show(text('sevenDayCa_djbz'));
  }
}

/** Shows a reward set, whose entries are of one kind. */
const rewardSet = (set: 1 | 2): ViewClass =>
  class extends viewOf(
    box(`AchievementRender${set}`, AREA, list('acList', { left: 0, right: 0, top: 0, bottom: 0, gapY: 8 })),
  ) {
    override commitData(): void {
      const { type1, type2, achi1Values, achi2Values } = carnival()?.sevenCarni ?? {};
      // Before there is a reply the kind is undefined and the entries are empty, which gives an
      // empty list.
      const [kind, entries = []] = set === 1 ? [type1, achi1Values] : [type2, achi2Values];
      const known = achievementsOf(set);
      const isAchievements = kind === SetKind.achievements;
      this.acList.repeatX = 1;
      // Chosen before the entries are handed over, so that they are drawn by the row made for
      // their kind.
      this.acList.itemRender = (isAchievements ? AchiList : AchiList1) as ViewClass<View>;
      // Achievements that the table doesn't know for this day are left out, as they would have no
      // title. Exchanges are all kept, since their row finds its own data.
      this.acList.array = entries
        .filter(({ id }) => !isAchievements || known.has(id))
        .map((entry): SetEntry => ({ entry, set, goal: known.get(entry.id) }));
    }
  };

/**
 * The set is fixed when the class is made, so the view needs one class for each of the two tabs.
 */
export const AchievementRender = rewardSet(1);
export const AchievementRender1 = rewardSet(2);
