/*
 * Lays out and fills the block that describes goods in the market's dialogs. `goodsBlock` creates
 * the nodes while a dialog is being declared, and `showGoods` later writes a listing into them.
 * Three labels are named by the dialog, so it must pass the same three to `showGoods`. The item
 * gives picture, name, quality and description, `strength` the grade, and for equipment the row in
 * `JsonItemArm` the attribute. Parts that the goods lack are emptied, so one block can show
 * different goods in turn.
 */
import type { BusinessValue } from '#data/messages/transaction';
import { ResourceType } from '#data/ResourceType';
import type { TableRow, TextKey } from '#data/content';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import { box, caption, hbox, image, type Props } from '#engine/layout';
import type { Node } from '#engine/Node';
import { iconOf, itemOf } from '#helpers/items';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { fit } from '#controls/items/itemCell';
import {
  colors,
  ground,
  heading,
  numberText,
  paperText,
  qualityColor,
  qualitySkin,
  softText,
} from '#controls/kit';

/**
 * Where the texts beside the picture begin: 16 before the frame, 84 for it and 16 after it.
 */
const LEFT = 116;

/** The names of the labels that differ between the dialogs: the attribute, its value, and what the goods are for. */
interface Names<Attribute extends string, Value extends string, Info extends string> {
  /**
   * Each is kept as a literal type, so that the dialog's view gets a typed field of just that
   * name.
   */
  attribute: Attribute;
  value: Value;
  info: Info;
}

/** What goods are, in their quality and grade; `showGoods` fills it. */
export const goodsBlock = <
  const Attribute extends string,
  const Value extends string,
  const Info extends string,
>(
  { attribute, value, info }: Names<Attribute, Value, Info>,
  props: Props<Node>,
) =>
  box(
    '',
    { height: 200, ...props },
    ground('row'),
    image('Frame', { left: 16, top: 16, width: 84, height: 84 }, image('Icon', { width: 84, height: 84 })),
    heading('Name', { left: LEFT, top: 14 }),
    softText('Equrt', { left: LEFT, top: 48 }),
    hbox(
      '',
      { left: LEFT, top: 76, height: 26, gap: 4 },
      softText('isParams'),
      paperText('paramsNum', { fontSize: 20, bold: true }),
    ),
    hbox(
      '',
      { left: 18, top: 110, height: 26, gap: 6 },
      softText('Shux'),
      paperText(attribute, { fontSize: 20 }),
      numberText(value, { fontSize: 20, color: colors.paper.good }),
    ),
    softText('Miaos', { text: caption('transaction_ms'), left: 18, top: 140 }),
    paperText(info, { left: 78, right: 16, top: 140, fontSize: 20, wrap: true, leading: 4 }),
  );

/**
 * The nodes whose names `goodsBlock` fixes. Renaming one there means renaming it here too; the
 * three with names of their own come as a separate argument.
 */
interface Block extends Node {
  Frame: Image;
  Icon: Image;
  Name: Label;
  Equrt: Label;
  isParams: Label;
  paramsNum: Label;
  Shux: Label;
  Miaos: Label;
}

/**
 * The order counts: `showGoods` takes the first column above 0, so equipment with both health and
 * attack shows only its health.
 */
const attributes = [
  ['base_hp', 'common_hplabel2'],
  ['base_attack', 'common_attacklabel'],
  ['base_physical_defend', 'common_pdeflabel2'],
  ['base_magic_defend', 'common_mdeflabel2'],
] as const satisfies readonly (readonly [keyof TableRow<'JsonItemArm'>, TextKey])[];

/** Fills a `goodsBlock`: the view's nodes, and those with names of their own. */
export function showGoods(
  view: Block,
  { attribute, value, info }: Record<keyof Names<string, string, string>, Label>,
  { res, strength, params = '' }: BusinessValue,
): void {
  const item = res && itemOf(res);
  // Qualities count from 1, which is also what unknown goods get; hence the `- 1` below, where
  // quality 3 picks the third name in the list.
  const quality = item?.quality ?? 1;
  const color = qualityColor(quality, 'paper');
  view.Frame.skin = qualitySkin('item_bg', quality);
  view.Icon.skin = item ? iconOf(item) : '';
  view.Name.text = item?.name ?? '';
  // What remains of the block's width after the picture and a margin of 16: 348 in a block of 480.
  // The name has to be set before it is fitted.
  fit(view.Name, view.Name.parent!.width - LEFT - 16, [24, 18]);
  view.Equrt.text = item
    ? text('transaction_pz', text('transaction_yslist').split(',')[quality - 1] ?? '')
    : '';
  view.Name.color = view.Equrt.color = color;

  // A `strength` of 0 means no grade, and both of its labels stay empty.
  const grade = strength > 0 ? DataManager.getJsonItem('JsonWorldEquip', strength) : undefined;
  view.isParams.text = grade ? text('transaction_pzshux') : '';
  view.paramsNum.text = grade ? StringHelper.unicodeDecode(grade.name) : '';
  view.paramsNum.color = qualityColor(grade?.colour ?? 1, 'paper');

  const row = res?.bid === ResourceType.EquipBid ? DataManager.getJsonItem('JsonItemArm', res.id) : undefined;
  // Goods other than equipment have no `row`, so no column is found and both names are undefined.
  const [column, label] = attributes.find(([name]) => (row?.[name] ?? 0) > 0) ?? [];
  const base = row && column ? Math.floor(row[column] ?? 0) : 0;
  view.Shux.text = base ? text('transaction_sx') : '';
  attribute.text = label ? `${text(label)}：` : '';
  // A base of 120 with `params` '15' reads "+120(+15%)"; with empty `params` it is just "+120".
  value.text = base ? `+${base}${params && `(+${params}%)`}` : '';

  // Without an attribute the description moves up.
  view.Miaos.top = info.top = base ? 140 : 110;
  info.text = item?.info ?? '';
}
