/*
 * Shows the guilds in a list, the leading ones on a podium above it, and the player's own guild in
 * a bar at the bottom. askingPage is given the request and the layout, and commitData spreads the
 * one answer over the three parts. The bar takes its place from the list of values, but its name,
 * president and power from the separate record of the own guild.
 */
import { askingPage } from '#controls/askingPage';
import { fit } from '#controls/items/itemCell';
import { backButton, ground, heading, numberText, softText } from '#controls/kit';
import { showRows } from '#controls/lists';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyRankValue } from '#data/messages/modules/unionJoin';
import { box, caption, dialog, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { Podium } from '../../Podium';
import { UnionRankingRender } from './UnionRankingRender';

/** The guilds by their power. */
export default class UnionRankingPopup extends askingPage(
  unionJoin.unionJoinRankInfoReq,
  viewOf(
    dialog(
      'UnionRankingPopup',
      { left: 0, right: 0, top: 0, bottom: 0 },
      view('Podium', Podium, { left: 0, top: 10 }),
      backButton({ right: 0, top: 0 }),
      list('MiList', {
        left: 2,
        right: 2,
        top: 180,
        bottom: 64,
        itemRender: UnionRankingRender,
        repeatX: 1,
        gapY: 8,
      }),
      box(
        '',
        { left: 0, right: 0, bottom: 0, height: 54 },
        ground('row_selected'),
        softText('MiTixt', { text: caption('union_scwdpm'), left: 18, centerY: 0 }),
        numberText('MiRanking', { left: 104, centerY: 0 }),
        heading('MiUName', { left: 150, centerY: 0 }),
        softText('MiName', { left: 300, centerY: 0 }),
        numberText('MiBatt', { right: 18, centerY: 0 }),
      ),
    ),
  ),
) {
  override commitData(): void {
    const { mine, values } = this.Data;
    showRows(this.MiList, values);
    // Takes the first three in the order in which they came, without sorting. With fewer than
    // three guilds the podium gets fewer seats.
    this.Podium.Data = values.slice(0, 3).map(seatOf);
    // The place is looked up by guild id, because it is read from the ranking's entry and not from
    // the own record. A guild that is not among the values shows 0.
    const own = values.find(({ family }) => family?.id === mine?.id);
    this.MiRanking.text = String(own?.rank ?? 0);
    this.MiUName.text = mine?.name ?? '';
    fit(this.MiUName, 140, [24, 18]);
    this.MiName.text = text('union_hzmc', mine?.presidentName);
    fit(this.MiName, 180, [20, 16]);
    this.MiBatt.text = StringHelper.formatNumber7(Number(mine?.battleNum ?? 0));
  }
}

/**
 * Gives a guild's seat to its president, and takes the whole entry along as shown. It may stand
 * below the class because it is first called in commitData, after the module has been evaluated.
 */
const seatOf = (shown: FamilyRankValue) => ({
  id: shown.family?.presidentId ?? 0,
  nickname: shown.family?.presidentName ?? '',
  shown,
});
