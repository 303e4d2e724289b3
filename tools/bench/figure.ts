/** One line of `npm run bench`: what was measured, against the most that it may be. */
export interface Figure {
  name: string;
  value: number;
  unit: string;
  budget: number;
}
