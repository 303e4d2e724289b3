/**
 * Notices of the story that other popups lead to. They show rewards themselves, so they are put in here when the game
 * starts.
 */
export const story = {
  /** The part of the story that belongs to an officer's rank. */
  showOfficerPlot: (_officerLevel: number): void => {},
  /** What a new level brings, beside the old one. */
  showLevelUp: (_oldLevel: number): void => {},
};
