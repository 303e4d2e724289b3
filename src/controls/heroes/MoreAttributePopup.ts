/*
 * Shows four rates of one hero and a list of attribute bonuses, all read from
 * GlobalModel.instance.heroAttribute. The popup's own data is just the hero's pid, by which
 * commitData finds the hero in that answer. It then fills the four labels, splits the bonus text
 * into one record for each cell and fits the height of the paper to the list. The event
 * getHeroAttSuccess makes it draw again with a newer answer.
 */
import { box, caption, dialog, each, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributeOf, attributeText } from '#helpers/attributes';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { fit } from '../items/itemCell';
import { dialogPaper, ground, heading, softText } from '../kit';
import { fillRows } from '../lists';
import { popup } from '../Popup';

/**
 * The pitch counts from the top of one row to the top of the next: cells are 36 high, so the list
 * leaves a gap of 40 - 36 = 4. Whoever changes the height of the cells has to change that 36 too.
 */
const rows = { pitch: 40, most: 8 };
/**
 * Where the list begins. The lower rate boxes end at 150 + 50 = 200, which leaves 22 between.
 */
const ABOVE = 222;
const BELOW = 34;

/** In hundredths of a percent. */
const rates = [
  ['Attribute1', 'common_hitlabel', 'hitRate'],
  ['Attribute2', 'common_dodgelabel', 'dodgeRate'],
  ['Attribute3', 'common_critlabel', 'critRate'],
  ['Attribute4', 'common_recritlabel', 'resistcritRate'],
] as const;

/** "暴击：+2.5%"; its record is "attribute,value". */
class MoreAttributeListRender extends viewOf(
  dialog('MoreAttributeListRender', { width: 170, height: 36 }, softText('Info', { centerX: 0, centerY: 0 })),
) {
  declare Data: string;

  /**
   * The record "13,3025" gives id 13 and value 3025. A missing part becomes an empty text, and an
   * attribute that isn't known leaves the cell blank.
   */
  override commitData(): void {
    const [id = '', value = ''] = this.Data.split(',');
    const attribute = attributeOf(id, value);
    this.Info.text = attribute
      ? attributeText(attribute, `：${ControlsHelper.judgeDisplay(Number(id))}`)
      : '';
    fit(this.Info, this.width, [20, 18]);
  }
}

/** How well a hero hits, dodges and strikes, and all that it has gained besides. */
export class MoreAttributePopup extends popup(
  viewOf(
    dialog(
      'MoreAttributePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('commom_moreattribute'), width: 600 },
        each([1, 2, 3, 4], (place) =>
          box(
            '',
            { x: place % 2 ? 40 : 306, y: place < 3 ? 94 : 150, width: 254, height: 50 },
            ground('row'),
            heading(`Attribute${place}`, { centerX: 0, centerY: 0, fontSize: 22 }),
          ),
        ),
        list('AttributeList', {
          itemRender: MoreAttributeListRender,
          left: 34,
          right: 34,
          top: ABOVE,
          repeatX: 3,
          gapX: 11,
          gapY: rows.pitch - 36,
        }),
      ),
    ),
  ),
  { opening: false, closing: false },
) {
  /** Shows what the server has told of this hero; whoever opens it has asked for that before. */
  static Show = (heroPid: number) => MoreAttributePopup.open(heroPid);
  /**
   * The pid of one particular hero, not the id of its kind.
   */
  declare Data: number;

  override initEvent(): void {
    this.hear(GlobalModel.instance, 'getHeroAttSuccess', this.invalidNow);
  }

  /**
   * Works without an answer too: no hero is found, the rates read 0% and the list is empty.
   */
  override commitData(): void {
    const { hero: heroes = [], attrAdd } = GlobalModel.instance.heroAttribute ?? {};
    const hero = heroes.find(({ heroValue }) => heroValue?.pid === this.Data)?.heroValue;
    // A rate of 1250 is shown as 12.5%.
    for (const [label, caption, rate] of rates)
      this[label].text = `${text(caption)}${(hero?.[rate] ?? 0) / 100}%`;
    // An empty text needs its own case, because splitting it would give one blank record instead
    // of none.
    const height = fillRows(this.AttributeList, attrAdd ? attrAdd.split('|') : [], rows);
    // A list 80 high makes the paper 222 + 80 + 34 = 336 high.
    this.Box.height = ABOVE + height + BELOW;
  }
}
