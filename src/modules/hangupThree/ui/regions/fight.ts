import { brushText, colors, ground, inkText, kit, redDot } from '#controls/kit';
import { box, button, effect, image } from '#engine/layout';

/** The strip of the idle fight; between the two teams stands what the player needs at every moment. */
export const fight = box(
  '',
  { left: 0, right: 0, top: 50, height: 300, passThrough: true },
  image('Field', { left: 0, right: 0, top: 0, bottom: 0 }),
  // The hill on which they stand leads down to everything else.
  image('', { skin: 'images/HangupThree/ridge.png', left: 0, top: 250, width: 640, height: 76 }),
  box('BattleBox', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }),
  box(
    '',
    { width: 116, height: 300, centerX: 0, passThrough: true },
    button('FlootNumDesc', {
      skin: kit('plate_ink'),
      width: 116,
      height: 38,
      top: 8,
      centerX: 0,
      anchorX: 0.5,
      anchorY: 0.5,
      labelSize: 20,
      labelColor: colors.ink.text,
    }),
    button(
      'BtnNewEvent',
      {
        skin: 'images/HangupThree/challenge.png',
        width: 112,
        height: 112,
        top: 56,
        centerX: 0,
        anchorX: 0.5,
        anchorY: 0.5,
      },
      brushText('', { text: '挑战', fontSize: 40, color: '#fff3d6', centerX: 0, centerY: -1 }),
      effect('BtnBattleAmin', 'ButtonScaleSUI'),
    ),
    button(
      'BtnBuy',
      { width: 100, height: 104, top: 182, centerX: 0, anchorX: 0.5, anchorY: 0.5 },
      image('BuyImg', { skin: 'images/HangupThree/chest.png', width: 76, height: 70, centerX: 0, top: 2 }),
      redDot('BuyRed', { right: 8, top: 0 }),
      box(
        '',
        { centerX: 0, top: 74, width: 84, height: 28 },
        ground('shade'),
        inkText('BuyTime', { text: '00:00', fontSize: 18, bold: true, centerX: 0, centerY: 0 }),
      ),
    ),
  ),
);
