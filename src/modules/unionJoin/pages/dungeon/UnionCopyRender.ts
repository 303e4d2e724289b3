import { fit } from '#controls/items/itemCell';
import { colors, inkText, kit, outline, qualityColor, qualitySkin } from '#controls/kit';
import type { TableRow } from '#data/content';
import { dialog, image, label } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';

/** A floor of the dungeon. The last cell of the list has none: more may come. */
export interface FloorCell {
  row?: TableRow<'JsonFamilyBOSS'>;
  isShown: boolean;
  state: 'open' | 'beaten' | 'closed';
}

const WIDTH = 140;

export class UnionCopyRender extends viewOf(
  dialog(
    'UnionCopyRender',
    { width: WIDTH, height: 70 },
    image('Select', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('Selectsd', { skin: kit('select'), left: 0, right: 0, top: 0, bottom: 0 }),
    label('Name', { centerX: 0, top: 9, bold: true, ...outline(4) }),
    inkText('Istg', { centerX: 0, bottom: 8, fontSize: 18, ...outline(3) }),
  ),
) {
  declare Data: FloorCell;

  override commitData(): void {
    const { row, isShown, state } = this.Data;
    const quality = row?.boss_quality ?? 1;
    this.Select.skin = qualitySkin('item_bg', quality);
    this.Selectsd.visible = isShown;
    this.Name.text = row ? text('union_scdjzmz', row.id, row.name) : text('union_jqqd');
    this.Name.color = qualityColor(quality, 'ink');
    fit(this.Name, WIDTH - 16, [22, 16]);
    this.Istg.text = row ? this.#said(row.hero_level) : '';
    this.Istg.color = colors.ink[state === 'beaten' ? 'bad' : 'text'];
    this.Select.alpha = state === 'closed' ? 0.6 : 1;
  }

  #said(level: number): string {
    const { state } = this.Data;
    return `Lv.${level}${state === 'open' ? '' : ` ${text(state === 'beaten' ? 'union_yjs' : 'union_wkf')}`}`;
  }
}
