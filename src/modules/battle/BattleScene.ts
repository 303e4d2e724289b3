import type { BattlePlayback } from './BattlePlayback';
import type { Effect } from './playback/effects';
import type { Fighter } from './playback/Fighter';
import type { SkillCell } from './playback/skillCells';

/** Ends when the step has been shown. A step that only sets something off has nothing to wait for. */
export type Shown = Promise<unknown> | void;

/** What a hero leaves its place for. */
export interface Move {
  kind: 'skill' | 'strikeBack' | 'confusion';
  actor: Fighter;
  target?: Fighter;
  /** Says how the hero moves and what is played; only for skills. */
  cell?: SkillCell;
}

/** The screens that end a battle. */
export type Result =
  'general' | 'win' | 'catch' | 'npc' | 'floor' | 'mine' | 'arena' | 'rpg' | 'tower' | 'report';

/**
 * Shows a battle. All that can be told from the battle's state stands in the playback and its fighters, which hold the new
 * values already when a method is called; after a skip the playback calls `drawFighters` in place of the single steps.
 * Durations come from `battle.ms(…)` and `battle.frames(…)`, which follow the chosen speed.
 */
export interface BattleScene {
  /** Puts both sides on the field and plays their entrance. */
  enter(battle: BattlePlayback): Shown;
  /** Draws everybody as they are now. */
  drawFighters(): void;
  /** Draws the buttons, whose turn it is, and the skills and targets to choose from (`battle.choice`). */
  drawControls(): void;
  /** Shows a text on the field for a moment. */
  flash(text: string): void;

  /** Draws the number of the round and its order of play (`battle.round`). */
  nextRound(): void;
  /** Moves the heads on the time line to their new places (`battle.timeLine`). */
  runTimeLine(ms: number): Shown;

  /** A hero calls out its rage skill, a row of JsonSkill. */
  announce(actor: Fighter, skill: number, hasInk: boolean): void;
  /** The hero moves to where it acts; ends at the moment of its blow. */
  approach(move: Move): Shown;
  /** What is seen on the hero itself when its skill starts. */
  release(move: Move): Shown;
  /** Something flies from the acting hero to another. */
  fly(move: Move, to: Fighter): Shown;
  /** The strokes of a skill land on a hero (`cell.strokes`); ends with the last one. Numbers come by `show`. */
  hit(on: Fighter, cell: SkillCell, isHurt: boolean): Shown;
  /** The hero goes back to its place. */
  retreat(move: Move): Shown;

  /** What happened to one hero: numbers, words, life, rage, buffs, death, revival. */
  show(effect: Effect): void;
  /** All that a skill has done to one side, 1 the player's and 2 the other. */
  showTotal(points: number, side: number): void;

  openResult(result: Result): void;
  closeResult(): void;
  /** The battle is over: nothing of it stays. */
  clear(): void;
}
