/*
 * Announces a new level with a list of what it opens, and hands over to the next popups when it
 * goes. Show gets the level before; the new one is read from DataManager. commitData sizes the box
 * to the number of features, places the hint below it and plays the entrance, during which taps do
 * nothing. Afterwards close opens UpgradePopup and calls lead with the old level, while hide
 * restores the shared flags and tells a story waiting in GlobalConst.PlotId.
 */
import type { TableRow } from '#data/content';
import { ease } from '#engine/Ease';
import { box, dialog, hbox, image, list } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import {
  backdrop,
  brushText,
  closeHint,
  colors,
  ground,
  heading,
  inkText,
  kit,
  outline,
  softText,
} from '#controls/kit';
import { levelNews } from '#controls/levelNews';
import { popup } from '#controls/Popup';
import { showPopup } from '#controls/popups';
import { lead } from './lead';
import { openedAbove } from './opened';
import { UpgradePopup } from './UpgradePopup';

/**
 * One row of the list with its gap: 62 for UpgradeRender and 8 for gapY. Change them together.
 */
const ROW = 70;
/** A night away can bring several levels at once; the greatest news come first. */
const MOST_ROWS = 6;
/** Where they begin, below the level, and how far below them the way out is at least. */
const LIST_TOP = -30;
const BELOW_LIST = 8;
/** Whoever taps just then has not seen it yet. */
const ENTRANCE = 700;

/** A feature that opens, and what it is for. */
class UpgradeRender extends viewOf(
  dialog(
    'UpgradeRender',
    { width: 440, height: 62 },
    ground('row'),
    heading('Name', { centerX: 0, top: 5, fontSize: 22 }),
    softText('Purpose', { centerX: 0, top: 33 }),
  ),
) {
  declare Data: TableRow<'JsonOpenConditions'>;

  override commitData(): void {
    this.Name.text = StringHelper.unicodeDecode(this.Data.name);
    this.Purpose.text = StringHelper.unicodeDecode(this.Data.point_out_desc);
  }
}

/** Celebrates a new level and names what it opens; a tap goes on to what the player can do with it. */
export class UpgradeMainPopup extends popup(
  viewOf(
    dialog(
      'UpgradeMainPopup',
      { width: 640, height: 1136, tappable: true },
      ground('overlay'),
      image('Rays', { skin: kit('rays'), width: 620, height: 620, centerX: 0, centerY: -190 }),
      backdrop(),
      brushText('Tips', {
        text: '恭喜您升级！',
        fontSize: 64,
        color: '#ffe08a',
        stroke: 6,
        strokeColor: '#7a1a0c',
        centerX: 0,
        centerY: -230,
      }),
      hbox(
        'LevelFrame',
        { centerX: 0, centerY: -120, height: 60, gap: 22, align: 'middle' },
        inkText('SLevel', { fontSize: 34, ...outline(3) }),
        image('', { skin: kit('arrow') }),
        inkText('Xlevel', { fontSize: 44, bold: true, color: colors.ink.good, ...outline(3) }),
      ),
      box(
        'ImgList',
        { width: 500, centerX: 0, centerY: 60 },
        ground('plate_ink'),
        heading('NewSysLabel', { text: '新功能开放', color: colors.ink.title, centerX: 0, top: 20 }),
        list('UpgradeList', {
          itemRender: UpgradeRender,
          repeatX: 1,
          gapY: 8,
          left: 30,
          right: 30,
          top: 64,
        }),
      ),
      box('Tstext', { centerX: 0, centerY: 260, width: 196, height: 1 }, closeHint('CloseTips')),
    ),
  ),
  { opening: false, closing: false, overlay: false, isRead: true },
) {
  static Show = (oldLevel: number) => UpgradeMainPopup.open(oldLevel);
  /** The level before. */
  declare Data: number;

  override commitData(): void {
    const { level } = DataManager.userValue;
    // Held off while the notice is open; hide turns it on again.
    GlobalModel.instance.isRedBool = false;
    this.SLevel.text = text('limitLevel_djpd', this.Data);
    this.Xlevel.text = text('limitLevel_djpd', level);
    // Features without an icon are left out. Higher display values come first, so the cut at six
    // drops the lowest.
    const opened = openedAbove(this.Data)
      .filter(({ icon }) => icon !== '')
      .toSorted((one, other) => other.display - one.display)
      .slice(0, MOST_ROWS);
    this.ImgList.visible = opened.length > 0;
    // Three features give 80 + 210 = 290.
    const height = 80 + ROW * opened.length;
    // The box is placed by its middle, so half the height is added to keep its top at -30: for 290
    // the middle is at 115.
    Object.assign(this.ImgList, { height, centerY: LIST_TOP + height / 2 });
    // Short lists leave the hint at 260; with three features it moves to -30 + 290 + 8 = 268, with
    // six to 478.
    this.Tstext.centerY = Math.max(260, LIST_TOP + height + BELOW_LIST);
    this.UpgradeList.height = ROW * opened.length;
    this.UpgradeList.array = opened;
    // Taps can't close the notice until the rays have faded in; the callback of the last tween
    // allows them again.
    this.Close.tappable = false;
    // These tweens run from 80 further down to where each node stands now, so they must come after
    // the positions are worked out above.
    for (const node of [this.Tips, this.LevelFrame, this.ImgList, this.Tstext])
      Tween.from(node, { alpha: 0, centerY: node.centerY! + 80 }, ENTRANCE, ease.quadOut);
    Tween.from(this.Rays, { alpha: 0 }, ENTRANCE, ease.quadOut, () => (this.Close.tappable = true));
  }

  override close(): void {
    // Kept before closing, because both steps that follow need the old level.
    const before = this.Data;
    super.close();
    UpgradePopup.Show(before);
    lead(before);
    levelNews.unreadAbove = undefined;
  }

  /** A story that has waited for the notice is told now. */
  override hide(): void {
    // A second call stops here, so the flags aren't touched again and the story isn't opened
    // twice.
    if (!this.isOpen) return;
    super.hide();
    GlobalConst.UpLevel = 0;
    GlobalModel.instance.isRedBool = true;
    // Passed on as a plain number, so PlotPopup ends after the story without going on to
    // TargetPopup, and sets PlotId back to 0 when it hides.
    if (GlobalConst.PlotId) void showPopup('PlotPopup', GlobalConst.PlotId);
  }
}
