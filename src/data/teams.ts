import type { HeroInfo, HeroTeamInfo } from './messages/hero';

/** Which of the player's teams is in use, and how many are open. */
export class HeroTeamData {
  curTeam = 1;
  maxTeam = 2;
}

export class HeroTeamSelectData {
  teamInfo?: HeroTeamInfo;
  /** Whether it is the current team. */
  selected = false;
}

/** One battle position of the current team. */
export class HeroUpData {
  heroInfo?: HeroInfo;
  selected = false;
  /** The player level that opens the position. */
  openLevel = 0;
  /** Counted from 0. */
  upPos = 0;
}

/** So many teams can be opened. */
export const MOST_TEAMS = 8;
