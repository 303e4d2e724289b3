import type { PictureName } from '#content/pictures/index';
import type { Button } from '#engine/Button';
import type { HBox } from '#engine/HBox';
import type { Label } from '#engine/Label';
import {
  box,
  button,
  each,
  group,
  hbox,
  image,
  label,
  progressBar,
  tab,
  textInput,
  type Definition,
  type Group,
  type Props,
  type Words,
} from '#engine/layout';
import type { Node } from '#engine/Node';
import type { TextInput } from '#engine/TextInput';

// The pieces that all screens are put together from. They are plain layout data, so scene files use them too.

type Common = PictureName extends infer P
  ? P extends `images/Common/${infer Name}.png`
    ? Name
    : never
  : never;

/** The path of a picture of the kit. */
export const kit = (name: Common) => `images/Common/${name}.png` as const;

/** Text colours by what the text stands on. */
export const colors = {
  paper: { text: '#3b2a18', soft: '#7a5c34', number: '#a8321f', good: '#3f7d5c', bad: '#a8321f' },
  ink: {
    text: '#f7e9c8',
    soft: '#cdb98e',
    number: '#ffd979',
    title: '#f6dd9b',
    good: '#8fd6ae',
    bad: '#ff8a70',
  },
} as const;
export type Ground = keyof typeof colors;

/** Lets a light text be read over anything. */
export const outline = (stroke: number) => ({ stroke, strokeColor: '#1a0f08' }) as const;

/** Deep enough to be read on paper, light enough on ink. */
const qualityColors: Record<Ground, readonly string[]> = {
  paper: ['#5e5140', '#2f7a38', '#22659f', '#7a3fb0', '#b3560c', '#94700a', '#bb2a1e'],
  ink: ['#e6dfcd', '#7ccf83', '#78b6ee', '#c195f0', '#ffab58', '#ffdc62', '#ff7d6e'],
};
/** The colour of a name in a quality, 1 to 7 and above. */
export const qualityColor = (quality: number, on: Ground): string =>
  qualityColors[on][pictured(quality) - 1]!;

/** The picture of the kit in the colour of a quality: the light behind an item, a hero's card and the like. */
export const qualitySkin = (
  name: 'item_bg' | 'ring' | 'hero_card' | 'fighter' | 'ribbon',
  quality: number,
): string => kit(`${name}_${pictured(quality)}`);

/** Heroes can rise above the highest quality that has a colour. */
const pictured = (quality: number) => Math.min(Math.max(quality, 1), 7) as 1 | 2 | 3 | 4 | 5 | 6 | 7;

const text =
  (defaults: Props<Label>) =>
  <const Name extends string = ''>(name: Name = '' as Name, props: Props<Label> = {}) =>
    label(name, { fontSize: 22, ...defaults, ...props });

/** Plain text on paper, on ink, and the kinds that stand out from it. */
export const paperText = text({ color: colors.paper.text });
export const softText = text({ color: colors.paper.soft, fontSize: 20 });
export const numberText = text({ color: colors.paper.number, bold: true });
export const heading = text({ color: colors.paper.text, fontSize: 24, bold: true });
export const inkText = text({ color: colors.ink.text });
export const inkSoftText = text({ color: colors.ink.soft, fontSize: 20 });
export const inkNumberText = text({ color: colors.ink.number, bold: true });
/** Brush script; only for texts that the game itself brings, never for what players write. */
export const brushText = text({ color: colors.ink.title, font: 'brush', fontSize: 34 });

/** What tells text buttons apart; for a button whose meaning changes with its data. */
export const buttonLooks = {
  main: { skin: kit('btn_main'), labelColor: '#fff3d6' },
  plain: { skin: kit('btn_plain'), labelColor: colors.paper.text },
  claim: { skin: kit('btn_jade'), labelColor: '#f4fff2' },
  ink: { skin: kit('btn_ink'), labelColor: colors.ink.text },
  done: { skin: kit('btn_done'), labelColor: colors.paper.bad },
} as const;

const textButton =
  (look: keyof typeof buttonLooks) =>
  <const Name extends string, const C extends readonly (Definition | Group)[] = []>(
    name: Name,
    caption: Words,
    props: Props<Button> = {},
    ...children: C
  ) =>
    button(
      name,
      {
        ...buttonLooks[look],
        label: caption,
        labelDisabledColor: '#5c5648',
        width: 180,
        height: 60,
        anchorX: 0.5,
        anchorY: 0.5,
        ...props,
      },
      ...children,
    );

/** The one main action of a screen. */
export const mainButton = textButton('main');
export const plainButton = textButton('plain');
/** Takes what the player has earned. */
export const claimButton = textButton('claim');
export const inkButton = textButton('ink');

/** A button that is a picture of the kit. */
export const pictureButton = <const Name extends string>(
  name: Name,
  skin: Common,
  props: Props<Button> = {},
) => button(name, { skin: kit(skin), anchorX: 0.5, anchorY: 0.5, ...props });

/** Closes the window or dialog that it stands in; sits on the frame's upper right corner. */
export const closeButton = (props: Props<Button> = {}) =>
  pictureButton('BtnClose', 'btn_close', { right: -6, top: 8, ...props });

/** A picture that fills what it stands in. */
export const ground = (skin: Common, props: Props<Node> = {}) =>
  image('', { skin: kit(skin), left: 0, right: 0, top: 0, bottom: 0, ...props });

/** The plate on a frame's upper edge, as wide as its text, `Title`. */
const titlePlate = (title: Words) =>
  box(
    '',
    { centerX: 0, top: 0, height: 60 },
    ground('title', { left: -48, right: -48 }),
    brushText('Title', { text: title, centerX: 0, centerY: 0 }),
  );

/** Paper with a title plate and a close button (`Title`, `BtnClose`); content begins 84 below the upper edge. */
export const frame = (title: Words) => group(ground('panel', { top: 24 }), titlePlate(title), closeButton());

/** The same without a close button, for dialogs that are answered by their own buttons. */
export const plainFrame = (title: Words) => group(ground('panel', { top: 24 }), titlePlate(title));

/** The screen around a dialog's box; a tap on it closes the dialog. */
export const backdrop = <const Name extends string = 'Close'>(name: Name = 'Close' as Name) =>
  box(name, { left: 0, right: 0, top: 0, bottom: 0, tappable: true });

/** Says so, below the box; to be read over whatever the screen shows there. */
export const closeHint = <const Name extends string = ''>(name: Name = '' as Name) =>
  box(
    name,
    { centerX: 0, bottom: -54, width: 196, height: 40 },
    ground('toast'),
    inkText('', { text: '点击空白处关闭', fontSize: 20, centerX: 0, centerY: 0 }),
  );

/** The paper of a dialog in the middle of the screen. A tap beside it, on `Close` or the node named there, closes it. */
export const dialogPaper = <
  const Name extends string,
  const C extends readonly (Definition | Group)[],
  const Close extends string = 'Close',
>(
  name: Name,
  { title, close = 'Close' as Close, ...props }: Props<Node> & { title: Words; close?: Close },
  ...children: C
) =>
  group(
    backdrop(close),
    box(
      name,
      { width: 540, centerX: 0, centerY: 0, tappable: true, ...props },
      plainFrame(title),
      ...children,
      closeHint('CloseTips'),
    ),
  );

/** As high as a thumb needs it. */
const COUNT_HEIGHT = 56;

/** Buttons that change a count, and the count (`Num`) between them: `{ Cut: -1, Plus: 1, Max: Infinity }`. */
export const countRow = <const Name extends string>(steps: Readonly<Record<Name, number>>) => {
  const names = Object.keys(steps) as Name[];
  return hbox(
    '',
    { centerX: 0, height: COUNT_HEIGHT, gap: 10, align: 'middle' },
    each(
      names.filter((name) => steps[name] < 0),
      (name) => stepButton(name, steps[name]),
    ),
    box(
      '',
      { width: 130, height: COUNT_HEIGHT },
      ground('input'),
      heading('Num', { text: '1', centerX: 0, centerY: 0 }),
    ),
    each(
      names.filter((name) => steps[name] > 0),
      (name) => stepButton(name, steps[name]),
    ),
  );
};

const stepButton = <const Name extends string>(name: Name, by: number) =>
  Math.abs(by) === 1
    ? pictureButton(name, by < 0 ? 'btn_minus' : 'btn_plus', { width: COUNT_HEIGHT, height: COUNT_HEIGHT })
    : plainButton(name, stepLabel(by), { width: 76, height: COUNT_HEIGHT, labelSize: 22 });

function stepLabel(by: number): string {
  if (Number.isFinite(by)) return by < 0 ? String(by) : `+${by}`;
  return by < 0 ? '最小' : '最大';
}

const choices =
  (skin: Common, labelSize: number, itemWidth: number, itemHeight: number) =>
  <const Name extends string>(
    name: Name,
    captions: readonly Words[],
    { width = itemWidth, pitch = width + 8, ...props }: Props<Node> & { pitch?: number } = {},
  ) =>
    tab(
      name,
      props,
      ...captions.map((caption, index) =>
        button(
          `item${index}` as string,
          {
            skin: kit(skin),
            label: caption,
            labelSize,
            labelColor: colors.paper.text,
            labelSelectedColor: '#fff3d6',
            x: index * pitch,
            width,
            height: itemHeight,
          },
          redDot('', { right: -3 }),
        ),
      ),
    );

/** The tabs of a window; they stand on the line below them. `width` is the width of one. `lightTabs` lights their dots. */
export const tabs = choices('tab', 22, 138, 54);
/** Smaller choices inside a screen. */
export const chips = choices('chip', 20, 96, 46);

/** A field to type into. */
export const inputField = <const Name extends string>(
  name: Name,
  {
    left,
    right,
    top,
    bottom,
    centerX,
    centerY,
    x,
    y,
    width = 320,
    height = 50,
    ...props
  }: Props<TextInput> = {},
) =>
  box(
    '',
    { left, right, top, bottom, centerX, centerY, x, y, width, height },
    ground('input'),
    textInput(name, { left: 16, right: 16, top: 2, bottom: 2, ...props }),
  );

const bar =
  (skin: Common) =>
  <const Name extends string>(name: Name, props: Props<Node> & { value?: number } = {}) =>
    progressBar(name, { skin: kit(skin), width: 240, ...props });
export const goldBar = bar('progress_gold');
export const jadeBar = bar('progress_jade');
export const lifeBar = bar('progress_life');

/** What something takes, in one line: the material's `name` and its `count`; a `CostLine` fills it. */
export const costLine = <const Name extends string, const Count extends string>({
  name,
  count,
  ...props
}: Props<HBox> & { name: Name; count: Count }) =>
  hbox(
    '',
    { gap: 8, align: 'middle', ...props },
    paperText(name, { bold: true, underline: true, height: COST_HEIGHT, valign: 'middle' }),
    numberText(count),
  );
const COST_HEIGHT = 44;

/** "star1" to "star12" side by side; `HeroHelper.SetHeroStarQualif` shows as many as a hero has. */
export const starRow = (size: number, props: Props<HBox> = {}) =>
  hbox(
    'StarBox',
    { height: size, ...props },
    each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], (star) =>
      image(`star${star}`, { skin: kit('star'), width: size, height: size }),
    ),
  );

/** Tells that something waits behind an entry. */
export const redDot = <const Name extends string>(name: Name, props: Props<Node> = {}) =>
  image(name, { skin: kit('red_dot'), right: -6, top: -6, visible: false, tappable: false, ...props });
