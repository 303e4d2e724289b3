import { outline } from '../kit';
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
/** Where something springs up, and how large it is there. */
type Place = Point & { scale?: number };

/** How long it takes to appear, stands and goes, and the size it jumps in with. */
interface Flight {
  appear: number;
  stay: number;
  leave: number;
  size: number;
}

interface FloatingNumber {
  points: number;
  /** "-" life lost, "+" life won. */
  sign: '-' | '+';
  isCrit?: boolean;
  /** 1 for a hero of the player. */
  side: number;
}

/** Fights are shown in a strip; up to here large numbers and texts are whole. */
export const HIGHEST = 38;

/** A number that springs up at a point of `on`, or just above or below it, and rises away. */
export function floatNumber(on: Node, at: Place, speed: number, number: FloatingNumber): void {
  const { points, sign, isCrit = false, side } = number;
  const label = new Label();
  label.font = fontOf(sign, side);
  label.fontSize = isCrit ? 42 : 30;
  label.text = sign + String(Math.abs(points));
  void float(label, on, { ...at, ...freePlace(label, on, at) }, speed, {
    appear: 150,
    stay: isCrit ? 500 : 350,
    leave: 250,
    size: isCrit ? 2 : 1.6,
  });
}

/** A picture of a word, such as "images/Battle/crit.png". */
export function floatPicture(on: Node, at: Place, speed: number, skin: PictureName): void {
  const image = Object.assign(new Image(), { skin });
  void float(image, on, at, speed, { appear: 250, stay: 500, leave: 200, size: 1.8 });
}

/** The name of a skill. */
export function floatText(on: Node, at: Place, speed: number, text: string, fontSize = 34): void {
  const label = new Label();
  Object.assign(label, {
    text,
    fontSize,
    font: 'brush',
    color: '#ffe98a',
    ...outline(3),
  });
  void float(label, on, at, speed, { appear: 250, stay: 900, leave: 300, size: 1.6 });
}

/** What hasn't begun to rise away. */
const standing = new WeakSet<Node>();

/** A point beside the wanted one when a number stands there already. */
function freePlace(label: Label, on: Node, { x, y, scale = 1 }: Place): Point {
  const width = label.width * scale;
  const height = 26 * scale;
  const places = [
    { x, y },
    { x, y: y - height },
    { x, y: y + height },
    { x: x - width, y },
    { x: x + width, y },
  ];
  const others = on.children.filter((other) => other instanceof Label && standing.has(other));
  const isFree = (place: Point): boolean =>
    place.y >= Math.min(y, HIGHEST) &&
    others.every(
      (other) => Math.abs(other.y - place.y) >= height * 0.8 || Math.abs(other.x - place.x) >= width * 0.9,
    );
  return places.find(isFree) ?? { x, y };
}

function fontOf(sign: '-' | '+', side: number): string {
  if (sign === '+') return FontHelper.GreenNumFontName;
  return side === 1 ? FontHelper.RedNumFontName : FontHelper.YellowNumFontName;
}

async function float(node: Node, on: Node, at: Place, speed: number, how: Flight): Promise<void> {
  const { x, y, scale = 1 } = at;
  Object.assign(node, {
    x,
    y,
    anchorX: 0.5,
    anchorY: 0.5,
    alpha: 0,
    scale: how.size * scale,
    tappable: false,
  });
  on.addChild(node);
  standing.add(node);
  void glide(node, { alpha: 1 }, 50 / speed);
  await glide(node, { scale }, how.appear / speed, ease.quadOut);
  await glide(node, {}, how.stay / speed);
  standing.delete(node);
  await glide(node, { y: y - 25, alpha: 0 }, how.leave / speed, ease.linear);
  node.destroy();
}
