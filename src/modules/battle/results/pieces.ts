import {
  colors,
  ground,
  heading,
  jadeBar,
  kit,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { animation, box, caption, dialog, each, group, type Group, hbox, image, list } from '#engine/layout';
import type { Key } from '#engine/KeyAnimation';

// What the result screens are put together from. Rows stand below each other; those that are hidden take no room.

const across = { left: 0, right: 0 };

/** Falls onto the panel, from large to its own size. */
const falling = (from: number): { [property: string]: readonly Key[] } => {
  const size: Key[] = [
    [from, 2],
    [from + 12, 0.92],
    [from + 18, 1],
  ];
  return {
    scaleX: size,
    scaleY: size,
    alpha: [
      [from, 0],
      [from + 8, 1],
    ],
  };
};

const stars = [1, 2, 3] as const;

/** A screen around a panel; `around` is what lies beside it. The outcome stands on the panel's upper edge. */
export const resultScene = <const Title extends string, const Around extends string, F extends object>(
  name: string,
  title: Title,
  around: Around,
  rows: Group<F>,
) =>
  dialog(
    name,
    { width: 640, height: 1136 },
    box(around, { left: 0, right: 0, top: 0, bottom: 0, tappable: true }),
    image('Rays', {
      skin: kit('rays'),
      width: 760,
      height: 760,
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      alpha: 0,
      tappable: false,
    }),
    panel(rows),
    image(title, { anchorX: 0.5, anchorY: 0.5, centerX: 0, tappable: false }),
    animation('ani1', {
      tracks: {
        BoxFrame: {
          alpha: [
            [0, 0],
            [8, 1],
          ],
        },
        [title]: falling(0),
        ...Object.fromEntries(stars.map((star) => [`Star${star}`, falling(8 + star * 8)])),
        Rays: {
          alpha: [
            [10, 0],
            [30, 0.85],
          ],
        },
      },
    }),
    animation('Turn', {
      tracks: {
        Rays: {
          rotation: [
            [0, 0],
            [2400, 360],
          ],
        },
      },
    }),
  );

/** The paper of every result. */
export const panel = <F extends object>(rows: Group<F>) =>
  box(
    'BoxFrame',
    { width: 580, centerX: 0, tappable: true },
    ground('panel'),
    box('Rows', { left: 26, right: 26 }, rows),
  );

/** Shine over a victory. */
export const victoryStars = () =>
  box(
    'isWins',
    { ...across, height: 64 },
    hbox(
      '',
      { centerX: 0, gap: 16, align: 'top' },
      each(stars, (star) =>
        image(`Star${star}` as string, { skin: kit('star_big'), anchorX: 0.5, anchorY: 0.5 }),
      ),
    ),
  );

/** What was won, and whatever else a victory tells. */
export const rewards = <F extends object = object>(more: Group<F> = group() as Group<F>) =>
  box(
    'BaseRewardImg',
    across,
    box(
      'ItemRewardImg',
      across,
      heading('ItemLabel', { text: caption('battle_getitemlabel'), centerX: 0 }),
      list('ItemList', { centerX: 0, top: 42, gapX: 4, gapY: 4 }),
    ),
    more,
    softText('CloseLabel', { centerX: 0 }),
  );

/** What to do after a defeat. */
export const defeat = () =>
  box(
    'DefeatImg',
    across,
    heading('DefeatLabel', { text: caption('battle_defeatlabel'), centerX: 0 }),
    list('DefeaList', { ...across, gapY: 8, elasticTime: 300, elasticDistance: 100 }),
    softText('CloseLabel1', { centerX: 0 }),
  );

/** Silver and experience, and the way to the next level. */
export const gains = () =>
  group(
    box(
      'SilverBox',
      { ...across, height: 48 },
      ground('row'),
      paperText('SilverLabel', { text: caption('battle_getsilverlabel'), left: 20, centerY: 0 }),
      numberText('Silver', { left: 84, centerY: 0, fontSize: 24, color: colors.paper.good }),
    ),
    box(
      'ExpBox',
      { ...across, height: 48 },
      ground('row'),
      paperText('ExpLabel', { text: caption('battle_getexplabel'), left: 20, centerY: 0 }),
      numberText('Exp', { left: 84, centerY: 0, fontSize: 24, color: colors.paper.good }),
      softText('ExpTop', { text: '月卡加成', left: 180, centerY: 0, fontSize: 18 }),
      heading('Level', { right: 210, centerY: 0, fontSize: 20 }),
      jadeBar('ExpProgress', { right: 74, centerY: 0, width: 126 }),
      softText('ExpPercent', { right: 16, centerY: 0 }),
    ),
  );

const captions = {
  Replay: '回放',
  Confirm: caption('common_comfirmlabel2'),
  Catch: '招降',
  NextFloor: '下一关',
};

/** The ways out; the last one is the screen's main action. */
export const waysOut = <const Name extends keyof typeof captions>(...names: readonly Name[]) =>
  hbox(
    'Buttons',
    { centerX: 0, height: 64, gap: 12, align: 'top' },
    each(names, (name, index) => {
      const make = index === names.length - 1 ? mainButton : plainButton;
      return make(name, captions[name], { width: names.length > 2 ? 164 : 200, height: 64 });
    }),
  );
