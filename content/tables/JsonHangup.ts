import { FLOOR_BASE, floorCount, placeOf } from '../floors';
import { rows, table } from '../table';

interface Floor {
  name: string;
  floor_desc: string;
  /** The number of its background picture. */
  fire_scene: number;
  /** The story that is told before it; 0 for none. */
  pre_dialog_id: number;
}

const BACKGROUNDS = 7;

export default table<Floor>(
  rows(FLOOR_BASE + 1, FLOOR_BASE + floorCount, (id) => {
    const floor = id - FLOOR_BASE;
    const [name, floor_desc] = placeOf(floor);
    return { name, floor_desc, fire_scene: (Math.ceil(floor / 10) % BACKGROUNDS) + 1, pre_dialog_id: 0 };
  }),
);
