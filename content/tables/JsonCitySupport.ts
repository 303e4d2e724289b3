import { HIGHEST_BUILDING, type Upgrade, upgradeFrom } from '../buildings';
import { rows } from '../table';

const PLACES = 16;

/** The support platform: its place with a row's number opens at that level of the platform, `open_pos`. */
export default rows<Upgrade & { open_pos: number }>(1, PLACES, (level) => ({
  ...upgradeFrom(level, 0.5),
  need_main_level:
    level < PLACES ? Math.ceil((level * HIGHEST_BUILDING) / (PLACES - 1)) : HIGHEST_BUILDING + 1,
  open_pos: level,
}));
