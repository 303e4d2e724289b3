/*
 * Describes the tab in which a worn piece is shown and trained, as a tree of named nodes; the code
 * that fills the tab finds them by these names. Head and tabs stay at the top, and three boxes
 * share the space below: the overview, the training, and the notice for a hero who wears nothing.
 * Names and places are fixed here, while texts that depend on the piece are left empty. The four
 * stats of the overview stand 134 apart, at 18, 152, 286 and 420.
 */
import { box, caption, dialog, each, group, hbox } from '#engine/layout';
import { bondLines } from '#controls/gear/bondLines';
import { pieceHead } from '#controls/gear/layouts';
import { growthPanel } from '#controls/growth';
import {
  chips,
  costLine,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';

/**
 * Shared by all three boxes, which therefore lie on top of each other; only one may be visible at
 * a time. It starts below the tabs, whose own top is 116.
 */
const below = { left: 0, right: 0, top: 170, bottom: 0 };
/**
 * `as const` keeps "middle" a literal; as a plain string it would no longer fit a type that allows
 * certain words only.
 */
const link = { underline: true, height: 40, valign: 'middle' } as const;
/** Where the values of the overview begin. */
const VALUES = 140;

/**
 * A row of three texts, the last one soft, for what the piece has and what comes next. `const
 * Name` keeps the exact name in the type: "Talent" yields `TalentBox` and `Talent1` to `Talent3`.
 * Renaming one means changing its users too.
 */
const next = <const Name extends string>(name: Name, top: number) =>
  hbox(
    `${name}Box`,
    { left: VALUES, top, gap: 8 },
    paperText(`${name}1`, { fontSize: 20 }),
    numberText(`${name}2`, { fontSize: 20 }),
    softText(`${name}3`),
  );

/** The piece that a hero wears and the four ways to train it. */
export const grownLayout = dialog(
  'GrownTab',
  { width: 560, height: 590 },
  box(
    '',
    { left: 0, right: 0, top: 0, height: 108 },
    ground('row'),
    pieceHead({ left: 14, centerY: 0, size: 80 }),
    softText('FetishLevelDesc', { left: 102, top: 46 }),
    softText('TfDesc', { ...link, right: 16, top: 6 }),
    softText('StarInfo', { ...link, right: 16, top: 54, text: caption('formation_newsxsq') }),
  ),
  chips('FetishTab', ['', '', '', '', ''], { left: 0, top: 116, width: 104, pitch: 114 }),
  box(
    'FetishBox1',
    below,
    box(
      '',
      { left: 0, right: 0, top: 0, height: 290 },
      ground('row'),
      heading('FetishAttrTitle', { left: 18, top: 14, fontSize: 22 }),
      each([1, 2, 3, 4], (stat) =>
        paperText(`FetishAttr${stat}`, { left: 18 + (stat - 1) * 134, top: 48, fontSize: 20 }),
      ),
      heading('TalentTitle', { left: 18, top: 92, fontSize: 22 }),
      next('Talent', 94),
      heading('CharTitle', { left: 18, top: 140, fontSize: 22 }),
      next('Char', 142),
      heading('FettersTitle', { left: 18, top: 188, fontSize: 22 }),
      bondLines(VALUES, 190),
    ),
    plainButton('BtnRemove', caption('formation_newswxx'), { left: 80, bottom: 16, width: 180 }),
    plainButton('BtnReplace', caption('gear_replace'), { right: 80, bottom: 16, width: 180 }),
  ),
  box(
    'FetishBox2',
    below,
    growthPanel({ centerX: 0, top: 0 }),
    box(
      '',
      { centerX: 0, top: 204, width: 520, height: 56 },
      ground('row'),
      costLine({ name: 'ItemDesc1', count: 'ItemNum1', left: 18, centerY: 0 }),
      costLine({ name: 'ItemDesc2', count: 'ItemNum2', left: 268, centerY: 0 }),
      softText('Title2', { text: caption('gear_top'), centerX: 0, centerY: 0 }),
      plainButton('BtnMaterial', caption('gear_material'), {
        right: 8,
        centerY: 0,
        width: 150,
        height: 46,
        labelSize: 20,
      }),
    ),
    hbox(
      'StarDescBox',
      { centerX: 0, top: 272 },
      softText('StarDesc1'),
      numberText('StarDesc2', { fontSize: 20 }),
    ),
    softText('PromptDesc', { centerX: 0, top: 272 }),
    mainButton('BtnUpData', '', { centerX: 0, bottom: 16, width: 220 }),
  ),
  box(
    'FetishBox3',
    below,
    group(ground('row', { bottom: 20 })),
    paperText('NoDesc', { centerX: 0, top: 130 }),
    mainButton('BtnNo', caption('formation_newswcd'), { centerX: 0, top: 190 }),
  ),
);
