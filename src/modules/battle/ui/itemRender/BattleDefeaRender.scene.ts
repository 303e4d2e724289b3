/*
 * Lays out a row with an icon, a name beside it and a button at the right; the caption is fixed
 * here, while icon and name start empty.
 */
import { colors, ground, heading } from '#controls/kit';
import { box, dialog, image } from '#engine/layout';

export default dialog(
  'BattleDefeaRender',
  { width: 528, height: 64 },
  ground('row'),
  image('Icon', { left: 12, centerY: 0, width: 50, height: 50 }),
  heading('Name', { left: 78, centerY: 0 }),
  box(
    'Go',
    { right: 14, centerY: 0, width: 96, height: 46 },
    ground('btn_plain'),
    heading('GoLabel', { text: '前往', centerX: 0, centerY: 0, fontSize: 20, color: colors.paper.text }),
  ),
);
