/*
 * Sets up sample data and opens the hero popups on it, one scene for each entry of the default
 * export. Scenes for an owned hero call `own` before they open anything, because the popups look
 * the hero up by its `pid` while drawing.
 */
import { DirectValue } from '#data/messages/direct';
import { HeroInfo, HeroValue } from '#data/messages/hero';
import { ResourceValue } from '#data/messages/common';
import { GoodsData } from '#data/selection';
import { DataManager } from '#managers/DataManager';
import { HeroLevelPopup } from './HeroLevelPopup';
import { HeroShowPopup } from './HeroShowPopup';

const PID = 101;

/**
 * Fields passed in win over the sample values, as they are spread last.
 */
function own(hero: Partial<HeroValue>): void {
  const heroValue = new HeroValue({
    pid: PID,
    id: 10253,
    heroName: '诸葛亮',
    quality: 7,
    level: 42,
    reliveLevel: 3,
    hp: 1_280_000,
    pattack: 84_500,
    mattack: 72_000,
    pdef: 31_200,
    mdef: 29_800,
    speed: 102,
    ...hero,
  });
  // Replaces the whole list, so heroes of an earlier scene are gone.
  DataManager.Heros = [new HeroInfo({ heroValue, upRate: 83 })];
  DataManager.Directs = [new DirectValue({ itemId: 12078, num: 12 })];
  // With `hpid` set to the same hero, it counts as the player's own, whose level is limited by the
  // player's level and not by another hero.
  Object.assign(DataManager.userValue, { hpid: PID, hero_soul: 1800 });
}

function show(id: number, tid: number): void {
  HeroShowPopup.Show(
    Object.assign(new GoodsData(), { resourceValue: new ResourceValue({ bid: 7, id, tid }) }),
  );
}

export default {
  HeroShowPopup: () => {
    own({});
    show(10253, PID);
  },
  'HeroShowPopup, longest name': () => {
    own({ id: 10402, heroName: '天下第一猛将', level: 200 });
    show(10402, PID);
  },
  'HeroShowPopup, of the tables': () => show(10001, 0),
  HeroLevelPopup: () => {
    own({});
    HeroLevelPopup.Show(PID);
  },
  'HeroLevelPopup, at the top': () => {
    own({ level: 200, heroName: '天下第一猛将', reliveLevel: 30 });
    HeroLevelPopup.Show(PID);
  },
};
