import { timer } from '#engine/Timer';

/** Somebody who stands in a line-up. */
export interface Fighter {
  heroId: number;
  quality: number;
  level: number;
  upPos: number;
  reliveLevel?: number;
  heroName?: string;
  hp: number;
}

/** One of the heroes goes up to one of the enemies; both by their place in the lists. */
export interface Blow {
  hero: number;
  enemy: number;
}

/** Who can fight now. */
interface Recruits {
  heroes(): Fighter[];
  enemies(): Omit<Fighter, 'hp'>[];
}

/** Shows the fight; how long that takes never holds it up. */
export interface IdleScene {
  muster(side: 'heroes' | 'enemies', fighters: readonly Fighter[]): void;
  strike(blow: Blow): void;
  hit(blow: Blow, points: number): void;
  /** All enemies have fallen. */
  win(): void;
  /** Everybody stands still in their places. */
  rest(): void;
}

/** How fast everything moves; 1 is a real battle at its lowest speed. */
export const SPEED = 1.5;

/** Milliseconds until what comes next. */
const times = { muster: 1000, retry: 3000, entrance: 1300, blow: 346, return: 133, breath: 1200 };

/**
 * Lets the player's heroes fight wave after wave. Nothing is decided here: they strike in turn, and every enemy falls at
 * the first blow. At any time at most one timer is set.
 */
export class IdleFight {
  heroes: Fighter[] = [];
  enemies: Fighter[] = [];
  /** How many enemies of this wave have fallen. */
  #fallen = 0;
  #isRunning = false;
  #recruits: Recruits;
  #scene: IdleScene;

  constructor(recruits: Recruits, scene: IdleScene) {
    this.#recruits = recruits;
    this.#scene = scene;
  }

  /** A fight that was stopped goes on with the blow that was broken off. */
  get isRunning(): boolean {
    return this.#isRunning;
  }
  set isRunning(isRunning: boolean) {
    if (isRunning === this.#isRunning) return;
    this.#isRunning = isRunning;
    timer.clearAll(this);
    this.#scene.rest();
    if (this.enemies.length) this.#after(times.breath, this.#strike);
    else this.#after(times.muster, this.#muster);
  }

  /** Everybody leaves; whoever can fight by then comes in. */
  restart(): void {
    this.#show([], []);
    this.#after(times.muster, this.#muster);
  }

  /** Somebody has come who may be waited for. */
  hurry(): void {
    if (!this.enemies.length) this.#after(0, this.#muster);
  }

  /** The life that every enemy has, and that every blow takes. */
  get points(): number {
    const sum = this.heroes.reduce((total, { hp }) => total + hp, 0);
    return Math.ceil(sum / Math.max(this.heroes.length, 1));
  }

  #muster(): void {
    const heroes = this.#recruits.heroes();
    const enemies = heroes.length ? this.#recruits.enemies() : [];
    this.#show(enemies.length ? heroes : [], enemies);
    if (enemies.length) this.#after(times.entrance, this.#strike);
    else if (heroes.length) this.#after(times.retry, this.#muster);
  }

  #strike(): void {
    if (this.#fallen === this.enemies.length) return this.#win();
    this.#scene.strike(this.#blow);
    this.#after(times.blow, this.#hit);
  }

  #hit(): void {
    this.#scene.hit(this.#blow, this.points);
    this.#fallen += 1;
    this.#after(times.return, this.#strike);
  }

  #win(): void {
    this.#scene.win();
    this.#after(times.breath, this.#nextWave);
  }

  #nextWave(): void {
    this.#showEnemies(this.#recruits.enemies());
    if (this.enemies.length) this.#after(times.entrance, this.#strike);
    else this.#after(times.retry, this.#nextWave);
  }

  get #blow(): Blow {
    return { hero: this.#fallen % this.heroes.length, enemy: this.#fallen };
  }

  #show(heroes: Fighter[], enemies: Omit<Fighter, 'hp'>[]): void {
    this.heroes = heroes;
    this.#scene.muster('heroes', heroes);
    this.#showEnemies(enemies);
  }

  #showEnemies(enemies: Omit<Fighter, 'hp'>[]): void {
    this.#fallen = 0;
    this.enemies = enemies.map((enemy) => ({ ...enemy, hp: this.points }));
    this.#scene.muster('enemies', this.enemies);
  }

  #after(ms: number, step: (this: this) => void): void {
    timer.clearAll(this);
    if (this.#isRunning) timer.once(ms, this, step);
  }
}
