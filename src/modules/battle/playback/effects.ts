import type { BattleActionValue } from '#data/messages/modules/battle';
import { BattleConst } from '../BattleConst';
import type { Fighter } from './Fighter';
import type { SkillCell } from './skillCells';

/** Words beside a hero, by the names of their pictures; the last two are rage won and lost. */
export type Word =
  | 'hitback'
  | 'confusion'
  | 'poison'
  | 'burn'
  | 'blood'
  | 'crit'
  | 'dodge'
  | 'block'
  | '130117-1'
  | '130117-2';

/** What happened to one hero. The hero itself holds the outcome already. */
export interface Effect {
  fighter: Fighter;
  actor: Fighter | undefined;
  /** What a number at the hero says: "-" life lost, "+" life won. */
  number?: { points: number; sign: '-' | '+'; isCrit: boolean };
  /** Life lost; won when below 0. */
  hpChange: number;
  rageChange: number;
  words: Word[];
  /** The hero shakes under the blow. */
  isHit: boolean;
  /** A skill of several strokes: how many of them are still to come. */
  strokesToCome?: number;
  /** Its buffs have changed: ids of JsonSkillBuff. */
  addedBuffs: string[];
  removedBuffs: string[];
  hasDied: boolean;
  hasRevived: boolean;
  /** Says what is seen on the hero who is hit. */
  cell?: SkillCell;
}

const {
  BATTLE_ACTION_INCREASEHP: HEAL,
  BATTLE_ACTION_INCREASERAGE: RAGE_UP,
  BATTLE_ACTION_REDUCERAGE: RAGE_DOWN,
  BATTLE_ACTION_ADDBUFF: ADD_BUFF,
  BATTLE_ACTION_REMOVEBUFF: REMOVE_BUFF,
} = BattleConst;

/** Losses of life that show as soon as their course begins, with the word that explains them. */
const lossesAtOnce: ReadonlyMap<number, Word | undefined> = new Map([
  [BattleConst.BATTLE_ACTION_STRIKE, undefined],
  [BattleConst.BATTLE_ACTION_REBOUND_HURT, undefined],
  [BattleConst.BATTLE_ACTION_POISON, 'poison'],
  [BattleConst.BATTLE_ACTION_BURN, 'burn'],
  [BattleConst.BATTLE_ACTION_BLOOD, 'blood'],
]);

const isSet = (flag: string | undefined): boolean => flag === 'Y';
const changesRage = ({ action }: BattleActionValue): boolean => action === RAGE_UP || action === RAGE_DOWN;

const nothing = (fighter: Fighter, actor: Fighter | undefined): Effect => ({
  fighter,
  actor,
  hpChange: 0,
  rageChange: 0,
  words: [],
  isHit: false,
  addedBuffs: [],
  removedBuffs: [],
  hasDied: false,
  hasRevived: false,
});

/** An entry of a course that takes effect as a whole, without a skill's strokes. */
export function applyAtOnce(
  entry: BattleActionValue,
  fighter: Fighter,
  actor: Fighter,
  cell?: SkillCell,
): Effect {
  const { action } = entry;
  const effect = nothing(fighter, actor);
  if (cell) effect.cell = cell;
  if (changesRage(entry)) {
    changeRage(effect, entry);
    if (!isSet(entry.isCrit)) effect.words.push(entry.rageChange > 0 ? '130117-1' : '130117-2');
  } else if (action === ADD_BUFF) {
    addBuffs(effect, entry.buff);
  } else if (action === REMOVE_BUFF) {
    removeBuffs(effect, entry.buff);
  } else if (lossesAtOnce.has(action)) {
    const word = lossesAtOnce.get(action);
    if (word) effect.words.push(word);
    const points = entry.hpChange ?? 0;
    effect.number = { points, sign: '-', isCrit: word !== undefined };
    loseLife(effect, points);
  }
  return finish(effect, entry, isSet(entry.isDie));
}

/** One stroke of a skill on a hero; `points` is its share of the damage. */
export function applyStroke(
  entry: BattleActionValue,
  fighter: Fighter,
  actor: Fighter | undefined,
  cell: SkillCell | undefined,
  points: number,
  strokesToCome?: number,
): Effect {
  const effect = nothing(fighter, actor);
  if (cell) effect.cell = cell;
  if (strokesToCome !== undefined) effect.strokesToCome = strokesToCome;
  const hasNumber = entry.action !== RAGE_UP && entry.action !== ADD_BUFF && !isSet(entry.isDodge);
  if (hasNumber) {
    const sign = entry.action === HEAL ? '+' : '-';
    effect.number = { points, sign, isCrit: isSet(entry.isCrit) };
    effect.isHit = sign === '-';
  }
  if (!strokesToCome) changeRage(effect, entry);
  loseLife(effect, points);
  return finish(effect, entry, isSet(entry.isDie) && !strokesToCome);
}

/** A blow outside of a skill: a counterattack, or that of a confused hero. */
export function applyBlow(entry: BattleActionValue, fighter: Fighter, actor: Fighter): Effect {
  const effect = nothing(fighter, actor);
  const points = entry.hpChange ?? 0;
  effect.number = { points, sign: '-', isCrit: isSet(entry.isCrit) };
  effect.isHit = true;
  changeRage(effect, entry);
  loseLife(effect, points);
  if (isSet(entry.isDie)) die(effect);
  return effect;
}

export function revive(entry: BattleActionValue, fighter: Fighter): Effect {
  Object.assign(fighter.attr, { status: 1, hp: entry.curHp ?? 0, rage: entry.curRage });
  return { ...nothing(fighter, undefined), hasRevived: true };
}

function finish(effect: Effect, entry: BattleActionValue, dies: boolean): Effect {
  if (isSet(entry.isHitBack)) effect.words.push('hitback');
  if (isSet(entry.isCrit) && !changesRage(entry)) effect.words.push('crit');
  if (isSet(entry.isDodge)) effect.words.push('dodge');
  if (isSet(entry.isBlock)) effect.words.push('block');
  if (dies) die(effect);
  return effect;
}

function loseLife(effect: Effect, points: number): void {
  const { fighter } = effect;
  if (!fighter.isAlive) return;
  fighter.attr.hp = (fighter.attr.hp ?? 0) - points;
  effect.hpChange = points;
}

/** The record tells the rage after the effect; without it the change counts. */
function changeRage(effect: Effect, entry: BattleActionValue): void {
  const { attr } = effect.fighter;
  const before = attr.rage;
  attr.rage = entry.hasCurRage ? entry.curRage : before + entry.rageChange;
  effect.rageChange = attr.rage - before;
}

function die(effect: Effect): void {
  const { attr } = effect.fighter;
  effect.hasDied = attr.status === 1;
  effect.removedBuffs.push(...buffsIn(attr.buff));
  Object.assign(attr, { status: 0, hp: 0, buff: '' });
}

/** Buffs stand in a text, as "…,id,…" joined by "|". */
export const buffsIn = (text = ''): string[] =>
  text
    .split('|')
    .map((buff) => buff.split(',')[1] ?? '')
    .filter(Boolean);

function addBuffs(effect: Effect, text = ''): void {
  const { attr } = effect.fighter;
  const known = buffsIn(attr.buff);
  effect.addedBuffs = [...new Set(buffsIn(text))].filter((id) => !known.includes(id));
  attr.buff = [...known, ...effect.addedBuffs].map((id) => `0,${id}`).join('|');
}

function removeBuffs(effect: Effect, text = ''): void {
  const { attr } = effect.fighter;
  const ended = text.split(',');
  effect.removedBuffs = buffsIn(attr.buff).filter((id) => ended.includes(id));
  attr.buff = buffsIn(attr.buff)
    .filter((id) => !ended.includes(id))
    .map((id) => `0,${id}`)
    .join('|');
}
