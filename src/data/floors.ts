/** Floor n of the idle stages has the id FLOOR_BASE + n. */
export const FLOOR_BASE = 661000;
export const STARS_A_FLOOR = 3;
