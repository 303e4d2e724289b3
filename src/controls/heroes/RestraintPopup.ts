/*
 * Draws a fixed picture of which race beats which, with a line about the size of the advantage
 * below it. The places of the races are used twice, first for the coloured squares and then for
 * the names on top of them, so both move together. Race 1 takes the first place in the table,
 * because the races count from 1 and the table from 0.
 */
import { box, caption, dialog, each, group, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { brushText, dialogPaper, ground, heading, kit, numberText, outline } from '../kit';
import { popup } from '../Popup';

/**
 * The side of a race's square. Races are placed by their top left corner but arrows by their
 * centre: race 1 at 66, 252 has its centre at 108, 294, and race 2 has its own at 202, 146. The
 * line between them rises at about 57 degrees, hence the -57 of the first arrow. Whoever changes
 * the size or moves a race has to move its arrows too.
 */
const SIZE = 84;

/** Where each race stands, and on what colour: three in a ring, two against each other. */
const races = [
  { x: 66, y: 252, on: 'item_bg_7' },
  { x: 160, y: 104, on: 'item_bg_3' },
  { x: 254, y: 252, on: 'item_bg_2' },
  { x: 412, y: 104, on: 'item_bg_5' },
  { x: 412, y: 252, on: 'item_bg_4' },
] as const;

/** Each points from a race to the one that suffers more from it. */
const arrows = [
  { x: 142, y: 220, rotation: -57 },
  { x: 262, y: 220, rotation: 57 },
  { x: 202, y: 294, rotation: 180 },
  { x: 438, y: 220, rotation: 90 },
  { x: 470, y: 220, rotation: -90 },
] as const;

/** Which race has the better of which. */
export class RestraintPopup extends popup(
  viewOf(
    dialog(
      'RestraintPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Background',
        { title: caption('restraint_title'), close: 'BtnClose', width: 560, height: 430 },
        group(...races.map(({ x, y, on }) => image('', { skin: kit(on), x, y, width: SIZE, height: SIZE }))),
        each([1, 2, 3, 4, 5] as const, (race) =>
          box(
            '',
            { x: races[race - 1]!.x, y: races[race - 1]!.y, width: SIZE, height: SIZE },
            brushText(`Race${race}`, {
              text: caption(`restraint_race${race}`),
              fontSize: 50,
              color: '#fff6e0',
              centerX: 0,
              centerY: 0,
              ...outline(3),
            }),
          ),
        ),
        group(
          ...arrows.map((place) =>
            image('', { skin: kit('arrow'), width: 48, height: 32, anchorX: 0.5, anchorY: 0.5, ...place }),
          ),
        ),
        box(
          '',
          { left: 40, right: 40, bottom: 28, height: 50 },
          ground('row'),
          hbox(
            '',
            { centerX: 0, centerY: 0, gap: 4, align: 'middle' },
            heading('RestraintLabel', { text: caption('restraint_labelrestr'), fontSize: 22 }),
            numberText('Restraint', { text: caption('restraint_restrnum'), fontSize: 24 }),
          ),
        ),
      ),
    ),
  ),
  { closing: false },
) {
  static Show = () => RestraintPopup.open();
}
