/*
 * Plays the courses in which a hero uses a skill. playSkill settles actor, cell and target, and
 * either applies the entries directly or hands over to a Skill, which leads the scene through
 * approach, release, flight, hits and retreat. At the borders of these stages it asks whether the
 * cell's damage is due. Strokes then run beside the scene on their own clocks and are gathered in
 * one list, which is awaited last so that the course does not end before they have landed.
 */
import type { BattleActionValue, BattleCourseValue } from '#data/messages/modules/battle';
import { Logger } from '#engine/Logger';
import type { BattlePlayback } from '../BattlePlayback';
import type { Move } from '../BattleScene';
import { actorOf, cellOf, heroOf, takeEffect, targetOf } from './course';
import { applyStroke } from './effects';
import type { Fighter } from './Fighter';
import { Moment, type SkillCell, skillCell, Stage } from './skillCells';

/** Flights of these kinds go to each target, others once to all of them. */
const FLIGHTS_TO_EACH = [1, 5];
/** What needs a target to go to. */
const FOLLOWING_MOVES = [2, 4];

type Entries = readonly BattleActionValue[];

/** A hero uses a skill. What can't be played hits all the same, so that the battle stays true. */
export async function playSkill(course: BattleCourseValue, battle: BattlePlayback): Promise<void> {
  const actor = battle.find(actorOf(course));
  const id = cellOf(course);
  const cell = skillCell(id);
  if (id === 0) Logger.log(`未识别的战斗回合数据，索引：${course.index}`);
  // Without a cell id, or with move 0, there is no way to go and no strokes: all entries count at
  // once.
  if (id === 0 || cell?.move === 0) return takeEffect(course, battle);
  if (!cell) Logger.log(`不存在的JsonSkillCell：${id}`);
  const target = battle.find(targetOf(course)) ?? firstOf(course.beKillerUpdate, battle);
  // A missing cell counts as move 0 here, so it is logged once above and not a second time as a
  // lost target.
  const hasWay = target !== undefined || !FOLLOWING_MOVES.includes(cell?.move ?? 0);
  if (!hasWay) Logger.log(`跟随目标施放失败，没有目标英雄Tid : ${targetOf(course)}`);
  if (actor && cell && hasWay) {
    const move: Move = { kind: 'skill', actor, cell, ...(target && { target }) };
    return new Skill(course, battle, cell, move).play();
  }
  // The whole change lands as a single stroke. With no strokes to come, applyStroke also settles
  // rage and death right away.
  for (const entry of hitsOf(course)) {
    const fighter = battle.find(heroOf(entry));
    if (fighter) battle.tell(applyStroke(entry, fighter, actor, cell, entry.hpChange ?? 0));
  }
}

/** Whom a skill hits: enemies, or else those who help themselves. */
const hitsOf = ({ beKillerUpdate: struck, killerUpdate: acting }: BattleCourseValue): Entries =>
  struck.length ? struck : acting;

const firstOf = (entries: Entries, battle: BattlePlayback): Fighter | undefined =>
  entries.map((entry) => battle.find(heroOf(entry))).find((fighter) => fighter !== undefined);

/** One use of a skill: the way there, release, flight and hits, and the damage at its moment among them. */
class Skill {
  #course: BattleCourseValue;
  #battle: BattlePlayback;
  #cell: SkillCell;
  #move: Move;
  /** Strokes that have been set off. The course ends when all of them have landed. */
  #landing: Promise<void>[] = [];

  constructor(course: BattleCourseValue, battle: BattlePlayback, cell: SkillCell, move: Move) {
    this.#course = course;
    this.#battle = battle;
    this.#cell = cell;
    this.#move = move;
  }

  async play(): Promise<void> {
    const { steps, scene } = this.#battle;
    const hits = hitsOf(this.#course);
    await steps.show(() => scene.approach(this.#move));
    // Not awaited: the strokes count their frames while the release is being shown.
    this.#hurtAll(Stage.release, Moment.start);
    await steps.show(() => scene.release(this.#move));
    this.#hurtAll(Stage.release, Moment.end);
    if (hits.length) await this.#strike(hits);
    await steps.show(() => scene.retreat(this.#move));
    await Promise.all(this.#landing);
  }

  async #strike(hits: Entries): Promise<void> {
    const { flight, hit } = this.#cell;
    const first = hits[0]!;
    // Each target has its own flight and hit, and all of them run side by side. A slow flight to
    // one does not delay the damage to another.
    if (flight && FLIGHTS_TO_EACH.includes(flight.kind)) {
      await Promise.all(
        hits.map(async (entry) => {
          this.#hurtOne(entry, Stage.flight, Moment.start);
          await this.#fly(entry);
          this.#hurtOne(entry, Stage.flight, Moment.end);
          await this.#hit(entry);
        }),
      );
      return;
    }
    // One flight, aimed at the first who is hit, stands for all; damage due at its start or end
    // still goes to everyone.
    if (flight) {
      this.#hurtAll(Stage.flight, Moment.start);
      await this.#fly(first);
      this.#hurtAll(Stage.flight, Moment.end);
    }
    if (hit.isEach) {
      await Promise.all(hits.map((entry) => this.#hit(entry)));
    } else {
      this.#hurtAll(Stage.hit, Moment.start);
      await this.#land(first);
      this.#hurtOne(first, Stage.hit, Moment.end);
    }
  }

  async #hit(entry: BattleActionValue): Promise<void> {
    this.#hurtOne(entry, Stage.hit, Moment.start);
    await this.#land(entry);
    this.#hurtOne(entry, Stage.hit, Moment.end);
  }

  async #fly(entry: BattleActionValue): Promise<void> {
    // find is called without its battle, so it has to work without `this`.
    const { steps, scene, find } = this.#battle;
    const to = find(heroOf(entry));
    if (to) await steps.show(() => scene.fly(this.#move, to));
    else Logger.log('轨迹特效没有目标！');
  }

  async #land(entry: BattleActionValue): Promise<void> {
    const { steps, scene, find } = this.#battle;
    const on = find(heroOf(entry));
    // The last argument is true for a loss of life and false for healing or no change.
    if (on) await steps.show(() => scene.hit(on, this.#cell, (entry.hpChange ?? 0) > 0));
  }

  /** Damage to all who are hit. Heroes who fight alone show it as one sum, on the last of them. */
  #hurtAll(stage: number, moment: number): void {
    if (!this.#isDue(stage, moment)) return;
    const { beKillerUpdate: struck, killerUpdate: acting } = this.#course;
    for (const list of [struck, acting]) {
      if (this.#battle.isArmy) for (const entry of list) this.#hurt(entry, entry.hpChange ?? 0);
      else if (list.length) this.#hurt(list.at(-1)!, lossesOf(list));
    }
    // Kept out of the landing list, so the course does not wait for the total.
    if (this.#cell.damage.showsTotal) void this.#showTotal(lossesOf(struck));
  }

  /** Splits the damage evenly over the strokes. */
  #hurt(entry: BattleActionValue, points: number): void {
    const count = this.#cell.strokes.length;
    // Rounding the running sum instead of each share loses nothing: 100 points over 3 strokes end
    // at 33, 66 and 100, which makes strokes of 33, 33 and 34.
    const part = (stroke: number): number => Math.floor((points * stroke) / count);
    this.#landStrokes(entry, (stroke) => part(stroke + 1) - part(stroke));
  }

  /** Damage to one hero; each of its strokes says the same. */
  #hurtOne(entry: BattleActionValue, stage: number, moment: number): void {
    if (!this.#isDue(stage, moment)) return;
    // Rounded up and the same for each stroke: 100 over 3 strokes says 34 every time.
    const points = Math.ceil((entry.hpChange ?? 0) / this.#cell.strokes.length);
    this.#landStrokes(entry, () => points);
  }

  /**
   * A cell names one stage and one moment. The stages can therefore ask at each border, and the
   * damage is set off only where both match.
   */
  #isDue(stage: number, moment: number): boolean {
    const { damage } = this.#cell;
    return damage.stage === stage && damage.moment === moment;
  }

  #landStrokes(entry: BattleActionValue, pointsOf: (stroke: number) => number): void {
    const fighter = this.#battle.find(heroOf(entry));
    if (!fighter) return;
    const { strokes } = this.#cell;
    // Shared by all strokes of this entry and lowered as each one lands. Of three strokes, the
    // first to land leaves 2 to come and the last 0; only that last one changes rage and can let
    // the hero die.
    let toCome = strokes.length;
    const land = async (frame: number): Promise<void> => {
      await this.#battle.pauseFrames(frame);
      const points = pointsOf(strokes.length - toCome);
      toCome -= 1;
      const { actor } = this.#move;
      // A single stroke passes undefined, which leaves strokesToCome out of the effect.
      const isOneOfMany = strokes.length > 1;
      this.#battle.tell(
        applyStroke(entry, fighter, actor, this.#cell, points, isOneOfMany ? toCome : undefined),
      );
    };
    // All pauses begin together, so each frame counts from the moment the damage is due and not
    // from the stroke before.
    this.#landing.push(...strokes.map(land));
  }

  async #showTotal(points: number): Promise<void> {
    // The total follows 200 ms after the frame of the last stroke in the list, which must not be
    // empty.
    await this.#battle.pauseFrames(this.#cell.strokes.at(-1)!);
    await this.#battle.pause(200);
    const side = this.#battle.model.getCharacterDirection(this.#course.targetCharacterId);
    await this.#battle.steps.show(() => this.#battle.scene.showTotal(points, side));
  }
}

/**
 * Healing has a negative hpChange and counts as 0: changes of 30, -10 and 50 add up to 80.
 */
const lossesOf = (entries: Entries): number =>
  entries.reduce((sum, { hpChange = 0 }) => sum + Math.max(hpChange, 0), 0);
