import { growthPanel } from '#controls/growth';
import { lineAt, statLines, statName, statNames, stats } from '#controls/heroes/stats';
import { HItemListRender4 } from '#controls/items/strips';
import {
  colors,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import type { HeroValue } from '#data/messages/hero';
import {
  box,
  caption,
  dialog,
  group,
  hbox,
  view,
  type Definition,
  each,
  type FieldsOf,
  type Group,
  type Words,
} from '#engine/layout';
import { StringHelper } from '#helpers/StringHelper';

// What the tabs of the training popups are put together from.

export const TAB = { width: 560, height: 590 };
/** The room of the same inside the formation's window. */
export const PAGE = { width: 560, height: 466 };

/** A tab for one hero, with its name on top. */
export const trainingTab = <const Name extends string, const C extends readonly (Definition | Group)[]>(
  name: Name,
  ...children: C
) => dialog(name, TAB, heading('Name', { left: 24, top: 10 }), ...children);

/** What the hero has now and after the next step, what lies further on, and a list of all that does (`TfDesc`). */
export const growth = (details: Words, top = 76) =>
  group(
    paperText('TfDesc', {
      text: details,
      right: 24,
      top: 0,
      height: 44,
      valign: 'middle',
      underline: true,
      fontSize: 20,
    }),
    growthPanel({ centerX: 0, top }),
    hbox(
      '',
      { left: 36, top: top + 198, height: 26, gap: 10, align: 'middle' },
      softText('AdvancedDescLabel'),
      paperText('AdvancedDesc', { fontSize: 20, bold: true }),
    ),
    heading('TopDesc', { centerX: 0, top: 400 }),
  );

const NEXT = 270;
const PITCH = 27;

/** All six attributes, now and after a step; `showNextStats` fills the second column. */
export const statGrowth = (top: number, next: Words) =>
  box(
    '',
    { left: 20, right: 20, top, height: 206 },
    ground('row'),
    heading('CurTitle', { text: caption('formation_curattrlabel'), left: 24, top: 8, fontSize: 22 }),
    heading('EvoTitle', { text: next, left: NEXT, top: 8, fontSize: 22 }),
    statLines(24, 38, PITCH),
    each(statNames, (name, row) => softText(`Next${name}Label`, lineAt(NEXT, 39, row, PITCH))),
    each(statNames, (name, row) => numberText(`Next${name}`, lineAt(NEXT + 66, 38, row, PITCH))),
  );

type NextStats = FieldsOf<ReturnType<typeof statGrowth>>;

/** Without a next step the column stays empty. */
export function showNextStats(view: NextStats, next: Partial<HeroValue> | undefined): void {
  view.EvoTitle.visible = next !== undefined;
  stats.forEach(([name, , stat], index) => {
    view[`Next${name}Label`].text = next ? statName(index) : '';
    view[`Next${name}`].text = next ? StringHelper.formatNumber7(next[stat] ?? 0) : '';
    view[`Next${name}`].color = colors.paper.good;
  });
}

/** The height of `costs`, with or without heroes who are used up. */
export const costsHeight = (takesHeroes: boolean): number => (takesHeroes ? 118 : 54);

/** The ground of all that a step costs. */
export const costs = <const C extends readonly (Definition | Group)[]>(...children: C) =>
  box('Costs', { left: 20, right: 20, bottom: 78, height: costsHeight(true) }, ground('row'), ...children);

/** A way to another kind of training, beside the list of what lies ahead. */
export const linkText = <const Name extends string>(name: Name, words: Words, right = 140) =>
  paperText(name, {
    text: words,
    right,
    top: 0,
    height: 44,
    valign: 'middle',
    underline: true,
    fontSize: 20,
  });

/** Heroes who will be used up: a hint until some are chosen, and the button to choose them. */
export const heroRow = <const Hint extends string, const Choose extends string>(hint: Hint, choose: Choose) =>
  group(
    softText(hint, { left: 16, top: 72 }),
    view('Heroes', HItemListRender4, { left: 16, top: 66 }),
    plainButton(choose, caption('develop_choose'), { right: 12, top: 52, width: 92, height: 56 }),
  );

export const stepButton = <const Name extends string>(name: Name, words: Words) =>
  mainButton(name, words, { centerX: 0, bottom: 8, width: 220, height: 62 });
