import { HIGHEST_BUILDING, type Upgrade, upgradeFrom } from '../buildings';
import { rows } from '../table';

/** The formation ground; no formation rises above it. */
export default rows<Upgrade>(1, HIGHEST_BUILDING, (level) => upgradeFrom(level, 1.5));
