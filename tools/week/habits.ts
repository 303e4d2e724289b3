/** How somebody plays. */
export interface Habits {
  /** How likely it is that something is done that can be left out: a gift claimed, a feature visited, a hero trained. */
  care: number;
  /** The hours at which the game is opened, after the first hour of all. */
  hours: readonly number[];
}

export const habits = {
  /** Takes all that is to be had, and tries every floor until nothing more helps. */
  eager: { care: 1, hours: [8, 12, 18, 22] },
  /** Looks in twice a day, and forgets about half of it. */
  easygoing: { care: 0.5, hours: [12, 21] },
} satisfies Record<string, Habits>;

export type Kind = keyof typeof habits;
