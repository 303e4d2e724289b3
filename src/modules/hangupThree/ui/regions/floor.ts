import { brushText, claimButton, colors, goldBar, ground, kit, paperText, redDot } from '#controls/kit';
import { box, button, caption, each, hbox, image, label, type Words } from '#engine/layout';

/** What an hour of the idle fight brings of each resource. */
const income = each(['Silver', 'Exp', 'Soul'], (name) =>
  hbox(
    '',
    { gap: 4, height: 44, align: 'middle' },
    image(`${name}Icon`, { width: 34, height: 34 }),
    label(`${name}Hour`, { fontSize: 20, bold: true, color: colors.ink.number }),
  ),
);

/** One of the buttons side by side at the foot of the paper. */
const action = <const Name extends string, const Text extends string, const Red extends string>(
  name: Name,
  text: Text,
  words: Words,
  red: Red,
  left: number,
) =>
  button(
    name,
    { skin: kit('btn_plain'), left, bottom: 24, width: 124, height: 56, anchorX: 0.5, anchorY: 0.5 },
    paperText(text, { text: words, fontSize: 22, bold: true, centerX: 0, centerY: 0 }),
    redDot(red, { right: -4 }),
  );

/** The place that the player has reached, and the rewards of the road. */
export const floor = box(
  '',
  { width: 440, height: 368, centerX: 0, top: 364, tappable: true },
  ground('panel', { top: 22 }),
  box(
    '',
    { centerX: 0, top: 0, width: 230, height: 60 },
    ground('title'),
    brushText('PlaceName', { centerX: 0, centerY: 0 }),
  ),
  button('BtnBa', {
    skin: kit('btn_next'),
    width: 48,
    height: 48,
    right: 12,
    top: 32,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
  paperText('PlaceDesc', {
    left: 30,
    right: 30,
    top: 72,
    height: 64,
    fontSize: 20,
    wrap: true,
    leading: 8,
    align: 'center',
    valign: 'middle',
  }),
  button(
    'GoldBaImg',
    { skin: kit('plate_ink'), left: 20, right: 20, top: 142, height: 48 },
    label('HourLabel', {
      text: caption('hangup_hour'),
      left: 16,
      centerY: 0,
      fontSize: 18,
      color: colors.ink.soft,
    }),
    hbox('', { right: 16, height: 48, gap: 12, align: 'middle' }, income),
  ),
  button(
    'BtnCollectStar',
    { skin: kit('row'), left: 20, right: 20, top: 200, height: 78 },
    box('CollectStarHead', { left: 7, centerY: 0, width: 64, height: 64 }),
    paperText('StarLabel', {
      text: caption('hangup_collectstarlabel'),
      left: 84,
      top: 12,
      fontSize: 20,
      bold: true,
    }),
    hbox(
      '',
      { right: 16, top: 12, height: 24, gap: 4, align: 'middle' },
      image('CollectStarIcon', { skin: kit('star'), width: 24, height: 24 }),
      paperText('CollectStarProgressLabel', { fontSize: 20, bold: true }),
    ),
    goldBar('CollectStarProgress', { left: 84, right: 16, top: 44 }),
    redDot('StarRed', { right: -4 }),
  ),
  action('BtnBuddy', 'BuddyName', caption('hangup_array'), 'BuddyRed', 20),
  action('BtnSetStar', 'BtnSetStarLab', caption('hangup_passreward'), 'SetStarRed', 158),
  claimButton('BtnFast', caption('hangup_fastmopuplabel'), {
    right: 20,
    bottom: 24,
    width: 124,
    height: 56,
    labelSize: 22,
  }),
);
