/*
 * Lays out the first screen of the login: background and logo, the bar with the chosen server, the
 * start button, three round entries and two lines at the bottom. `entry` builds the round ones
 * alike, and its `const` type parameters keep each name as a literal type instead of a plain
 * string. Background and logo get no picture here.
 */
import { brushText, colors, heading, inkText, kit, mainButton } from '#controls/kit';
import { button, caption, dialog, image, label, type Words } from '#engine/layout';

/** A round entry with its caption below it, which takes taps too. */
const entry = <const Name extends string, const Text extends string>(
  name: Name,
  text: Text,
  words: Words,
  picture: 'notice' | 'account' | 'feedback',
  left: number,
) =>
  button(
    name,
    {
      skin: `images/Login/${picture}.png`,
      anchorX: 0.5,
      anchorY: 0.5,
      width: 64,
      height: 64,
      left,
      top: 858,
    },
    label(text, {
      text: words,
      fontSize: 20,
      color: colors.ink.text,
      stroke: 3,
      strokeColor: '#17120d',
      centerX: 0,
      top: 68,
      tappable: true,
    }),
  );

/**
 * From top to bottom the bar covers 638 to 708, the start button 736 to 822 and the round entries
 * 858 to 922, with their captions from 926. The entries are 136 apart, at 152, 288 and 424, though
 * they aren't listed in that order. `LogoLabel` has a line break after each character to make a
 * vertical column. `VCode` is held by its bottom edge, so further lines grow upwards, away from
 * `vText`.
 */
export default dialog(
  'LoginModule',
  { width: 640, height: 1136 },
  image('Background', { left: 0, right: 0, top: 0, bottom: 0 }),
  image('Logo', { width: 640, height: 256, centerX: 0, centerY: -320 }),
  brushText('LogoLabel', {
    text: '乱\n世\n风\n云',
    color: '#3a2d20',
    fontSize: 32,
    alpha: 0.85,
    left: 92,
    top: 128,
  }),
  button(
    'ChannelButton',
    { skin: kit('plate_ink'), anchorX: 0.5, anchorY: 0.5, width: 504, height: 70, centerX: 0, top: 638 },
    heading('SelectChannel', {
      text: caption('login_gettingserverlabel'),
      color: colors.ink.text,
      left: 24,
      centerY: 0,
    }),
    inkText('ChannelLabel', {
      text: caption('login_clickselectserverlabel'),
      color: colors.ink.title,
      fontSize: 20,
      right: 24,
      centerY: 0,
    }),
  ),
  mainButton('EnterButton', '开始游戏', { width: 348, height: 86, labelSize: 30, centerX: 0, top: 736 }),
  entry('Announcement', 'AnnouncementLabel', caption('common_yxgg1'), 'notice', 152),
  entry('AccountButton', 'AccountLabel', caption('login_clickchangeaccountlabel'), 'account', 424),
  entry('Feedback', 'FeebackLabel', caption('common_feebacklabel'), 'feedback', 288),
  label('VCode', {
    fontSize: 18,
    color: colors.ink.soft,
    align: 'center',
    leading: 4,
    width: 600,
    wrap: true,
    centerX: 0,
    bottom: 44,
  }),
  label('vText', { fontSize: 18, color: colors.ink.soft, alpha: 0.7, centerX: 0, bottom: 14 }),
);
