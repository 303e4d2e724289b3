/*
 * Plays the training of gear through from the player's side: requests go out through the models or
 * by taps on the screen, the server that the test started works them out, and the answers come
 * back into the lists of `DataManager`. Tests therefore send something, wait with `until` or
 * `game.see` for the answer, and then compare server, client data and screen. One grown player
 * serves them all and is not reset between tests, so what one test trains, takes off or uses up is
 * still so in the next. That makes the order of the tests matter.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { EquipTrainView } from '#controls/gear/EquipTrainView';
import { GearKind } from '#controls/gear/kinds';
import { WeaponTrainView } from '#controls/gear/WeaponTrainView';
import type { EquipValue } from '#data/messages/equip';
import { GenuineValue } from '#data/messages/halo';
import { ResourceType as type } from '#data/ResourceType';
import { pairsIn } from '#helpers/attributes';
import { EquipHelper } from '#helpers/EquipHelper';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { heroes } from '#content/heroes';
import { ModuleManager } from '#managers/ModuleManager';
import { addHero, heroWith } from '#server/belongings/heroes';
import type { Piece } from '#server/belongings/pieceStats';
import { newPiece, piecesOf, pushThings, valueOf } from '#server/belongings/things';
import { profileOf } from '#server/core/profile';
import { lineUpOf } from '#server/fight/lineUps';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { give, pushHeroes } from '#server/rewards';
import { startFeature } from '../../../../test/feature';
import { until } from '../../../../test/gameServer';
import type { FormationView } from '../FormationView';
import { page } from '../training';
import { FormationHaloPopup } from './FormationHaloPopup';

/**
 * Set in `beforeAll`, so it may be used inside tests and helpers but not while the module is still
 * loading; the table of cases below wraps its calls in functions for this reason.
 */
let game: Awaited<ReturnType<typeof startFeature>>;

beforeAll(async () => {
  game = await startFeature((player) => {
    startGrownPlayer(player);
    const profile = profileOf(player);
    Object.assign(profile, { level: 200, silver: 2_000_000_000 });
    // Materials for the training below, a million of each, so that no case stops for want of them.
    // Two of them, 19017 and 19040, are what the cultivation of artifacts and of mounts takes.
    const items = [12061, 19012, 19013, 19014, 19017, 19040];
    give(
      player,
      items.map((id) => ({ bid: type.DirectBid, id, num: 1_000_000 })),
    );
  }, 'Formation');
});
// Several tests wait for a message or read the last one. Messages left over from an earlier test
// would end such a wait at once.
beforeEach(() => {
  game.said.length = 0;
});

/**
 * Looked up anew at each call, so a check sees the present state of the first hero in the line-up
 * and not a value kept from before a request.
 */
const hero = () => DataManager.getUpHeros()[0]!;
/**
 * Read once while the module loads, before `beforeAll` has run. The lookups in `wornOf` work
 * because the pieces turn up in these same arrays later; a manager that replaced its arrays would
 * leave them stale.
 */
const lists = {
  [type.EquipBid]: DataManager.Equips,
  [type.TreasureBid]: DataManager.Weapons,
  [type.StoneNewBid]: DataManager.Dharms,
  [type.ArtifactBid]: DataManager.Artifactss,
  [type.PetgodBid]: DataManager.Petgods,
  [type.GenuineEnergyBid]: DataManager.HaloTeams,
};
/**
 * Gives the first match only: a hero with four pieces of equipment is tested on whichever comes
 * first in the list. The `!` demands that the grown player's first hero wears something of each
 * kind tested.
 */
const wornOf = (kind: keyof typeof lists) =>
  lists[kind].find(({ heroPid }) => heroPid === hero().heroValue!.pid)!;

/** Another piece of the same kind, as it was found. */
function twinOf(pid: number): number {
  // The pid alone doesn't tell the kind, so whatever is not found among the artifacts is taken for
  // a mount. Other kinds must not be passed in.
  const kind = DataManager.getArtifactByPid(pid) ? type.ArtifactBid : type.PetgodBid;
  const { id } = piecesOf(game.player, kind).find((piece) => piece.pid === pid)!;
  return newPiece(game.player, kind, id).pid;
}

/** A plain halo, but one that brings every other a level further. */
const haloToUse = (): number =>
  Object.assign(newPiece(game.player, type.GenuineEnergyBid, 71_007), { level: 3 }).pid;

/** What a piece adds to its wearer: attack, both defences and life. */
const gainsOf = (piece: ReturnType<typeof wornOf>): number[] =>
  piece instanceof GenuineValue
    ? pairsIn(piece.attribute).map(([, value]) => value)
    : [piece.attack, piece.pdef, piece.mdef, piece.hp];

/**
 * Each row names the stored field to watch, its top and one step of training. A step may be larger
 * than what is left: strengthening goes by 150, so from 300 it has to end at 400 and not at 450,
 * because the last check wants exactly the top.
 */
const { instance } = GlobalModel;
test.each<
  [
    what: string,
    kind: keyof typeof lists,
    value: keyof Piece,
    top: number,
    train: (pid: number) => void,
    /** Which one, where a piece has several. */
    place?: number,
  ]
>([
  ['strengthening', type.EquipBid, 'level', 400, (pid) => instance.doEquipStrength(pid, 150)],
  ['refining', type.EquipBid, 'refineLevel', 50, (pid) => instance.doEquipRefine(pid, 20)],
  ['enchanting', type.EquipBid, 'enchant', 30, (pid) => instance.doEquipEnchant(pid, 13)],
  ['attack gems', type.EquipBid, 'gems', 20, (pid) => instance.doEquipGemStone(pid, 0), 0],
  ['life gems', type.EquipBid, 'gems', 20, (pid) => instance.doEquipGemStone(pid, 1), 1],
  ['defence gems', type.EquipBid, 'gems', 20, (pid) => instance.doEquipGemStone(pid, 2), 2],
  ['magic defence gems', type.EquipBid, 'gems', 20, (pid) => instance.doEquipGemStone(pid, 3), 3],
  ['treasures', type.TreasureBid, 'level', 60, (pid) => instance.doWeaponLevel(pid, 7)],
  ['stones', type.StoneNewBid, 'level', 60, (pid) => instance.doStoneNewLevel(pid, 7)],
  ['artifacts', type.ArtifactBid, 'level', 100, (pid) => instance.doArtifactLevelup(pid, 30)],
  ['refined artifacts', type.ArtifactBid, 'refineLevel', 30, (pid) => instance.doArtifactRefine(pid, 9)],
  ['cultivated artifacts', type.ArtifactBid, 'trans', 505, (pid) => instance.doArtifactTran(pid)],
  ['stars of artifacts', type.ArtifactBid, 'star', 5, (pid) => instance.doArtifactStar(pid, [twinOf(pid)])],
  ['stars of mounts', type.PetgodBid, 'star', 5, (pid) => instance.doPetgodStar(pid, [twinOf(pid)])],
  ['mounts', type.PetgodBid, 'level', 100, (pid) => instance.doPetgodLevelup(pid, 30)],
  ['awakened mounts', type.PetgodBid, 'refineLevel', 30, (pid) => instance.doPetgodRefine(pid, 9)],
  ['cultivated mounts', type.PetgodBid, 'trans', 505, (pid) => instance.doPetgodTran(pid)],
  ['halos', type.GenuineEnergyBid, 'level', 60, (pid) => instance.doHaloLevelup(pid, [haloToUse()])],
])(
  '%s: the wearer gains what the piece gains, up to the top',
  async (_what, kind, value, top, train, place = 0) => {
    // Held through the whole test. The answers have to change this very object, or `totals` would
    // never move.
    const piece = wornOf(kind);
    const { pid } = piece;
    const stored = piecesOf(game.player, kind).find((other) => other.pid === pid) as Piece;
    // Reads the server's record, which holds one number for most fields and a list for gems. A
    // level of 42 becomes [42] and place 0 gives 42; gems of [3, 1, 0, 2] stay as they are and
    // place 3 gives 2.
    const reached = (): number => [stored[value]].flat()[place]!;
    const totals = () => gainsOf(piece);
    // Same order as in `gainsOf`: attack, both defences, life. The differences are compared
    // position by position, so the two must be changed together.
    const heroTotals = () => {
      const { pattack, pdef, mdef, hp } = hero().heroValue!;
      return [pattack, pdef, mdef, hp];
    };
    while (reached() < top) {
      const [before, heroBefore, from] = [totals(), heroTotals(), reached()];
      train(pid);
      // Two conditions, because the server's record rises before the answer has reached the
      // client. The totals are compared as text since two arrays are never equal by `!==`, even
      // with the same numbers in them.
      await until(() => reached() > from && String(totals()) !== String(before));
      const gained = totals().map((total, index) => total! - before[index]!);
      // One stat that grows is enough, for a step need not raise all four. The next line is the
      // strict one: whatever the piece has gained, nothing more and nothing less, must arrive at
      // the hero.
      expect(Math.max(...gained)).toBeGreaterThan(0);
      expect(heroTotals().map((total, index) => total! - heroBefore[index]!)).toEqual(gained);
    }
    const atTheTop = totals();
    // One request too many: it has to be answered with a message while level and stats stay where
    // they were.
    train(pid);
    await until(() => game.said.length > 0);
    expect([reached(), totals()]).toEqual([top, atTheTop]);
  },
);

test('a bond makes the wearer stronger while its heroes stand in the line-up, in fights too', async () => {
  const { player } = game;
  // As well trained as the hero whose place it takes, and in its second form.
  const replaced = heroWith(player, DataManager.upHeros![5]!.heroInfo!.heroValue!.pid)!;
  // The second form has the id that follows the one found by name. In the next line `id` stands
  // after the spread, so it replaces the id copied from the other hero while the trained values
  // stay.
  const id = heroes.find(({ name }) => name === '曹操')!.id + 1;
  const caoCao = addHero(player, id, { ...replaced, id });
  pushHeroes(player, [caoCao]);
  const { pid } = hero().heroValue!;
  const mount = newPiece(player, type.PetgodBid, 70_004);
  pushThings(player, type.PetgodBid, [mount]);
  const model = ModuleManager.getModelByName('Formation')!;
  // The mount must have reached the client before it can be put on, and it must be worn before
  // life and defence are noted below. Otherwise its own stats would be counted as part of the
  // bond.
  await until(() => DataManager.getPetgodByPid(mount.pid) !== undefined);
  model.doHeroPetgod(pid, mount.pid, 1);
  await until(() => DataManager.getPetgodHeroByPid(pid)?.pid === mount.pid);

  const { hp = 0, pdef = 0 } = hero().heroValue!;
  // Worked out by the server for a fight, apart from what the client shows. Asked for again at
  // each call, because the line-up changes in between.
  const lifeInFights = (): number =>
    lineUpOf(player).heroes.find(({ place }) => place === hero().teamPos)!.stats.hp;
  const before = lifeInFights();
  // Place 5 is that of the hero whose training was copied, so the exchange brings in an equally
  // trained one. The first hero is only a witness: he must gain exactly 2000 life and 80 defence,
  // and at least that life in fights.
  model.doHeroUp(5, caoCao.pid);
  await until(() => hero().heroValue!.hp !== hp);
  expect(hero().heroValue).toMatchObject({ hp: hp + 2000, pdef: pdef + 80 });
  expect(lifeInFights()).toBeGreaterThanOrEqual(before + 2000);
});

test('what a stone does besides its stats is true of its wearer for as long as it is worn', async () => {
  const { pid } = hero().heroValue!;
  const stone = DataManager.getDharmListWithHeroPid(pid).find(({ pos }) => pos === 1)!;
  const view = WeaponTrainView.Show(stone, GearKind.stone);
  // Takes the first number with a decimal from the text, so "+12.5%" would give "12.5". It stays
  // text because it is compared with the result of `toFixed(1)` at the end.
  const [effect] = /\d+\.\d/.exec(view.Numeric4.text)!;
  WeaponTrainView.Hide();
  // The client keeps the rate a hundred times as large as it is shown: 1250 stands for 12.5.
  const rate = () => hero().heroValue!.critRate / 100;
  const dressed = rate();
  // Slot 1, and 2 for taking off. The stone is not put on again, so later tests find the hero
  // without it.
  ModuleManager.getModelByName('Formation')!.doHeroStoneNew(pid, stone.pid, 1, 2);
  await until(() => rate() < dressed);
  // Rounded to one decimal since a difference of fractions is seldom exact; it also turns 5 into
  // "5.0", the form that the pattern above finds.
  expect((dressed - rate()).toFixed(1)).toBe(effect);
});

/** Numbers that a screen shows, by the beginning of the nodes' names. */
const numbers = (view: object, name: string): number[] =>
  [0, 1, 2, 3].map((index) => {
    const { text } = (view as Record<string, { text: string }>)[`${name}${index}`]!;
    // Keeps the first run of digits: "+120" gives 120 and "12.5%" gives 12. A text without digits
    // gives NaN, and `toEqual` takes two NaN for equal, so two empty columns would match.
    return Number(/\d+/.exec(text)?.[0]);
  });

test('fine equipment is as strong as its grade promises', () => {
  const sword = Object.assign(newPiece(game.player, type.EquipBid, 30107), { level: 33 });
  const shown = valueOf(type.EquipBid, sword) as EquipValue;
  expect(shown.strengthAttr).toBe('15');
  // The attack that was sent must be what the client's own formula gives for level 33, so both
  // sides have to reckon with the same growth for each level.
  expect(shown.attack).toBe(EquipHelper.getEquipInfoWithLevel(shown, sword.level));
});

test('a hero wears the best free halo, and others that are named raise it', async () => {
  const { pid } = hero().heroValue!;
  const worn = () => DataManager.HaloTeams.find(({ heroPid, pos }) => heroPid === pid && pos === 1);
  // A reference to the halo worn now. The wait below ends when another object takes the first
  // place.
  const before = worn();
  FormationHaloPopup.Show(1, pid);
  game.screen.pass(400);
  game.tapAll('更换');
  await until(() => worn() !== before);
  // Level 59 is one below the top of 60 that the table above gives for halos, so exactly one step
  // is left for the rest of the test.
  expect(worn()).toMatchObject({ genuineId: 71_007, level: 59 });
  game.tapAll('更换');
  expect(game.said.at(-1)).toBe('已经佩戴着最好的光环');
  const life = hero().heroValue!.hp!;
  // A copy, because the list itself loses the halos that are used up; the difference between the
  // two tells which ones those were. The text about the cost has to be read before the tap as
  // well.
  const owned = [...DataManager.HaloTeams];
  const told = game.screen.texts().find((text) => text.startsWith('升级消耗：'))!;
  game.tapAll('升级', '确定');
  await until(() => worn()!.level > 59);
  expect(hero().heroValue!.hp).toBeGreaterThan(life);
  const used = owned.filter(({ pid: halo }) => DataManager.HaloTeams.every((other) => other.pid !== halo));
  const names = used.map(({ genuineId }) => DataManager.getJsonItem('JsonZhenQi', genuineId)!.name);
  // Cuts off the heading and the counts: "升级消耗：紫电光环x2、微光x1" becomes the two names. Sets are
  // compared because a name is told once with its count, while `names` has one entry for each halo
  // used.
  expect(new Set(told.replace(/.*：|x\d+/g, '').split('、'))).toEqual(new Set(names));
  FormationHaloPopup.Hide();
});

test('another halo takes a free place, and better ones are used up only after a question', async () => {
  const { player } = game;
  const { pid } = DataManager.getUpHeros()[3]!.heroValue!;
  const worn = () => DataManager.HaloTeams.filter(({ heroPid }) => heroPid === pid);
  // The server's own list, not a copy. It is changed in place by the `splice` below, and its
  // length at the end tells whether anything was used up.
  const halos = piecesOf(player, type.GenuineEnergyBid);
  const [purple, white, spare] = [71_004, 71_001, 71_004].map((id) =>
    newPiece(player, type.GenuineEnergyBid, id),
  );
  // Nothing else could be worn or used up.
  halos.splice(0, halos.length, Object.assign(purple!, { heroPid: pid, pos: 1 }), white!, spare!);
  // The server's list was changed without a word to the client, so everything is loaded again.
  // Three halos are the sign that the new state has arrived.
  instance.DoInitializeData();
  await until(() => DataManager.HaloTeams.length === 3);

  FormationHaloPopup.Show(1, pid);
  game.screen.pass(400);
  game.tapAll('微光');
  await until(() => worn().length === 2);
  expect(worn().map(({ genuineId, pos }) => [genuineId, pos])).toEqual([
    [71_004, 1],
    [71_001, 2],
  ]);
  game.screen.pass(400);
  game.tapAll('升级');
  // The only halo left to use up is now the spare 71_004. After the refusal all three must still
  // be there.
  await game.see('将消耗珍贵的紫电光环，确定继续吗？');
  game.tapAll('取消');
  expect(halos).toHaveLength(3);
  FormationHaloPopup.Hide();
});

test('treasures keep their places when another one is taken off and put on again', async () => {
  const { pid } = hero().heroValue!;
  const worn = () => DataManager.getWeaponListWithHeroPid(pid);
  const places = () => worn().map((treasure) => [treasure.pid, treasure.pos]);
  const before = places();
  expect(before.length).toBeGreaterThan(2);
  // The second of at least three, so one stands before it and one after it. A piece that came back
  // at the end of the list or in another slot would show in the last comparison.
  const [moved, pos] = before[1]!;
  const model = ModuleManager.getModelByName('Formation')!;
  // Way 2 takes the treasure off and way 1 puts it on. The second request may go out only when the
  // first is answered, and it names the same slot.
  model.doHeroTreasure(pid, moved!, pos!, 2);
  await until(() => worn().length < before.length);
  model.doHeroTreasure(pid, moved!, pos!, 1);
  await until(() => worn().length === before.length);
  expect(places()).toEqual(before);
});

test('the page about equipment follows what is refined there, and tells more about the hero', async () => {
  game.open('Formation');
  const view = ModuleManager.getViewByName('Formation') as FormationView;
  // Chooses the third hero, counted from 0, the same one whose equipment is refined below.
  view.onSelectHead(2);
  view.openPage(page.equipment);
  const { pid } = DataManager.getUpHeros()[2]!.heroValue!;
  const [piece] = DataManager.getEquipListWithHeroPid(pid);
  const refined = piece!.refineLevel + 3;
  // Makes sure that the awaited text isn't on the screen already; otherwise `see` would succeed
  // without any refinement.
  expect(game.screen.texts()).not.toContain(`+${refined}`);
  instance.doEquipRefine(piece!.pid, 3);
  await game.see(`+${refined}`);
  game.tapAll('Card');
  await game.see('武将详情');
  game.tapAll('beside');
});

test('a treasure becomes what the screen has promised, and a hasty second tap costs nothing', async () => {
  const treasure = DataManager.Weapons.find(({ heroPid, level }) => heroPid > 0 && level < 60)!;
  const view = WeaponTrainView.Show(treasure, GearKind.treasure);
  game.screen.pass(400);
  // Both must be read before the tap: the columns are written anew after a rise, and the treasure
  // is changed in place, so `level` has to be a number of its own.
  const promised = numbers(view, 'NumericDescNum');
  const { level } = treasure;
  // Two taps at once. Only one may count, hence the check for `level + 1` further down.
  game.screen.tap('BtnLevel', 2);
  await until(() => game.said.includes('升级成功'));
  expect(numbers(view, 'Numeric')).toEqual(promised);
  expect(treasure.level).toBe(level + 1);
  WeaponTrainView.Hide();
});

test('after a lost connection a piece shows the steps whose answers never came', async () => {
  // Below 50, so that the ten levels added on the server stay below the top of 60: 49 becomes 59.
  const treasure = DataManager.Weapons.find(({ heroPid, level }) => heroPid > 0 && level < 50)!;
  const view = WeaponTrainView.Show(treasure, GearKind.treasure);
  const stored = piecesOf(game.player, type.TreasureBid).find(({ pid }) => pid === treasure.pid)!;
  const before = view.Name.text;
  // Raised on the server alone, as if the answers had been lost. The loading that follows must
  // bring the new level into the piece that the open view shows.
  stored.level += 10;
  instance.DoInitializeData();
  await until(() => view.Name.text !== before);
  expect(treasure.level).toBe(stored.level);
  WeaponTrainView.Hide();
});

test('a link to the treasures opens the one that can be raised', async () => {
  // Has to be set before the screen opens, which is when the link is followed.
  instance.gotoModuleType = 11;
  game.open('Formation');
  await game.see('下级属性');
  WeaponTrainView.Hide();
});

test('exchanged equipment stays on the hero, and the first wearing of a piece is asked for', async () => {
  const worn = DataManager.Equips.find(({ heroPid }) => heroPid > 0)!;
  // Kept as a number, because `worn.heroPid` turns to 0 once another piece takes its place.
  const wearer = worn.heroPid;
  EquipTrainView.Show(worn);
  game.tapAll('BtnReplace');
  // The best one could still be traded.
  const best = game.screen.texts().find((text) => text.endsWith('（7品）'))!;
  game.tapAll(best, '取消');
  // After the refusal nothing may have changed. Only the second try, which is confirmed, exchanges
  // the piece, and the hero must still wear four afterwards, one for each slot.
  expect(worn.heroPid).toBe(wearer);
  game.tapAll(best, 'BtnConfirm');
  await until(() => worn.heroPid === 0);
  expect(DataManager.getEquipListWithHeroPid(wearer)).toHaveLength(4);
});

test('equipment rises by each of its buttons', async () => {
  const worn = DataManager.Equips.find(({ heroPid }) => heroPid > 0)!;
  // Pairs each button with the field that it has to raise. The rounds run one after another on the
  // same piece, each waiting for its answer before the next tap.
  const raised = { BtnStreng: 'level', BtnRefine: 'refineLevel', BtnEnchant: 'enchant' } as const;
  EquipTrainView.Show(worn);
  for (const [button, value] of Object.entries(raised)) {
    const before = worn[value];
    game.screen.pass(400);
    game.tapAll(button);
    await until(() => worn[value] > before);
  }
  EquipTrainView.Hide();
});

test('cultivation goes on by itself while the player sees it', async () => {
  // The artifact of the first hero has come to the top already.
  const { pid, heroName = '' } = DataManager.getUpHeros()[1]!.heroValue!;
  const artifact = DataManager.getArtifactHeroByPid(pid)!;
  // Moves the screen's time on by 20 at each look, since the repetition is expected to run with
  // the screen. `times` is worked out once, at the call, so "one more than now" stays a fixed
  // goal.
  const cultivated = (times: number) =>
    until(() => {
      game.screen.pass(20);
      return artifact.trans >= times;
    });
  // Gives a repetition every chance to go on: 5000 of the screen's time for a further request,
  // then 50 real milliseconds for its answer. Only then does an unchanged value show that it
  // rests.
  const rests = async (): Promise<void> => {
    const { trans } = artifact;
    game.screen.pass(5000);
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(artifact.trans).toBe(trans);
  };
  game.open('Formation');
  game.tapAll(heroName, '培养', '神物', '培养', '自动培养');
  await cultivated(3);
  // The details cover the page, so cultivation must stop; closing them lets it go on, and closing
  // the page ends it.
  game.tapAll('神物详情');
  await rests();
  game.tapAll('beside');
  await cultivated(artifact.trans + 1);
  game.tapAll('beside');
  await rests();
});

test('a cultivation that is answered after the player has turned to another hero goes on for nobody', async () => {
  const [first, second] = [2, 1].map((place) => DataManager.getUpHeros()[place]!.heroValue!);
  const [asked, other] = [first!, second!].map(({ pid }) => DataManager.getArtifactHeroByPid(pid)!);
  const before = [asked!.trans, other!.trans];
  game.open('Formation');
  game.tapAll(first!.heroName!, '培养', '神物', '培养');
  game.screen.tap('自动培养');
  // Nothing is awaited between these two taps, so the other hero is chosen before the answer can
  // come in. His head is found by name and rebirth level, as in "name+3".
  game.screen.tap(`${second!.heroName}+${second!.reliveLevel}`);
  await until(() => asked!.trans > before[0]!);
  game.screen.pass(5000);
  await new Promise((resolve) => setTimeout(resolve, 50));
  // Exactly one step for the artifact that was asked about and none for the other: the answer
  // counts, but it must not start the next round for either hero.
  expect([asked!.trans, other!.trans]).toEqual([before[0]! + 1, before[1]]);
  game.tapAll('beside');
});
