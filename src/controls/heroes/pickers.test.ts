/*
 * Tests the filters for heroes and three popups built on them, using the real game tables and a
 * simulated screen. `own` sets up the player's heroes and team, and `tap` plays the user. Since
 * both the data and the toasts are shared between tests, they are reset before each one. Heroes
 * are mostly told apart by their `pid`, which is their place in the list given to `own`.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { HeroState } from '#data/HeroState';
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import { HeroTeamData, HeroTeamSelectData } from '#data/teams';
import { speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { loadContent } from '../../../test/content';
import { Screen } from '../../../test/screen';
import { filterHeroes, type Asked, type HeroFilter } from './filters';
import { HeroFightOnceSelectPopup } from './HeroFightOnceSelectPopup';
import { HeroSelectPopup } from './HeroSelectPopup';
import { MultipleHeroPopup } from './MultipleHeroPopup';

// Heroes have three forms, whose ids follow each other.
const [GUANYU, GUANYU_2, ZHAOYUN, CAOCAO] = [10247, 10248, 10241, 10229];
/** For `MultipleHeroPopup`, in place of a race. */
const ANYBODY = -1;
const { Idle, Up, Partner, Stationed } = HeroState;

let screen: Screen;
const said: string[] = [];
beforeAll(loadContent);
beforeEach(() => {
  screen = new Screen();
  said.length = 0;
  // Toasts end up in `said`. The array is emptied above, not replaced, so the tests can go on
  // comparing the same one.
  speakThrough({ toast: (text) => void said.push(text) });
  // The last part of a test below sets this to true, which keeps `HeroFightOnceSelectPopup` from
  // opening.
  DataManager.isMathQueue = false;
  // Makes the first hero from `own` the player's own one, which some filters treat differently.
  DataManager.userValue.hpid = 1;
  DataManager.heroTeamData = new HeroTeamData();
});

/**
 * `state` and `intimacyLevel` belong to `HeroInfo`, the rest to `HeroValue`; `own` separates them.
 */
type Owned = Partial<HeroValue> & { state?: number; intimacyLevel?: number };
/** Each gets its place as its number, from 1 on; the first `up` of them fight. */
function own(heroes: readonly Owned[], up = 0, partnerHeros = ''): void {
  DataManager.Heros = heroes.map(({ state = Idle, intimacyLevel = 0, ...hero }, index) => {
    // By default a hero has just the stars that the table gives it, so it counts as untrained
    // unless a test says otherwise.
    const stars = DataManager.getJsonItem('JsonHero', hero.id ?? 0)?.hero_star ?? 0;
    // The spread comes last so that a test can override each default, even the `pid`.
    const heroValue = new HeroValue({ pid: index + 1, level: 1, quality: 5, qualifications: stars, ...hero });
    return new HeroInfo({ state, intimacyLevel, heroValue });
  });
  // There are always six places, with 0 for an empty one: `up` of 2 gives "1,2,0,0,0,0".
  const upHerosPid = [1, 2, 3, 4, 5, 6].map((pid) => (pid <= up ? pid : 0)).join();
  const teamInfo = new HeroTeamInfo({ team: 1, upHerosPid, partnerHeros, battleNum: 9 });
  DataManager.HeroTeams = [Object.assign(new HeroTeamSelectData(), { teamInfo })];
  DataManager.initUpHeros();
}

// Each row names the filter codes and the places, from 1 to 8, of the heroes that remain. Code 9,
// for example, drops 1 and 2, who fight, and 3, who has the same id as 1, but keeps 4, which is
// another form with an id of its own.
it.each<[why: string, codes: HeroFilter[], left: number[], asked?: Partial<Asked>]>([
  ['idle ones', [1], [4, 5, 6, 7]],
  ['untrained ones', [2], [3, 4, 5, 6, 7, 8]],
  ['trained ones', [3], [1, 2]],
  ['none of the team', [4], [3, 4, 5, 6, 7, 8]],
  ['no copies of those who fight', [9], [4, 5, 6, 7, 8]],
  ['no copies but those of the one who is looked for', [9, 6], [1, 3, 4, 5, 6, 7, 8], { heroId: GUANYU }],
  ['no figure that fights, except the own hero', [16], [1, 3, 4, 5, 6, 8]],
  ['copies of the one who is replaced', [13], [3, 4, 5, 6, 7, 8], { upSameId: GUANYU, upSamePid: 1 }],
  ['no other form', [11], [1, 2, 3, 5, 6, 7, 8], { heroId: GUANYU }],
  ['nobody who is stationed, and no copies of them', [15], [3, 4, 6, 7]],
  ['no partners, in no form', [12], [1, 2, 3, 4, 7]],
  ['several at once, in any order', [4, 1, 12], [4, 7]],
])('offers %s', (_why, filters, left, asked) => {
  const heroes = [
    { id: GUANYU, state: Up, level: 9 },
    { id: ZHAOYUN, state: Up, level: 9 },
    { id: GUANYU, state: Partner },
    { id: GUANYU_2 },
    { id: CAOCAO },
    { id: CAOCAO + 1 },
    { id: ZHAOYUN + 1 },
    { id: CAOCAO, state: Stationed },
  ];
  // The partner is named by hero id, not by `pid`. Code 12 goes by this: it drops 5, 6 and 8, the
  // forms of that hero, and keeps 3 although its state is `Partner`.
  own(heroes, 2, String(CAOCAO));
  const offered = filterHeroes(DataManager.Heros, { filters, ...asked });
  expect(offered.map(({ heroValue }) => heroValue!.pid)).toEqual(left);
});

/** Taps on heroes and buttons, each of which may open or close something. */
function tap(...texts: string[]): void {
  // Time has to pass after each tap, so that whatever it opened or closed is settled before the
  // next text is looked for.
  for (const text of texts) {
    screen.tap(text);
    screen.pass(500);
  }
}

it('hands over the chosen hero once, or nobody, and refuses forms of those who fight', () => {
  own([{ id: GUANYU }, { id: GUANYU_2, quality: 6 }, { id: CAOCAO }], 1);
  const chosen = vi.fn();
  HeroSelectPopup.Show(undefined, chosen, [6], '', '上阵');
  screen.pass(500);
  // Nobody has been tapped yet, so the button acts on the hero selected at the start; it is
  // refused with a toast and the callback stays uncalled.
  tap('上阵');
  expect([said, chosen.mock.calls]).toEqual([['该武将已在阵中'], []]);
  // The tab leaves the third hero, who is then selected without a tap.
  tap('魏', '上阵');
  expect(chosen.mock.calls).toEqual([[DataManager.Heros[2]]]);

  HeroSelectPopup.Show(undefined, chosen);
  screen.pass(500);
  // Closing without a choice also calls back, with `undefined`, and leaves nothing on the screen.
  tap('BtnClose');
  expect(chosen).toHaveBeenLastCalledWith(undefined);
  expect(screen.texts()).toEqual([]);
});

it('sends the strongest hero into a fight unless another one is tapped', () => {
  // The second hero gets stats of its own to make it the strongest, so the first fight must go to
  // `pid` 2.
  own([{ id: GUANYU }, { id: CAOCAO, hp: 9, pattack: 50 }, { id: ZHAOYUN }]);
  const sent = vi.fn();
  const show = () => {
    const popup = HeroFightOnceSelectPopup.Show(undefined, undefined, sent, [], '', '', 'marker');
    screen.pass(500);
    return popup;
  };
  show();
  tap('出战');
  show();
  // Goes to a tab without heroes on the way: the button there only brings a toast, and the hero
  // must be tapped again after returning.
  tap('赵云+0', '枭', '出战', '蜀', '赵云+0', '出战');
  const heroes = sent.mock.calls.map(([[{ heroInfo, selectTeamPos }], marker]) => [
    heroInfo.heroValue.pid,
    selectTeamPos,
    marker,
  ]);
  expect(heroes).toEqual([
    [2, 0, 'marker'],
    [3, 1, 'marker'],
  ]);
  expect(said).toEqual(['请先选择出战的武将']);

  DataManager.isMathQueue = true;
  expect(show()).toBeUndefined();
  expect(sent).toHaveBeenCalledTimes(2);
});

it('takes as many heroes as are needed, dropping the first for one more, and offers only who can be spared', () => {
  // The falling `hp` of 900, 800 and 700 fixes the order in which these three are offered.
  const spare = [GUANYU, ZHAOYUN, CAOCAO].map((id, index) => ({ id, hp: 900 - index * 100, pattack: 9 }));
  // Each of these differs from a spare hero in a single respect, so each reason for holding a hero
  // back is tested by itself. They get the numbers 6 to 10, none of which may be offered.
  const bound = [
    { level: 2 },
    { reliveLevel: 1 },
    { strength: 1 },
    { intimacyLevel: 1 },
    { state: Stationed },
  ];
  own([
    { id: GUANYU },
    ...spare,
    { id: GUANYU, quality: 4 },
    ...bound.map((hero) => ({ id: GUANYU, ...hero })),
  ]);
  const chosen = vi.fn();
  // Entries without a hero are left out of the numbers.
  const offered = () => {
    screen.pass(500);
    return MultipleHeroPopup.current()!.entries.flatMap(({ heroInfo }) => heroInfo?.heroValue?.pid ?? []);
  };
  MultipleHeroPopup.Show(undefined, chosen, '', 5, 2);
  expect(offered()).toEqual([2, 3, 4]);
  // Two are needed, and the result holds the two tapped last, followed by the hero ids in the same
  // order.
  tap('赵云+0', '曹操+0', '选择');
  expect(chosen).toHaveBeenLastCalledWith([3, 4], 2, undefined, [ZHAOYUN, CAOCAO]);

  MultipleHeroPopup.Show(undefined, chosen, '', 8, 2, [2, 3], ANYBODY, 0, 'stars', [3], 4);
  expect(offered()).toEqual([2, 5]);
  // The first tap brings only a toast, so the hero selected from the start is the one handed over.
  tap('点击获取', '选择');
  expect(said).toEqual(['红+1武将暂时无法获取']);
  expect(chosen).toHaveBeenLastCalledWith([2], 2, 'stars', [GUANYU]);
});
