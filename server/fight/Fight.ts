/*
 * Plays a whole fight in one go and hands back what happened in it. Each round sorts the living by
 * pace, and each turn runs from suffering buffs through choosing an ability, its hits and new
 * buffs to the countdown of buffs. The steps change the shared warriors, draw from one seeded
 * stream and append to one list of courses. When a choice is missing the run stops, and a later
 * call with one more choice plays everything again from the start. So the number and order of
 * random draws must stay the same for the same input.
 */
import { type Ability, abilities } from '#content/skills';
import { BattleAction } from '#data/battles';
import type { BattleActionValue, BattleCourseValue } from '#data/messages/modules/battle';
import { Courses, entry } from './Courses';
import type { LineUp } from './lineUps';
import { randomOf } from './random';
import { Buff, FULL_RAGE, Warrior } from './Warrior';

/** All that decides a fight. The same setup and choices always give the same fight. */
export interface FightSetup {
  attackers: LineUp;
  defenders: LineUp;
  seed: number;
  /** The attacking player chooses the skills of the own heroes. */
  isManual?: boolean;
  /** How many there can be. Attackers who have not won by then have lost. */
  rounds?: number | undefined;
}

export interface Choice {
  /** A row of JsonSkill. */
  skill: number;
  /** "server-character-hero-place" */
  target: string;
}

export interface Fought {
  courses: BattleCourseValue[];
  /** Who waits for a choice; the fight goes on with one more. */
  asked: Warrior | undefined;
  /** 1 the attackers, 2 the defenders, 0 while it is open. */
  winner: 0 | 1 | 2;
  warriors: readonly Warrior[];
}

export const ROUNDS = 30;

/** How often shields block, and how often they strike back. */
const BLOCK = 0.15;
const STRIKE_BACK = 0.2;
/** Healers heal friends with less than this share of their life, and strike while there is none. */
const HURT = 0.7;

/** Lets two line-ups fight until one has won or a choice is missing. `toTheEnd` lets heroes choose for themselves then. */
export function fight(setup: FightSetup, choices: readonly Choice[] = [], toTheEnd = false): Fought {
  return new Fight(setup, choices, toTheEnd).run();
}

/**
 * Names a warrior as the target of a choice does: hero 1001 on place 2 of character 7 from server
 * 1 is "1-7-1001-2".
 */
export const tidOf = ({ serverId, characterId, contender }: Warrior): string =>
  [serverId, characterId, contender.id, contender.place].join('-');

/** Milliseconds until a hero's next turn; the fastest takes about half as long as the slowest. */
export const paceOf = ({ contender }: Warrior): number =>
  Math.round(700 + 70_000 / (100 + contender.stats.speed));

class Fight {
  #courses = new Courses();
  #warriors: Warrior[];
  #random: () => number;
  #choices: Choice[];
  #waits: boolean;
  #rounds: number;

  constructor(
    { attackers, defenders, seed, isManual = false, rounds = ROUNDS }: FightSetup,
    choices: readonly Choice[],
    toTheEnd: boolean,
  ) {
    // Attackers come first, which decides ties in pace, since the sort is stable. The warriors are
    // built anew for each run, so the line-ups keep their state for the next replay.
    this.#warriors = [
      ...attackers.heroes.map((hero) => new Warrior(hero, 1, attackers)),
      ...defenders.heroes.map((hero) => new Warrior(hero, 2, defenders)),
    ];
    this.#random = randomOf(seed);
    // Copied because each turn takes its choice off the front, and the caller's list has to
    // survive for the next call.
    this.#choices = [...choices];
    this.#waits = isManual && !toTheEnd;
    this.#rounds = rounds;
  }

  run(): Fought {
    for (let round = 1; round <= this.#rounds && !this.#winner; round++) {
      // The order is fixed for the whole round. Speed 0 gives 1400 and speed 100 gives 1050, so
      // the smaller number acts first.
      const order = this.#alive().toSorted((a, b) => paceOf(a) - paceOf(b));
      this.#courses.addRound(round, this.#rounds, order);
      for (const warrior of order) {
        // Who fell earlier in the round is still in the order, and once a side has won the
        // remaining turns are dropped.
        if (!warrior.isAlive || this.#winner) continue;
        // The start of this turn and the harm of its buffs are already among the courses here; a
        // replay produces them again before it uses the new choice.
        if (!this.#takeTurn(warrior)) return this.#fought(warrior);
      }
    }
    return this.#fought();
  }

  #fought(asked?: Warrior): Fought {
    // With both sides still standing after the last round there is no winner yet, and the 0 turns
    // into 2 for the defenders.
    const winner = asked ? 0 : this.#winner || 2;
    return { courses: this.#courses.list, asked, winner, warriors: this.#warriors };
  }

  get #winner(): 0 | 1 | 2 {
    if (!this.#alive(2).length) return 1;
    return this.#alive(1).length ? 0 : 2;
  }

  #alive(side?: number): Warrior[] {
    return this.#warriors.filter((warrior) => warrior.isAlive && (!side || warrior.side === side));
  }

  /** False when the player has to choose first. */
  #takeTurn(actor: Warrior): boolean {
    this.#courses.add(BattleAction.turnStart, { actor });
    // Burns and poison come first and can kill the hero, hence the check for life before it acts.
    this.#sufferBuffs(actor);
    if (actor.isAlive && !actor.has(Buff.stun)) {
      if (actor.has(Buff.confusion)) this.#strikeConfused(actor);
      else if (!this.#actAsChosen(actor)) return false;
    }
    // Stunned and confused heroes count down too, otherwise a stun would never end.
    if (actor.isAlive) this.#endBuffs(actor);
    this.#courses.add(BattleAction.turnOver, { actor });
    return true;
  }

  #actAsChosen(actor: Warrior): boolean {
    // Choices are used up in the order of turns. A stunned or confused attacker doesn't get here
    // and so takes none, which keeps the list in step with the heroes who really choose.
    const choice = actor.side === 1 ? this.#choices.shift() : undefined;
    if (!choice && actor.side === 1 && this.#waits) return false;
    const best = actor.special && actor.rage >= actor.special.rage ? actor.special : actor.normal;
    // A skill that the hero doesn't have or can't pay for falls back to the best one, while the
    // wanted target still counts.
    this.#use((choice && actor.abilityOf(choice.skill)) ?? best, actor, choice?.target);
    return true;
  }

  #use(chosen: Ability, actor: Warrior, wanted?: string): void {
    const needsNobody = chosen.kind === 'healing' && !this.#alive(actor.side).some(isHurt);
    // From here on the replacement counts, so the healer pays the cost of the strike and keeps the
    // rage that the healing would have taken.
    const ability = needsNobody ? abilities[HEALERS_STRIKE]! : chosen;
    if (ability.rage > 0) {
      actor.rage -= ability.rage;
      this.#courses.add(BattleAction.callSkill, {
        actor,
        cell: ability.cell,
        skill: idOf(ability),
        acting: [entry(actor, BattleAction.rageDown, { rageChange: -ability.rage, ...WITHOUT_WORD })],
      });
    }
    const targets = this.#targetsOf(ability, actor, wanted);
    this.#hit(ability, actor, targets);
    // A second strike needs all first targets fallen and an enemy left. It picks its targets
    // afresh, since the wanted one is dead.
    if (
      ability.strikesAgain &&
      targets.every(({ isAlive }) => !isAlive) &&
      this.#alive(3 - actor.side).length
    )
      this.#hit(ability, actor, this.#targetsOf(ability, actor));
    this.#addBuff(ability, actor, targets);
    // Abilities that cost rage neither give any back nor provoke a strike in return.
    if (ability.rage > 0) return;
    this.#gainRage(actor);
    const [target] = targets;
    if (target && target.side !== actor.side) this.#strikeBack(target, actor);
  }

  #targetsOf({ reach }: Ability, actor: Warrior, wanted?: string): Warrior[] {
    const isForFriends = reach === 'friend' || reach === 'friends';
    // The sides are 1 and 2, so 3 minus one side is the other.
    const all = this.#alive(isForFriends ? actor.side : 3 - actor.side);
    if (reach === 'friends' || reach === 'enemies') return all;
    const candidates = isForFriends ? all : withinReach(all);
    const target =
      candidates.find((warrior) => tidOf(warrior) === wanted) ??
      (isForFriends ? weakest(candidates) : facing(actor, candidates));
    return target ? [target] : [];
  }

  #hit(ability: Ability, actor: Warrior, targets: readonly Warrior[]): void {
    const { kind, cell } = ability;
    const isHealing = kind === 'healing';
    const struck = targets.map((on) =>
      isHealing ? this.#heal(ability, actor, on) : this.#hurt(ability, actor, on),
    );
    this.#courses.add(isHealing ? BattleAction.heal : BattleAction.strike, {
      actor,
      target: targets[0],
      cell,
      struck,
    });
  }

  #heal(ability: Ability, actor: Warrior, on: Warrior): BattleActionValue {
    const missing = on.contender.stats.hp - on.hp;
    // Healing stops at full life: attack 1000 with power 150 would give 1500, but a hero who
    // misses 400 gains 400.
    const gained = Math.min(missing, Math.round((actor.attack('healing') * ability.power) / 100));
    on.hp += gained;
    if (ability.cleanses) this.#removeBuffs(on, harmful);
    // Changes of life are recorded as losses, so a gain is negative.
    return entry(on, BattleAction.heal, { hpChange: -gained });
  }

  #hurt(ability: Ability, actor: Warrior, on: Warrior): BattleActionValue {
    // A sure hit skips the draw altogether, not just the dodge.
    if (!ability.isSure && this.#random() < on.chanceToDodge(actor))
      return entry(on, BattleAction.strike, { isDodge: 'Y' });
    const isCrit = this.#random() < actor.chanceToCrit(on);
    const isBlock = on.isShield && this.#random() < BLOCK;
    const harm = this.#harmOf(ability, actor, on) * (isCrit ? 1.5 : 1) * (isBlock ? 0.5 : 1);
    // A hit costs at least 1 and at most the life that is left, so life ends at exactly 0 and the
    // record shows what was really lost.
    const hpChange = Math.min(Math.max(Math.round(harm), 1), on.hp);
    const rageBefore = on.rage;
    on.hp -= hpChange;
    // Being hit gives 1 rage up to the cap, and draining comes after that: from 4 with a drain of
    // 2 it goes to 2, recorded as -2.
    on.rage = Math.max(Math.min(on.rage + 1, FULL_RAGE) - (ability.drains ?? 0), 0);
    return entry(on, BattleAction.strike, {
      hpChange,
      rageChange: on.rage - rageBefore,
      ...(isCrit && { isCrit: 'Y' }),
      ...(isBlock && { isBlock: 'Y' }),
    });
  }

  #harmOf({ kind, power, pierces = 0, finishes }: Ability, actor: Warrior, on: Warrior): number {
    const attack = actor.attack(kind);
    const defence = on.defence(kind) * (1 - pierces / 100);
    // Finishing blows grow as the target's life shrinks: factor 1 at full life, 1.75 at a quarter.
    const weakness = finishes ? 2 - lifeOf(on) : 1;
    const luck = 0.95 + this.#random() * 0.1;
    // Attack 1000 with power 100 against defence 500 gives 1200 * 1000 / 1500 = 800 before the
    // other factors.
    return (
      ((attack * 1.2 * power) / 100) * (attack / (attack + defence)) * weakness * luck * actor.harmTo(on)
    );
  }

  #gainRage(actor: Warrior): void {
    if (actor.rage >= FULL_RAGE) return;
    actor.rage += 1;
    this.#courses.add(BattleAction.rageUp, {
      actor,
      acting: [entry(actor, BattleAction.rageUp, { rageChange: 1, ...WITHOUT_WORD })],
    });
  }

  /**
   * Here the actor is the one who was just hit. The blow goes straight to #hurt, so it can't be
   * answered in turn.
   */
  #strikeBack(actor: Warrior, on: Warrior): void {
    const isAble = actor.isAlive && actor.isShield && !actor.has(Buff.stun) && !actor.has(Buff.confusion);
    if (!isAble || this.#random() >= STRIKE_BACK) return;
    this.#courses.add(BattleAction.strikeBack, {
      actor,
      target: on,
      struck: [this.#hurt(actor.normal, actor, on)],
    });
  }

  #strikeConfused(actor: Warrior): void {
    const friends = this.#alive(actor.side).filter((warrior) => warrior !== actor);
    const possible = friends.length ? friends : this.#alive(3 - actor.side);
    // There is somebody to hit: turns start only while both sides live, and until here this one
    // can have killed nobody but the actor, who is alive.
    const target = possible[Math.floor(this.#random() * possible.length)]!;
    // The copy leaves the shared row of the ability untouched while making this blow impossible to
    // dodge.
    const struck = [this.#hurt({ ...abilities[FIST]!, isSure: true }, actor, target)];
    this.#courses.add(BattleAction.confusion, { actor, target, struck });
  }

  #addBuff({ buff }: Ability, actor: Warrior, targets: readonly Warrior[]): void {
    if (!buff) return;
    const reached = { targets, self: [actor], friends: this.#alive(actor.side) }[buff.on];
    const hit = reached.filter((warrior) => warrior.isAlive && this.#random() * 100 < buff.chance);
    for (const warrior of hit) {
      // The turn in which a hero gets it by itself is not one of its rounds.
      const rounds = buff.rounds + (warrior === actor ? 1 : 0);
      // The harm is fixed when the buff is given: a burn from attack 1000 costs 300 a turn,
      // whatever happens to its giver later.
      const harm = Math.round(actor.attack('magic') * (harms[buff.id]?.share ?? 0));
      // A buff of the same id is replaced, so it starts its rounds anew instead of adding up.
      warrior.buffs = [...warrior.buffs.filter(({ id }) => id !== buff.id), { id: buff.id, rounds, harm }];
    }
    const struck = hit.map((warrior) => entry(warrior, BattleAction.addBuff, { buff: `0,${buff.id}` }));
    if (struck.length) this.#courses.add(BattleAction.addBuff, { actor, struck });
  }

  #sufferBuffs(actor: Warrior): void {
    for (const { id, harm } of actor.buffs) {
      const action = harms[id]?.action;
      if (!action || !actor.isAlive) continue;
      const hpChange = Math.min(Math.max(harm, 1), actor.hp);
      actor.hp -= hpChange;
      this.#courses.add(action, { actor, acting: [entry(actor, action, { hpChange })] });
    }
  }

  #endBuffs(actor: Warrior): void {
    for (const buff of actor.buffs) buff.rounds -= 1;
    this.#removeBuffs(actor, ({ rounds }) => rounds <= 0);
  }

  #removeBuffs(on: Warrior, isOver: (buff: Warrior['buffs'][number]) => boolean): void {
    const ended = on.buffs.filter(isOver);
    if (!ended.length) return;
    // Puts a new list in place rather than changing the old one; several ended buffs share one
    // entry, such as "3,4".
    on.buffs = on.buffs.filter((buff) => !ended.includes(buff));
    const buff = ended.map(({ id }) => id).join();
    this.#courses.add(BattleAction.removeBuff, {
      actor: on,
      acting: [entry(on, BattleAction.removeBuff, { buff })],
    });
  }
}

/** Rage comes and goes in every turn. On its entries the sign for a critical hit keeps the word for it away. */
const WITHOUT_WORD = { isCrit: 'Y' };

/** What healers do while nobody needs them, and what confused heroes do: rows of JsonSkill. */
const HEALERS_STRIKE = 1005;
const FIST = 1001;

/** Buffs that cost life in every turn: shares of the attack of who gave them. */
const harms: Partial<Record<number, { share: number; action: number }>> = {
  [Buff.burn]: { share: 0.3, action: BattleAction.burn },
  [Buff.poison]: { share: 0.25, action: BattleAction.poison },
};
/**
 * Relies on the numbers in Buff: 3 to 6 are burn, poison, stun and confusion, while attack,
 * defence and taunt lie outside and survive cleansing.
 */
const harmful = ({ id }: { id: number }): boolean => id >= Buff.burn && id <= Buff.confusion;

/**
 * Looks for the very same object, so a copied ability would give NaN.
 */
const idOf = (ability: Ability): number =>
  Number(Object.keys(abilities).find((id) => abilities[Number(id)] === ability));

const lifeOf = ({ hp, contender }: Warrior): number => hp / contender.stats.hp;
const isHurt = (warrior: Warrior): boolean => lifeOf(warrior) < HURT;

const weakest = (warriors: readonly Warrior[]): Warrior | undefined =>
  warriors.toSorted((a, b) => lifeOf(a) - lifeOf(b))[0];

/** Who taunts draws every blow; else the front column stands before the one behind it. */
function withinReach(warriors: readonly Warrior[]): readonly Warrior[] {
  const taunting = warriors.filter((warrior) => warrior.has(Buff.taunt));
  const front = warriors.filter(({ isInFront }) => isInFront);
  return taunting.length ? taunting : front.length ? front : warriors;
}

/**
 * Places 1 and 4, 2 and 5, 3 and 6 share a remainder and thus a row. With nobody left in that row
 * the first candidate is taken.
 */
const facing = ({ contender }: Warrior, warriors: readonly Warrior[]): Warrior | undefined =>
  warriors.find((warrior) => warrior.contender.place % 3 === contender.place % 3) ?? warriors[0];
