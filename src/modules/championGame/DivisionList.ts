/*
 * Draws a drop-down of 32 divisions under a button that shows the chosen one. A tap on the button
 * folds the list open or shut; a pick folds it, stores the new number in Data and then fires
 * "choose", so a listener that reads Data finds the new division there. The rows are built anew at
 * each opening from Data.own, which marks the player's division with the star.
 */
import { ground, heading, kit, plainButton } from '#controls/kit';
import { onPick } from '#controls/lists';
import { box, image, list } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';

const DIVISIONS = 32;
const WIDTH = 176;
const ROW = 46;
/**
 * Five and a half rows plus 8 above and 8 below: 5.5 × 46 + 16 = 269.
 */
const HEIGHT = 5.5 * ROW + 16;
const MS = 100;

interface Division {
  id: number;
  isMain: boolean;
}

/** "第1赛区", with a star for the player's own one. */
class ChampionGameShowRender extends viewOf(
  box(
    'ChampionGameShowRender',
    { width: WIDTH - 16, height: ROW },
    image('MainImg', { skin: kit('star'), left: 6, centerY: 0 }),
    heading('Division', { left: 40, centerY: 0, fontSize: 22 }),
  ),
) {
  declare Data: Division;
  declare dataSource: Division;

  override commitData(): void {
    this.Division.text = `第${this.Data.id}赛区`;
    this.MainImg.visible = this.Data.isMain;
  }
}

/** Chooses a division; it fires "choose" with its number. */
export class DivisionList extends viewOf(
  box(
    'DivisionList',
    { width: WIDTH, height: ROW, zOrder: 10 },
    plainButton('BtnList', '', { left: 0, top: 0, width: WIDTH, height: ROW, labelSize: 20 }),
    image('IsMain', { skin: kit('star'), left: 14, centerY: -1, tappable: false }),
    image('', {
      skin: kit('arrow'),
      right: 12,
      centerY: 0,
      width: 20,
      height: 20,
      tappable: false,
      anchorX: 0.5,
      anchorY: 0.5,
      rotation: 90,
    }),
    box(
      'ListImg',
      { left: 0, top: ROW + 4, width: WIDTH, height: 0, clips: true, tappable: true, visible: false },
      ground('input'),
      list('DaList', {
        left: 8,
        top: 8,
        width: WIDTH - 16,
        height: HEIGHT - 16,
        itemRender: ChampionGameShowRender,
        repeatX: 1,
      }),
    ),
  ),
) {
  /** The one that is shown, and the player's own. */
  declare Data: { division: number; own: number };

  override initEvent(): void {
    this.BtnList.addEventListener('click', this, this.fold);
    onPick(this.DaList, this, (division) => {
      // The list is open when a row is picked, so this closes it and returns before Data is read.
      this.fold();
      this.Data = { ...this.Data, division: division!.id };
      this.dispatchEvent('choose', [division!.id]);
    });
  }

  override commitData(): void {
    const { division, own } = this.Data;
    this.BtnList.label = `第${division}赛区`;
    this.IsMain.visible = division === own;
  }

  protected fold(): void {
    // A list that is still sliding has a height above 0 and counts as open, so a tap halfway turns
    // it back.
    const isOpening = !this.ListImg.visible || this.ListImg.height === 0;
    Tween.clear(this.ListImg);
    this.ListImg.visible = true;
    Tween.to(this.ListImg, { height: isOpening ? HEIGHT : 0 }, MS, undefined, () => {
      // Hidden after the slide has ended, or the closing would not be seen.
      this.ListImg.visible = isOpening;
    });
    if (!isOpening) return;
    const { division, own } = this.Data;
    this.DaList.array = Array.from({ length: DIVISIONS }, (_, index) => ({
      id: index + 1,
      isMain: index + 1 === own,
    }));
    // Division numbers start at 1 and rows at 0: division 7 is in row 6.
    this.DaList.scrollToIndex(division - 1);
  }
}
