/*
 * Stacks one crowded screen: two long lists between two bars, hero cards and items from the kit, a
 * dark overlay, and a window above everything. Screen fills its own lists when it is set up, and
 * screenWithPopup adds the rest. Later children are drawn over earlier ones, so the order of the
 * calls makes the popup.
 */
import kitExamples from '#controls/kit.examples';
import { ground, heading, inkText, kit, plainButton, softText } from '#controls/kit';
import { box, each, image, list } from '#engine/layout';
import { Node } from '#engine/Node';
import { viewOf } from '#engine/View';
import type { Examples } from './examples';

class Row extends viewOf(
  box(
    'Row',
    { width: 608, height: 88 },
    ground('row'),
    image('', { skin: kit('item_bg_3'), left: 12, top: 10, width: 68, height: 68 }),
    heading('Name', { left: 96, top: 12 }),
    softText('Place', { left: 96, top: 46 }),
    plainButton('', '挑战', { right: 14, centerY: 0, width: 110, height: 54 }),
  ),
) {
  override commitData(): void {
    this.Name.text = `武将 ${String(this.Data)}`;
    this.Place.text = `排名 ${String(this.Data)}`;
  }
}

/**
 * Five labels 128 px apart share the width of 640, from 44 to 556. A row takes 96 px with its gap,
 * so the upper list shows three and the beginning of a fourth.
 */
class Screen extends viewOf(
  box(
    'Screen',
    { width: 640, height: 1136 },
    ground('bar_top', { bottom: undefined }),
    inkText('', { text: '刘玄德  VIP 6  战力 128万', left: 16, top: 10 }),
    list('Upper', { itemRender: Row, left: 16, top: 330, width: 608, height: 330, gapY: 8 }),
    list('Lower', { itemRender: Row, left: 16, top: 690, width: 608, height: 350, gapY: 8 }),
    ground('bar_bottom', { top: undefined }),
    each(['主城', '英雄', '布阵', '背包', '联盟'], (text, index) =>
      inkText('', { text, left: 44 + index * 128, bottom: 24 }),
    ),
  ),
) {
  override initUI(): void {
    const ranks = Array.from({ length: 100 }, (_, index) => index + 1);
    this.Upper.array = ranks;
    // Starts at rank 51, so that the two lists show different rows.
    this.Lower.array = ranks.slice(50);
  }
}

/** As full as screens get; what drawing may cost is measured with it. */
function screenWithPopup(): Node {
  const screen = Screen.create();
  // Position is set before the part joins the screen.
  const add = (part: Node, y: number): Node => screen.addChild(Object.assign(part, { centerX: 0, y }));
  add(kitExamples['Hero cards'](), 70);
  add(kitExamples.Items(), 200);
  // Has to come after the cards and items and before the window, so that it dims the former and
  // not the latter. At 0.7 the screen still shows through.
  const overlay = Object.assign(new Node(), { width: 640, height: 1136, tappable: true });
  overlay.graphics.rectangle(0, 0, 640, 1136, '#080503', 0.7);
  screen.addChild(overlay);
  add(kitExamples.Window(), 380);
  return screen;
}

export default { 'Screen with popup': screenWithPopup } satisfies Examples;
