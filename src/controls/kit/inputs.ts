/*
 * Builds layout data for the controls a player sets something with: count rows, rows of tabs or
 * chips, text fields and progress bars. The `choices` and `bar` factories fix a look once and
 * return the builder that screens call with a name and their own props. Nothing here handles taps
 * or holds a count; the screen finds the parts by name and does that.
 */
import type { Node } from '#engine/Node';
import type { TextInput } from '#engine/TextInput';
import { box, button, each, hbox, progressBar, tab, textInput, type Props, type Words } from '#engine/layout';
import { type Common, kit, colors } from './looks';
import { heading } from './texts';
import { plainButton, pictureButton } from './buttons';
import { ground } from './frames';
import { redDot } from './marks';

/** As high as a thumb needs it. */
const COUNT_HEIGHT = 56;

/** Buttons that change a count, and the count (`Num`) between them: `{ Cut: -1, Plus: 1, Max: Infinity }`. */
export const countRow = <const Name extends string>(steps: Readonly<Record<Name, number>>) => {
  // Buttons keep the order of the keys on each side of the count, so `{ Cut: -1, Plus: 1, Max:
  // Infinity }` gives Cut, Num, Plus, Max. A step of 0 passes neither filter and gets no button.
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

/**
 * Steps of one have pictures in the kit; other sizes need a caption to tell how far they go.
 */
const stepButton = <const Name extends string>(name: Name, by: number) =>
  Math.abs(by) === 1
    ? pictureButton(name, by < 0 ? 'btn_minus' : 'btn_plus', { width: COUNT_HEIGHT, height: COUNT_HEIGHT })
    : plainButton(name, stepLabel(by), { width: 76, height: COUNT_HEIGHT, labelSize: 22 });

function stepLabel(by: number): string {
  // 10 gives "+10" and -10 gives "-10", whose sign `String` already brings. Infinite steps have no
  // number to show and are named as the least or the most.
  if (Number.isFinite(by)) return by < 0 ? String(by) : `+${by}`;
  return by < 0 ? '最小' : '最大';
}

/**
 * `width` and `pitch` are taken out of the props, so they shape the items and not the tab itself.
 * Without a `pitch` the items stand 8 apart: at a width of 138 they begin at 0, 146 and 292.
 */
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

/**
 * Props come last, so a caller can replace the width of 240.
 */
const bar =
  (skin: Common) =>
  <const Name extends string>(name: Name, props: Props<Node> & { value?: number } = {}) =>
    progressBar(name, { skin: kit(skin), width: 240, ...props });
export const goldBar = bar('progress_gold');
export const jadeBar = bar('progress_jade');
export const lifeBar = bar('progress_life');
