import { askingPage } from '#controls/askingPage';
import { kit, paperText, softText } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { hearCells, showRows } from '#controls/lists';
import { union } from '#data/addresses/union';
import { GuildChange } from '#data/guild';
import type { FamilyApplyValue } from '#data/messages/modules/union';
import { caption, checkBox, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { Application, UnionListRender } from './UnionListRender';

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
        ...{ left: 2, right: 2, top: 56, bottom: 0 },
        ...{ itemRender: UnionListRender, repeatX: 1, gapY: 8 },
      }),
      softText('NoText', { fontSize: 24, centerX: 0, centerY: 0 }),
    ),
  ),
) {
  override initEvent(): void {
    hearCells(this.UnionList, 'apply', this, this.apply);
    this.BtnNoMax.addEventListener('change', this, this.commitData);
    this.hear(GlobalModel.instance, 'GunionApplyEvent', this.reopen);
    this.hear(
      GlobalModel.instance,
      'unionPushEvent',
      ({ type, familyId }) => type === GuildChange.refused && this.reopen(familyId),
    );
  }

  override commitData(): void {
    const all = this.Data.values.toSorted((one, other) => one.family!.level - other.family!.level);
    const shown = all.filter(({ family }) => !this.BtnNoMax.selected || family!.num < family!.max);
    showRows(this.UnionList, shown);
    const none = this.BtnNoMax.selected ? 'union_zwlm' : 'union_zwlmcj';
    this.NoText.text = shown.length ? '' : text(none);
  }

  protected apply(row: FamilyApplyValue): void {
    const seconds = secondsLeft(this.Data, this.Data.time);
    if (seconds > 0)
      return void LabelAlert.Show(text('union_tuichugonghui', StringHelper.formatTime8(seconds)));
    GlobalModel.instance.doApply(row.family!.id, row.state);
    this.#set(row, row.state === Application.apply ? Application.withdraw : Application.apply);
  }

  /** An application was refused, by the server or by the guild. */
  protected reopen(guild: number): void {
    const row = this.Data.values.find(({ family }) => family?.id === guild);
    if (row) this.#set(row, Application.apply);
  }

  #set(row: FamilyApplyValue, state: number): void {
    row.state = state;
    this.UnionList.refresh();
  }
}
