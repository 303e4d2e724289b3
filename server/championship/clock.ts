import { REST, Stage } from '#data/championship';
import { now, period } from '../core/clock';

const SEASON = 7;

interface Begin {
  /** Counted from 1. */
  day: number;
  hour: number;
  stage: number;
  /** Within the stage, as messages count it. */
  phase: number;
}

const on = (day: number, stage: number, ...hours: readonly [hour: number, phase: number][]): Begin[] =>
  hours.map(([hour, phase]) => ({ day, hour, stage, phase }));

const twoRounds: [number, number][] = [
  [0, REST],
  [10, 2],
  [14, 3],
  [16, 4],
  [20, 5],
];
const threeRounds: [number, number][] = [
  [0, REST],
  [10, 2],
  [13, 3],
  [14, 4],
  [17, 5],
  [18, 6],
  [21, 7],
];

/** What begins when, every week. */
const timetable: readonly Begin[] = [
  ...on(1, Stage.off, [0, 0]),
  ...on(2, Stage.preliminary, [0, 0], [12, 1], [20, 2]),
  ...on(3, Stage.preliminary, [12, 3], [20, 4]),
  ...on(4, Stage.promotion, ...twoRounds),
  ...on(5, Stage.promotion, ...twoRounds),
  ...on(6, Stage.championship, ...threeRounds),
  ...on(7, Stage.championship, ...threeRounds),
];

/** How many fights each of the first hundreds has before the rounds begin in which the loser is out. */
export const PRELIMINARY = 4;

/** Fights begin with these; those of the preliminary come first. */
const fighting = timetable.filter(
  ({ stage, phase }) =>
    phase > 0 && (stage === Stage.preliminary || (stage > 1 && phase > REST && phase % 2 === 1)),
);

export interface Moment extends Begin {
  /** When the season began, and when the next one does. */
  start: number;
  end: number;
  /** When the next phase begins. */
  next: number;
  /** How many fights of the season have begun. */
  begun: number;
  /** The round on which guesses are taken. */
  open: number | undefined;
}

const timeOf = (start: number, { day, hour }: Begin): number => {
  const date = new Date(start * 1000);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + day - 1, hour).getTime() / 1000;
};

export function moment(): Moment {
  const { start, end } = period(SEASON);
  const time = now();
  const index = timetable.findLastIndex((begin) => timeOf(start, begin) <= time);
  const current = timetable[index]!;
  const following = timetable[index + 1];
  const begun = fighting.filter((begin) => timetable.indexOf(begin) <= index).length;
  const isOpen = current.stage > Stage.preliminary && current.phase % 2 === 0;
  return {
    ...current,
    start,
    end,
    begun,
    next: following ? timeOf(start, following) : end,
    open: isOpen ? begun - PRELIMINARY : undefined,
  };
}

/** Where a round, counted from 0, stands in the timetable: its stage and the phase in which it is guessed. */
export function guessPhaseOf(round: number): { stage: number; phase: number } {
  const { stage, phase } = fighting[PRELIMINARY + round]!;
  return { stage, phase: phase - 1 };
}

/** Hours until a phase begins the next time; undefined for one that there isn't. `day` tells days of a stage apart. */
export function hoursUntil(stage: number, phase: number, day?: number): number | undefined {
  const wanted = timetable.find(
    (begin) => begin.stage === stage && begin.phase === phase && (day === undefined || begin.day === day),
  );
  if (!wanted) return undefined;
  const { start, end } = period(SEASON);
  const time = [start, end].map((season) => timeOf(season, wanted)).find((begin) => begin > now())!;
  return (time - now()) / 3600;
}
