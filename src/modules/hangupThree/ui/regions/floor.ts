import {
  brushText,
  goldBar,
  ground,
  kit,
  numberText,
  paperText,
  claimButton,
  redDot,
  softText,
} from '#controls/kit';
import { box, button, each, hbox, image } from '#engine/layout';

const WIDTH = 440;

/** What an hour of the idle fight brings of each resource. */
const income = each(['Silver', 'Exp', 'Soul'], (name) =>
  hbox(
    '',
    { gap: 3, height: 36, align: 'middle' },
    image(`${name}Icon`, { width: 30, height: 30 }),
    numberText(`${name}Hour`, { fontSize: 20 }),
  ),
);

/** The place that the player has reached, and the rewards of the road. */
export const floor = box(
  '',
  { width: WIDTH, height: 352, centerX: 0, top: 364 },
  ground('panel', { top: 22 }),
  box(
    '',
    { centerX: 0, top: 0, width: 230, height: 60 },
    ground('title'),
    brushText('PlaceName', { centerX: 0, centerY: 0 }),
  ),
  button('BtnBa', {
    skin: kit('btn_next'),
    width: 40,
    height: 40,
    right: 14,
    top: 40,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
  paperText('PlaceDesc', { left: 30, right: 30, top: 74, fontSize: 20, wrap: true, leading: 8 }),
  button(
    'GoldBaImg',
    { skin: kit('hollow'), left: 22, right: 22, top: 138, height: 44 },
    softText('HourLabel', { left: 12, centerY: 0, fontSize: 18 }),
    hbox('Income', { right: 14, height: 44, gap: 12, align: 'middle' }, income),
  ),
  button(
    'BtnCollectStar',
    { skin: kit('row'), left: 22, right: 22, top: 190, height: 78 },
    box('CollectStarHead', { left: 10, centerY: 0, width: 62, height: 62 }),
    paperText('StarLabel', { left: 86, top: 12, fontSize: 20, bold: true }),
    goldBar('CollectStarProgress', { left: 86, top: 44, width: 210 }),
    hbox(
      '',
      { right: 14, top: 10, height: 28, gap: 2, align: 'middle' },
      image('CollectStarIcon', { skin: kit('star') }),
      numberText('CollectStarProgressLabel', { fontSize: 20 }),
    ),
    softText('StarHint', { right: 14, top: 42, fontSize: 18 }),
    redDot('StarRed', { right: -4, top: -6 }),
  ),
  button(
    'BtnSetStar',
    { skin: kit('btn_plain'), left: 22, top: 278, width: 192, height: 54, anchorX: 0.5, anchorY: 0.5 },
    paperText('BtnSetStarLab', { fontSize: 22, bold: true, centerX: 0, centerY: 0 }),
    redDot('SetStarRed'),
  ),
  claimButton('BtnFast', '', { right: 22, top: 278, width: 192, height: 54, labelSize: 22 }),
);
