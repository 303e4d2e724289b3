import { expect, test, vi } from 'vitest';
import type { SitesModel } from '#controls/sites/SitesModel';
import type { RequestAddress } from '#data/addresses/address';
import { altars, AttackState, type SitesInfo, Way } from '#data/sites';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/clock';
import { finish, runningFight } from '#server/fights';
import { startGrownPlayer } from '#server/grownPlayer';
import { handlerOf } from '#server/handlers';
import { startFeature } from '../../../test/feature';

const { player, screen, open, see, tapAll } = await startFeature(startGrownPlayer, 'Granary', 'NewMine');

const MINUTE = 1 / 60;

/** Opens the screen; both of its questions are answered then. */
async function enter(name: 'Granary' | 'NewMine'): Promise<SitesModel> {
  const model = ModuleManager.getModelByName(name) as unknown as SitesModel;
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
  await vi.waitFor(() => {
    tapAll('beside');
    expect(screen.texts()).not.toContain('恭喜获得');
  });
}

/** The place of somebody who can be raided. */
const weakest = ({ info }: SitesModel): string =>
  `Mine${info!.rivals.find(({ attackState }) => attackState === AttackState.open)!.place}`;

test.each([
  ['Granary', '袭击了你的灵坛'],
  ['NewMine', '掠夺了你的矿脉'],
] as const)('%s: a site is built, sped up or raided, and collected once', async (name, raided) => {
  const model = await enter(name);
  expect(screen.texts()).toContain('今日剩余次数：3/3');
  const { gold } = DataManager.userValue;
  tapAll('Exploitation', 'Exploit2');
  await see('00:08:00');
  tapAll('Accelerate', '确定');
  await see('结算');
  expect(DataManager.userValue.gold).toBe(gold - 40);

  const { silver } = DataManager.userValue;
  const paid = model.info!.own!.values[0]!.num;
  tapAll('beside');
  await enjoy();
  await vi.waitFor(() => expect(model.info!.own!.pid).toBe(0));
  expect(DataManager.userValue.silver).toBeGreaterThanOrEqual(silver + paid);
  expect(screen.texts()).not.toContain('结算');

  // Others come while it is being built.
  tapAll('Exploitation', 'Exploit2');
  await see('00:08:00');
  pass(8 * MINUTE);
  open(name);
  await see('结算');
  expect(screen.texts().filter((text) => text.endsWith(raided))).toHaveLength(2);
  expect(model.info!.own!.values[0]!.num).toBe(paid * 0.8);
  tapAll('领取');
  await enjoy();
  await see('今日剩余次数：1/3');
});

test('an altar is raided at once, and only once', async () => {
  const altar = weakest(await enter('Granary'));
  tapAll(altar, 'Attack');
  await enjoy();
  await see('进攻剩余次数：4/5 (00:30:00)');
  tapAll(altar, 'Attack');
  await see('该灵坛不可进攻');
  tapAll('beside', '日志');
  await vi.waitFor(() => expect(screen.texts().join()).toMatch(/你的中型灵坛遭到袭击/));
  tapAll('beside');
});

test('a vein is fought for', async () => {
  tapAll(weakest(await enter('NewMine')), 'Attack');
  await vi.waitFor(() => runningFight(player));
  const { silver } = DataManager.userValue;
  finish(player, runningFight(player));
  GlobalModel.instance.dispatchEvent('battleFinish', [true]);
  await enjoy();
  await see('已进攻');
  expect(DataManager.userValue.silver).toBeGreaterThan(silver);
});

test('the kind of a vein can be drawn: once for free, then for gold', async () => {
  const model = await enter('NewMine');
  const { gold } = DataManager.userValue;
  tapAll('RandomExploitation', '随机');
  await see('元宝：50');
  tapAll('随机');
  await vi.waitFor(() => expect(DataManager.userValue.gold).toBe(gold - 50));
  screen.pass(600);
  const { drawnKind } = model.info!;
  tapAll('Exploit');
  await see('00:08:00');
  expect(model.info!.own!.kind).toBe(drawnKind);
  expect(DataManager.userValue.gold).toBe(gold - 50);
});

test('players raid each other', async () => {
  const other = player.world.addPlayer();
  startGrownPlayer(other);
  const ask = ({ dest, cmd, request }: RequestAddress, values = {}) =>
    handlerOf(dest, cmd)!.answer(new request(values) as never, other as never);
  ask(altars.build, { way: Way.chosen, kind: 4 });

  const model = await enter('Granary');
  const altar = model.info!.rivals.find(({ playerId }) => playerId === other.id)!;
  tapAll(`Mine${altar.place}`, 'Attack');
  await enjoy();
  const { own } = ask(altars.info) as SitesInfo;
  expect(own!.raids.map(({ playerId }) => playerId)).toEqual([player.id]);
  expect(own!.burningTime).toBeGreaterThan(0);
});
