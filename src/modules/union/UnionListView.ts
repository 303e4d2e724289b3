/*
 * Asks the server for the guilds and lists them, without the full ones if the box is ticked. The
 * answer is kept in the model and as the page's Data; ticking the box only draws that again and
 * asks for nothing.
 */
import { askingPage } from '#controls/askingPage';
import { kit, paperText, softText } from '#controls/kit';
import { showRows } from '#controls/lists';
import { union } from '#data/addresses/union';
import type { FamilyInfoResponse } from '#data/messages/modules/union';
import { caption, checkBox, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { arrived } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { letApply, lowestFirst } from './applying';
import { UnionListRender } from './UnionListRender';
import type { UnionModel } from './UnionModel';

/** All guilds, the lowest level first. */
export class UnionListView extends askingPage(
  union.unionInfoReq,
  viewOf(
    dialog(
      'UnionListView',
      { left: 0, right: 0, top: 0, bottom: 0 },
      checkBox('BtnNoMax', { skin: kit('check'), left: 4, top: 0, width: 48, height: 48 }),
      paperText('Name', { text: caption('union_kswmrlm'), left: 62, top: 12 }),
      list('UnionList', {
        left: 2,
        right: 2,
        top: 56,
        bottom: 0,
        itemRender: UnionListRender,
        repeatX: 1,
        gapY: 8,
      }),
      softText('NoText', { fontSize: 24, centerX: 0, centerY: 0 }),
    ),
  ),
) {
  declare model: UnionModel;

  override initEvent(): void {
    letApply(this, this.UnionList);
    this.BtnNoMax.addEventListener('change', this, this.commitData);
  }

  override take(info: FamilyInfoResponse): void {
    arrived(info);
    // Stored before super.take goes on, so whatever that sets off finds the new answer in the
    // model.
    this.model.isUnionInfo = info;
    super.take(info);
  }

  override commitData(): void {
    const all = lowestFirst(this.Data.values);
    // With the box ticked, a guild with 29 of 30 members stays and one with 30 of 30 is dropped.
    const shown = all.filter(({ family }) => !this.BtnNoMax.selected || family!.num < family!.max);
    showRows(this.UnionList, shown);
    // An empty list has two causes, each with its own text: the filter is on, or there are no
    // guilds at all.
    const none = this.BtnNoMax.selected ? 'union_zwlm' : 'union_zwlmcj';
    this.NoText.text = shown.length ? '' : text(none);
  }
}
