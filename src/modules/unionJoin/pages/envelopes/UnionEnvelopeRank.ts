/*
 * Lists the givers of envelopes in the order in which the server sends them. The reply to
 * familyRedGiftRankInfo goes through commitData into the list, whose cells are built by the shared
 * rankCell. Picking a row opens the line-up of its role.
 */
import { askingPage } from '#controls/askingPage';
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { softText } from '#controls/kit';
import { onPick, showRows } from '#controls/lists';
import { rankCell } from '#controls/rankCell';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyRedGiftRankValue } from '#data/messages/modules/unionJoin';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';

/**
 * Maps a row to the parts of the shared rank cell: redNum goes into the text for `from`, redMoney
 * into the one for `score`. A row without a role keeps its place and shows an empty name.
 */
const UnionEnvelopeRankRender = rankCell(
  'UnionEnvelopeRankRender',
  ({ rank, redMoney, redNum, role }: FamilyRedGiftRankValue) => ({
    place: rank,
    name: role?.nickname ?? '',
    from: text('union_scrffhbsl', redNum),
    score: text('union_scrffhbzjz', redMoney),
  }),
  84,
);

/** Who has given the most. A tap shows the line-up. */
export class UnionEnvelopeRank extends askingPage(
  unionJoin.familyRedGiftRankInfo,
  viewOf(
    dialog(
      'UnionEnvelopeRank',
      { left: 0, right: 0, top: 0, bottom: 0 },
      list('RedList', {
        left: 2,
        right: 2,
        top: 0,
        bottom: 0,
        itemRender: UnionEnvelopeRankRender,
        repeatX: 1,
        gapY: 8,
      }),
      softText('None', {
        text: caption('union_zanwushj'),
        centerX: 0,
        centerY: 0,
        fontSize: 24,
        visible: false,
      }),
    ),
  ),
) {
  override initEvent(): void {
    // A row without a role is passed over, since there is no id to show a line-up for.
    onPick(this.RedList, this, ({ role }) => role && LineupPreView.Show(role.id, role.nickname));
  }

  override commitData(): void {
    showRows(this.RedList, this.Data.values);
    // Starts hidden, so it appears only once a reply has come without rows, and it goes again when
    // a later one has some.
    this.None.visible = this.Data.values.length === 0;
  }
}
