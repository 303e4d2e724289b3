import { HIGHEST_BUILDING } from '../buildings';
import { rows } from '../table';

/** How many scrolls a formation takes to rise from this level. */
export default rows(1, HIGHEST_BUILDING, (level) => ({ cons: level * 2 }));
