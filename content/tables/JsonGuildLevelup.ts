import { rows, table } from '../table';

interface GuildLevel {
  /** How many members the guild takes. */
  num: number;
  /** How far its technology can be raised. */
  tech_limit: number;
}

/** The levels of guilds. */
export default table<GuildLevel>(rows(1, 10, (level) => ({ num: 10 + level * 2, tech_limit: level })));
