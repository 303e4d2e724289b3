/*
 * Lays out the panel of the chosen hero: name and strength on top, attributes on the left with
 * four buttons beside them, and the level strip along the bottom. Two small helpers turn an index
 * into a place in a grid of two columns, so the order of the names passed to each decides where
 * they appear. Node names are kept as literal types for the view that fills them.
 */
import {
  colors,
  ground,
  heading,
  inkNumberText,
  inkText,
  kit,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { box, button, caption, each, group, hbox, label } from '#engine/layout';

/** Attributes in two columns. */
const stat = <const Name extends string>(name: Name, index: number) => {
  // Even indexes go left and odd ones right, with a new row every 32. PDef has index 3, so it
  // stands at left 16 + 174 = 190 and top 60 + 32 = 92.
  const place = { left: 16 + (index % 2) * 174, top: 60 + Math.floor(index / 2) * 32 };
  // The value's left comes after the spread place and so overrides it: AddPDef lands at 190 + 52 =
  // 242, in the same row as its name.
  return group(
    softText(name, place),
    paperText(`Add${name}`, { ...place, left: place.left + 52, fontSize: 20, bold: true }),
  );
};

/** What else there is to know about the hero, two by two beside the attributes. */
const captions = {
  BtnMore: 'formation_gdsx',
  BtnTalent: 'formation_shuxtfu',
  BtnRestraint: 'formation_k',
  BtnSetUp: 'formation_customized',
} as const;

/**
 * Counted from the right edge, so the first column needs the larger distance: index 0 gets right
 * 118 and index 1 gets 12. A step of 106 leaves 8 between buttons that are 98 wide.
 */
const more = <const Name extends keyof typeof captions>(name: Name, index: number) =>
  button(name, {
    label: caption(captions[name]),
    skin: kit('chip'),
    width: 98,
    height: 44,
    labelSize: 20,
    right: 12 + (1 - (index % 2)) * 106,
    top: 60 + Math.floor(index / 2) * 50,
  });

/** The way to the next level: what it takes, how likely it works, and what makes it more likely. */
const level = box(
  'HeiBox',
  { left: 10, right: 10, bottom: 10, height: 68 },
  ground('plate_ink'),
  hbox(
    'MaterialBox',
    { left: 14, top: 9, height: 24, gap: 6, align: 'middle' },
    inkText('LevelNum', { fontSize: 20, bold: true }),
    inkText('MaterialNum', { fontSize: 20, color: colors.ink.soft }),
    inkNumberText('MaterialNums', { fontSize: 20 }),
  ),
  hbox(
    '',
    { left: 14, top: 36, height: 24, gap: 10, align: 'middle' },
    inkText('SuccessDesc', { fontSize: 18, color: colors.ink.good }),
    inkText('FailureDesc', { fontSize: 18, color: colors.ink.soft }),
  ),
  button(
    'BtnOfficial',
    {
      label: caption('formation_newsygy'),
      skin: kit('btn_ink'),
      right: 150,
      top: 6,
      width: 116,
      height: 56,
      labelSize: 18,
      labelColor: colors.ink.text,
      labelPadding: [24, 0, 0, 0],
    },
    hbox(
      'OfficialBox',
      { centerX: 0, top: 6, height: 22, gap: 4, align: 'middle' },
      inkText('OfficialNumDesc', { fontSize: 18 }),
      inkNumberText('OfficialNum', { fontSize: 18 }),
    ),
  ),
  mainButton('BtnUpLevel', caption('formation_newup'), { right: 8, top: 5, width: 132, height: 58 }),
);

/** Who is chosen, and what the hero is worth. */
export const hero = box(
  '',
  { left: 16, right: 16, top: 216, height: 236 },
  ground('row'),
  button('Reca', {
    skin: kit('seal'),
    left: 12,
    top: 10,
    width: 40,
    height: 40,
    labelSize: 22,
    labelColor: '#fff3d6',
  }),
  hbox(
    'HeroNameBox',
    { left: 60, top: 12, height: 36, gap: 10, align: 'middle', tappable: true },
    heading('HeroName', { underline: true }),
    label('AdvancedName', { fontSize: 20 }),
  ),
  hbox(
    '',
    { right: 12, top: 8, height: 44, gap: 12, align: 'middle' },
    numberText('HeroBattle', { fontSize: 20 }),
    plainButton('BtnHero', caption('formation_herochange'), { width: 98, height: 44, labelSize: 20 }),
  ),
  each(['Hp', 'PAtk', 'MAtk', 'PDef', 'MDef', 'Speed'], stat),
  each(['BtnMore', 'BtnTalent', 'BtnRestraint', 'BtnSetUp'], more),
  level,
);
