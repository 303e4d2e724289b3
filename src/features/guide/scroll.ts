/*
 * Builds the layout and the base class for popups that unroll a background, fade in a rank and
 * then slide in lines of text. A subclass calls `unroll` with its labels and may add motions of
 * its own through `move`. Each motion is recorded in one set, so that `stop` can end them all when
 * the popup is removed or unrolled again. Closing takes two steps: `letClose` allows the tap, and
 * the tap runs `fade`, which closes at the end.
 */
import { ease, type Ease } from '#engine/Ease';
import type { Label } from '#engine/Label';
import { box, dialog, each, hbox, image, label, type Definition, type Group } from '#engine/layout';
import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import { Tween } from '#engine/Tween';
import type { View, ViewClass } from '#engine/View';
import { brushText, closeHint, colors, ground, heading, paperText } from '#controls/kit';
import { popup, type PopupClass } from '#controls/Popup';

// Scrolls that unroll over the whole screen and tell, line after line, how far the player has come.

const HEIGHT = 1136;
const UNROLLS = 1000;
/** From where lines slide in. */
const ASIDE = 150;
/**
 * How long each line takes to slide in, by its index. The lines start together, so the longer
 * times make the later ones settle last. There are five entries, and `unroll` reads one for each
 * line, so a scroll can have no more than five lines.
 */
const LINE_TIMES = [900, 1100, 1350, 1650, 1650];

/** The layout of a scroll: rank, next rank, and lines of the given names. */
export const scrollLayout = <
  const Name extends string,
  const Lines extends readonly string[],
  const C extends readonly (Definition | Group)[],
>(
  name: Name,
  lines: Lines,
  ...children: C
) =>
  dialog(
    name,
    { width: 640, height: HEIGHT, zOrder: 99 },
    ground('overlay'),
    ground('overlay'),
    box(
      'BoxPanel',
      { width: 640, height: 1, clips: true },
      image('', { skin: 'sprites/Background/world.jpg', width: 640, height: HEIGHT }),
    ),
    box(
      'Frame',
      { left: 0, right: 0, top: 0, bottom: 0 },
      hbox(
        'TipsBox',
        { centerX: 0, centerY: 0, height: 60, gap: 8, align: 'middle', anchorX: 0.5, anchorY: 0.5 },
        paperText('Tips2', { fontSize: 34 }),
        brushText('Tips3', { fontSize: 44 }),
      ),
      hbox(
        'CurrentPositionBox',
        { centerX: 0, y: 300, height: 80, gap: 10, align: 'middle' },
        heading('CurrentPosition', { fontSize: 32 }),
        brushText('CurrentPositionName', { fontSize: 60 }),
      ),
      box(
        'TargetFrame',
        { left: 40, right: 40, top: 430, height: 480 },
        ground('row', { alpha: 0.85 }),
        hbox(
          'PositionBox',
          { centerX: 0, top: 26, height: 50, gap: 8, align: 'middle' },
          paperText('PositionWantTo', { fontSize: 26 }),
          brushText('PositionName', { fontSize: 36 }),
          paperText('PositionNeed', { fontSize: 26 }),
        ),
        each(lines, (line, index) =>
          label(line, {
            fontSize: 28,
            bold: true,
            color: colors.paper.number,
            centerX: 0,
            top: 110 + index * 70,
          }),
        ),
      ),
      ...children,
      box('Hint', { centerX: 0, bottom: 150, width: 196, height: 1 }, closeHint('CloseTips')),
    ),
  );

/**
 * These names must match those in `scrollLayout`, since the cast of `Base` below takes their
 * presence for granted.
 */
interface Nodes {
  BoxPanel: Node;
  Frame: Node;
  TipsBox: Node;
  CurrentPositionBox: Node;
  TargetFrame: Node;
  CloseTips: Node;
}

interface ScrollMembers {
  /** Moves something to these values after so many milliseconds. */
  move(
    node: Node,
    to: { alpha?: number; scale?: number; y?: number; centerX?: number },
    at: number,
    ms: number,
    by?: Ease,
  ): void;
  /** Shows the rank after so many milliseconds, then the lines, and lets the player close it. */
  unroll(at: number, lines: readonly Label[]): void;
}

/** The base of such popups; a tap fades them out as soon as all is told. */
export function scrollPopup<B extends ViewClass>(
  Base: B,
): PopupClass<ViewClass<InstanceType<B> & ScrollMembers>> {
  // No node is named in `closedBy`; a tap on `Frame` goes through `fade` instead. The popup is
  // kept, so the next showing starts with whatever the last one left behind.
  class Scroll
    extends popup(Base as ViewClass<View & Nodes>, {
      life: 'kept',
      overlay: false,
      opening: false,
      closing: false,
      closedBy: [],
    })
    implements ScrollMembers
  {
    /**
     * Nodes with a motion that may still be running or waiting, the popup itself included while it
     * fades.
     */
    #moved = new Set<Node>();

    override initEvent(): void {
      this.Frame.addEventListener('click', this, this.fade);
      this.addEventListener('removed', this, this.stop);
    }

    move(...[node, to, at, ms, by = ease.quadOut]: Parameters<ScrollMembers['move']>): void {
      this.#moved.add(node);
      Tween.to(node, to, ms, by, undefined, at);
    }

    /**
     * Calls to `move` for further nodes belong after this one, because it begins with `stop` and
     * would cancel them. `TipsBox` is only reset here; showing it is left to the caller.
     */
    unroll(at: number, lines: readonly Label[]): void {
      const { BoxPanel, Frame, TipsBox, CurrentPositionBox: rank, TargetFrame: next } = this;
      this.stop();
      // The last `fade` left the popup at 0.
      this.alpha = 1;
      Frame.tappable = false;
      this.CloseTips.visible = false;
      Object.assign(BoxPanel, { height: 1 });
      Object.assign(TipsBox, { alpha: 0, scale: 1 });
      Object.assign(rank, { alpha: 0, y: 420 });
      next.alpha = 0;
      this.#moved.add(BoxPanel);
      // `BoxPanel` clips its full-height image, so growing from 1 to `HEIGHT` uncovers the picture
      // without stretching it.
      Tween.to(BoxPanel, { height: HEIGHT }, UNROLLS, ease.strongOut);
      this.move(rank, { alpha: 1, y: 300 }, at, 700);
      this.move(next, { alpha: 1 }, at + 500, 800);
      for (const [index, line] of lines.entries()) {
        Object.assign(line, { alpha: 0, centerX: ASIDE });
        this.move(line, { alpha: 1, centerX: 0 }, at + 500, LINE_TIMES[index]!);
      }
      // With `at` 1000, the rank appears from 1000 to 1700, the frame and the lines start at 1500,
      // and taps count from 2800.
      timer.once(at + 1800, this, this.letClose);
    }

    protected letClose(): void {
      this.Frame.tappable = true;
      this.CloseTips.visible = true;
    }

    protected fade(): void {
      // Keeps a second tap from starting another fade during the 600 ms.
      this.Frame.tappable = false;
      this.#moved.add(this);
      Tween.to(this as Node, { alpha: 0 }, 600, ease.quadOut, () => this.close());
    }

    protected stop(): void {
      // Without this, a scroll that is removed early would still be made tappable later, and a
      // pending motion could work against the next `unroll`.
      timer.clear(this, this.letClose);
      for (const node of this.#moved) Tween.clear(node);
      this.#moved.clear();
    }
  }
  return Scroll as never;
}
