/*
 * Draws one guild of the ranking: place, name, level, president, server, power and the number of
 * members. Everything is set in commitData from one entry, and the row has no clicks of its own.
 */
import { ground, heading, numberText, softText } from '#controls/kit';
import { placeColor } from '#controls/rankCell';
import { serverName } from '#controls/serverName';
import type { FamilyRankValue } from '#data/messages/modules/unionJoin';
import { box } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';

/** A guild in the ranking. */
export class UnionRankingRender extends viewOf(
  box(
    'UnionRankingRender',
    { width: 584, height: 84 },
    ground('row'),
    heading('RankNum', { left: 0, width: 70, centerY: 0, align: 'center' }),
    heading('UnionName', { left: 76, top: 12 }),
    softText('UnionLevel', { left: 250, top: 15 }),
    softText('UnionHName', { left: 76, bottom: 12 }),
    softText('UnionServerName', { left: 290, bottom: 12 }),
    numberText('UnionBattle', { right: 18, top: 12 }),
    softText('UnionNum', { right: 18, bottom: 12 }),
  ),
) {
  declare Data: FamilyRankValue;

  override commitData(): void {
    const { rank, family } = this.Data;
    // An entry without a guild still gives a row, with an empty name, level 0 and 0/0 members. The
    // defaults cover undefined only, so a null would pass through them.
    const { name = '', presidentName, level = 0, num = 0, max = 0, battleNum, serverId = 0 } = family ?? {};
    this.RankNum.text = String(rank);
    // One colour serves both labels, so place and name stand out together.
    this.RankNum.color = this.UnionName.color = placeColor(rank);
    this.UnionName.text = name;
    this.UnionHName.text = text('union_hzmc', presidentName);
    this.UnionLevel.text = text('union_dsj', level);
    this.UnionNum.text = `${text('union_rs')}${num}/${max}`;
    // Converted to a number before it is formatted, with a missing power counting as 0.
    this.UnionBattle.text = StringHelper.formatNumber7(Number(battleNum ?? 0));
    this.UnionServerName.text = serverName(serverId);
  }
}
