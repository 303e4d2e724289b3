import type { Button } from '#engine/Button';
import type { Image } from '#engine/Image';
import type { Label } from '#engine/Label';
import {
  box,
  caption,
  dialog,
  group,
  image,
  list,
  type Definition,
  type Group,
  type Props,
} from '#engine/layout';
import type { List } from '#engine/List';
import type { Node } from '#engine/Node';
import type { View, ViewClass } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { iconOf, type Item } from '#helpers/items';
import { fit } from '../items/itemCell';
import { ground, heading, kit, plainButton, qualityColor, qualitySkin } from '../kit';

// What the popups for gear are put together from.

const ROW = 540;
const NAME = 102;

/** The picture of a piece in the light of its quality, and its name beside it; `showPiece` fills them. */
export const pieceHead = ({ size = 76, ...place }: Props<Node> & { size?: number } = {}) =>
  group(
    image(
      'Select',
      { width: size, height: size, ...place },
      image('Icon', { left: 4, right: 4, top: 4, bottom: 4 }),
    ),
    heading('Name', { left: NAME, top: 10 }),
  );

interface Head {
  Select: Image;
  Icon: Image;
  Name: Label;
}
export function showPiece(
  { Select, Icon, Name }: Head,
  item: Item | undefined,
  name: string,
  room: number,
): void {
  Select.skin = item ? qualitySkin('item_bg', item.quality) : kit('slot');
  Icon.skin = item ? iconOf(item) : '';
  Name.text = name;
  Name.color = qualityColor(item?.quality ?? 1, 'paper');
  fit(Name, room, [24, 17]);
}

/** A piece in a list, with the button that chooses it. */
export const pieceRow = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  height: number,
  ...children: C
) =>
  dialog(
    name,
    { width: ROW, height },
    ground('row'),
    pieceHead({ left: 12, centerY: 0 }),
    ...children,
    plainButton('BtnSelect', caption('formation_newswcd'), {
      right: 14,
      centerY: 0,
      width: 104,
      height: 56,
      tappable: false,
    }),
  );
/** For names in such a row. */
export const ROOM_IN_ROW = ROW - NAME - 130;

/** The pieces to choose from, and `textName` for when there are none. */
export const pieceList = <const ListName extends string>(name: ListName, itemRender: ViewClass, top = 92) =>
  box(
    '',
    { left: 20, right: 20, top, bottom: 28 },
    ground('hollow'),
    list(name, { itemRender, repeatX: 1, gapY: 6, left: 10, right: 10, top: 10, bottom: 10 }),
    heading('textName', { centerX: 0, centerY: 0 }),
  );

/** The paper of a popup in which one of the player's pieces is chosen. */
export const pickerPaper = { title: caption('common_selectequiplabel'), width: 600, height: 880 };

/** Shows the pieces to choose from, or says that there are none. */
export function offer(list: List, hint: Label, entries: readonly unknown[], none: string): void {
  list.array = entries;
  list.scrollTo(0);
  hint.text = entries.length ? '' : none;
  ControlsHelper.startListAnimation(list, 10);
}

/** What the buttons in the rows say. */
export function captionRows(list: List, caption: () => string): void {
  list.renderHandler = (cell) => {
    cell.commitData();
    (cell as View & { BtnSelect: Button }).BtnSelect.label = caption();
  };
}
