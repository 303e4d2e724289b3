import { haste } from '../buildings';
import { numbered } from '../table';
import { material } from '../workshops';

/** What the city's warehouse shows of the bag. */
export default numbered(1, [...Object.values(material), ...haste], (id) => ({ id }));
