/*
 * Plays the screens of altars and veins against a server that runs in the same process. Buttons
 * are tapped by name or label, then the texts on the screen are compared with the client's data
 * and with what the server answers when asked directly, also on behalf of other players. The
 * feature is started once for the whole file, and pass moves the server's clock where building or
 * a new day has to be waited for.
 */
import { expect, test, vi } from 'vitest';
import type { SitesModel } from '#controls/sites/SitesModel';
import { newMine } from '#data/addresses/newMine';
import { ResourceType } from '#data/ResourceType';
import { altars, AttackState, type RivalSite, veins, Way } from '#data/sites';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { fights, finish, resume, runningFight } from '#server/fights';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { startFeature } from '../../../test/feature';
import { askAs, otherPlayer } from '../../../test/otherPlayer';

const { player, screen, open, openHastily, see, tapAll } = await startFeature(
  startGrownPlayer,
  'Granary',
  'NewMine',
);

/**
 * pass counts in hours, so a minute is a sixtieth, and the pass(24) further down is a whole day.
 */
const MINUTE = 1 / 60;

/** Opens the screen; both of its questions are answered then. */
async function enter(name: 'Granary' | 'NewMine'): Promise<SitesModel> {
  const model = ModuleManager.getModelByName(name) as unknown as SitesModel;
  // The listener has to be there before the screen opens, or an early answer would go uncounted
  // and the wait for two would fail.
  const changed = vi.fn();
  model.addEventListener('changed', undefined, changed);
  open(name);
  await vi.waitFor(() => expect(changed).toHaveBeenCalledTimes(2));
  model.removeEventListener('changed', undefined, changed);
  screen.pass(600);
  return model;
}

/** Reads the rewards and closes them, as soon as nothing is loading any more. */
async function enjoy(): Promise<void> {
  await see('恭喜获得');
  // A tap can come too early to have an effect, so tap and check are repeated together until the
  // title has left the screen.
  await vi.waitFor(() => {
    tapAll('beside');
    expect(screen.texts()).not.toContain('恭喜获得');
  });
}

const isBuilding = (model: SitesModel): Promise<void> =>
  vi.waitFor(() => expect(model.info!.own!.remainTime).toBeGreaterThan(0));

/** The place of somebody who can be raided. */
const weakest = ({ info }: SitesModel): string =>
  `Mine${info!.rivals.find(({ attackState }) => attackState === AttackState.open)!.place}`;

test.each([
  ['Granary', '袭击了你的灵坛'],
  ['NewMine', '掠夺了你的矿脉'],
] as const)('%s: a site is built, sped up or raided, and collected once', async (name, raided) => {
  // One has been begun before.
  pass(7 * MINUTE);
  // The site begun earlier is finished by now and has to be collected before another can be built.
  // A pid of 0 then tells that the place is empty.
  const model = await enter(name);
  tapAll('领取');
  await enjoy();
  await vi.waitFor(() => expect(model.info!.own!.pid).toBe(0));
  await see('今日剩余次数：3/3');
  const { gold } = DataManager.userValue;
  tapAll('Exploitation', 'Exploit2');
  await isBuilding(model);
  tapAll('Accelerate', '确定');
  await see('结算');
  // The gold was read before the build, so building and speeding up together cost 40.
  expect(DataManager.userValue.gold).toBe(gold - 40);

  const { silver } = DataManager.userValue;
  // Read before collecting, because the site is gone afterwards. The amount is also the measure
  // for the raided site at the end of this test.
  const paid = model.info!.own!.values[0]!.num;
  tapAll('beside');
  await enjoy();
  await vi.waitFor(() => expect(model.info!.own!.pid).toBe(0));
  // A lower bound, since silver may come in from elsewhere in the meantime.
  expect(DataManager.userValue.silver).toBeGreaterThanOrEqual(silver + paid);
  expect(screen.texts()).not.toContain('结算');

  // Others come while it is being built.
  tapAll('Exploitation', 'Exploit2');
  await isBuilding(model);
  pass(8 * MINUTE);
  open(name);
  await see('结算');
  // Two raids are listed, and four fifths of the yield are left: a site worth 1000 would still pay
  // 800.
  expect(screen.texts().filter((text) => text.endsWith(raided))).toHaveLength(2);
  expect(model.info!.own!.values[0]!.num).toBe(paid * 0.8);
  tapAll('领取');
  await enjoy();
  // The counter stood at 3/3 before the first build here; the two builds since then leave 1/3.
  await see('今日剩余次数：1/3');
});

test('an altar is raided at once, and only once', async () => {
  // The name of the place is kept, because weakest looks for an open site and would pick another
  // one after the raid.
  const altar = weakest(await enter('Granary'));
  tapAll(altar, 'Attack');
  await enjoy();
  // The counter is just the beginning of a longer text that goes on after the bracket, so the
  // joined texts are searched.
  await vi.waitFor(() => expect(screen.texts().join()).toContain('进攻剩余次数：4/5 ('));
  tapAll(altar, 'Attack');
  await see('该灵坛不可进攻');
  tapAll('beside', '日志');
  // A line of the log begins with a time, which changes. The pattern therefore covers what follows
  // it: the owner, the altar's name and the ending.
  await vi.waitFor(() => expect(screen.texts().join()).toMatch(/你的中型灵坛遭到袭击/));
  tapAll('beside');
});

test('a vein is fought for', async () => {
  // The real start is kept, as the spy calls it with the order it was given and replaces nothing
  // but the enemy. A single hero of level 1 makes sure that the player wins.
  const { start } = fights;
  const enemy = { nickname: '矿工', heroes: [{ id: 10412, level: 1 }] };
  const weak = vi.spyOn(fights, 'start').mockImplementation((one, order) => start(one, { ...order, enemy }));
  const told = vi.spyOn(player, 'pushAfterReply');
  const { silver } = DataManager.userValue;
  tapAll(weakest(await enter('NewMine')), 'Attack');
  // The event must not be sent before the client listens for it, or it would reach nobody and no
  // rewards would appear.
  await vi.waitFor(() => expect(GlobalModel.instance.hasEventListener('battleFinish')).toBe(true));
  finish(player, runningFight(player));
  // Here the pushed result carries no rewards; they are shown once the client has handled
  // battleFinish. At the end of this test, where resume comes between start and finish, the silver
  // is in the push itself.
  expect(told.mock.lastCall![1]).toMatchObject({ isWin: true, rewards: [] });
  GlobalModel.instance.dispatchEvent('battleFinish', [true]);
  await enjoy();
  await see('已进攻');
  expect(DataManager.userValue.silver).toBeGreaterThan(silver);

  // After a new start nobody but the result screen knows what the fight was for.
  const [{ pid }] = askAs(player, veins.refresh, {}).rivals as [RivalSite];
  // This fight is begun past the screen, straight on the server, so no vein screen is waiting for
  // its end.
  askAs(player, newMine.getNewMineAttack, { veinPid: pid, cpid: '' });
  resume(player);
  finish(player, runningFight(player));
  expect(told.mock.lastCall![1]).toHaveProperty('rewards.0.id', ResourceType.SilverID);
  // Puts the real start back, so that later fights get their proper enemies again.
  weak.mockRestore();
});

test('the kind of a vein can be drawn: once for free, then for gold', async () => {
  const model = await enter('NewMine');
  tapAll('RandomExploitation', '随机');
  await see('元宝：50');
  tapAll('beside');
  // A day later the draw is free again; the 50 gold seen before are its price until then.
  pass(24);
  // Tapping in haste must not use up the draw unseen: the free offer is still there afterwards.
  openHastily('NewMine', 'RandomExploitation', '随机');
  await see('免费');
  const { gold } = DataManager.userValue;
  tapAll('随机');
  await see('元宝：50');
  tapAll('随机');
  await vi.waitFor(() => expect(DataManager.userValue.gold).toBe(gold - 50));
  screen.pass(600);
  // Read before building, to be compared with the kind that is really built. The gold stays at one
  // paid draw less, so building the drawn kind costs none.
  const { drawnKind } = model.info!;
  tapAll('Exploit');
  await isBuilding(model);
  expect(model.info!.own!.kind).toBe(drawnKind);
  expect(DataManager.userValue.gold).toBe(gold - 50);

  // Neither another vein nor a new day takes it away.
  const { player: other, ask } = otherPlayer(player.world, '清平乐');
  Object.assign(profileOf(other), { level: 60 });
  // The kind is remembered from this answer. A build of a chosen kind and a new day follow, and it
  // must still be on offer after both.
  const { veinType: kind } = ask(newMine.getNewMineRandom, {});
  ask(veins.build, { way: Way.chosen, kind: 1 });
  pass(24);
  ask(veins.collect, {});
  expect(ask(veins.info, {})).toMatchObject({ drawnKind: kind, refreshFreeNum: 1 });
  // Building by Way.drawn uses the drawn kind up, which the 0 at the end confirms.
  ask(veins.build, { way: Way.drawn, kind });
  pass(24);
  ask(veins.collect, {});
  expect(ask(veins.info, {}).drawnKind).toBe(0);

  // Nobody pays for a kind that can't be built any more.
  for (let build = 0; build < 3; build++) {
    // Three builds use up the attempts of the day. Each has to be finished and collected before
    // the next can begin, hence the ten minutes in every round.
    ask(veins.build, { way: Way.chosen, kind: 1 });
    pass(10 * MINUTE);
    ask(veins.collect, {});
  }
  // The draw itself is refused then, before anything could be paid for it.
  expect(() => ask(newMine.getNewMineRandom, {})).toThrow('newmine_noneexploitationtimes');
});

test('players raid each other', async () => {
  const { player: other, ask } = otherPlayer(player.world, '破阵子');
  Object.assign(profileOf(other), { level: 60, gold: 100 });
  ask(altars.build, { way: Way.chosen, kind: 4 });

  const model = await enter('Granary');
  // Found by the player's id, since the place at which the server shows a rival is not known
  // beforehand.
  const altar = model.info!.rivals.find(({ playerId }) => playerId === other.id)!;
  tapAll(`Mine${altar.place}`, 'Attack');
  await enjoy();
  // The raid went through the screen, but its effect is read as the owner sees it: one raid by
  // this player, and an altar that burns.
  const { own } = ask(altars.info, {});
  expect(own!.raids.map(({ playerId }) => playerId)).toEqual([player.id]);
  expect(own!.burningTime).toBeGreaterThan(0);

  // Each look around shows others, and nobody who can't be raided.
  pass(2 * MINUTE);
  const third = otherPlayer(player.world, '行路难');
  profileOf(third.player).level = 60;
  const look = () => third.ask(altars.refresh, {}).rivals;
  let shown = look();
  // Two different players: the one who was raided above, and the first rival shown who is somebody
  // else.
  const raided = [other.id, shown.find(({ playerId }) => playerId !== other.id)!.playerId];
  // Both must be among the sites shown. If one were missing, there would be one raid fewer and the
  // count of open sites below would not fit.
  for (const { pid, playerId } of shown) if (raided.includes(playerId)) third.ask(altars.raid, { pid });
  const isOpen = ({ attackState }: RivalSite): boolean => attackState === AttackState.open;
  expect(third.ask(altars.info, {}).rivals.filter(isOpen)).toHaveLength(shown.length - 2);
  for (let times = 0; times < 6; times += 1) {
    // Gathered before shown is replaced, or the new sites would be compared with themselves. Each
    // look is thus measured against the one just before it and the two raided players.
    const former = [...raided, ...shown.map(({ playerId }) => playerId)];
    shown = look();
    expect(shown.filter((site) => !isOpen(site) || former.includes(site.playerId))).toEqual([]);
  }
});
