/*
 * Checks the helpers' rules with small inputs on both sides of a limit, against the loaded content
 * and a few real views. The content is loaded once, before the first test. Tests write the
 * player's level, heroes and position straight into DataManager and GameConfig, where they stay;
 * only spies are undone after each test. A new test should therefore set whatever state it reads.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { EquipValue } from '#data/messages/equip';
import { HeroInfo, HeroValue } from '#data/messages/hero';
import { LocationData } from '#data/markers';
import { dialog, image, list } from '#engine/layout';
import type { Image } from '#engine/Image';
import { Stage } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { loadContent } from '../../test/content';
import { ControlsHelper } from './ControlsHelper';
import { EquipHelper } from './EquipHelper';
import { HeroHelper } from './HeroHelper';
import { MapHelper } from './MapHelper';
import { Mathf } from './Mathf';

beforeAll(loadContent);
afterEach(() => {
  vi.restoreAllMocks();
});

describe('heroes', () => {
  it('rise in quality with every hundred of their base values', () => {
    const sums = [-5, 199, 200, 699, 700, 5000];
    // The results fit one step per full hundred, held between 2 and 8: 199 gives 2, 200 gives 3,
    // and from 700 on it stays at 8. The methods are passed without their class, so they have to
    // work without `this`.
    expect(sums.map(HeroHelper.GetHeroQualityByValue)).toEqual([2, 2, 3, 7, 8, 8]);
    expect([0, 3, 9].map(HeroHelper.GetHeroQuity)).toEqual([0, 3, 7]);
  });

  it('fight in greater numbers as the player rises', () => {
    // The levels come in pairs around a limit: from 4 to 5 and from 29 to 30 one more hero is
    // allowed.
    const numbers = [4, 5, 29, 30].map((level) => {
      DataManager.userValue.level = level;
      return HeroHelper.GetCanUpHeroNum();
    });
    expect(numbers).toEqual([2, 3, 5, 6]);
  });

  it('that are used up are named by those that the player owns', () => {
    DataManager.Heros = [1, 2, 3].map(
      (pid) => new HeroInfo({ heroValue: new HeroValue({ pid, id: 10000 + pid, quality: 5 }) }),
    );
    // The result follows the order of the owned heroes, not that of the request: 3, 1 comes out as
    // 1, 3. Nobody owns 99, so it is left out, and alone it gives an empty text.
    expect(HeroHelper.newHeroVo([3, 1, 99])).toBe('7,10001,1,5|7,10003,1,5');
    expect(HeroHelper.newHeroVo([99])).toBe('');
  });

  it('show as many stars as they have', () => {
    const names = ['star1', 'star2', 'star3'] as const;
    const view = viewOf(dialog('Hero', {}, ...names.map((name) => image(name)))).create();
    const stars = view.children as readonly Image[];
    HeroHelper.SetHeroStarQualif(2, view);
    expect(stars.map(({ visible }) => visible)).toEqual([true, true, false]);
    HeroHelper.SetHeroStar({ quality: 1 }, view);
    // Here the count is told by the picture instead of by visibility: with quality 1 only the
    // first star has a skin without "null".
    expect(stars.map(({ skin }) => skin.includes('null'))).toEqual([false, true, true]);
  });
});

it('equipment has one main attribute, which grows with its level', () => {
  expect(EquipHelper.getEquipBaseAttrInfo(new EquipValue({ hp: 0, attack: 35 }))).toEqual([35, '攻击']);
  expect(EquipHelper.getEquipBaseAttrInfo()).toEqual([0, '']);
  // 40 at first, 8 more with each level, and a tenth on top.
  const sword = new EquipValue({ equipId: 30102, strengthAttr: '10,0', refineLevel: 2 });
  // (40 + 5 * 8) * 1.1 = 88.
  expect(EquipHelper.getEquipInfoWithLevel(sword, 5)).toBe(88);
  // The refine level is an index from 0 into the fees, so level 2 takes the third. A list that
  // ends before it costs 0.
  expect(EquipHelper.getRefineFee(sword, '10|20|30')).toBe(30);
  expect(EquipHelper.getRefineFee(sword, '10|20')).toBe(0);
});

it('markers keep out of the way of the player', () => {
  GameConfig.geoLocationPos = Object.assign(new LocationData(), { lat: 30, lng: 120 });
  expect(MapHelper.getLatLngWithStr('30.000225,120')).toEqual([30.000225, 120]);
  // A degree of latitude is about 111 km, so this marker is only some 4 m from the player and gets
  // moved on both axes. The one before, about 25 m away, stays exactly where it is.
  const [lat, lng] = MapHelper.getLatLngWithStr('30.00004,120');
  expect([lat > 30.00004, lng > 120]).toEqual([true, true]);
  // An empty text gives a random place; with random fixed at 0 it can be foretold. The longitude
  // is converted at the new latitude, because degrees of longitude get shorter away from the
  // equator.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const [north, east] = MapHelper.getLatLngWithStr('');
  expect(Math.round((north - 30) * 1e5)).toBe(99);
  expect(Math.round((east - 120) * Mathf.LngDistancePerDegress(north))).toBe(99);
});

it.each([0, 1, 10])('cells that came in (%i) stand at their own places, also after scrolling', (mode) => {
  class Cell extends viewOf(dialog('Cell', { width: 100, height: 50 })) {}
  const view = viewOf(dialog('Screen', {}, list('Rows', { width: 100, height: 100 }))).create();
  const stage = new Stage(640, 1136);
  stage.addChild(view);
  view.Rows.itemRender = Cell;
  view.Rows.array = [1, 2, 3, 4, 5];
  ControlsHelper.startListAnimation(view.Rows, mode);
  expect(view.Rows.cells[0]!.alpha).toBe(0);
  stage.update(200);
  // Scrolls while the animation may still be running, 200 ms after its start. The 100 frames of 16
  // ms that follow give it another 1600 ms to end.
  view.Rows.scrollTo(100);
  for (let frame = 0; frame < 100; frame += 1) stage.update(16);
  const places = view.Rows.cells.map(({ x, y, alpha, scale, scrollX, scrollY }) => [
    ...[x, y, alpha, scale],
    scrollX + scrollY,
  ]);
  // Rows are 50 high, so scrolling by 100 brings up the third and fourth, at 100 and 150. No
  // fading, scaling or shift may be left over from the animation.
  expect(places).toEqual([
    [0, 100, 1, 1, 0],
    [0, 150, 1, 1, 0],
  ]);
});
