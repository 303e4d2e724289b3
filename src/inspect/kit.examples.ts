/*
 * Describes samples of the kit's pictures as layouts and turns each into a function that builds
 * it. Small helpers at the top shorten the layouts, and `show` wraps each finished one. The loader
 * of examples merges the default export with those of other files into one object, so a name used
 * twice would keep only the later example. `inGallery` puts all of these on the sheet of the kit.
 */
import type { PictureName } from '#content/pictures/index';
import { build } from '#engine/build';
import {
  box,
  button,
  checkBox,
  each,
  group,
  hbox,
  htmlText,
  image,
  label,
  progressBar,
  textInput,
  type Definition,
} from '#engine/layout';
import { Node } from '#engine/Node';
import type { Examples } from './examples';

// The pictures of the kit as screens put them together.

export const inGallery = true;

/**
 * Goes through the union of picture names one by one and keeps the part between folder and ending:
 * "images/Common/star.png" becomes "star", while pictures from other folders drop out. A
 * misspelled or removed picture thus fails in the type check instead of on the screen.
 */
type Picture = PictureName extends infer P
  ? P extends `images/Common/${infer Name}.png`
    ? Name
    : never
  : never;
/**
 * Puts back the folder and ending that the type took off.
 */
const kit = (name: Picture): string => `images/Common/${name}.png`;

/**
 * Dark letters, used on plain buttons, tabs, chips and rows. INK_TEXT is the light counterpart for
 * ink buttons, the toast and the levels on hero cards.
 */
const PAPER_TEXT = '#3b2a18';
const INK_TEXT = '#f7e9c8';
/**
 * `as const` matters: with the literal types 1 to 7, `hero_card_${quality}` is checked as a
 * picture name, which a plain number would not pass.
 */
const qualities = [1, 2, 3, 4, 5, 6, 7] as const;
/**
 * One for each quality, read at quality - 1; a shorter list would leave cards without a text.
 */
const surnames = ['刘', '关', '张', '赵', '马', '黄', '吕'];
/**
 * Matched by index with the seven words of "Quality texts", so both lists need the same order and
 * length.
 */
const qualityColors = ['#d9d2c0', '#5aa861', '#4a86c9', '#9460c9', '#dc862f', '#e3bd48', '#d2443a'];

/**
 * Building waits until the returned function is called, and each call fills a new node. An example
 * can therefore be shown several times, or be put into another one, without two places sharing a
 * node. The layout itself is made once, when the module loads.
 */
const show = (layout: Definition) => (): Node => {
  const node = new Node();
  build(layout, node);
  return node;
};
/**
 * Lines its children up 16 px apart, for samples that need no positions of their own.
 */
const row = (...children: Definition[]) =>
  show(box('', {}, hbox('', { gap: 16, align: 'middle' }, ...children)));

/**
 * Takes one parameter only, so it can be handed straight to `map`, whose index it ignores.
 */
const picture = (name: Picture) => image('', { skin: kit(name) });
/**
 * `more` is spread last and so wins over the defaults: the window's buttons are 180 wide instead
 * of 130.
 */
const textButton = (skin: Picture, text: string, labelColor: string, more = {}) =>
  button('', { skin: kit(skin), label: text, labelColor, width: 130, height: 60, ...more });

/**
 * `satisfies` checks the entries but keeps their names known, so the screen with popup can ask for
 * Window, Items and "Hero cards"; renaming one breaks it in the type check. Cards and items stand
 * 87 px apart: the seventh begins at 522 and, 84 wide, ends at 606 of 608. An item's count is
 * placed by its right edge so that longer numbers grow to the left: for quality 1, `right` is 608
 * - 0 - 78 = 530, which ends the text at 78, 6 px inside the picture. The progress bars show 0.8,
 * 0.55 and 0.3.
 */
export default {
  Window: show(
    box(
      '',
      { width: 508, height: 350 },
      image('', { skin: kit('panel'), left: 0, right: 0, top: 24, bottom: 0 }),
      image('', { skin: kit('title'), centerX: 0, width: 168, height: 60 }),
      label('', { text: '提示', font: 'brush', fontSize: 34, color: '#f6dd9b', centerX: 0, top: 8 }),
      button('', { skin: kit('btn_close'), right: -10, top: 10 }),
      htmlText('', {
        html: '是否花费 <span style="color:#a8321f;font-weight:bold">200 元宝</span> 购买',
        fontSize: 24,
        color: PAPER_TEXT,
        centerX: 0,
        top: 110,
      }),
      image('', { skin: kit('item_bg_5'), centerX: 0, top: 156 }),
      textButton('btn_plain', '取消', PAPER_TEXT, { left: 56, bottom: 24, width: 180 }),
      textButton('btn_main', '购买', '#fff3d6', { right: 56, bottom: 24, width: 180 }),
    ),
  ),
  Buttons: row(
    textButton('btn_main', '确定', '#fff3d6'),
    textButton('btn_plain', '取消', PAPER_TEXT),
    textButton('btn_jade', '领取', '#f4fff2'),
    textButton('btn_ink', '前往', INK_TEXT),
  ),
  'Pressed and used up': row(
    textButton('btn_main_pressed', '确定', '#fff3d6'),
    textButton('btn_plain_pressed', '取消', PAPER_TEXT),
    textButton('btn_main', '已领取', '#fff3d6', { disabled: true, labelDisabledColor: '#8b8371' }),
  ),
  'Small controls': row(
    ...(['btn_close', 'btn_minus', 'btn_plus', 'btn_help', 'btn_next'] as const).map((skin) =>
      button('', { skin: kit(skin) }),
    ),
    checkBox('', { skin: kit('check') }),
    checkBox('', { skin: kit('check'), selected: true }),
  ),
  Tabs: row(
    ...['英雄', '布阵', '图鉴'].map((text, index) =>
      button('', {
        skin: kit('tab'),
        label: text,
        selected: index === 0,
        labelColor: PAPER_TEXT,
        labelSelectedColor: '#fff3d6',
      }),
    ),
    ...['全部', '蜀'].map((text, index) =>
      button('', {
        skin: kit('chip'),
        label: text,
        labelSize: 20,
        selected: index === 0,
        labelColor: PAPER_TEXT,
        labelSelectedColor: '#fff3d6',
      }),
    ),
  ),
  Input: show(
    box(
      '',
      { width: 320, height: 46 },
      image('', { skin: kit('input'), left: 0, right: 0, top: 0, bottom: 0 }),
      textInput('Name', {
        left: 16,
        right: 16,
        top: 0,
        bottom: 0,
        prompt: '请输入名字（最长七个字）',
        maxLength: 7,
      }),
    ),
  ),
  Progress: row(
    ...(['progress_gold', 'progress_jade', 'progress_life'] as const).map((skin, index) =>
      progressBar('', { skin: kit(skin), width: 180, value: 0.8 - index * 0.25 }),
    ),
  ),
  'Hero cards': show(
    box(
      '',
      { width: 608, height: 112 },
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
          label('', { text: `Lv.${quality * 9 - 4}`, fontSize: 18, color: INK_TEXT, left: 18, top: 84 }),
        ),
      ),
    ),
  ),
  Items: show(
    box(
      '',
      { width: 608, height: 92 },
      each(qualities, (quality) =>
        group(
          image('', { skin: kit(`item_bg_${quality}`), left: (quality - 1) * 87, width: 84, height: 84 }),
          label('', {
            text: String(quality * 3),
            fontSize: 20,
            bold: true,
            color: '#ffffff',
            stroke: 3,
            right: 608 - (quality - 1) * 87 - 78,
            top: 54,
          }),
        ),
      ),
    ),
  ),
  Row: show(
    box(
      '',
      { width: 560, height: 96 },
      image('', { skin: kit('row'), left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { skin: kit('item_bg_4'), left: 12, top: 10, width: 76, height: 76 }),
      label('', { text: '赤兔马', fontSize: 24, bold: true, color: PAPER_TEXT, left: 104, top: 16 }),
      label('', { text: '日行千里，夜走八百', fontSize: 20, color: '#7a5c34', left: 104, top: 50 }),
      textButton('btn_main', '装备', '#fff3d6', { right: 16, centerY: 0, width: 110, height: 54 }),
    ),
  ),
  Toast: show(
    box(
      '',
      { width: 404, height: 60 },
      image('', { skin: kit('toast'), left: 0, right: 0, top: 0, bottom: 0 }),
      label('', { text: '银币不足，去征收吧', fontSize: 22, color: INK_TEXT, centerX: 0, centerY: 0 }),
    ),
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
    ...['普通', '绿色', '蓝色', '紫色', '橙色', '黄色', '红色'].map((text, index) =>
      label('', { text, fontSize: 22, color: qualityColors[index]! }),
    ),
  ),
} satisfies Examples;
