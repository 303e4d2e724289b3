import { HIGHEST_BUILDING, type Upgrade, upgradeFrom } from '../buildings';
import { amount, troops } from '../items';
import { rows } from '../table';

/** The barracks; `reward` is what joins the army every minute. */
export default rows<Upgrade & { reward: string }>(1, HIGHEST_BUILDING, (level) => ({
  ...upgradeFrom(level, 1.5),
  reward: amount('resource', troops, 10 + 10 * level),
}));
