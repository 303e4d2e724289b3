/** Floor n of the idle stages has the id FLOOR_BASE + n. */
export const FLOOR_BASE = 661000;
export const STARS_A_FLOOR = 3;
/** The advice of JsonBecomeStrongthcom that leads to the challenge of the next floor. */
export const CHALLENGE_ADVICE = 3;

/** The rewards for passed floors are listed in chapters of so many. */
export const FLOORS_A_CHAPTER = 500;
/** The first row of JsonHangupStar; each names the next one. */
export const FIRST_STARS = 20;
/** Who stays away for more seconds earns no more, and pays no more to multiply it. */
export const LONGEST_AWAY = 12 * 3600;
