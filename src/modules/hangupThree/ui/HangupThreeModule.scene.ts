import { inkButton } from '#controls/kit';
import { dialog, image } from '#engine/layout';
import { fight } from './regions/fight';
import { floor } from './regions/floor';
import { features, offers } from './regions/lists';
import { contacts, events } from './regions/shelf';
import { tracker } from './regions/tracker';

/** From top to bottom: the idle fight, the floor between two lists of entries, the next task, entries, chat. */
export default dialog(
  'HangupThreeModule',
  { width: 640, height: 1136 },
  image('Background', { skin: 'sprites/Background/background.jpg', left: 0, right: 0, top: 0, bottom: 0 }),
  fight,
  offers,
  features,
  floor,
  tracker,
  events,
  contacts,
  inkButton('BtnBattle', '战报', { width: 64, height: 40, left: 8, top: 56, labelSize: 20, visible: false }),
);
