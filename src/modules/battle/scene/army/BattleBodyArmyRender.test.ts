/*
 * Checks how an army's ranks thin out as its heroes lose life, how it falls and is partly revived,
 * and that all pieces return after an attack. Each case gets a fresh army of two heroes with 100
 * life each, ten partners and no guards. Blows are applied to a Fighter first, and the resulting
 * effect is then shown by the army.
 */
import { beforeEach, expect, it } from 'vitest';
import { BattleHeroAttributeValue, BattleHeroValue, BattleUserValue } from '#data/messages/modules/battle';
import { Stage } from '#engine/Stage';
import { applyAtOnce, revive } from '../../playback/effects';
import { Fighter } from '../../playback/Fighter';
import { happens, mine } from '../../../../../test/battle/records';
import { BattleBodyArmyRender } from './BattleBodyArmyRender';
import type { Piece } from './piece';

const STRIKE = 7;
const [first, second] = [mine(1), mine(2)];
let army: BattleBodyArmyRender;
let heroes: Fighter[];
let stage: Stage;

beforeEach(() => {
  heroes = [first, second].map(
    ({ characterId, heroId, place }) =>
      new Fighter(
        new BattleHeroValue({
          serverId: 1,
          characterId,
          heroId,
          upPos: place,
          maxHp: 100,
          attr: new BattleHeroAttributeValue({ hp: 100, status: 1 }),
        }),
        1,
      ),
  );
  const partners = Array.from({ length: 10 }, (_, index) => new BattleHeroValue({ upPos: index + 1 }));
  stage = new Stage(640, 1136);
  army = stage.addChild(BattleBodyArmyRender.create());
  army.setData({ side: 1, leader: new BattleUserValue(), heroes, partners, guards: [], battleVisual: 2 });
});

/**
 * Children lie in the order they were put in: the leader, two heroes, ten partners, 13 in all.
 */
const pieces = () => army.Content.children as unknown as (Piece & { Root: { x: number; y: number } })[];
const fallen = (): number => pieces().filter(({ isFallen }) => isFallen).length;
function strike(hero: Fighter, hpChange: number): void {
  const isDie = hpChange >= (hero.attr.hp ?? 0) ? 'Y' : 'N';
  army.show(applyAtOnce(happens(first, STRIKE, { hpChange, isDie }), hero, hero), 1);
}

// Each tenth of the common 200 life costs one partner, rounded down: 50 lost is 2.5 tenths and
// fells two, 59 is 2.95 and still two, 61 is 3.05 and three. The heroes stay up in these cases, so
// only partners are counted.
it.each([
  ['keeps all ranks at first', 19, 0],
  ['loses two of ten with a quarter of its life', 50, 2],
  ['loses none more before the next tenth is gone', 59, 2],
  ['loses the third one then', 61, 3],
])('%s', (_what, lost, expected) => {
  strike(heroes[0]!, lost);
  expect(fallen()).toBe(expected);
  expect(army.Hp.text).toBe(`${200 - lost}/200`);
});

it('falls as a whole with its last hero; who is revived stands with the leader, without the ranks', () => {
  strike(heroes[0]!, 100);
  // More damage than life left must still read as 0, not as a negative sum.
  strike(heroes[1]!, 500);
  expect([fallen(), army.Hp.text]).toEqual([13, '0/200']);
  army.show(revive(happens(second, 12, { curHp: 80 }), heroes[1]!), 1);
  // The eleven still down are the ten partners and the first hero.
  expect([fallen(), army.Hp.text]).toEqual([11, '80/200']);
});

it('is back in its ranks after an attack, whatever its hero has done', async () => {
  const places = () => [army, ...pieces()].map(({ Root }) => [Root.x, Root.y]);
  const finish = async (motion: Promise<void>): Promise<void> => {
    // Twenty steps of 50 ms give each motion a second of stage time. The wait in between lets
    // promise callbacks run, so that a motion made of several parts can start its next one.
    for (let step = 0; step < 20; step++) {
      stage.update(50);
      await new Promise(setImmediate);
    }
    await motion;
  };
  const before = places();
  army.mark(heroes[0]!, 'acts');
  await finish(army.move(200, { x: 400, y: 100 }));
  // Index 0 is the army and 1 the leader, so index 2 is the first hero, the one marked as acting.
  expect(places()).not.toContainEqual(before[2]);
  await finish(army.wave(1));
  await finish(army.zoom(1));
  await finish(army.blow(200));
  await finish(army.move(200));
  expect(places()).toEqual(before);
});
