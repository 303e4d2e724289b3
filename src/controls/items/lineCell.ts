import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { hbox, image, label } from '#engine/layout';
import type { Made, View, ViewClass } from '#engine/View';
import { amountText, iconOf, isPrecious, type Item } from '#helpers/items';
import { qualityColor, qualitySkin, type Ground } from '../kit';
import type { ShowItem } from './details';
import { fit, itemCell, type ItemCell } from './itemCell';

/** For the longest names in the narrowest cells, which have to stay on two lines. */
const SMALLEST = 14;

interface LineOptions {
  /** Opens the detail of the item; none for lines that take no taps. */
  tapped?: ShowItem;
  /** Whether it does so unless somebody says otherwise. */
  isShow?: boolean;
  /** Largest and smallest size of the text. */
  sizes: readonly [number, number];
  on?: Ground;
  /** Counts nothing but artifacts, treasures, stones and mounts. */
  onlyPrecious?: boolean;
  /** Shows resources that are taken away, as "银币-20". */
  withLosses?: boolean;
}

interface LineCell extends ItemCell {
  /** What the line stands on, which decides the colours of the next drawing. */
  on: Ground;
}

/** An item in one line: its small picture, unless its size is 0, and its name. */
export const line = (size: number, at: 'left' | 'middle' = 'middle') =>
  hbox(
    'Line',
    { ...(at === 'left' ? { left: 0 } : { centerX: 0 }), centerY: 0, gap: 4, align: 'middle' },
    image(
      'Border',
      { width: size, height: size, visible: size > 0 },
      image('Icon', { width: size, height: size }),
    ),
    label('Name', { bold: true }),
  );

type Nodes = { Border: Image; Icon: Image; Name: Label };
type LineCellClass<B extends ViewClass> = (new (made: Made) => InstanceType<B> & LineCell) &
  Pick<typeof View, 'create'>;

/** The base of cells that show an item as a `line`. */
export function lineCell<B extends ViewClass<View & Nodes>>(Base: B, options: LineOptions): LineCellClass<B> {
  const { tapped, isShow, sizes, on = 'paper' } = options;

  class Cell extends itemCell(Base as ViewClass<View & Nodes>, tapped, isShow) {
    on = on;

    override draw(item: Item | undefined, value: ResourceValue): void {
      this.Border.skin = item ? qualitySkin('item_bg', item.quality) : '';
      this.Icon.skin = item && this.Border.visible ? iconOf(item) : '';
      this.Name.color = qualityColor(item?.quality ?? 1, this.on);
      const room = this.Border.visible ? this.width - this.Border.width - 10 : this.width - 6;
      write(this.Name, item?.name ?? '', item ? countOf(value, options) : '', room, sizes);
    }

    /** Without a picture to tap, a line tells of its detail by being underlined. */
    override showTappable(): void {
      this.Name.underline = tapped !== undefined && this.IsShow && !this.Border.visible;
    }
  }
  return Cell as unknown as LineCellClass<B>;
}

/** "x3", or nothing. */
export const timesOf = (value: ResourceValue): string => (value.num > 0 ? `x${amountText(value)}` : '');

function countOf(value: ResourceValue, { onlyPrecious, withLosses }: LineOptions): string {
  if (withLosses && value.num < 0 && value.bid === ResourceType.ResourceBid) return String(value.num);
  return onlyPrecious && !isPrecious(value.bid) ? '' : timesOf(value);
}

/** In one line if it can be read there, else with the count below the name, else broken in the middle. */
function write(
  text: Label,
  name: string,
  count: string,
  room: number,
  [largest, small]: readonly [number, number],
): void {
  const whole = name + count;
  const firstHalf = new RegExp(`^.{${Math.ceil(whole.length / 2)}}》?`);
  const ways = [whole, `${name}\n${count}`.trim(), whole.replace(firstHalf, '$&\n')];
  for (const [index, way] of ways.entries()) {
    text.text = way;
    fit(text, room, index === 0 ? [largest, small] : [small, SMALLEST]);
    if (text.textWidth <= room) return;
  }
}
