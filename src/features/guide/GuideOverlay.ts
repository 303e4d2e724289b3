import { isFighting } from '#managers/isFighting';
import { ease } from '#engine/Ease';
import { animation, box, caption, dialog, each, image, label } from '#engine/layout';
import type { Node } from '#engine/Node';
import { timer } from '#engine/Timer';
import type { Pointer } from '#engine/Stage';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { LayerManager } from '#managers/LayerManager';
import { GuidePopup } from '#controls/GuidePopup';
import { isReading } from '#controls/Popup';
import { brushText, colors, ground, inkButton, inkText, kit } from '#controls/kit';
import { GuideDescItemRender } from '#controls/rows/GuideDescItemRender';
import { aimAt, aimAtCover, question, reveal } from './aim';
import { steps } from './steps';

/** How often it looks where its target is now, and whether that can be tapped. */
const LOOK = 100;
/** What covers a target may be on its way, and often is gone at once. */
const PATIENCE = 800;
/** Whoever sees no finger for so long, outside fights, can at least read what to do, and leave. */
const LOST = 5000;
const FLIGHT = 1000;

const WIDTH = 640;
const HEIGHT = 1136;
const HAND = 84;
/** Where the finger ends in the picture of the hand. */
const TIP = { pivotX: 5, pivotY: 10 };
const TIPS = 156;
/** From what is pointed at to the words, which stand at the first of these heights that leaves it free. */
const APART = 12;
const heights = [892, 540, 360, 180];

const LINE = { pitch: 168, ms: 180 };

const masks = ['TopBg', 'LeftBg', 'RightBg', 'BottomBg'] as const;

interface Area {
  x: number;
  y: number;
  right: number;
  bottom: number;
}

/**
 * Darkens all but what is to be tapped, points a finger there and says why. It keeps taps only from what lies around a
 * target that is in reach, so nobody is ever caught in it.
 */
export class GuideOverlay extends viewOf(
  dialog(
    'GuidePopup',
    { width: WIDTH, height: HEIGHT, passThrough: true, zOrder: 50 },
    each(masks, (name) => image(name, { skin: kit('overlay'), alpha: 0.75, tappable: true })),
    image('Circel', { skin: kit('ring_lit'), width: 70, height: 70, anchorX: 0.5, anchorY: 0.5 }),
    box(
      'Hand',
      { width: HAND, height: HAND, x: WIDTH / 2, y: HEIGHT / 2, ...TIP },
      image('Finger', { skin: kit('hand'), width: HAND, height: HAND }),
    ),
    box(
      'GuideInfoBox',
      { x: 60, width: 520, height: TIPS, tappable: true },
      ground('plate_ink'),
      image('GuideBody', { skin: 'sprites/Background/zhiyin.png', x: 16, y: 22, width: 88, height: 88 }),
      brushText('GuideName', { text: '指引', x: 122, y: 14, fontSize: 30 }),
      inkText('GuideDesc', { x: 122, y: 54, width: 378, wrap: true, leading: 6 }),
      label('CloseRed', {
        text: '关闭指引',
        fontSize: 20,
        color: colors.ink.soft,
        underline: true,
        right: 18,
        bottom: 0,
        height: 44,
        valign: 'middle',
      }),
    ),
    box(
      'GuideBox',
      { left: 0, right: 0, top: 0, bottom: 0, tappable: true },
      image('', { skin: kit('overlay'), left: 0, right: 0, top: 0, bottom: 0 }),
      box('Lines', { left: 0, right: 0, top: 0, bottom: 0 }),
      box(
        '',
        { centerX: 0, bottom: 18, width: 150, height: 40 },
        ground('toast'),
        inkText('', { text: caption('common_clickcontinue'), centerX: 0, centerY: 0, fontSize: 20 }),
      ),
      inkButton('Close', '关闭指引', { right: 16, top: 66, width: 150, height: 56, labelSize: 22 }),
    ),
    animation('ScaleCircal', {
      // It goes by, so that what stands there can be read.
      tracks: { Circel: { scaleX: away(0.8, 1.9), scaleY: away(0.8, 1.9), alpha: away(1, 0) } },
    }),
    animation('ani2', { tracks: { Finger: { x: swing(14, 0), y: swing(14, 0) } } }),
  ),
) {
  #step = 0;
  #target: Node | undefined;
  #seenAt = 0;
  /** Which target on the way to the goal, which is the first, was the last to be in reach. */
  #reached = Infinity;
  #lines: string[] = [];

  override initUI(): void {
    this.ScaleCircal.play(0, true);
    this.ani2.play(0, true);
  }

  override initEvent(): void {
    this.GuideBox.addEventListener('click', this, this.nextDesc);
    for (const button of [this.Close, this.CloseRed])
      button.addEventListener('click', this, GuidePopup.leave);
    for (const name of masks) this[name].addEventListener('click', this, this.onMissed);
    // What the finger points at goes when a fight begins.
    this.hear(GlobalModel.instance, 'battleStart', () => this.#forget());
    this.addEventListener('removed', this, this.letGo);
  }

  /** Says what the step has to say, or points at what it wants. */
  lead(step: number): void {
    this.letGo();
    if (!this.stage) LayerManager.root?.addChild(this);
    const { tips, lines } = rowOf(step);
    this.#step = step;
    this.#seenAt = timer.now;
    this.#reached = Infinity;
    this.GuideDesc.text = tips && StringHelper.unicodeDecode(tips);
    this.#lines = lines ? lines.split('|') : [];
    if (this.#lines.length) {
      this.nextDesc();
      this.speak();
      timer.loop(LOOK, this, this.speak);
    } else timer.loop(LOOK, this, this.look);
  }

  /** What is open is read first, and a question may lead to a fight. */
  protected speak(): void {
    this.GuideBox.visible = !isReading() && !isFighting();
  }

  /** The lines pile up from below. After the last one the lesson goes on. */
  protected nextDesc(): void {
    const line = this.#lines.shift();
    if (!line) {
      GuidePopup.instance.onDelayGuide();
      return;
    }
    const cell = GuideDescItemRender.create<GuideDescItemRender>();
    Object.assign(cell, { Data: line, x: (WIDTH - cell.width) / 2, y: HEIGHT });
    this.Lines.addChild(cell);
    const { children } = this.Lines;
    for (const [index, shown] of children.entries()) {
      Tween.clear(shown);
      Tween.to(shown, { y: HEIGHT - 60 - (children.length - index) * LINE.pitch }, LINE.ms, ease.backOut);
    }
  }

  protected look(): void {
    const step = steps[this.#step];
    if (!step || step.isOver?.()) {
      GuidePopup.instance.onDelayGuide();
      return;
    }
    // What the finger opens would cover a fight.
    if (isFighting()) {
      this.#seenAt = timer.now;
      return this.#forget();
    }
    const missing = timer.now - this.#seenAt;
    // A new level is celebrated first.
    const isHeldUp = GlobalConst.UpLevel === 1 && missing < LOST;
    if (isHeldUp && !isReading()) return this.#forget();
    const aim = isHeldUp ? undefined : aimAt(step.way, this);
    // What the player has just tapped may bring up the next one: nobody is sent back at once.
    if (aim && (aim.index <= this.#reached || missing >= PATIENCE)) {
      this.#seenAt = timer.now;
      this.#reached = aim.index;
      this.#pointAt(aim.node, step.byTap === true && aim.index === 0);
      return;
    }
    // The player decides alone how to answer.
    if (question()) return this.#forget();
    this.Circel.visible = this.Hand.visible = false;
    if (missing < PATIENCE || reveal(step.way)) return;
    const cover = aimAtCover(step.way, this);
    if (cover) {
      this.#pointAt(cover, false);
      // A notice is to be read first; why a window has to go, the player should know.
      if (LayerManager.modal?.contains(cover)) this.GuideInfoBox.visible = false;
      return;
    }
    this.#forget();
    if (missing > LOST) this.#advise(heights[0]!);
  }

  #pointAt(target: Node, isGoal: boolean): void {
    const area = areaOf(target);
    this.#leaveFree(area);
    const [centerX, centerY] = [(area.x + area.right) / 2, (area.y + area.bottom) / 2];
    Object.assign(this.Circel, { x: centerX, y: centerY, visible: true });
    // The hand comes from where there is room for it, and leaves what is written there to be read.
    const [fromLeft, fromAbove] = [centerX > WIDTH - HAND, centerY > HEIGHT - HAND];
    const [scaleX, scaleY] = [fromLeft ? -1 : 1, fromAbove ? -1 : 1];
    const x = centerX + (scaleX * (area.right - area.x)) / 5;
    const y = centerY + (scaleY * (area.bottom - area.y)) / 4;
    Object.assign(this.Hand, { scaleX, scaleY, visible: true });
    const hand = y + scaleY * HAND;
    const taken = [Math.min(area.y, hand) - APART, Math.max(area.bottom, hand) + APART] as const;
    const free = heights.find((top) => top >= taken[1] || top + TIPS <= taken[0]) ?? heights[0]!;
    this.#advise(free + rowOf(this.#step).ui_offset);
    if (target !== this.#target) {
      this.#target?.removeEventListener('click', this, this.onTapped);
      this.#target = target;
      if (isGoal) target.addEventListener('click', this, this.onTapped);
      Tween.clear(this.Hand);
      Tween.to(this.Hand, { x, y }, FLIGHT, ease.strongOut);
    } else if (!Tween.isRunning(this.Hand)) Object.assign(this.Hand, { x, y });
  }

  protected onTapped(): void {
    GuidePopup.instance.onDelayGuide();
  }

  /** Whoever taps beside it sees the finger go from there to the right place. */
  protected onMissed({ stageX: x, stageY: y }: Pointer): void {
    Tween.clear(this.Hand);
    Tween.from(this.Hand, { x, y }, FLIGHT, ease.strongOut);
  }

  /** Darkens what lies around. */
  #leaveFree({ x, y, right, bottom }: Area): void {
    const height = bottom - y;
    const places = [
      [0, 0, WIDTH, y],
      [0, y, x, height],
      [right, y, WIDTH - right, height],
      [0, bottom, WIDTH, HEIGHT - bottom],
    ] as const;
    for (const [index, [left, top, width, high]] of places.entries())
      Object.assign(this[masks[index]!], { x: left, y: top, width, height: high, visible: true });
  }

  #advise(y: number): void {
    this.GuideInfoBox.visible = this.GuideDesc.text !== '';
    this.GuideInfoBox.y = y;
  }

  #forget(): void {
    this.#target?.removeEventListener('click', this, this.onTapped);
    this.#target = undefined;
    for (const name of [...masks, 'Circel', 'Hand', 'GuideInfoBox'] as const) this[name].visible = false;
  }

  protected letGo(): void {
    timer.clear(this, this.look);
    timer.clear(this, this.speak);
    this.#forget();
    this.GuideBox.visible = false;
    for (const line of [...this.Lines.children]) {
      Tween.clear(line);
      line.destroy();
    }
  }
}

const rowOf = (step: number) => DataManager.getJsonItem('JsonGuideNewSteps', step)!;

/** From one to the other within a second. */
function away(from: number, to: number) {
  return [
    [0, from],
    [60, to],
  ] as const;
}
/** There and back within a second. */
function swing(from: number, to: number) {
  return [
    [0, from],
    [30, to],
    [60, from],
  ] as const;
}

/** What a node takes of the screen. */
function areaOf(node: Node): Area {
  const from = node.localToGlobal(0, 0);
  const to = node.localToGlobal(node.width, node.height);
  const within = (value: number, most: number): number => Math.min(Math.max(Math.trunc(value), 0), most);
  return {
    x: within(from.x, WIDTH),
    y: within(from.y, HEIGHT),
    right: within(to.x, WIDTH),
    bottom: within(to.y, HEIGHT),
  };
}
