import type { PictureName } from '#content/pictures/index';
import { floatNumber, floatPicture, floatText, HIGHEST } from '#controls/fight/floating';
import type { Node } from '#engine/Node';
import { DataManager } from '#managers/DataManager';
import type { Effect, Word } from '../playback/effects';
import type { Point } from './Troops';

// What rises beside heroes and tells what happens to them.

/** The middle of a hero, and how large things are there. */
export type Place = Point & { scale: number };

/** Up to where large numbers and texts are still whole at the sides. */
const WIDEST = 235;
/** Where the teams end, from the middle of the field. */
const MIDDLE = 60;
const EDGE = 316;

const inField = ({ x, y }: Point): Point => ({
  x: Math.min(Math.max(x, -WIDEST), WIDEST),
  y: Math.max(HIGHEST, y),
});

export function showEffect(on: Node, place: Place, speed: number, effect: Effect): void {
  const { fighter, number, words, addedBuffs } = effect;
  const { x, y, scale } = place;
  const rise = words.length ? 24 : 8;
  const above = { scale, ...inField({ x, y: y - rise }) };
  if (number?.points) floatNumber(on, above, speed, { ...number, side: fighter.side });
  // Words keep their distance from a number that can't rise as far.
  const below = number?.points ? { ...place, y: above.y + rise } : place;
  for (const word of words) showWord(on, below, speed, word);
  for (const id of addedBuffs) showBuff(on, place, speed, id);
}

export function showWord(on: Node, { x, y, scale }: Place, speed: number, word: Word): void {
  floatPicture(on, { x, y: y + 18, scale }, speed, `images/Battle/${word}.png`);
}

/** The sign of a buff rises from where it will hang. */
function showBuff(on: Node, { x, y, scale }: Place, speed: number, id: string): void {
  const row = DataManager.getJsonItem('JsonSkillBuff', id);
  const at = { x: x - 42 * scale, y: y + 32 * scale, scale: scale * 1.4 };
  if (row) floatPicture(on, at, speed, `images/Battle/${row.res}.png` as PictureName);
}

/** The damage to all of a side. */
export function showSum(on: Node, speed: number, points: number, side: number): void {
  const at = { x: side === 1 ? -185 : 185, y: HIGHEST };
  floatNumber(on, at, speed, { points, sign: '-', isCrit: true, side });
}

const CALL = 44;

/** A hero calls out a skill, beside what stands between the teams; in an army all of its side hears it. */
export function showCall(on: Node, { x, y }: Point, speed: number, name: string): void {
  const half = (Array.from(name).length * CALL) / 2;
  const away = Math.min(Math.max(Math.abs(x), MIDDLE + half), EDGE - half);
  floatText(on, { x: x < 0 ? -away : away, y: Math.max(HIGHEST, y - 34) }, speed, name, CALL);
}
export function showCallOfArmy(on: Node, side: number, speed: number, name: string): void {
  floatText(on, { x: side === 1 ? -160 : 160, y: 120 }, speed, name, 52);
}
