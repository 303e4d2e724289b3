/*
 * Shows the player's books shelf by shelf, with the provisions at hand and the attributes that the
 * books add up to. Choosing a tab asks the city model for that shelf and redraws at once; the
 * answer comes back as an event and redraws again. All that is drawn comes from the model's
 * collegeInfo and the user values, so the popup keeps no copy of its own. The steps and
 * breakthroughs are sent by the list's items, whose answers are heard here.
 */
import { dialogPaper, ground, heading, kit, numberText, paperText, softText } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { box, button, caption, dialog, each, list, tab } from '#engine/layout';
import { viewOf } from '#engine/View';
import { writeAttributes } from '#helpers/attributes';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { cityModel } from '../CityModel';
import { CityBookItemRender } from './CityBookItemRender';

/**
 * The order counts: the place of a name, plus 1, is the number the server is asked for, so 盾防战术 at
 * index 2 is shelf 3.
 */
const shelves = ['进攻战术', '耐力训练', '盾防战术', '法防战术', '兵法残卷', '绝世兵法'] as const;

/** The player's books of tactics on six shelves, and what all of them give together. */
export class CityCollegePopup extends popup(
  viewOf(
    dialog(
      'CityCollegePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('city_college'), width: 612, height: 790 },
        numberText('Resources', { x: 26, top: 80 }),
        tab(
          'TabBar',
          { x: 18, top: 122 },
          ...shelves.map((shelf, index) =>
            button(`item${index}` as string, {
              skin: kit('chip'),
              label: shelf,
              labelSize: 22,
              labelSelectedColor: '#fff3d6',
              y: index * 72,
              width: 126,
              height: 64,
            }),
          ),
        ),
        list('BookList', {
          x: 154,
          top: 122,
          width: 440,
          height: 450,
          gapY: 8,
          repeatX: 1,
          itemRender: CityBookItemRender,
        }),
        softText('NoneBook', { x: 154, width: 440, top: 320, align: 'center', fontSize: 22 }),
        box(
          '',
          { left: 18, right: 18, top: 584, height: 130 },
          ground('row'),
          heading('AllAdd', { centerX: 0, top: 10 }),
          each([1, 2, 3, 4], (place) =>
            paperText(`Attribute${place}`, {
              x: 60 + ((place - 1) % 2) * 270,
              top: 48 + Math.floor((place - 1) / 2) * 34,
            }),
          ),
        ),
        softText('Tips', { text: caption('city_collegetips'), centerX: 0, bottom: 28 }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show = (data?: unknown) => CityCollegePopup.open(data);

  override initEvent(): void {
    this.TabBar.selectHandler = (tab) => this.onSelectTabbar(tab);
    this.addEventListener('added', this, this.start);
    // The question is repeated for the tab that is selected at that moment, not for the one the
    // popup was opened with.
    keepAsking(this, () => this.onSelectTabbar(this.TabBar.selectedIndex));
    const model = cityModel();
    // The tabs and the start are already connected here; without a model only the listening for
    // answers is left out.
    if (!model) return;
    this.hear(model, 'getCollegeInfoSuccess', this.invalidNow);
    this.hear(model, 'getCollegeInfoUpgradeSuccess', this.invalidNow);
    // Provisions can change outside the college, and both the total above and the colours of the
    // prices depend on them.
    this.hear(GlobalModel.instance, 'UpdatePushResources', this.invalidNow);
  }

  /**
   * The popup is kept between openings, so each time it is added the list and the tab have to be
   * set back to the beginning.
   */
  protected start(): void {
    this.BookList.scrollTo(0);
    this.TabBar.show(0);
  }

  protected onSelectTabbar(tab: number): void {
    cityModel()?.doGetCollegeInfo(tab + 1);
    // Until the answer is in, this draws what the model still holds.
    this.commitData();
  }

  override commitData(): void {
    const info = cityModel()?.collegeInfo;
    this.Resources.text = `${text('city_food')}：${StringHelper.formatNumber7(Number(DataManager.userValue.morale))}`;
    this.BookList.array = info?.tacticsInfo ?? [];
    // Only an answer with an empty list brings the note. While nothing has arrived the length is
    // undefined, so an unanswered question doesn't look like an empty shelf.
    this.NoneBook.text = info?.tacticsInfo.length === 0 ? text('city_nonebook') : '';
    this.AllAdd.text = info?.attrAll ? text('city_alladd') : '';
    // There are four labels, Attribute1 to Attribute4, and the range given here has to match those
    // laid out above.
    writeAttributes(numbered<CityCollegePopup, 'Attribute'>(this, 'Attribute', 1, 4), info?.attrAll);
  }
}
