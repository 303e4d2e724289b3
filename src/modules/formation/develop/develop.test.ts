/*
 * Plays hero training through from taps on the screen to the server's records, with client and
 * server at hand in the same test. All tests share one player and one screen, so they run in order
 * and later ones meet the heroes, items and levels that earlier ones have left. Where a test needs
 * a certain state, it changes the server's hero and, as a rule, pushes it to the client before
 * looking. Results are then read from both sides: what the client shows or holds must agree with
 * what the server reckons.
 */
import { expect, test, vi } from 'vitest';
import { advancePill, amount, growthPill, heroDouble, inGold, inSouls, list } from '#content/items';
import { addHero, heroWith, type OwnedHero, totalsOf } from '#server/belongings/heroes';
import { formation } from '#data/addresses/formation';
import { goTo } from '#controls/goTo';
import { MultipleHeroPopup } from '#controls/heroes/MultipleHeroPopup';
import type { HeroSelectData } from '#data/selection';
import { ownedOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { profileOf } from '#server/core/profile';
import { lineUpOf } from '#server/fight/lineUps';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { give, pushHeroes } from '#server/rewards';
import { startFeature } from '../../../../test/feature';
import { wire } from '../../../../test/wire';
import type { FormationView } from '../FormationView';
import { kind, page } from '../training';
import { formationModel } from './formation';
import type { FormationDUpgradeView } from './FormationDUpgradeView';
import type { FormationEvolveView } from './FormationEvolveView';
import { stats } from '#controls/heroes/stats';

/**
 * Started once for the whole file; what a test changes on the player stays changed for the next.
 */
const game = await startFeature(startGrownPlayer, 'Formation');
const { player, screen, said, see, tapAll } = game;

const view = (): FormationView => ModuleManager.getViewByName('Formation') as FormationView;
/**
 * Looks the hero up at each call, so the same expression gives the old values before an answer and
 * the new ones after it. Places count from 0.
 */
const hero = (place: number) => DataManager.upHeros![place]!.heroInfo!.heroValue!;

/** Looks at a hero of the line-up in one kind of training. */
async function open(place: number, type: number): Promise<void> {
  // The head is chosen before the training opens, and the wait at the end keeps a test from
  // tapping while answers are still due.
  game.open('Formation');
  view().onSelectHead(place);
  view().openDevelop(type);
  await settled();
}
/** Everything that was asked for has been answered. */
const settled = () =>
  vi.waitFor(() => {
    // The screen has to run on within each try, or the waiting text would have no chance to go.
    screen.pass(600);
    expect(screen.texts()).not.toContain('加载中，请稍候…');
  });
/** The client hears of what was changed behind its back. */
async function tell(owned: OwnedHero): Promise<void> {
  pushHeroes(player, [owned]);
  // The two sides name these fields differently: `advance` arrives as `reliveLevel` and `stars` as
  // `qualifications`. The wait is for these two only; a change of level alone does not hold it up.
  const { advance: reliveLevel, stars: qualifications } = owned;
  const known = () => DataManager.getHeroByPid(owned.pid)!.heroValue;
  await vi.waitFor(() => expect(known()).toMatchObject({ reliveLevel, qualifications }));
}
/** There are many steps to the top, and other tests run beside them. */
const patience = { interval: 1, timeout: 30_000 };
/** What the server would make of a hero. */
const after = (place: number, change: Partial<OwnedHero>) => {
  // The change is laid over a copy, so the server's own hero stays as it is. An empty change gives
  // the totals of the present.
  const { pattack, hp } = totalsOf(player, { ...heroWith(player, hero(place).pid)!, ...change });
  return { pattack, hp };
};

test('the way to what binds heroes says at which level it opens', async () => {
  game.open('Formation');
  const { level } = DataManager.userValue;
  // One below the level that opens it. The real level is put back further down, since the other
  // tests share this user.
  DataManager.userValue.level = 35;
  view().openBuddyPopup();
  // `splice(0)` also empties the list, so later messages are not mixed with this one.
  expect(said.splice(0)).toEqual(['神物将在36级开启']);
  DataManager.userValue.level = level;
  view().openBuddyPopup();
  await see('神物羁绊');
});

test('an advance brings what its preview has promised, for pills and the heroes that were chosen', async () => {
  await open(1, kind.advance);
  const { reliveLevel } = hero(1);
  // Reckoned before the step; the preview must show it now and the hero must have it afterwards.
  const promised = after(1, { advance: reliveLevel + 1 });
  await see(String(promised.pattack));
  tapAll('OneTraining');
  // No material is chosen yet, so the tap ends in a message and spends nothing.
  expect(said.at(-1)).toBe('请先选够材料武将');

  const heroes = DataManager.Heros.length;
  // What is precious is named first.
  tapAll('AddHero', 'OneTraining');
  await see('将消耗珍贵的庞统，确定继续吗？');
  tapAll('确定');
  await vi.waitFor(() => expect(hero(1)).toMatchObject({ reliveLevel: reliveLevel + 1, ...promised }));
  // Exactly one hero, the chosen material, has gone.
  expect(DataManager.Heros).toHaveLength(heroes - 1);
});

test.each([
  ['another hero', () => `${hero(1).heroName}+${hero(1).reliveLevel}`],
  ['another tab', () => '升星'],
])('nothing is celebrated where the player has turned to %s before the answer came', async (_to, where) => {
  await open(0, kind.advance);
  // Whatever was said while opening must not count.
  said.length = 0;
  const { reliveLevel } = hero(0);
  screen.tap('OneTraining');
  // This second tap comes before the answer to the first. `where` is a function because the name
  // on a head contains the advances, which the test before this one has raised; a text made with
  // the table would be out of date.
  screen.tap(where());
  await vi.waitFor(() => expect(hero(0).reliveLevel).toBe(reliveLevel + 1));
  // Waiting to the end matters here, as a late message would otherwise slip past the check for
  // silence.
  await settled();
  expect(said).toEqual([]);
});

test('from the advances of a hero whose name was tapped, the way to the next form is clear', async () => {
  await open(1, kind.advance);
  tapAll('beside', 'HeroNameBox');
  await see('武将详情');
  tapAll('BtnCultivate');
  await see('前往进化');
  tapAll('前往进化');
  await see('进化后属性');
  expect(screen.texts()).not.toContain('武将详情');

  // What the hero learns above the page is seen there.
  tapAll('Card1');
  await see('武将详情');
  tapAll('BtnCultivate');
  await see('前往进化');
  const owned = heroWith(player, hero(1).pid)!;
  // The server's hero advances while the details cover the page, so the page has to learn of it
  // from beneath.
  owned.advance += 1;
  await tell(owned);
  // Two windows lie over the page, and each tap beside them closes the upper one.
  tapAll('beside');
  await settled();
  tapAll('beside');
  // The page under the windows must show the new number without having been opened again.
  expect((view().developPopup!.showView as FormationEvolveView).Relive1.text).toBe(`+${owned.advance}`);
  tapAll('BtnBack');
});

test('what a step takes is counted anew as soon as the player owns more of it', async () => {
  await open(1, kind.advance);
  const owned = ownedOf({ bid: 6, id: advancePill });
  // The text begins with the number owned, as in 120/40. `replace` changes only the first match,
  // so 50 more pills make that 170/40 and leave the need alone.
  const shown = screen.texts().find((text) => text.startsWith(`${owned}/`))!;
  give(player, amount('item', advancePill, 50));
  await see(shown.replace(String(owned), String(owned + 50)));
});

test('what levels cost stands there as soon as the player turns to the hero', async () => {
  const costs = () => screen.texts().filter((text) => /^升五级需|将魂 |万\//.test(text));
  game.open('Formation');
  view().onSelectHead(3);
  view().openDevelop(kind.level);
  // Only a short moment passes, so the costs are read before `settled` has waited for answers;
  // they must be the same afterwards.
  screen.pass(100);
  const shown = costs();
  // The first digit from 1 to 9 rules out a cost that still stands at 0.
  expect(shown.join()).toMatch(/升五级需将魂 [1-9]/);
  await settled();
  expect(costs()).toEqual(shown);
});

test('a star takes copies that the player has chosen, and the own hero needs none', async () => {
  const owned = heroWith(player, hero(2).pid)!;
  // Set by hand, so that the next star is known to be the fourth.
  owned.stars = 3;
  await tell(owned);
  await open(2, kind.star);
  tapAll('BtnEvolution');
  // Tapped without a chosen copy, the button only says what is lacking.
  expect(said.at(-1)).toBe('请先选够同名武将');

  // A copy in whichever form will do, and what was put into it comes back.
  const [copy] = DataManager.getHeroCopies(hero(2).id, [hero(2).pid]);
  // The next id is another form of the same hero, which must be accepted as a copy. The 3 in
  // `growth` are the pills expected back when the copy is used up.
  Object.assign(heroWith(player, copy!.heroValue!.pid)!, { id: hero(2).id + 1, growth: [3, 0, 0, 0, 0, 0] });
  await tell(heroWith(player, copy!.heroValue!.pid)!);
  await open(2, kind.star);
  const pills = ownedOf({ bid: 6, id: growthPill });
  const promised = after(2, { stars: 4 });
  tapAll('BtnOwn1', '选择', 'BtnEvolution', '确定');
  await see('英雄返还');
  tapAll('beside');
  // The count was taken before the step, so the three pills can only have come from the copy.
  expect(ownedOf({ bid: 6, id: growthPill })).toBe(pills + 3);
  expect(hero(2)).toMatchObject({ qualifications: 4, ...promised });

  // Without copies something else may stand for them, and the own hero needs neither.
  const doubles = ownedOf({ bid: 6, id: heroDouble });
  for (const place of [5, 0]) {
    await open(place, kind.star);
    const { qualifications } = hero(place);
    tapAll('BtnEvolution');
    await vi.waitFor(() => expect(hero(place).qualifications).toBe(qualifications + 1));
  }
  // Two rises have taken two of them together.
  expect(ownedOf({ bid: 6, id: heroDouble })).toBe(doubles - 2);
});

test('a fight takes the heroes as they are shown, and the resonance that the line-up tells', async () => {
  game.open('Formation');
  tapAll('布阵');
  await see('共鸣：战斗中全队属性+3%');
  tapAll('beside');
  // The server's fighters are matched to the client's heroes by their place in the team, and five
  // stats of each are compared.
  for (const { place, stats: fighting } of lineUpOf(player).heroes) {
    const shown = DataManager.upHeros!.find(({ heroInfo }) => heroInfo?.teamPos === place)!.heroInfo!;
    for (const stat of ['hp', 'pattack', 'mattack', 'pdef', 'mdef'] as const)
      expect(fighting[stat]).toBe(Math.round(shown.heroValue![stat]! * 1.03));
  }
});

test('a hero without copies rises to its next star for other heroes, each chosen once', async () => {
  const { id, pid } = hero(4);
  // From five stars the next is the sixth, which `promised` reckons with below.
  heroWith(player, pid)!.stars = 5;
  const side = DataManager.getJsonItem('JsonHero', id)!.race_new;
  // Another hero of the same side in its first form; the last condition keeps out the hero itself,
  // whose copies would open the other way to a star.
  const sameSide = Object.values(DataManager.getJson('JsonHero')).find(
    (row) => row.race_new === side && row.evolve_stage === 1 && row.union_realid !== id,
  )!;
  pushHeroes(
    player,
    [1, 2].map(() => addHero(player, sameSide.id)),
  );
  await tell(heroWith(player, pid)!);
  await open(4, kind.star);
  tapAll('多将升星');
  await settled();
  tapAll('BtnEvolution');
  // Nobody has been chosen yet, and the message names the three that the first place asks for.
  expect(said.at(-1)).toContain('任意武将不足3名');

  const heroes = DataManager.Heros.length;
  const promised = after(4, { stars: 6 });
  const used = new Set<number>();
  // The first place takes three heroes and the second one, which makes the four that are gone at
  // the end.
  for (const [index, count] of [3, 1].entries()) {
    tapAll(`BtnOwn${index + 1}`);
    const picker = MultipleHeroPopup.current()!;
    const offered = picker.ListHero.array as HeroSelectData[];
    // What was chosen for the first place must not be offered for the second; in the first round
    // `used` is still empty.
    expect(offered.some(({ heroInfo }) => used.has(heroInfo?.heroValue?.pid ?? 0))).toBe(false);
    // The first one is chosen already.
    for (const entry of offered.slice(1, count)) picker.choose(entry);
    // The ready-made choice counts too, so this starts from 0 where the taps start from 1.
    for (const { heroInfo } of offered.slice(0, count)) used.add(heroInfo!.heroValue!.pid);
    tapAll('选择');
  }
  tapAll('BtnEvolution', '确定');
  await vi.waitFor(() => expect(hero(4)).toMatchObject({ qualifications: 6, ...promised }));
  expect(DataManager.Heros).toHaveLength(heroes - 4);
});

test('a rebirth waits for advances, and all that rebirths have cost comes back for gold', async () => {
  // This hero has too few advances, so the page names the need and offers the way to it.
  await open(3, kind.rebirth);
  await see('转生达到+6');
  tapAll('GotoAdv');
  await see('天赋属性');

  const owned = heroWith(player, hero(1).pid)!;
  // Exactly the number of advances that the rebirth asks for.
  owned.advance = 6;
  await tell(owned);
  await open(1, kind.rebirth);
  const pills = () => ownedOf({ bid: 6, id: advancePill });
  const before = pills();
  const promised = after(1, { rebirth: 2 });
  tapAll('BtnRebirth');
  await vi.waitFor(() => expect(hero(1)).toMatchObject({ strength: 2, ...promised }));
  expect(pills()).toBe(before - 40);

  tapAll('轮回', 'BtnRecast');
  await see('重生消耗的材料已返还');
  // One rebirth had been made before the test. The way from `before` - 40 to `before` + 20 is 60
  // pills: the 40 just spent and 20 for the earlier rebirth.
  expect([hero(1).strength, pills()]).toEqual([0, before + 20]);
  tapAll('beside');
});

test('a link into the formation opens a page about the chosen hero, which turns to whose head is tapped', async () => {
  // The link names no hero, so the one chosen here is whom the page is about.
  view().onSelectHead(0);
  goTo('Formation', page.favour);
  await see('一键赠送');
  tapAll('马超');
  expect(view().developPopup!.showView!.Data!.heroValue!.heroName).toBe('马超');
  // A first tap turned the page to this hero; a second one on the same head closes it.
  tapAll('马超');
  expect(screen.texts()).not.toContain('一键赠送');
  tapAll('天赋属性');
  await see('勇冠三军');
  tapAll('beside');
});

test.each<[what: string, page: number, act: string[], changed: () => unknown]>([
  ['five levels', page.level, ['upFiveBtn'], () => hero(3).level],
  ['favour for food', page.favour, ['BtnOne'], () => DataManager.upHeros![3]!.heroInfo!.intimacyLevel],
  ['favour for gold', page.favour, ['BtnGold'], () => DataManager.upHeros![3]!.heroInfo!.intimacyLevel],
  ['growth of life', page.growth, ['BtnUse', 'Slider1', '使用'], () => hero(3).grownvalue],
  ['a new character', page.character, ['IsFix', 'BtnChange', 'BtnTh'], () => hero(3).cha],
  ['a new form', page.form, ['BtnEvolve'], () => hero(3).id],
])('%s can be had where links lead, and the stats follow', async (_what, number, act, changed) => {
  // A full `upRate` keeps the try for levels from hanging on chance, and the advances are there
  // for the rows that need them.
  Object.assign(heroWith(player, hero(3).pid)!, { upRate: 100, advance: 10 });
  await tell(heroWith(player, hero(3).pid)!);
  const before = changed();
  game.open('Formation');
  view().onSelectHead(3);
  view().openPage(number);
  await settled();
  for (const step of act) {
    tapAll(step);
    // The next step may tap something that only the answer brings, such as a confirming button.
    await settled();
  }
  await vi.waitFor(() => expect(changed()).not.toEqual(before));
  // With no change laid over it, this is the server's present state, which the client must have
  // reached by itself.
  expect(hero(3)).toMatchObject(after(3, {}));
});

test.each([
  [6, 'upFiveBtn'],
  [5, 'upOneBtn'],
  [0, undefined],
])('%i levels below the highest, a red dot shows which button raises a hero', async (below, lit) => {
  const owned = heroWith(player, hero(3).pid)!;
  // Hero 0 gives the measure. Six levels below it there is room for five at once, five below the
  // dot is on the single step, and level with it there is no dot.
  owned.level = heroWith(player, hero(0).pid)!.level - below;
  await tell(owned);
  game.open('Formation');
  view().onSelectHead(3);
  view().openPage(page.level);
  await settled();
  const { Red1, Red2 } = view().developPopup!.showView as FormationDUpgradeView;
  // Without a visible dot `find` gives undefined, which is what the last row expects.
  expect([Red1, Red2].find(({ visible }) => visible)?.parent?.name).toBe(lit);
});

test('a try that fails shows by how much it has raised the chance of the next one', async () => {
  const owned = heroWith(player, hero(3).pid)!;
  // Clears the full `upRate` that earlier tests have left on this hero, so that the chance shown
  // afterwards comes from this one failed try.
  Object.assign(owned, { upRate: 0, level: 10 });
  await tell(owned);
  await open(3, kind.level);
  // The label is kept and its text read in each try, so the check follows what the answer writes
  // into it.
  const { SuccessDesc } = view().developPopup!.showView as FormationDUpgradeView;
  tapAll('upOneBtn');
  await vi.waitFor(() => expect(SuccessDesc.text).toBe('成功率 5%'));
});

/**
 * The server's hero holds just an id; which form that is stands in its row of `JsonHero`.
 */
const formOf = ({ id }: OwnedHero): number => DataManager.getJsonItem('JsonHero', id)!.evolve_stage;

// Each row gives the top, how to read the step from the server's hero, and the request that takes
// one. The requests go straight to the model, so no window has to be open.
test.each<[what: string, top: number, reached: (hero: OwnedHero) => number, act: (pid: number) => void]>([
  ['advances', 40, ({ advance }) => advance, (pid) => formationModel().doHeroReliveUp(pid, [])],
  ['stars', 12, ({ stars }) => stars, (pid) => formationModel().doHeroUpStar(pid, [])],
  ['rebirths', 20, ({ rebirth }) => rebirth, (pid) => formationModel().doHeroRelife(pid)],
  ['forms', 3, formOf, (pid) => formationModel().doHeroEvolveNext(pid)],
  ['levels', 200, ({ level }) => level, (pid) => formationModel().doHeroLevelUp(pid, 5)],
  ['favour', 100, ({ favour }) => favour, (pid) => formationModel().doHeroIntimacyUp(pid, 0, 0, 1)],
])('%s lead to the top, and each step makes the hero stronger', async (what, top, reached, act) => {
  const items = [advancePill, 12072, 12073].map((id) => amount('item', id, 50_000));
  give(player, list(...items, inGold(1_000_000), inSouls(100_000_000)));
  profileOf(player).level = 200;
  const owned = heroWith(player, hero(0).pid)!;
  // A new form depends on advances. The row for advances is left alone, as it has to climb by
  // itself.
  if (what === 'forms') owned.advance = 40;
  // A plain sum over the client's stats, with missing ones as 0; it serves only to compare before
  // with after.
  const strength = () => stats.reduce((sum, [, , stat]) => sum + (hero(0)[stat] ?? 0), 0);
  while (reached(owned) < top) {
    // Filled before each step, because a try for levels can fail and a failed one would not make
    // the hero stronger.
    owned.upRate = 100;
    // Both are taken before the request, since `owned` is the server's own object and changes in
    // place.
    const [from, before] = [reached(owned), strength()];
    act(owned.pid);
    // The client hears of the step later than the server takes it. `patience` looks again every
    // millisecond, as the usual pause of 50 would add up to 5 seconds over 100 steps.
    await vi.waitFor(() => expect(strength()).toBeGreaterThan(before), patience);
    expect(reached(owned)).toBeGreaterThan(from);
    expect(hero(0)).toMatchObject(after(0, {}));
  }
  // One more request at the top must bring a single message and leave both sides as they were.
  said.length = 0;
  const atTheTop = strength();
  act(owned.pid);
  await vi.waitFor(() => expect(said).toHaveLength(1), patience);
  expect([reached(owned), strength()]).toEqual([top, atTheTop]);
});

test('a character that waits is neither rolled over nor taken before the player has seen it', async () => {
  const [one, other] = [2, 3].map((place) => heroWith(player, hero(place).pid)!);
  // Pairs of a stat and its percent, parted by a bar; further down, `1,-10` is seen as life -10%.
  Object.assign(one!, { character: '1,5', rolled: '1,10|2,10' });
  Object.assign(other!, { character: '1,9', rolled: '1,-10' });
  await open(2, kind.level);
  // The watch begins before the tab opens, so that the first request is counted as well.
  const sent = vi.spyOn(formationModel(), 'doHeroChaWash');
  // Answers are held back from here on, which lets the test choose when each side hears of what.
  wire.isHeld = true;
  view().openDevelop(kind.character);
  screen.pass(100);
  expect(screen.texts()).not.toContain('洗髓');
  // The first hero's answer comes when the player looks at another one.
  tapAll(`${hero(3).heroName}+${hero(3).reliveLevel}`);
  // Delivers until the model knows the first hero's character, by which time the screen is already
  // on the other hero.
  await vi.waitFor(() => {
    wire.deliver();
    expect(formationModel().chaWash.has(one!.pid)).toBe(true);
  });
  // The answer was for the first hero, so nothing may be offered for the one now shown.
  expect(screen.texts()).not.toContain('替换');
  wire.release();
  await see('替换');
  expect(screen.texts()).toContain('生命 -10%');
  // One request for each hero; a third would mean that a waiting character had been asked for
  // again.
  expect(sent).toHaveBeenCalledTimes(2);
});

test('who turns to another hero and back at once can still roll a new character', async () => {
  const heroes = [2, 3].map((place) => heroWith(player, hero(place).pid)!);
  for (const owned of heroes) owned.rolled = '';
  await open(2, kind.level);
  wire.isHeld = true;
  view().openDevelop(kind.character);
  // Before the waiting bar covers the heads.
  for (const place of [3, 2]) {
    // Away to hero 3 and back to hero 2 while the first answers are still held.
    screen.pass(100);
    screen.tap(`${hero(place).heroName}+${hero(place).reliveLevel}`);
  }
  wire.release();
  await vi.waitFor(() => {
    // Time moves on in small steps until no request for a character is pending.
    screen.pass(20);
    expect(formationModel().isAsking(formation.heroChaWash)).toBe(false);
  });
  // The button must have come back although the answers arrived after the player had turned away
  // and returned.
  expect(screen.texts()).toContain('洗髓');
});
