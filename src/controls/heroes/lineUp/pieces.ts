import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { box, caption, each, group, image, type Props } from '#engine/layout';
import type { Node } from '#engine/Node';
import { iconOf, type Item } from '#helpers/items';
import { partOf } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { fit } from '../../items/itemCell';
import { colors, ground, heading, kit, paperText, qualityColor, qualitySkin, softText } from '../../kit';

// What the tabs of a line-up are made of: pieces that a hero wears, and what they add up to.

const LINE = 26;
/** Narrow slots leave room for the names. */
const iconIn = (width: number): number => (width < 200 ? 56 : 68);
const textIn = (width: number): number => iconIn(width) + (width < 200 ? 18 : 24);

/** A piece with its picture, its name and lines about it; `showPiece` fills it. */
export const pieceSlot = <const Slot extends number, const Lines extends readonly string[]>(
  slot: Slot,
  { width, ...place }: Props<Node> & { width: number },
  ...lines: Lines
) =>
  box(
    '',
    { width, height: 88, ...place },
    ground('row'),
    image(
      `Border${slot}`,
      { left: 9, centerY: 0, width: iconIn(width), height: iconIn(width) },
      image(`Icon${slot}`, { left: 0, right: 0, top: 0, bottom: 0 }),
    ),
    heading(`Name${slot}`, { left: textIn(width), top: 8 }),
    each(lines as readonly string[] as readonly Lines[number][], (line, index) =>
      softText(`${line}${slot}` as `${Lines[number]}${Slot}`, {
        left: textIn(width) + (index % 2) * 94,
        top: 34 + Math.floor(index / 2) * LINE,
        fontSize: 18,
      }),
    ),
  );

/** Shows a piece, or that the slot is empty. */
export function showPiece(view: Node, slot: number, item: Item | undefined): void {
  const border = partOf(view, `Border${slot}`) as Image;
  const icon = partOf(view, `Icon${slot}`) as Image;
  const name = partOf(view, `Name${slot}`) as Label;
  border.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
  icon.skin = item ? iconOf(item) : '';
  name.text = item?.name ?? text('leaderboard_xdw');
  name.color = item ? qualityColor(item.quality, 'paper') : colors.paper.soft;
  const { width } = name.parent!;
  fit(name, width - textIn(width) - 6, [22, 16]);
}

/** Values in two columns, "Numeric0" and on, under their heading. */
export const values = (top: number, numbers: readonly number[]) =>
  group(
    heading('CurTitle', { text: caption('leaderboard_dqsx'), left: 4, top }),
    box(
      '',
      { left: 0, right: 0, top: top + 34, height: Math.ceil(numbers.length / 2) * 30 + 20 },
      ground('row'),
    ),
    each(numbers, (value, index) =>
      paperText(`Numeric${value}`, {
        left: 24 + (index % 2) * 280,
        top: top + 46 + Math.floor(index / 2) * 30,
      }),
    ),
  );

const stats = [
  ['leaderboard_newsm', 'hp'],
  ['leaderboard_newgj', 'attack'],
  ['leaderboard_newwf', 'pdef'],
  ['leaderboard_newtf', 'mdef'],
] as const;
type Stats = Record<(typeof stats)[number][1], number>;

/** Writes what all pieces together add to the hero into "Numeric0" to "Numeric3". */
export function showTotals(view: Node, pieces: readonly Stats[]): void {
  stats.forEach(([caption, stat], index) => {
    const total = pieces.reduce((sum, piece) => sum + piece[stat], 0);
    (partOf(view, `Numeric${index}`) as Label).text = text(caption, StringHelper.formatNumber(total));
  });
}
