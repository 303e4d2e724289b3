import { group, hbox, type FieldsOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { attributesText } from '#helpers/attributes';
import { text } from '#helpers/text';
import { colors, paperText } from '../kit';
import { bondOf, type GrownKind } from './grown';

/** With whom a piece has a bond, and what comes of it; `showBond` fills them. */
export const bondLines = (left: number, top: number) =>
  group(
    hbox(
      'FettersDescBox',
      { left, top, gap: 8 },
      paperText('FettersDesc1', { fontSize: 20 }),
      paperText('FettersDesc2', { fontSize: 20 }),
      paperText('FettersDesc3', { fontSize: 20 }),
      paperText('FettersDesc4', { fontSize: 20 }),
    ),
    hbox(
      'FettersAttrBox',
      { left, top: top + 30, gap: 8 },
      paperText('FettersAttr1', { fontSize: 20 }),
      paperText('FettersAttr2', { fontSize: 20 }),
    ),
  );

type Lines = FieldsOf<ReturnType<typeof bondLines>>;

/** Heroes who stand in the line-up are lit, and the bonus when none of them is missing. */
export function showBond(view: Node & Lines, kind: GrownKind, id: number): void {
  const bond = bondOf(kind, id);
  view.FettersDesc1.text = text('formation_newswjbhb');
  view.FettersAttr1.text = text('formation_newswjbjc');
  [view.FettersDesc2, view.FettersDesc3, view.FettersDesc4].forEach((label, index) => {
    const partner = bond?.partners[index];
    label.text = partner?.name ?? (bond || index > 0 ? '' : text('formation_newsww'));
    label.color = colors.paper[partner?.isHere ? 'good' : 'soft'];
  });
  view.FettersAttr2.text = bond ? attributesText(bond.gain, { separator: '、' }) : text('formation_newsww');
  view.FettersAttr2.color = colors.paper[bond?.isActive ? 'good' : 'soft'];
}
