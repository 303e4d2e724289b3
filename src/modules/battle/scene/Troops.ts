import type { Motions } from '#controls/fight/motions';
import type { Node } from '#engine/Node';
import type { BattlePlayback } from '../BattlePlayback';
import type { Move } from '../BattleScene';
import type { Effect } from '../playback/effects';
import type { Fighter } from '../playback/Fighter';

export interface Point {
  x: number;
  y: number;
}

/** How heroes are marked: it is their turn, or the chosen skill reaches them. */
export type Mark = 'acts' | 'target' | undefined;

/** What moves when a hero acts. */
export type Body = Node & Pick<Motions, 'move' | 'wave' | 'zoom' | 'blow'>;

/** Everybody on the field: heroes who stand for themselves, or two armies. */
export interface Troops extends Node {
  /** Takes their places, off the field. */
  muster(battle: BattlePlayback): void;
  enter(): Promise<unknown>;
  /** Draws everybody as they are now, and ends what they were doing. */
  draw(): void;
  bodyOf(fighter: Fighter): Body | undefined;
  /** Where that goes for a move, in its own pixels; nowhere when the hero acts where it stands. */
  wayOf(move: Move): Point | undefined;
  /** Where the middle of the hero is at this moment, in the pixels of the field, and how large effects are there. */
  placeOf(fighter: Fighter): Point & { scale?: number };
  mark(fighter: Fighter, mark: Mark): void;
  /** The cut of a blow. */
  strike(fighter: Fighter, speed: number): void;
  /** Life, rage, buffs, death and revival, and how the body answers a blow. */
  show(effect: Effect, speed: number): void;
  say(fighter: Fighter, text: string): void;
  /** The fight begins: what is still being said goes. */
  hush?(): void;
}

/** Where the middle of a body is at this moment, in the pixels of the field. */
export function middleOf(body: Node, field: Node): Point {
  const { x, y } = body.localToGlobal(body.originX, body.originY);
  return field.globalToLocal(x, y);
}
