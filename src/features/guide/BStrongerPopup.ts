/*
 * Shows a short list of advice rows and takes the player to the module behind the row that is
 * picked. The mode given to `Show` becomes `Data`, which selects a predicate from `offered`;
 * `commitData` filters the table with it and sizes the paper to the rows. A pick goes through
 * `follow`, which closes the popup before it navigates.
 */
import type { TableRow } from '#data/content';
import { CHALLENGE_ADVICE } from '#data/floors';
import { box, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { isFeatureOpen } from '#helpers/openConditions';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { goTo } from '#controls/goTo';
import { GuidePopup } from '#controls/GuidePopup';
import { colors, dialogPaper, ground, heading, paperText, softText } from '#controls/kit';
import { fillRows, onPick } from '#controls/lists';
import { popup } from '#controls/Popup';

type Advice = TableRow<'JsonBecomeStrongthcom'>;

/**
 * Row height 60 plus the list's `gapY` of 10; change it together with either of them.
 */
const PITCH = 70;

/** Who is offered which advice: whoever lacks a level what is open, others what fits their level. */
const offered: Partial<Record<number, (advice: Advice) => boolean>> = {
  1: ({ open_Id, level_sigh }) => isFeatureOpen(open_Id) && level_sigh === 1,
  2: ({ level_limit }) => level_limit <= DataManager.userValue.level,
};

/** A way to grow stronger. */
class BStrongerRender extends viewOf(
  dialog(
    'BStrongerRender',
    { width: 440, height: 60 },
    ground('row'),
    heading('Name', { left: 22, centerY: 0 }),
    softText('GoLabel', {
      text: '前往',
      underline: true,
      right: 22,
      centerY: 0,
      fontSize: 22,
      color: colors.paper.number,
    }),
  ),
) {
  declare Data: Advice;

  override commitData(): void {
    this.Name.text = StringHelper.unicodeDecode(this.Data.module_name);
    // The same test as in `follow`: a row without a module shows no link, and picking it leads
    // nowhere.
    this.GoLabel.visible = this.Data.module !== '';
  }
}

/** Tells who lacks a level where to grow stronger, and leads there. */
export class BStrongerPopup extends popup(
  viewOf(
    dialog(
      'BStrongerPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Content',
        { title: '', width: 500, close: 'OnClose' },
        paperText('Text', { centerX: 0, top: 82 }),
        box(
          '',
          { left: 30, right: 30, top: 126, bottom: 30 },
          list('BqList', { itemRender: BStrongerRender, repeatX: 1, gapY: 10, left: 0, right: 0, top: 0 }),
        ),
      ),
    ),
  ),
  { closing: false, closedBy: ['OnClose'] },
) {
  static Show = (mode: number) => BStrongerPopup.open(mode);
  declare Data: number;

  override initEvent(): void {
    onPick(this.BqList, this, this.follow as never);
  }

  override commitData(): void {
    this.Title.text = text('limitLevel_djts');
    this.Text.text = text('limitLevel_djtswb');
    // A mode without an entry in `offered` makes the optional call undefined, so the list is empty
    // rather than failing.
    const rows = Object.values(DataManager.getJson('JsonBecomeStrongthcom')).filter(
      (advice) => advice.battle_sigh === 1 && offered[this.Data]?.(advice),
    );
    // The box with the list is pinned 126 from the top and 30 from the bottom of the paper, so the
    // paper must grow with the rows, and 146 has to change with those insets.
    this.Content.height = 146 + fillRows(this.BqList, rows, { pitch: PITCH, most: 8 });
  }

  /** Plain hints lead nowhere. */
  protected follow({ id, module, index }: Advice): void {
    // Comes before the module test, so picking a plain hint closes the popup as well.
    this.hide();
    if (!module) return;
    GuidePopup.Hide();
    // Advice for the module that `isZuqThreeName` returns closes the shown view instead of opening
    // one; `CHALLENGE_ADVICE` is exempt and goes through `goTo` with its index.
    if (module === GlobalModel.instance.isZuqThreeName() && id !== CHALLENGE_ADVICE)
      ModuleManager.CloseShowView();
    else goTo(module, index);
  }
}
