/*
 * Defines the cells that show one reward or cost as text, each with its own size, ground and rule
 * for counts. Most are just a layout and options for `lineCell`, whose `draw` writes name and
 * count into one label and shrinks or breaks it to fit. Cells with a separate label for the count
 * override `draw`, and the two that are no lines build on `itemCell` directly. In each case `draw`
 * gets the item, or undefined if there is none, together with the record that holds the count.
 */
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { box, dialog, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { isPrecious, type Item } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { colors, ground, heading, inkText, kit, numberText, qualityColor, qualitySkin } from '../kit';
import { itemCell, showHero, showItem } from './itemCell';
import { line, lineCell, timesOf } from './lineCell';

// Rewards and costs as one line of text, each for its own place.

/** In strips whose rewards can be locked or claimed. */
export class GoodsItemRender2 extends lineCell(
  viewOf(
    dialog(
      'GoodsItemRender2',
      { width: 120, height: 40 },
      box('BoxWin', { left: 0, right: 0, height: 40 }, line(30)),
      box(
        'IsState',
        { left: 0, right: 0, height: 40, visible: false },
        image('', { skin: kit('taken'), centerX: 0, centerY: 0, width: 72, height: 36 }),
      ),
    ),
  ),
  { tapped: showItem, sizes: [20, 16] },
) {
  /** Greys the name until the cell is drawn again. */
  set isSock(locked: boolean) {
    // Set it after the data, since `draw` gives the name the colour of its quality again. False
    // changes nothing; only the next drawing takes the grey away.
    if (locked) this.Name.color = colors.paper.soft;
  }
  /** Stamps it as claimed. */
  set isState(claimed: boolean) {
    // Works in both directions, unlike the grey: false hides the stamp and restores full opacity,
    // so a reused cell can be set back.
    this.IsState.visible = claimed;
    this.BoxWin.alpha = claimed ? 0.4 : 1;
  }
}

/** In most rows and dialogs. */
export class GoodsItemRender3 extends lineCell(
  viewOf(dialog('GoodsItemRender3', { width: 140, height: 40 }, line(34, 'left'))),
  {
    // Decided at each tap from the record, because one cell may show a hero now and something else
    // later.
    tapped: (value) => (value.bid === ResourceType.HeroBid ? showHero : showItem)(value),
    isShow: false,
    sizes: [20, 18],
  },
) {}

/** In lists below each other. */
export class GoodsItemRender4 extends lineCell(
  viewOf(dialog('GoodsItemRender4', { width: 400, height: 24 }, line(24))),
  { tapped: showItem, isShow: false, sizes: [22, 18], withLosses: true },
) {}

/** Heroes of other players. */
export class GoodsItemRender5 extends lineCell(
  viewOf(dialog('GoodsItemRender5', { width: 80, height: 40 }, line(0))),
  { tapped: showHero, sizes: [20, 16], onlyPrecious: true },
) {}

/** The name on the left and the count on the right. */
export class GoodsItemRender6 extends lineCell(
  viewOf(
    dialog(
      'GoodsItemRender6',
      { width: 240, height: 24 },
      line(24),
      heading('Num', { right: 0, centerY: 0, fontSize: 22 }),
    ),
  ),
  { sizes: [22, 18], onlyPrecious: true },
) {
  /**
   * The count appears in one place only. With `onlyPrecious`, the base adds it to the name of
   * artifacts, treasures, stones and mounts; for the other items it goes to the right.
   */
  override draw(item: Item | undefined, value: ResourceValue): void {
    super.draw(item, value);
    // The line is centred as it is made. `centerX` has to be taken away for `left` to place it.
    Object.assign(this.Line, { centerX: undefined, left: 0 });
    // A missing item, a loss or a count of 0 leaves the right side empty, which also clears the
    // count of the record before.
    const counts = item && value.num > 0 && !isPrecious(value.bid);
    this.Num.text = counts ? StringHelper.formatNumber(value.num) : '';
  }
}

/** In narrow strips. */
export class GoodsItemRender7 extends lineCell(
  viewOf(dialog('GoodsItemRender7', { width: 80, height: 40 }, line(0))),
  { tapped: showItem, sizes: [18, 16] },
) {}

/** On a banner of its own. */
export class GoodsItemRender8 extends lineCell(
  viewOf(dialog('GoodsItemRender8', { width: 400, height: 30 }, banner(330), line(24))),
  { sizes: [22, 18], on: 'ink' },
) {}

/** A large box with the name and the count below it. */
export class GoodsItemRender9 extends itemCell(
  viewOf(
    dialog(
      'GoodsItemRender9',
      { width: 180, height: 120 },
      image('Border', { left: 0, right: 0, top: 0, bottom: 0 }),
      inkText('Name', {
        left: 10,
        right: 10,
        centerY: -10,
        fontSize: 24,
        bold: true,
        stroke: 4,
        strokeColor: '#140b05',
        align: 'center',
        wrap: true,
      }),
      inkText('Num', { left: 10, right: 10, bottom: 12, fontSize: 20, align: 'center' }),
    ),
  ),
  showItem,
) {
  /**
   * Without an item the box stays visible as an empty slot, with both texts cleared.
   */
  override draw(item: Item | undefined, value: ResourceValue): void {
    this.Border.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(item?.quality ?? 1, 'ink');
    this.Num.text = item ? this.#countOf(value) : '';
  }

  /** Gear may come as a share, in hundredths of a percent. */
  #countOf({ bid, num, ctype }: ResourceValue): string {
    const isGear = isPrecious(bid) || bid === ResourceType.EquipBid || bid === ResourceType.HeroBid;
    // Comes before the look at `num`, so a share is shown even for a single piece: a `ctype` of
    // "2500" gives "25%".
    if (isGear && ctype) return `${Number.parseInt(ctype) / 100}%`;
    // One piece needs no count, and 0 or a loss is left out too, except for hero fragments, where
    // -3 is written as "-3".
    if (num <= 1) return bid === ResourceType.HeroFragmentBid && num < 0 ? String(num) : '';
    if (isGear || bid === ResourceType.HeroFragmentBid) return String(num);
    // Only resources are shortened by `formatNumber`; other items keep their full number behind
    // the same word.
    return `数量：${bid === ResourceType.ResourceBid ? StringHelper.formatNumber(num) : num}`;
  }
}

/** "获得 银币 x100" on a banner. */
export class GoodsItemRewRender extends itemCell(
  viewOf(
    dialog(
      'GoodsItemRewRender',
      { width: 640, height: 35 },
      banner(330, 'Banner'),
      hbox(
        'HboxRech',
        { centerX: 0, centerY: 0, gap: 5, align: 'middle' },
        inkText('', { text: '获得', bold: true }),
        inkText('Name', { bold: true }),
        numberText('Num', { color: colors.ink.number }),
      ),
    ),
  ),
) {
  override draw(item: Item | undefined, value: ResourceValue): void {
    // False for anything but a hero, so the quality below then comes from the item. A hero's
    // quality is worked out from the `base_sum` of its table row.
    const hero = value.bid === ResourceType.HeroBid && DataManager.getJsonItem('JsonHero', value.id);
    const quality = hero ? HeroHelper.GetHeroQualityByValue(hero.base_sum) : (item?.quality ?? 1);
    this.Name.text = item?.name ?? '';
    this.Name.color = qualityColor(quality, 'ink');
    this.Num.text = item ? timesOf(value) : '';
    // Hides the whole row, because its first word is fixed and would otherwise stand alone on the
    // banner.
    this.HboxRech.visible = item !== undefined;
  }
}

/**
 * `const` keeps the literal name in the type, so 'Banner' isn't widened to string; without a name
 * the box is only a background.
 */
function banner<const Name extends string = ''>(width: number, name: Name = '' as Name) {
  return box(name, { centerX: 0, top: 0, bottom: 0, width }, ground('toast'));
}
