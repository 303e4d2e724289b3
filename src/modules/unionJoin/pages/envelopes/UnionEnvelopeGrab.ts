/*
 * Shows the guild's envelopes in three columns and takes a share when an open one is tapped. The
 * page asks with unionRobRedGiftInfoReq, commitData fills the list from the reply, and a cell's
 * "open" event comes back to the method open. The cell fires that event whatever the state of its
 * envelope, so it is decided here whether the tap claims a share or shows the contents.
 */
import { askingPage } from '#controls/askingPage';
import { softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyRobRedGiftInfoValue } from '#data/messages/modules/unionJoin';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { signed } from '#managers/global/signed';
import { OPEN, UnionEnvelopeGrabRender } from './UnionEnvelopeGrabRender';
import { UnionEnvelopeinfoPopup } from './UnionEnvelopeinfoPopup';

/** The envelopes that members have given, each with a share for whoever comes first. */
export class UnionEnvelopeGrab extends askingPage(
  unionJoin.unionRobRedGiftInfoReq,
  viewOf(
    dialog(
      'UnionEnvelopeGrab',
      { left: 0, right: 0, top: 0, bottom: 0 },
      list('RedList', {
        left: 45,
        right: 45,
        top: 0,
        bottom: 0,
        itemRender: UnionEnvelopeGrabRender,
        repeatX: 3,
        gapX: 36,
        gapY: 18,
      }),
      softText('RedText', { text: caption('union_scrdqmyhb'), centerX: 0, centerY: 0, fontSize: 24 }),
    ),
  ),
) {
  override initEvent(): void {
    // Hidden until there is data, so that the text for an empty list does not show while the reply
    // is on its way.
    this.RedText.visible = false;
    hearCells(this.RedList, 'open', this, this.open);
  }

  override commitData(): void {
    showRows(this.RedList, this.Data.values);
    this.RedText.visible = this.Data.values.length === 0;
  }

  protected open({ redPid, state }: FamilyRobRedGiftInfoValue): void {
    // An envelope in any state but OPEN has nothing to claim here, so the tap shows who has taken
    // from it instead.
    if (state !== OPEN) return void UnionEnvelopeinfoPopup.open({ model: this.model, redPid });
    // The token is derived from the same redPid that is sent beside it, so the two have to be
    // changed together.
    const request = { redPid, token: signed(redPid) };
    this.act(unionJoin.unionRobRedGiftReq, request, { rewards: ['union_scrhbjl', 'union_scrgxnhdyxjl'] });
  }
}
