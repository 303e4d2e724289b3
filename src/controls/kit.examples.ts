/*
 * Puts the pieces of the kit into sample views: a window, buttons, tabs, bars, cards, rows, marks
 * and texts. Small helpers turn a layout into a function that builds a fresh node, either as a row
 * of things side by side or as a sheet of fixed size. Tabs need more than a layout, because a
 * selection and red dots are set on the living node; those samples are therefore built first and
 * changed afterwards. Lists of seven entries supply a picture, a letter or a colour for each
 * quality.
 */
import type { PictureName } from '#content/pictures/index';
import { build } from '#engine/build';
import type { Image } from '#engine/Image';
import {
  box,
  checkBox,
  each,
  hbox,
  image,
  label,
  type Definition,
  type Group,
  type Props,
} from '#engine/layout';
import { Node } from '#engine/Node';
import { Tab } from '#engine/Tab';
import {
  chips,
  claimButton,
  colors,
  frame,
  goldBar,
  ground,
  heading,
  inkButton,
  inkText,
  inputField,
  jadeBar,
  kit,
  lifeBar,
  mainButton,
  numberText,
  paperText,
  pictureButton,
  plainButton,
  softText,
  starRow,
  tabs,
} from './kit';
import { lightTabs } from './tabs';

// The whole kit on one sheet.

export const inGallery = true;

/**
 * Start at 1, so they are reduced by one wherever they serve as an index or a place. Quality 3
 * stands at (3 - 1) * 87 = 174; with a width of 84 that leaves 3 between neighbours, and the
 * seventh ends at 606, within the sheet of 608.
 */
const qualities = [1, 2, 3, 4, 5, 6, 7] as const;
/**
 * One symbol for each quality, read at `quality - 1`. The names are also file names of pictures,
 * which `satisfies PictureName` checks in `symbol`, so a wrong one fails to compile.
 */
const things = ['armour', 'boots', 'book', 'mount', 'treasure', 'artifact', 'weapon'] as const;
/**
 * Read at `quality - 1` with a `!`, so the compiler wouldn't notice if there were fewer than
 * seven.
 */
const surnames = ['刘', '关', '张', '赵', '马', '黄', '吕'];
/**
 * In the order of the quality texts at the end, which pick their colour by index; the two lists
 * have to keep the same length.
 */
const qualityColors = ['#d9d2c0', '#5aa861', '#4a86c9', '#9460c9', '#dc862f', '#e3bd48', '#d2443a'];

/**
 * Returns a function and not a node: the layout is described once when the module loads, but each
 * call builds nodes of its own, so two views never share one.
 */
const show = (layout: Definition) => (): Node => {
  const node = new Node();
  build(layout, node);
  return node;
};
/**
 * The outer box has no size of its own; the things inside are lined up 16 apart and centred on
 * each other's height.
 */
const row = (...children: Definition[]) =>
  show(box('', {}, hbox('', { gap: 16, align: 'middle' }, ...children)));
/**
 * Children place themselves by their own `left`, `top` and so on, so a sheet needs its size given,
 * unlike a row.
 */
const sample = (width: number, height: number, ...children: (Definition | Group)[]) =>
  show(box('', { width, height }, ...children));
/**
 * Shows the first entry of each tab bar. It looks only at direct children, which is where `build`
 * puts the parts of a sample; a bar nested in another box would stay without a selection.
 */
const withSelection = (make: () => Node) => (): Node => {
  const node = make();
  for (const child of node.children) if (child instanceof Tab) child.show(0);
  return node;
};
/**
 * Takes a single parameter, so it can be handed to `map` as it is; the index that `map` adds is
 * ignored.
 */
const picture = (name: Parameters<typeof kit>[0]) => image('', { skin: kit(name) });
/** A thing's symbol; it is as large as the frame that it lies on. */
const symbol = (name: 'ticket' | (typeof things)[number], place: Props<Image>) =>
  image('', { skin: `images/Icon/${name}.png` satisfies PictureName, ...place });

/**
 * Each value is a function without parameters. Most come ready from `sample` or `row`; only the
 * tabs with dots are written out, because they need the node itself.
 */
export default {
  Window: sample(
    508,
    350,
    frame('提示'),
    paperText('', { text: '是否花费', fontSize: 24, left: 128, top: 110 }),
    numberText('', { text: '200 元宝', fontSize: 24, left: 232, top: 110 }),
    paperText('', { text: '购买', fontSize: 24, left: 340, top: 110 }),
    image('', { skin: kit('item_bg_5'), centerX: 0, top: 156 }),
    symbol('ticket', { centerX: 0, top: 156 }),
    plainButton('', '取消', { left: 56, bottom: 24 }),
    mainButton('', '购买', { right: 56, bottom: 24 }),
  ),
  Buttons: row(
    mainButton('', '确定', { width: 130 }),
    plainButton('', '取消', { width: 130 }),
    claimButton('', '领取', { width: 130 }),
    inkButton('', '前往', { width: 130 }),
  ),
  'Pressed and used up': row(
    mainButton('', '确定', { width: 130, skin: kit('btn_main_pressed') }),
    plainButton('', '取消', { width: 130, skin: kit('btn_plain_pressed') }),
    mainButton('', '已领取', { width: 130, disabled: true }),
  ),
  'Small controls': row(
    ...(['btn_close', 'btn_minus', 'btn_plus', 'btn_help', 'btn_next'] as const).map((skin) =>
      pictureButton('', skin),
    ),
    checkBox('', { skin: kit('check') }),
    checkBox('', { skin: kit('check'), selected: true }),
  ),
  Tabs: withSelection(
    sample(
      608,
      54,
      tabs('', ['英雄', '布阵', '图鉴'], { width: 116 }),
      chips('', ['全部', '蜀'], { left: 400, top: 4 }),
    ),
  ),
  'Tabs with red dots': () => {
    // The second pair of brackets builds the sheet at once, as the dots need a tab bar that
    // exists.
    const node = sample(608, 54, tabs('', ['任务', '成就', '宝箱', '活动']))();
    // The bar is the only child of this sheet, which the cast to a tuple of one `Tab` relies on.
    const [tab] = node.children as [Tab];
    tab.show(0);
    // One flag for each entry in the same order, so the second and the fourth get a dot while the
    // first is selected.
    lightTabs(tab, [false, true, false, true]);
    return node;
  },
  Stars: row(starRow(24)),
  Input: sample(320, 50, inputField('Name', { prompt: '请输入名字（最长七个字）', maxLength: 7 })),
  Progress: row(
    goldBar('', { width: 180, value: 0.8 }),
    jadeBar('', { width: 180, value: 0.55 }),
    lifeBar('', { width: 180, value: 0.3 }),
  ),
  'Hero cards': sample(
    608,
    112,
    each(qualities, (quality) =>
      box(
        '',
        { left: (quality - 1) * 87 },
        image('', { skin: kit(`hero_card_${quality}`), width: 84 }),
        label('', {
          text: surnames[quality - 1]!,
          font: 'brush',
          fontSize: 50,
          color: '#fff6e0',
          left: 14,
          top: 10,
        }),
        image('', { skin: kit(`side_${((quality - 1) % 4) + 1}` as 'side_1'), left: 50, top: 52 }),
        inkText('', { text: `Lv.${quality * 9 - 4}`, fontSize: 18, left: 18, top: 84 }),
      ),
    ),
  ),
  Items: sample(
    608,
    92,
    each(qualities, (quality) =>
      box(
        '',
        { left: (quality - 1) * 87, width: 84, height: 84 },
        ground(`item_bg_${quality}`),
        symbol(things[quality - 1]!, { width: 84, height: 84 }),
        label('', {
          text: String(quality * 3),
          fontSize: 20,
          bold: true,
          color: '#ffffff',
          stroke: 3,
          right: 6,
          bottom: 4,
        }),
      ),
    ),
  ),
  Row: sample(
    560,
    96,
    ground('row'),
    image('', { skin: kit('item_bg_4'), left: 12, top: 10, width: 76, height: 76 }),
    symbol('mount', { left: 12, top: 10, width: 76, height: 76 }),
    heading('', { text: '赤兔马', left: 104, top: 16 }),
    softText('', { text: '日行千里，夜走八百', left: 104, top: 50 }),
    mainButton('', '装备', { right: 16, centerY: 0, width: 110, height: 54 }),
  ),
  Toast: sample(
    404,
    60,
    ground('toast'),
    inkText('', { text: '银币不足，去征收吧', centerX: 0, centerY: 0 }),
  ),
  Marks: row(
    ...(['red_dot', 'star', 'star_null', 'lock', 'tick', 'arrow', 'badge', 'taken'] as const).map(picture),
  ),
  'Money and kingdoms': row(
    ...(['icon_silver', 'icon_gold', 'icon_diamond', 'side_1', 'side_2', 'side_3', 'side_4'] as const).map(
      picture,
    ),
  ),
  'Quality texts': row(
    ...['普通', '绿色', '蓝色', '紫色', '橙色', '金色', '红色'].map((text, index) =>
      label('', { text, fontSize: 22, color: qualityColors[index]! }),
    ),
  ),
  'Texts on paper': sample(
    400,
    40,
    ground('row'),
    paperText('', { text: '正文', left: 16, centerY: 0 }),
    softText('', { text: '说明', left: 90, centerY: 0 }),
    numberText('', { text: '1280', left: 160, centerY: 0 }),
    paperText('', { text: '+36', color: colors.paper.good, left: 240, centerY: 0 }),
  ),
};
