import type { TableRow } from '#data/content';
import { box, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { fit } from '../items/itemCell';
import { colors, ground, heading, kit, paperText, softText } from '../kit';

export interface Card {
  row: TableRow<'JsonPlay'>;
  /** What keeps it closed, in one text or two; none when it is open. */
  closed: readonly string[];
  /** What it counts, or the state that it tells. */
  tip: { text: string; isGood: boolean } | undefined;
  /** The path ends here. */
  isLast: boolean;
}

const WIDTH = 436;
const TEXT = 106;

const closedText = <const Name extends string>(name: Name) =>
  paperText(name, { fontSize: 20, color: colors.paper.bad });

/** A card on one side of the path, with the number that its texts bear. */
const side = <const Name extends string, const N extends 1 | 2>(name: Name, n: N, edge: 'left' | 'right') =>
  box(
    name,
    { [edge]: 0, width: WIDTH, height: 88, tappable: true },
    ground('row'),
    image(`Picture${n}`, { [edge]: 14, centerY: 0, width: 76, height: 76 }),
    heading(`Name${n}`, { [edge]: TEXT, top: 5 }),
    softText(`Produce${n}`, { [edge]: TEXT, top: 33 }),
    paperText(`Tips${n}`, { [edge]: TEXT, top: 57, fontSize: 20, bold: true }),
    hbox(
      '',
      { [edge]: TEXT, top: 57, gap: 14 },
      closedText(`Open${n}`),
      closedText(`Open${n}1`),
      closedText(`Open${n}2`),
    ),
  );

/** The way from a card to the next one, on the other side. */
const way = <const Name extends string>(name: Name, x: number, rotation: number) =>
  image(name, {
    skin: kit('arrow'),
    x,
    y: 53,
    scaleX: 1.3,
    scaleY: 1.3,
    anchorX: 0.5,
    anchorY: 0.5,
    rotation,
  });

/** One step of a hall's path. It fires "open" with its record. */
export class HallCard extends viewOf(
  box(
    'HallCard',
    { width: 584, height: 88 },
    side('LeftImg', 1, 'left'),
    side('RigthImg', 2, 'right'),
    way('LeftLine', 508, 42),
    way('RightLine', 76, 138),
  ),
) {
  declare Data: Card;

  override initEvent(): void {
    for (const card of [this.LeftImg, this.RigthImg])
      card.addEventListener('click', this, () => this.dispatchEvent('open', [this.Data]));
  }

  override commitData(): void {
    const { row, closed, tip, isLast } = this.Data;
    const isLeft = row.order % 2 === 1;
    this.LeftImg.visible = isLeft;
    this.RigthImg.visible = !isLeft;
    this.LeftLine.visible = isLeft && !isLast;
    this.RightLine.visible = !isLeft && !isLast;

    const [picture, name, produce, tips, ...reasons] = isLeft
      ? [this.Picture1, this.Name1, this.Produce1, this.Tips1, this.Open1, this.Open11, this.Open12]
      : [this.Picture2, this.Name2, this.Produce2, this.Tips2, this.Open2, this.Open21, this.Open22];
    picture.skin = `images/City/${row.module_name}.png`;
    picture.alpha = closed.length ? 0.5 : 1;
    name.text = StringHelper.unicodeDecode(row.name);
    produce.text = StringHelper.unicodeDecode(row.drop_desc);
    fit(produce, WIDTH - TEXT - 16, [20, 18]);
    tips.text = tip?.text ?? '';
    tips.color = colors.paper[tip?.isGood ? 'good' : 'bad'];
    // One reason stands alone, two share the line.
    const shown = closed.length === 1 ? closed : ['', ...closed];
    for (const [index, reason] of reasons.entries()) {
      reason.text = shown[index] ?? '';
      reason.visible = reason.text !== '';
    }
  }
}
