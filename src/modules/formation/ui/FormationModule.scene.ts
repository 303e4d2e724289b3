import { inkButton } from '#controls/kit';
import { windowLayout } from '#controls/window';
import { caption, list } from '#engine/layout';
import { entries } from './regions/entries';
import { gear } from './regions/gear';
import { hero } from './regions/hero';

/** From top to bottom: the team, the chosen hero, what it wears, and ways to grow. */
export default windowLayout(
  'FormationModule',
  { title: '阵容' },
  inkButton('BtnArray', caption('formation_arraylabel'), {
    right: 60,
    top: 30,
    width: 92,
    height: 44,
    labelSize: 20,
  }),
  list('ListHead', { vertical: false, left: 10, top: 76, width: 600, height: 140 }),
  hero,
  gear,
  entries,
);
