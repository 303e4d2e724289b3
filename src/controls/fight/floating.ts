import type { PictureName } from '#content/pictures/index';
import { ease } from '#engine/Ease';
import { Image } from '#engine/Image';
import { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { FontHelper } from '#helpers/FontHelper';
import { glide } from './motions';

interface Point {
  x: number;
  y: number;
}

/** How long it takes to appear, stands and goes, and the size it jumps in with. */
interface Flight {
  appear: number;
  stay: number;
  leave: number;
  size: number;
}

export interface FloatingNumber {
  points: number;
  /** "-" life lost, "+" life won. */
  sign: '-' | '+';
  isCrit?: boolean;
  /** 1 for a hero of the player. */
  side: number;
}

/** Where a number tries to stand when there is one already. */
const LINES = [0, -26, 26];

/** A number that springs up at a point of `on`, or just above or below it, and rises away. */
export function floatNumber(on: Node, at: Point, speed: number, number: FloatingNumber): void {
  const { points, sign, isCrit = false, side } = number;
  const label = new Label();
  label.font = fontOf(sign, side);
  label.fontSize = isCrit ? 42 : 30;
  label.text = sign + String(Math.abs(points));
  const isFree = (y: number): boolean =>
    !on.children.some(
      (other) =>
        other instanceof Label &&
        Math.abs(other.y - y) < 20 &&
        Math.abs(other.x - at.x) < (other.width + label.width) / 2,
    );
  const line = LINES.find((step) => isFree(at.y + step)) ?? 0;
  void float(label, on, { x: at.x, y: at.y + line }, speed, {
    appear: 150,
    stay: isCrit ? 500 : 350,
    leave: 250,
    size: isCrit ? 2 : 1.6,
  });
}

/** A picture of a word, such as "images/Battle/crit.png". */
export function floatPicture(on: Node, at: Point, speed: number, skin: PictureName): void {
  const image = Object.assign(new Image(), { skin });
  void float(image, on, at, speed, { appear: 250, stay: 500, leave: 200, size: 1.8 });
}

/** The name of a skill. */
export function floatText(on: Node, at: Point, speed: number, text: string, fontSize = 34): void {
  const label = new Label();
  Object.assign(label, {
    text,
    fontSize,
    font: 'brush',
    color: '#ffe98a',
    stroke: 3,
    strokeColor: '#1a0f08',
  });
  void float(label, on, at, speed, { appear: 250, stay: 900, leave: 300, size: 1.6 });
}

function fontOf(sign: '-' | '+', side: number): string {
  if (sign === '+') return FontHelper.GreenNumFontName;
  return side === 1 ? FontHelper.RedNumFontName : FontHelper.YellowNumFontName;
}

async function float(node: Node, on: Node, at: Point, speed: number, how: Flight): Promise<void> {
  Object.assign(node, { ...at, anchorX: 0.5, anchorY: 0.5, alpha: 0, scale: how.size, tappable: false });
  on.addChild(node);
  void glide(node, { alpha: 1 }, 50 / speed);
  await glide(node, { scale: 1 }, how.appear / speed, ease.quadOut);
  await glide(node, { y: at.y - 25, alpha: 0 }, how.leave / speed, ease.linear, how.stay / speed);
  node.destroy();
}
