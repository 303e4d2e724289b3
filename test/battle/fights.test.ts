/*
 * Plays whole battles of the Battle module against a game server that the test starts itself. The
 * setup loads content and scenes, connects, registers the module and enters the game with a new
 * character. A battle is then started through outcome, which moves the game's timer on and taps
 * the result away until battleFinish is heard. All tests share one player, one server and the
 * recorded toasts and alerts, so their order matters: the replay needs the key of the battle won
 * before it, and floor 661003 comes after the two floors won in the first test.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { hangupThree } from '#data/addresses/hangupThree';
import { Stage } from '#engine/Stage';
import { timer } from '#engine/Timer';
import { Model } from '#framework/Model';
import { type Alert, speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { LayerManager } from '#managers/LayerManager';
import { ModuleManager } from '#managers/ModuleManager';
import { ActionResultCheck } from '#network/ActionResultCheck';
import BattleModule from '#modules/battle/BattleModule';
import type { BattleView } from '#modules/battle/BattleView';
import { startNewPlayer } from '#server/players/newPlayer';
import { loadCode, loadContent, loadScenes } from '../content';
import { type GameServer, startGameServer, until } from '../gameServer';
import { enterGame, game } from '../global/player';
import { findTapPoint } from '../../src/inspect/tap';

let server: GameServer;
let battle: InstanceType<typeof BattleModule>;
const stage = new Stage(640, 1136);
const toast = vi.fn();
const alerts: Alert[] = [];
const finished = vi.fn();
const chosen = vi.fn();
const refused = vi.fn();

/** The request of the home screen that leads into a fight. */
class Floors extends Model {
  override initialize(): void {
    this.register(hangupThree.hangupFloorFight, (reply) => ActionResultCheck.Check(reply));
  }
  fight(floor: number): void {
    this.request(hangupThree.hangupFloorFight, { floor, difficulty: 1, cpid: '101,1' });
  }
}
const floors = new Floors();

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await loadContent();
  await loadScenes();
  speakThrough({ toast, alert: (alert) => void alerts.push(alert) });
  LayerManager.layerInitialize(stage);
  server = await startGameServer();
  await server.connect();
  floors.initialize();
  ModuleManager.provide('Battle', () => Promise.resolve(BattleModule));
  battle = (await ModuleManager.registerModule('Battle', loadCode)) as typeof battle;
  battle.model!.addEventListener('PlayerOperateEvent', undefined, chosen);
  battle.model!.addEventListener('PlayerOperateErrorEvent', undefined, refused);
  await enterGame((player) => startNewPlayer(player, { nickname: '玄德', sex: 1, role: 1 }));
  game.addEventListener('battleFinish', undefined, finished);
});
afterAll(() => server.close());

/** Lets time pass in the game until something is so. The server answers between two steps. */
async function untilSeen(condition: () => boolean): Promise<void> {
  // The limit is 30 seconds of real time, while each turn moves the game on by 100 ms, so a long
  // battle passes much faster than it would on a screen.
  for (const end = performance.now() + 30_000; !condition();) {
    if (performance.now() > end) throw new Error('It was not seen.');
    timer.update(100);
    // Network replies are handled by the event loop, so without this pause the loop would starve
    // them and the condition could never come true.
    await new Promise(setImmediate);
  }
}
/** Leaves the result of a battle by its button, or beside it where it has none. */
function leaveResult(): void {
  if (!LayerManager.modal!.children.length) return;
  // The stage is 640 by 1136, so the fallback point lies in the middle near the lower edge.
  const { x, y } = findTapPoint(stage, 'Confirm') ?? { x: 320, y: 1100 };
  stage.pointerDown(x, y);
  stage.pointerUp(x, y);
}
async function outcome(start: () => unknown): Promise<boolean> {
  // Must come before the start: a call left from an earlier battle would end the wait at once and
  // its result would be returned.
  finished.mockClear();
  await start();
  await untilSeen(() => {
    leaveResult();
    return finished.mock.calls.length > 0;
  });
  expect(battle.model!.isBattle).toBe(false);
  return finished.mock.calls[0]![0] as boolean;
}

it('lets a new player win the first floors, one after the other', async () => {
  const { silver } = DataManager.userValue;
  // The second floor is asked for first, to see that it is refused while the first is not yet won.
  floors.fight(661_002);
  await until(() => toast.mock.calls.length > 0);
  expect(toast).toHaveBeenCalledWith('请先通过前一关');
  expect(await outcome(() => floors.fight(661_001))).toBe(true);
  // What the idle fight has earned in these seconds is paid, too.
  expect(Math.floor((DataManager.userValue.silver - silver) / 100)).toBe(6);
  expect(await outcome(() => floors.fight(661_002))).toBe(true);
  expect([chosen.mock.calls.length > 1, refused.mock.calls.length]).toEqual([true, 0]);
});

it('shows a battle again', async () => {
  const model = battle.model!;
  // A replay reports false to battleFinish, even though the battle under this key was won.
  expect(await outcome(() => model.doCheckBattleRecord(model.BattleKey!))).toBe(false);
  const { silver } = DataManager.userValue;
  const failed = vi.fn();
  game.once('battleError', undefined, failed);
  model.doCheckBattleRecord('3_1_99999');
  await until(() => failed.mock.calls.length > 0);
  expect(toast.mock.lastCall?.[0]).toBe('战报已过期');
  // A record that can not be found must neither leave the model in replay mode nor change the
  // silver.
  expect([model.isReplay, DataManager.userValue.silver]).toEqual([false, silver]);
});

it('takes a battle up again that was interrupted', async () => {
  floors.fight(661_003);
  await untilSeen(() => battle.model!.isBattle);
  const key = battle.model!.BattleKey!;
  // Leaves the field before the battle has ended. The test then dispatches the recovery event
  // itself, with the key it has kept.
  battle.controller!.leaveField();
  game.dispatchEvent('RecoverBattleReadyTips', [key]);
  await untilSeen(() => alerts.length > 0);
  const { Controls, Field } = battle.view as BattleView;
  const resume = async (): Promise<void> => {
    // Nothing empties the list of alerts, so the first one is the question whether to resume; true
    // accepts it.
    alerts[0]!.done!(true);
    await untilSeen(() => Controls.visible);
    expect(Field.RoundLabel.text).toMatch('回合：1/');
  };
  expect(await outcome(resume)).toBe(true);
  expect(battle.model!.BattleKey).toBe(key);
});

it.each([[1], [2], [7], [9], [14], [19], [22], [27]])(
  'starts a battle of type %i on request',
  async (type) => {
    // Only type 14 is requested as a lost battle, hence the one false outcome expected below.
    const body = new URLSearchParams({ type: `${type}`, lost: type === 14 ? '1' : '', ranks: '1' });
    const trial = () => fetch(`http://localhost:${server.port}/dev/battle`, { method: 'POST', body });
    expect(await outcome(trial)).toBe(type !== 14);
    expect(battle.model!.battleType).toBe(type);
  },
);
