/*
 * Lays out and fills a panel that compares present attributes with those of the next step. The
 * layout creates labels with numbered names, and the filling finds them again by the same prefixes
 * and row numbers, so the two must change together. Each call rewrites every text, which lets one
 * panel be filled again and again.
 */
import { box, each, group, image, type FieldsOf, type Props } from '#engine/layout';
import type { Node } from '#engine/Node';
import { type Attribute, attributeText } from '#helpers/attributes';
import { numbered } from '#helpers/parts';
import { colors, ground, heading, kit, numberText, paperText, softText } from './kit';

/**
 * Must agree with the rows listed in the layout. Further attributes are not shown.
 */
const ROWS = 4;
const WIDTH = 520;
/** Where the columns begin. */
const NOW = 36;
const NEXT = 300;
const ALONE = 170;

/** What something has now, and beside it what the next step brings; `showGrowth` fills it. */
export const growthPanel = (props: Props<Node> = {}) =>
  box(
    'Growth',
    { width: WIDTH, height: 196, ...props },
    ground('row'),
    heading('DqDesc', { left: NOW, top: 14, fontSize: 22 }),
    heading('XjDesc', { left: NEXT, top: 14, fontSize: 22 }),
    image('rightImg', { skin: kit('arrow'), left: 248, centerY: 14 }),
    each([0, 1, 2, 3], (row) =>
      group(
        paperText(`Numeric${row}`, { left: NOW, top: 52 + row * 33 }),
        softText(`NumericDesc${row}`, { left: NEXT, top: 53 + row * 33 }),
        numberText(`NumericDescNum${row}`, { left: NEXT + 84, top: 52 + row * 33, color: colors.paper.good }),
      ),
    ),
  );

interface Column {
  title: string;
  attributes: readonly Attribute[];
}

type GrowthPanel = FieldsOf<ReturnType<typeof growthPanel>>;

/** Without a next step the present values stand alone in the middle. */
export function showGrowth(view: Node & GrowthPanel, now: Column, next?: Column): void {
  const left = next ? NOW : ALONE;
  Object.assign(view.DqDesc, { text: now.title, left });
  numbered(view, 'Numeric', 0, ROWS).forEach((label, row) => {
    // Rows beyond the last attribute are emptied, so nothing stays from an earlier filling.
    const attribute = now.attributes[row];
    Object.assign(label, { text: attribute ? attributeText(attribute, '：') : '', left });
  });

  view.XjDesc.text = next?.title ?? '';
  view.rightImg.visible = next !== undefined;
  const names = numbered(view, 'NumericDesc', 0, ROWS);
  // Name and value have labels of their own here, so the values line up at 300 + 84 = 384 whatever
  // the length of the name.
  numbered(view, 'NumericDescNum', 0, ROWS).forEach((label, row) => {
    const attribute = next?.attributes[row];
    names[row]!.text = attribute?.name ?? '';
    label.text = attribute?.value ?? '';
  });
}
