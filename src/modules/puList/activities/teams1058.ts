/*
 * Shows teams of heroes, each as a row with its rewards and a strip of hero cells that are bright
 * or dull by ownership. Claiming takes two steps: the button of a row fires the team upwards, the
 * page shows its rewards in a popup, and only a confirmed popup sends the request. The team object
 * is passed along the whole way, so that the entry in Data can be marked as claimed in the end.
 */
import { showClaimButton } from '#controls/claims';
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import {
  claimButton,
  colors,
  ground,
  heading,
  inkText,
  kit,
  qualityColor,
  qualitySkin,
  starRow,
} from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { RewardDisplayPopup } from '#controls/rewards/RewardDisplayPopup';
import { puList } from '#data/addresses/puList';
import { ClaimState } from '#data/ClaimState';
import type { AccRecomHeroValue, AccRecomTeamValue } from '#data/messages/modules/puList';
import { box, image, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { byClaim } from '#helpers/order';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { activityLayout, activityPage } from '../activityPage';

/**
 * Shared by the cell, the height of the strip and the fitting of the name. Five cells with gaps of
 * 7 take 558 of the 560 that a row 584 wide leaves between its margins, so a wider cell would no
 * longer let five fit.
 */
const HERO = { width: 106, height: 74 } as const;

/** A hero of a team, bright once the player owns him. */
class MultipleHeroItemRender extends viewOf(
  box(
    'MultipleHeroItemRender',
    HERO,
    image('Select', { left: 0, right: 0, top: 0, bottom: 0 }),
    inkText('Name', {
      left: 4,
      right: 4,
      top: 10,
      height: 32,
      align: 'center',
      valign: 'middle',
      bold: true,
    }),
    starRow(15, { centerX: 0, top: 47, gap: -2 }),
  ),
) {
  declare Data: AccRecomHeroValue;

  override commitData(): void {
    const { heroId, state } = this.Data;
    // A hero without a row in the table gets an empty name, quality 1 and no stars instead of
    // breaking the whole strip.
    const { name = '', hero_quality = 1, hero_star = 0 } = DataManager.getJsonItem('JsonHero', heroId) ?? {};
    const isOwned = state > 0;
    this.Name.text = name;
    this.Name.color = isOwned ? qualityColor(hero_quality, 'ink') : colors.ink.soft;
    // Comes after the text is set, as the fit depends on it. The 94 allowed here stay 4 below the
    // 98 that the label has between its insets.
    fit(this.Name, HERO.width - 12, [24, 18]);
    this.Select.skin = isOwned ? qualitySkin('item_bg', hero_quality) : kit('slot');
    HeroHelper.SetHeroStarQualif(hero_star, this, 'star', 'StarBox', isOwned);
  }
}

/** A team with what it brings; "claim" is fired with it. */
class MultipleHeroRender extends viewOf(
  box(
    'MultipleHeroRender',
    { width: 584, height: 140 },
    ground('row'),
    heading('Htext1', { left: 16, top: 14 }),
    view('Rewards', HItemListRender4, { left: 150, top: 8 }),
    claimButton('BuyDesc', '领取', { right: 12, top: 6, width: 104, height: 46 }),
    list('heroList', {
      left: 12,
      right: 12,
      top: 56,
      height: HERO.height,
      gapX: 7,
      itemRender: MultipleHeroItemRender,
      repeatY: 1,
      vertical: false,
    }),
  ),
) {
  declare Data: AccRecomTeamValue;

  override initEvent(): void {
    // Data is read at the tap and not when the listener is added, so a cell that was given another
    // team fires the current one.
    this.BuyDesc.addEventListener('click', this, () => this.dispatchEvent('claim', [this.Data]));
  }

  override commitData(): void {
    const { name = '', state, rewards, heros } = this.Data;
    this.Htext1.text = name;
    // Starting at 16, the name ends at 142 at the latest, 8 before the rewards begin.
    fit(this.Htext1, 126, [24, 18]);
    this.Rewards.setData(undefined, rewards, 300, 40);
    // An incomplete team shows no button at all, so the popup can't be reached from its row.
    this.BuyDesc.visible = state > ClaimState.open;
    showClaimButton(this.BuyDesc, { state });
    this.heroList.array = heros;
  }
}

/** Teams of heroes that belong together, each with a reward for who has them all. */
export default class MultipleHeroView extends activityPage(
  puList.accMultipleHero,
  viewOf(
    activityLayout(
      'MultipleHeroView',
      list('MuList', {
        left: 2,
        right: 2,
        top: 0,
        bottom: 0,
        itemRender: MultipleHeroRender,
        repeatX: 1,
        gapY: 8,
      }),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.MuList, 'claim', this, this.look);
  }

  override commitData(): void {
    showRows(this.MuList, byClaim(this.Data.values));
  }

  protected look(team: AccRecomTeamValue): void {
    RewardDisplayPopup.Show({
      title: text('puList_tjzr'),
      state: team.state,
      rewards: team.rewards ?? '',
      captions: [text('puList_wdc'), text('puList_lq'), text('puList_ylq')],
      // Closing the popup without claiming leaves the team as it was.
      closed: (claims) => claims && this.receive(team),
    });
  }

  protected receive(team: AccRecomTeamValue): void {
    // The whole team is claimed by its id, with 0 sent in the place of a hero.
    this.claim(
      puList.accRecomTeamGet,
      { id: team.id, heroId: 0 },
      { title: 'puList_zrjl', change: () => (team.state = ClaimState.claimed) },
    );
  }
}
