/*
 * Builds the node tree of a workshop's popup from its Craft, so that the forge and the seal
 * workshop share one arrangement and differ in captions, pictures and some node names. The room
 * lies on top, and below it the frames of the two tabs start at the same height. Inside those
 * frames, too, boxes for different states cover the same area, so the popup has to show one state
 * at a time. Nothing here reacts to taps or fills in values; the names given to the nodes are what
 * other code finds them by, and renaming one breaks that link.
 */
import {
  claimButton,
  colors,
  costLine,
  countRow,
  dialogPaper,
  goldBar,
  ground,
  heading,
  inkText,
  jadeBar,
  kit,
  mainButton,
  numberText,
  outline,
  plainButton,
  softText,
  tabs,
} from '#controls/kit';
import { box, button, caption, dialog, each, hbox, image, tab, view } from '#engine/layout';
import type { Craft } from './crafts';
import { workshopRoom } from './workshopRoom';

/**
 * Twice 24 and a WIDTH of 552 make up the paper's 600, so these two change together.
 */
const MARGIN = 24;
const WIDTH = 552;
const ROOM_TOP = 144;
/**
 * Both tab frames start here, and `heights` follows from it: 386 + 350 = 736 fits in 750, and 386
 * + 488 = 874 fits in 896. A taller frame needs a taller popup.
 */
const BELOW_ROOM = 386;

/** How high the popup is with each of its tabs. */
export const heights = [750, 896] as const;

/**
 * This many buttons are built whatever the player owns. GRADES needs a character for each of them,
 * or a label would begin with "undefined".
 */
export const MOST_STATIONS = 10;
const GRADES = '一二三四五六七八九十';
const IN_A_ROW = 5;
/**
 * Five buttons fill WIDTH exactly: the last one starts at 4 × 111 = 444 and is 111 - 3 = 108 wide,
 * which ends at 552.
 */
const PITCH = 111;
/** Room that a second row of stations takes. */
export const STATION_ROW = 52;

/**
 * These are changes to a count, not counts. -Infinity gets below the least count from wherever one
 * starts, so the sum has to be clamped before it is used.
 */
export const steps = { Min: -Infinity, Reduce: -1, Add: 1, Add10: 10 } as const;

/** One of the two practices: what it brings, what it takes, and the button. */
const practice = <const N extends 1 | 2, const Start extends string>(
  number: N,
  start: Start,
  text: Parameters<typeof caption>[0],
) =>
  box(
    '',
    { left: number === 1 ? 0 : WIDTH / 2 + 6, top: 0, width: WIDTH / 2 - 6, height: 196 },
    ground('row'),
    heading(`ExperienceAdd${number}`, { centerX: 0, top: 18, color: colors.paper.good }),
    softText(`Length${number}`, { centerX: 0, top: 54 }),
    numberText(`Silver${number}`, { centerX: 0, top: 84 }),
    (number === 1 ? plainButton : mainButton)(start, caption(text), { centerX: 0, bottom: 16, width: 210 }),
  );

/**
 * Takes no Craft, so both workshops use this same description, and whatever differs between them
 * has to be filled in later. ConsumeFrame and CompleteFrame cover the same rectangle: the offer of
 * two practices, or the progress of a running one. The two offers are 270 wide each and the second
 * starts at 282, which leaves 12 between them.
 */
const practiceFrame = box(
  'StrengthenFrame',
  { left: MARGIN, top: BELOW_ROOM, width: WIDTH, height: 350 },
  ground('row', { bottom: undefined, height: 128 }),
  heading('LevelName', { left: 20, top: 16, fontSize: 28 }),
  hbox(
    '',
    { right: 20, top: 22, height: 28, align: 'middle' },
    softText('NextLevelLabel'),
    heading('NextLevelName', { fontSize: 22 }),
  ),
  jadeBar('ExpBar', { left: 20, right: 20, top: 62 }),
  softText('Exp', { centerX: 0, top: 90 }),
  box(
    'ConsumeFrame',
    { left: 0, right: 0, top: 140, height: 196 },
    practice(1, 'ConsumeTen', 'city_consumeten'),
    practice(2, 'ConsumeHundred', 'city_consumehundred'),
  ),
  box(
    'CompleteFrame',
    { left: 0, right: 0, top: 140, height: 196 },
    ground('row'),
    heading('ExperienceAdd3', { centerX: 0, top: 16, color: colors.paper.good }),
    goldBar('ProgressBarValue', { left: 24, right: 24, top: 56 }),
    heading('Time', { centerX: 0, top: 78 }),
    numberText('Gold1', { right: 286, bottom: 32 }),
    mainButton('Complete', caption('city_complete'), { left: 284, bottom: 16, width: 200 }),
  ),
);

/** Named by its grade until the item's own name is known. */
const stations = (craft: Craft) =>
  tab(
    craft.nodes.stations,
    { left: 0, top: 0 },
    ...Array.from({ length: MOST_STATIONS }, (_, index) =>
      button(`Tripod${index + 1}` as string, {
        label: `${GRADES[index]}品${craft.station}`,
        skin: kit('chip'),
        labelSize: 20,
        labelColor: colors.paper.text,
        labelSelectedColor: '#fff3d6',
        x: (index % IN_A_ROW) * PITCH,
        y: Math.floor(index / IN_A_ROW) * STATION_ROW,
        width: PITCH - 3,
        height: 46,
      }),
    ),
  );

/**
 * An underlined text; what a tap on it does isn't set here. The name comes from the craft's
 * `ways`, which holds two entries for the forge and one for the seal workshop.
 */
const link = (name: string, text: Parameters<typeof caption>[0]) =>
  softText(name, { text: caption(text), underline: true, height: 36, valign: 'middle' });

/**
 * TipsOther is built for a craft without a note as well, so both workshops have the same nodes
 * here. With a note, Tips moves up from 18 to 32 above the bottom edge to make room for the second
 * line at 6.
 */
const countFrame = ({ texts, note }: Craft) =>
  box(
    'SelectNumFrame',
    { left: 0, right: 0, top: 204, height: 212 },
    box('', { left: 0, right: 0, top: 0, height: 56 }, countRow(steps)),
    hbox(
      '',
      { left: 20, bottom: 78, height: 60, align: 'middle' },
      softText('Probability', { fontSize: 22 }),
      numberText('ProbabilityNum', { text: '100%', fontSize: 26 }),
    ),
    softText('Length', { left: 20, bottom: 66 }),
    mainButton('BeginMake', caption(texts.begin), { right: 16, bottom: 74, width: 240, height: 64 }),
    softText('Tips', { text: caption(texts.tips), centerX: 0, bottom: note ? 32 : 18 }),
    softText('TipsOther', { text: note ? caption(note) : '', centerX: 0, bottom: 6 }),
  );

/**
 * Line at 50 and Bench at 62 suit a single row of stations. A sixth station lands at y = 52, so
 * from there on both have to move down by STATION_ROW or they would cover it. In the Bench, the
 * frame for choosing and ConfigureFrame lie on each other; in ConfigureFrame, ProductionFrame and
 * MakeCompleteFrame overlap the materials and the count. The materials stand two by two: place 3
 * comes to left 0 and top 60, place 4 to left 262 and top 60.
 */
const makeFrame = (craft: Craft) =>
  box(
    'MakeFrame',
    { left: MARGIN, top: BELOW_ROOM, width: WIDTH, height: 488 },
    stations(craft),
    image('Line', { skin: kit('divider'), left: 0, right: 0, top: 50, height: 9 }),
    box(
      'Bench',
      { left: 0, right: 0, top: 62, bottom: 0 },
      box(
        craft.nodes.choose,
        { left: 0, right: 0, top: 0, height: 420 },
        ground('hollow'),
        image(
          '',
          { skin: kit('slot'), centerX: 0, top: 60, width: 100, height: 100 },
          image('', { skin: craft.scene.plan, centerX: 0, centerY: 0, width: 84, height: 84, alpha: 0.7 }),
        ),
        heading('NotSelect', {
          text: caption(craft.texts.notSelected),
          centerX: 0,
          top: 180,
          color: colors.paper.soft,
        }),
        mainButton(craft.nodes.select, caption(craft.texts.select), { centerX: 0, top: 226, width: 240 }),
      ),
      box(
        'ConfigureFrame',
        { left: 0, right: 0, top: 0, height: 420 },
        ground('row'),
        heading(craft.nodes.product, { left: 20, top: 14, fontSize: 26 }),
        plainButton('Reselect', caption(craft.texts.reselect), {
          right: 14,
          top: 8,
          width: 138,
          height: 48,
          labelSize: 22,
        }),
        box(
          'Materials',
          { left: 20, right: 14, top: 56, height: 136 },
          softText('MaterialLabel', { text: caption(craft.texts.materials), left: 0, top: 0 }),
          each([1, 2, 3, 4], (place) =>
            costLine({
              name: `Material${place}`,
              count: `MaterialNum${place}`,
              left: ((place - 1) % 2) * 262,
              top: 22 + Math.floor((place - 1) / 2) * 38,
            }),
          ),
          hbox('', { left: 0, top: 100, gap: 28 }, ...craft.ways.map(({ node, text }) => link(node, text))),
        ),
        countFrame(craft),
        box(
          'ProductionFrame',
          { left: 24, right: 24, top: 100, height: 290 },
          heading('Making', { text: caption(craft.texts.making), centerX: 0, top: 0 }),
          goldBar('MakeProgress', { left: 0, right: 0, top: 48 }),
          heading('MakeProgressValue', { centerX: 0, top: 74, fontSize: 30 }),
          numberText('QuickPrice', { centerX: 0, top: 146 }),
          mainButton('Quick', caption('city_quick'), { centerX: 0, top: 184, width: 240 }),
        ),
        box(
          'MakeCompleteFrame',
          { left: 24, right: 24, top: 120, height: 200 },
          heading('MakeComplete', {
            text: caption('city_makecomplete'),
            centerX: 0,
            top: 0,
            fontSize: 30,
            color: colors.paper.good,
          }),
          claimButton('Receive', caption('city_receive'), { centerX: 0, top: 74, width: 240, height: 64 }),
        ),
      ),
    ),
    heading('NotUse', {
      left: 30,
      right: 30,
      top: 150,
      align: 'center',
      wrap: true,
      color: colors.paper.soft,
    }),
    mainButton('GoToShop', caption('city_gotushop'), { centerX: 0, top: 240, width: 240 }),
  );

/** The popup of a workshop: its room, and below it what the open tab is about. */
export const workshopLayout = (craft: Craft) =>
  dialog(
    craft.popup,
    { width: 640, height: 1136 },
    dialogPaper(
      'Box',
      { title: caption(craft.texts.title), width: 600, height: heights[0], centerY: undefined, top: 104 },
      tabs('TabBar', [caption(craft.texts.practise), caption(craft.texts.make)], { centerX: 0, top: 82 }),
      view('Room', workshopRoom(craft.scene), { left: MARGIN, top: ROOM_TOP }),
      inkText('LevelNameOther', { left: 40, top: ROOM_TOP + 12, bold: true, ...outline(4) }),
      practiceFrame,
      makeFrame(craft),
    ),
  );
