import type { FormationPropertyData } from '#data/popupRecords';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { backdrop, closeHint, mainButton, numberText, plainFrame } from '../kit';
import { popup } from '../Popup';
import { FormationPropertyRender } from '../rows/attributeRows';

const ROW = 40;
const MOST_IN_VIEW = 14;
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
      backdrop('BoxClose'),
      box(
        'PropertyBox',
        { width: 560, centerX: 0, centerY: 0, tappable: true },
        plainFrame('阵法属性', 266),
        list('DescList', { itemRender: FormationPropertyRender, centerX: 0, top: ABOVE, width: 472 }),
        numberText('Desc', { centerX: 0, bottom: 108, fontSize: 20 }),
        mainButton('BtnClose', '知道了', { centerX: 0, bottom: 30 }),
        closeHint('CloseDesc'),
      ),
    ),
  ),
  { life: 'kept', opening: false, closing: false, closedBy: ['BoxClose', 'BtnClose'] },
) {
  static Show = (title: string, note: string, rows: readonly FormationPropertyData[]) =>
    FormationPropertyPopup.open({ title, note, rows });
  declare Data: Attributes;

  override initUI(): void {
    this.BtnClose.label = DataManager.GetLanguage('formation_newzdl');
    this.CloseDesc.text = DataManager.GetLanguage('common_clickclose');
  }

  override commitData(): void {
    const { title, note, rows } = this.Data;
    this.Title.text = title;
    this.Title.parent!.width = Math.max(164, this.Title.textWidth + 96);
    this.Desc.text = note;
    this.DescList.height = ROW * Math.min(rows.length, MOST_IN_VIEW);
    this.DescList.array = rows;
    this.DescList.scrollTo(0);
    this.PropertyBox.height = ABOVE + this.DescList.height + (note ? 156 : 112);
  }
}
