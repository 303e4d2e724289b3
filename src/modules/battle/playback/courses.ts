/*
 * Plays the courses of a battle, picking for each action number a function from a table and
 * letting takeEffect handle the actions that are not in it. The functions find their heroes by
 * tid, write the new life, rage or status into them through the effects functions, and pass the
 * result to battle.tell. Waits for the scene go between these changes. Each wait goes through
 * battle.steps or battle.pause, and once the steps have ended a shown step never comes back, so
 * the rest of that course does not run.
 */
import type { BattleCourseValue } from '#data/messages/modules/battle';
import { Logger } from '#engine/Logger';
import { BattleConst } from '../BattleConst';
import type { BattlePlayback } from '../BattlePlayback';
import type { Move } from '../BattleScene';
import { actorOf, heroOf, takeEffect, targetOf } from './course';
import { applyBlow, revive } from './effects';
import { playSkill } from './skill';

type Course = BattleCourseValue;
type Play = (course: Course, battle: BattlePlayback) => Promise<void> | void;

/** Heroes with higher ids call their skill out without a splash of ink. */
const INK_HEROES = { alone: 10270, inArmy: 10500 };

/**
 * An action listed with this does nothing at all. Left out of the table, it would fall through to
 * takeEffect and its entries would be applied.
 */
const nothing: Play = () => {};

/** How the courses are played that do not simply take effect. */
const kinds = new Map<number, Play>([
  [BattleConst.BATTLE_ACTION_REDUCEHP, playSkill],
  [BattleConst.BATTLE_ACTION_INCREASEHP, playSkill],
  [BattleConst.BATTLE_ACTION_STRIKE, playSkill],
  [BattleConst.BATTLE_ACTION_DEATH, playSkill],
  [BattleConst.BATTLE_ACTION_REBOUND_HURT, playSkill],
  [BattleConst.BATTLE_ACTION_SPLASHINK, callSkill],
  [BattleConst.BATTLE_ACTION_STRIKEBACK, strikeBack],
  [BattleConst.BATTLE_ACTION_CONFUSION, strikeConfused],
  [BattleConst.BATTLE_ACTION_REBIRTH, reviveHeroes],
  [BattleConst.BATTLE_ACTION_START, startTurn],
  [BattleConst.BATTLE_ACTION_OVER, endTurn],
  [BattleConst.BATTLE_ROUND_ACTION_NEXT, nextRound],
  [BattleConst.BATTLE_ENTER_ACTION_START, nothing],
  [BattleConst.BATTLE_ENTER_ACTION_OVER, nothing],
]);

/** Plays one course to its end. */
export async function playCourse(course: Course, battle: BattlePlayback): Promise<void> {
  // A handler may return nothing or a promise; awaiting covers both, so the caller can start the
  // next course when this one resolves.
  await (kinds.get(course.action) ?? takeEffect)(course, battle);
}

/** A rage skill begins: the hero pays for it and calls it out. */
async function callSkill(course: Course, battle: BattlePlayback): Promise<void> {
  const actor = battle.find(actorOf(course));
  const skill = course.atkHeroRageSkill;
  if (actor && skill > 0) {
    // The limit itself still has ink: alone, hero 10270 splashes and 10271 does not.
    const hasInk = course.atkHeroId <= (battle.isArmy ? INK_HEROES.inArmy : INK_HEROES.alone);
    // Not awaited, so the call goes on over what follows. Only a call with ink gets a head start
    // of 300 ms before the entries take effect.
    void battle.steps.show(() => battle.scene.announce(actor, skill, hasInk));
    if (hasInk) await battle.pause(300);
  }
  // Outside the condition, since the entries must count even if there is no actor or no rage skill
  // to announce.
  takeEffect(course, battle);
}

async function strikeBack(course: Course, battle: BattlePlayback): Promise<void> {
  const actor = battle.find(actorOf(course));
  if (!actor) return;
  const move: Move = { kind: 'strikeBack', actor };
  await battle.steps.show(() => battle.scene.approach(move));
  // The blow falls between approach and retreat. applyBlow changes the hero's life and rage first,
  // and tell then passes on an effect whose outcome already stands.
  for (const entry of course.beKillerUpdate) {
    const fighter = battle.find(heroOf(entry));
    if (fighter) battle.tell(applyBlow(entry, fighter, actor));
  }
  await battle.pause(700);
  await battle.steps.show(() => battle.scene.retreat(move));
}

/** A confused hero hits whom the course names, be it a friend. */
async function strikeConfused(course: Course, battle: BattlePlayback): Promise<void> {
  const actor = battle.find(actorOf(course));
  const target = battle.find(targetOf(course));
  if (!target) Logger.log(`混乱攻击时跟随目标施放失败，没有目标英雄Tid : ${targetOf(course)}`);
  if (!actor || !target) return;
  const move: Move = { kind: 'confusion', actor, target };
  await battle.steps.show(() => battle.scene.approach(move));
  // Entries of both lists land on the one target; the hero that an entry itself names is not
  // looked up here.
  for (const entry of [...course.beKillerUpdate, ...course.killerUpdate])
    battle.tell(applyBlow(entry, target, actor));
  await battle.pause(battle.isArmy ? 600 : 500);
  await battle.steps.show(() => battle.scene.retreat(move));
}

async function reviveHeroes(course: Course, battle: BattlePlayback): Promise<void> {
  // Those who come back stand in killerUpdate. They all rise together and share the single pause
  // below.
  for (const entry of course.killerUpdate) {
    const fighter = battle.find(heroOf(entry));
    if (fighter) battle.tell(revive(entry, fighter));
  }
  await battle.pause(1000);
}

/** The time line runs until the hero arrives whose turn begins. */
async function startTurn(course: Course, battle: BattlePlayback): Promise<void> {
  if (battle.isArmy) return;
  // The time line is run outside the step, because a hurried battle skips the step's function
  // altogether and the time line would otherwise fall behind.
  const { ms } = battle.timeLine.run(battle.find(actorOf(course)));
  await battle.steps.show(() => battle.scene.runTimeLine(battle.ms(ms)));
}

function endTurn(_course: Course, battle: BattlePlayback): void {
  battle.timeLine.restart();
}

/** The course names the round, the number of rounds, and the heroes in their order. */
async function nextRound(course: Course, battle: BattlePlayback): Promise<void> {
  // Entries whose hero is not found drop out, and the others keep the order of the course.
  const order = course.killerUpdate.map((entry) => battle.find(heroOf(entry))).filter((hero) => !!hero);
  // Set before the step and outside it, so the round is right even when the battle is hurried and
  // nothing is shown. An operCharacterId of 2 with an operServerId of 20 means round 2 of 20.
  battle.round = { number: course.operCharacterId, of: course.operServerId, order };
  await battle.steps.show(() => battle.scene.nextRound());
}
