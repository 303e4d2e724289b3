/*
 * Lists attribute lines with an optional note below them, on paper whose height follows both. Show
 * packs its three arguments into one object, since a popup takes a single value as its Data.
 * commitData then sets title and note, fills the list and builds the height of the paper on what
 * fillRows returns.
 */
import type { FormationPropertyData } from '#data/popupRecords';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { dialogPaper, mainButton, numberText } from '../kit';
import { fillRows } from '../lists';
import { popup } from '../Popup';
import { FormationPropertyRender } from '../rows/attributeRows';
import { showTitle } from '../titles';

const lines = { pitch: 40, most: 14 };
const ABOVE = 96;

interface Attributes {
  title: string;
  note: string;
  rows: readonly FormationPropertyData[];
}

/** The attributes of a set; those that are reached stand out. */
export class FormationPropertyPopup extends popup(
  viewOf(
    dialog(
      'FormationPropertyPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'PropertyBox',
        { title: '阵法属性', close: 'BoxClose', width: 560 },
        list('DescList', { itemRender: FormationPropertyRender, centerX: 0, top: ABOVE, width: 472 }),
        numberText('Desc', { centerX: 0, bottom: 108, fontSize: 20 }),
        mainButton('BtnClose', caption('formation_newzdl'), { centerX: 0, bottom: 30 }),
      ),
    ),
  ),
  { life: 'kept', opening: false, closing: false, closedBy: ['BoxClose', 'BtnClose'] },
) {
  static Show = (title: string, note: string, rows: readonly FormationPropertyData[]) =>
    FormationPropertyPopup.open({ title, note, rows });
  declare Data: Attributes;

  override commitData(): void {
    const { title, note, rows } = this.Data;
    showTitle(this.Title, title);
    this.Desc.text = note;
    // Without a note the foot shrinks from 156 to 112. If fillRows returns 120, the paper is 96 +
    // 120 + 156 = 372 high with a note and 328 without one.
    this.PropertyBox.height = ABOVE + fillRows(this.DescList, rows, lines) + (note ? 156 : 112);
  }
}
