import { haste } from '../buildings';
import { rows } from '../table';

const [item_1, item_2, item_3] = haste;

/** What shortens the upgrades of the hall, the houses, the barracks, the formation ground and the platform. */
export default rows(1, 5, () => ({ item_1, item_2, item_3 }));
