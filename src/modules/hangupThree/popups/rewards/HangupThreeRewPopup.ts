/*
 * Lists the rewards of the idle fight below the income that a floor brings each minute. It needs
 * no model: Show merges the rewards and passes them on with the floor, and commitData draws
 * everything from these two. The grid is sized by the number of rewards and the paper by the grid,
 * so the popup grows from one row to three.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { colors, dialogPaper, ground, inkNumberText, mainButton, softText } from '#controls/kit';
import { popup } from '#controls/Popup';
import { popIn } from '#controls/rewards/popIn';
import type { ResourceValue } from '#data/messages/common';
import { box, dialog, each, hbox, image, label, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { mergeRewards } from '#helpers/rewards';
import { StringHelper } from '#helpers/StringHelper';
import { floorIncome, incomeBonuses, showIncome } from '../../income';
import { text } from '#helpers/text';

const COLUMNS = 4;
const CELL = 100;
const GAP = 16;
/** Everything but the rewards. */
const AROUND = 284;

/** What the idle fight has brought, and what it brings a minute. */
export class HangupThreeRewPopup extends popup(
  viewOf(
    dialog(
      'HangupThreeRewPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'isBox',
        { title: '挂机奖励' },
        box(
          '',
          { left: 28, right: 28, top: 92, height: 52 },
          ground('plate_ink'),
          each(['Silver', 'Exp', 'Herosoul'], (name, index) =>
            hbox(
              '',
              { centerX: (index - 1) * 158, height: 52, gap: 4, align: 'middle' },
              image(`${name}Icon`, { width: 30, height: 30 }),
              inkNumberText(name, { fontSize: 20 }),
              label(`${name}Bonus`, { fontSize: 18, color: colors.ink.good }),
            ),
          ),
        ),
        list('RewardList', { itemRender: GoodsItemRender, top: 168, centerX: 0, gapX: GAP, gapY: GAP }),
        softText('Empty', { centerX: 0, top: 206 }),
        mainButton('BtnSet', '确定', { centerX: 0, bottom: 28, width: 200 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'BtnSet'] },
) {
  /**
   * Merging comes before opening because the layout counts the values to size the grid.
   */
  static Show = (values: readonly ResourceValue[], floor: number) =>
    HangupThreeRewPopup.open({ values: mergeRewards(values), floor });
  declare Data: { values: ResourceValue[]; floor: number };

  override commitData(): void {
    const { values } = this.Data;
    const columns = Math.min(Math.max(values.length, 1), COLUMNS);
    // Five rewards give 4 columns and 2 rows. None still give one row, which leaves room for the
    // Empty text; more than twelve keep the height of three.
    const rows = Math.min(Math.ceil(values.length / COLUMNS) || 1, 3);
    // There is one gap fewer than cells: 4 cells take 4 * 116 - 16 = 448.
    const sizeOf = (cells: number): number => cells * (CELL + GAP) - GAP;
    Object.assign(this.RewardList, { width: sizeOf(columns), height: sizeOf(rows), array: values });
    // Follows the assignment of the array, so that the cells belong to the new rewards.
    popIn(this.RewardList.cells);
    this.Empty.text = values.length ? '' : text('hangup_emptychest');
    // Two rows make 284 + 216 = 500.
    this.isBox.height = AROUND + sizeOf(rows);
    this.#drawIncome();
  }

  #drawIncome(): void {
    const { Silver, Exp, Herosoul, SilverIcon, ExpIcon, HerosoulIcon } = this;
    const places = [
      [SilverIcon, Silver],
      [ExpIcon, Exp],
      [HerosoulIcon, Herosoul],
    ] as const;
    // Rounded down after the division: 14580 an hour becomes 243 a minute, and less than 60 an
    // hour shows as 0.
    const perMinute = (hourly: number): string => StringHelper.formatNumber(Math.floor(hourly / 60));
    showIncome(floorIncome(this.Data.floor), places, (hourly) => `${perMinute(hourly)}/${text('分')}`);

    // Only silver and experience get a bonus text here; HerosoulBonus is left untouched.
    const { silver, exp } = incomeBonuses();
    this.SilverBonus.text = bonus(silver);
    this.ExpBonus.text = bonus(exp);
  }
}

/**
 * Zero or less gives an empty text instead of +0%.
 */
const bonus = (percents: number): string => (percents > 0 ? `+${percents}%` : '');
