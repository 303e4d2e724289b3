import { glide } from '#controls/fight/motions';
import { inkText, lifeBar, outline } from '#controls/kit';
import type { BattleHeroValue, BattleUserValue } from '#data/messages/modules/battle';
import { ease } from '#engine/Ease';
import { box, dialog } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { Mathf } from '#helpers/Mathf';
import { buffsIn, type Effect } from '../../playback/effects';
import type { Fighter } from '../../playback/Fighter';
import type { Body, Mark, Point } from '../Troops';
import { BattleBodyDefHeroItem } from './BattleBodyDefHeroItem';
import { BattleBodyHeroItem } from './BattleBodyHeroItem';
import { BattleBodyRoleItem } from './BattleBodyRoleItem';
import { area, formation, type Place } from './formation';
import type { Piece } from './piece';

interface Army {
  side: number;
  leader: BattleUserValue | undefined;
  heroes: readonly Fighter[];
  /** They have no state of their own: they fall as the army loses life. */
  partners: readonly BattleHeroValue[];
  guards: readonly BattleHeroValue[];
  battleVisual: number;
}

/** How far the others step forward when one of them attacks. */
const STEP = { least: 20, most: 50 };
const RECOIL = 5;

/** How many of `count` warriors have fallen in an army that has this share of its life left. */
const fallenOf = (count: number, share: number): number =>
  share > 0 ? Math.floor((1 - share) / (1 / count)) : count;

/** One side of a battle between armies, with a common bar for the life of its heroes. */
export class BattleBodyArmyRender
  extends viewOf(
    dialog(
      'BattleBodyArmyRender',
      area,
      box('Root', area, box('Content', area)),
      box(
        'Life',
        { y: -22, width: 226, height: 20 },
        lifeBar('HpProgress', { width: 226, height: 20 }),
        inkText('Hp', {
          centerX: 0,
          centerY: 0,
          fontSize: 16,
          color: '#ffffff',
          ...outline(3),
        }),
      ),
    ),
  )
  implements Body
{
  #side = 1;
  #heroes = new Map<Fighter, BattleBodyHeroItem>();
  #leader = BattleBodyRoleItem.create();
  /** Partners and guards in the order in which they fall. */
  #ranks: (Node & Piece)[] = [];
  #acting: BattleBodyHeroItem | undefined;

  setData({ side, leader, heroes, partners, guards, battleVisual }: Army): void {
    this.#side = side;
    this.Life.x = side === 1 ? 0 : area.width - this.Life.width;
    const places = formation(side, battleVisual);
    this.#leader.setLeader(leader?.nickname ?? '', side);
    this.#put(this.#leader, places.leader);
    for (const [index, fighter] of heroes.entries()) {
      const piece = BattleBodyHeroItem.create();
      piece.setHero(fighter.hero, side);
      this.#put(piece, places.heroes[index]);
      this.#heroes.set(fighter, piece);
    }
    for (const partner of partners) {
      const piece = BattleBodyHeroItem.create();
      piece.setHero(partner, side);
      this.#ranks.push(this.#put(piece, places.partners[partner.upPos - 1]));
    }
    for (const guard of guards) {
      const piece = BattleBodyDefHeroItem.create();
      piece.setSide(side);
      this.#ranks.push(this.#put(piece, places.guards[guard.upPos - 1]));
    }
    this.#ranks = inAnyOrder(this.#ranks);
    this.draw();
  }

  override destroy(): void {
    Tween.clear(this.Root);
    Tween.clear(this.HpProgress);
    super.destroy();
  }

  get heroes(): ReadonlyMap<Fighter, BattleBodyHeroItem> {
    return this.#heroes;
  }

  /** Draws everybody as they are now, at rest. */
  draw(): void {
    Tween.clear(this.Root);
    this.Root.x = 0;
    for (const piece of this.#pieces) piece.rest();
    for (const [fighter, piece] of this.#heroes) {
      this.#drawHero(fighter, piece, Infinity);
      piece.mark = undefined;
    }
    this.#drawLife(Infinity);
  }

  async startEnterScene(): Promise<void> {
    await Promise.all(this.#pieces.map((piece) => piece.startEnterScene()));
  }

  /** Whoever acts runs to the point, and the others follow a few steps. Without a point everybody goes back. */
  async move(ms: number, to?: Point): Promise<void> {
    const forwards = this.#side === 1 ? 1 : -1;
    const wayOf = (piece: Node & Piece): Point | undefined => {
      if (!to) return undefined;
      if (piece === this.#acting) return piece.fromParent(to.x, to.y);
      return { x: piece.width / 2 + forwards * Mathf.randRange(STEP.least, STEP.most), y: piece.height / 2 };
    };
    await Promise.all(this.#pieces.map((piece) => piece.move(ms, wayOf(piece))));
  }
  async wave(speed: number): Promise<void> {
    await this.#acting?.wave(speed);
  }
  async zoom(speed: number): Promise<void> {
    await this.#acting?.zoom(speed);
  }
  async blow(ms: number): Promise<void> {
    await this.#acting?.blow(ms);
  }

  mark(fighter: Fighter, mark: Mark): void {
    const piece = this.#heroes.get(fighter);
    if (!piece) return;
    piece.mark = mark;
    piece.zOrder = mark === 'acts' ? 1 : 0;
    if (mark === 'acts') this.#acting = piece;
  }

  show({ fighter, actor, rageChange, isHit, strokesToCome, words }: Effect, speed: number): void {
    const piece = this.#heroes.get(fighter);
    if (!piece) return;
    this.#drawHero(fighter, piece, speed);
    this.#drawLife(speed);
    if (rageChange < 0 && fighter === actor) piece.startRageLight(speed);
    if (words.includes('dodge')) void piece.dodge(speed);
    if (!isHit) return;
    void (strokesToCome === undefined ? piece.injureOnce(speed) : piece.injureMore(speed));
    this.#recoil(speed);
  }

  get #pieces(): (Node & Piece)[] {
    return [this.#leader, ...this.#heroes.values(), ...this.#ranks];
  }

  #put<P extends Node & Piece>(piece: P, place: Place | undefined): P {
    // There is no room for more than a record may hold.
    Object.assign(piece, place ?? { visible: false });
    return this.Content.addChild(piece);
  }

  #drawHero({ attr, isAlive }: Fighter, piece: BattleBodyHeroItem, speed: number): void {
    piece.setRage(isAlive ? attr.rage : 0);
    piece.setBuffs(buffsIn(attr.buff));
    if (isAlive) piece.rise();
    else piece.fall(speed);
  }

  /** The army has what its heroes have. With its life its ranks thin out, and nobody in them rises again. */
  #drawLife(speed: number): void {
    const heroes = [...this.#heroes.keys()];
    const life = heroes.reduce((sum, { attr }) => sum + Math.max(attr.hp ?? 0, 0), 0);
    const most = heroes.reduce((sum, { hero }) => sum + (hero.maxHp ?? 0), 0);
    const share = most > 0 ? Math.min(life / most, 1) : 0;
    this.Hp.text = `${life}/${most}`;
    Tween.clear(this.HpProgress);
    void glide(this.HpProgress, { value: share }, 300 / speed, ease.quadOut);
    for (const piece of this.#ranks.slice(0, fallenOf(this.#ranks.length, share))) piece.fall(speed);
    if (life > 0) this.#leader.rise();
    else this.#leader.fall(speed);
  }

  /** The blow goes through all ranks. */
  #recoil(speed: number): void {
    const { Root } = this;
    Tween.clear(Root);
    Root.x = this.#side === 1 ? -RECOIL : RECOIL;
    void glide(Root, { x: 0 }, 200 / speed, ease.quadOut);
  }
}

const inAnyOrder = <T>(list: readonly T[]): T[] =>
  list
    .map((item) => ({ item, place: Math.random() }))
    .toSorted((a, b) => a.place - b.place)
    .map(({ item }) => item);
