/*
 * Shows a list of titles on the left and the details of the chosen one on the right. The choice
 * lives in the selected flags of the records in #titles, which the list cells read too; what the
 * player has activated and wears comes from GlobalModel.playerTitle. On opening both are reset and
 * the server is asked; its playerTitleSuccessEvent leads to onTitles, which chooses the worn
 * title. Using a title goes through the same event, so the view changes when the answer arrives
 * and not at the click.
 */
import { PlayerTitleTabData } from '#data/popupRecords';
import { box, caption, dialog, each, image, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesIn, attributeText } from '#helpers/attributes';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { CostLine } from '#controls/cost';
import {
  brushText,
  colors,
  costLine,
  dialogPaper,
  ground,
  heading,
  kit,
  mainButton,
  paperText,
  qualityColor,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { PlayerTitleTabItemRender } from './PlayerTitleTabItemRender';

/**
 * The total shown behind the number of activated titles; it is not counted from the table.
 */
const MOST = 16;
/**
 * Numbers the attribute labels, which stand in two columns: 1 and 3 on the left, 2 and 4 on the
 * right. It also tells drawDetail how many labels to fill.
 */
const lines = [1, 2, 3, 4] as const;

/** The titles that the player can bear. Each one that was activated makes the line-up stronger, worn or not. */
export class PlayerTitlePopup extends popup(
  viewOf(
    dialog(
      'PlayerTitlePopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Frame',
        { title: '称号', close: 'CloseImg', width: 590, height: 680 },
        list('TitleList', {
          itemRender: PlayerTitleTabItemRender,
          repeatX: 1,
          gapY: 10,
          left: 28,
          top: 90,
          width: 150,
          bottom: 34,
        }),
        image('', { skin: kit('divider'), x: 192, y: 90, width: 556, rotation: 90 }),
        box(
          'Detail',
          { left: 204, right: 28, top: 84, bottom: 30 },
          heading('TitleName', { centerX: 0, top: 14, fontSize: 40 }),
          box(
            '',
            { left: 0, right: 0, top: 88, height: 190 },
            ground('row'),
            softText('', { text: '属性加成', centerX: 0, top: 16 }),
            each(lines, (line) =>
              paperText(`Attribute${line}`, {
                left: line % 2 ? 24 : 190,
                top: line < 3 ? 60 : 100,
              }),
            ),
            softText('', { text: '加成对上阵武将有效', centerX: 0, bottom: 16, fontSize: 18 }),
          ),
          box(
            'ActivationFrame',
            { left: 0, right: 0, top: 300, height: 130 },
            costLine({ name: 'GoodsName', count: 'GoodsNum', centerX: 0, top: 0 }),
            mainButton('Activation', caption('common_activation'), { centerX: 0, top: 56, width: 200 }),
          ),
          brushText('Used', { centerX: 0, top: 350, color: colors.paper.good }),
          softText('Tips', { text: '激活后可与其他称号属性叠加', centerX: 0, bottom: 48 }),
          heading('ActivationNum', { centerX: 0, bottom: 8, fontSize: 22 }),
        ),
      ),
    ),
  ),
  { life: 'kept', closedBy: ['CloseImg'] },
) {
  static Show = () => PlayerTitlePopup.open();
  #titles: PlayerTitleTabData[] = [];
  #cost = new CostLine(this.GoodsName, this.GoodsNum);

  override initEvent(): void {
    // The list is built once, with the handlers, and later only its flags change. Table keys are
    // strings, so the id is made a number; otherwise the strict comparison with the worn title in
    // onTitles would not match.
    this.#titles = Object.entries(DataManager.getJson('JsonPlayerTitle'))
      .map(([id, { name, order }]) =>
        Object.assign(new PlayerTitleTabData(), {
          id: Number(id),
          order,
          name: StringHelper.unicodeDecode(name),
        }),
      )
      .toSorted((one, other) => one.order - other.order);
    onPick(this.TitleList, this, (title) => this.choose(title as PlayerTitleTabData));
    this.Activation.addEventListener('click', this, this.use);
    this.hear(GlobalModel.instance, 'playerTitleSuccessEvent', this.onTitles);
  }

  /** Each time it begins with the title that is worn. */
  override commitData(): void {
    // Has to come before choose, because choose draws the details: with no known state they stay
    // hidden, and nothing from the last opening is seen while the answer is awaited.
    GlobalModel.instance.playerTitle = undefined;
    this.choose(undefined);
    GlobalModel.instance.doPlayerTitle();
  }

  /**
   * When the worn title is not in the list, or none is worn, the present choice is kept and only
   * the details are redrawn. Otherwise the worn title is chosen and scrolled into view.
   */
  protected onTitles(): void {
    const worn = GlobalModel.instance.playerTitle?.curTitle;
    const index = this.#titles.findIndex(({ id }) => id === worn);
    if (index < 0) return this.drawDetail();
    this.choose(this.#titles[index]);
    this.TitleList.scrollToIndex(index);
  }

  /**
   * At most one record is selected afterwards, and undefined clears them all. The comparison is by
   * object, so the argument must come from #titles. The list gets its array again after the flags
   * have changed.
   */
  protected choose(chosen: PlayerTitleTabData | undefined): void {
    for (const title of this.#titles) title.selected = title === chosen;
    this.TitleList.array = this.#titles;
    this.drawDetail();
  }

  protected drawDetail(): void {
    const known = GlobalModel.instance.playerTitle;
    const title = this.#chosen;
    // Undefined means that the server has not answered yet, which is different from an answer
    // without a worn title.
    this.Detail.visible = known !== undefined;
    if (!known) return;
    this.ActivationNum.text = `${text('common_activated')}：${known.activatedNum}/${MOST}`;
    this.TitleName.text = title ? StringHelper.unicodeDecode(title.name) : text('personal_choosetitle');
    this.TitleName.color = qualityColor(title?.quality ?? 1, 'paper');
    const attributes = attributesIn(title?.attr ?? '');
    // All four labels are written each time. A title with two attributes empties the third and
    // fourth, which would otherwise keep the text of the title before.
    numbered<PlayerTitlePopup, 'Attribute'>(this, 'Attribute', 1, lines.length).forEach((label, index) => {
      const attribute = attributes[index];
      label.text = attribute ? attributeText(attribute, '：') : '';
    });
    // A worn title shows the text Used, any other chosen title shows the button, and with no
    // choice neither appears.
    const isWorn = title !== undefined && title.id === known.curTitle;
    this.ActivationFrame.visible = title !== undefined && !isWorn;
    this.Activation.label = text(this.#isActivated ? 'common_uselabel' : 'common_activation');
    // An activated title costs nothing more to put on, so no price is drawn for it.
    this.#cost.draw(this.#isActivated ? undefined : title?.cost);
    this.Used.text = isWorn ? text('common_using') : '';
  }

  /**
   * Finds the flagged record and joins its table row with the numeric id. It is undefined when
   * nothing is chosen or the row is missing. The name in the row is still encoded, unlike the one
   * in the record, so drawDetail decodes it.
   */
  get #chosen() {
    const id = this.#titles.find(({ selected }) => selected)?.id;
    const row = id === undefined ? undefined : DataManager.getJsonItem('JsonPlayerTitle', id);
    return row && { ...row, id: id! };
  }

  /**
   * The activated ids come as one string with commas. Splitting it compares whole ids: in 3,14 the
   * title 14 is found and 4 is not. Before the answer, or without a choice, the result is false.
   */
  get #isActivated(): boolean {
    const activated = GlobalModel.instance.playerTitle?.activatedTitle?.split(',') ?? [];
    return activated.includes(String(this.#chosen?.id));
  }

  /**
   * One request both activates and puts on. The cost is checked only for a title not yet
   * activated; if it is not met, the player is told and nothing is sent.
   */
  protected use(): void {
    const title = this.#chosen;
    if (!title) return;
    if (this.#isActivated || this.#cost.check()) GlobalModel.instance.doPlayerTitleUse(title.id);
    else LabelAlert.Show(text('common_noneneedgoods'));
  }
}
