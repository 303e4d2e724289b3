import { vi } from 'vitest';
import { Empty, named, request } from '#data/addresses/address';
import { enterGameResponse } from '#data/messages/modules/login';
import { Controller } from '#framework/Controller';
import { Model } from '#framework/Model';
import { Module } from '#framework/Module';
import { DataManager } from '#managers/DataManager';
import type { GlobalEvents } from '#managers/global/events';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { SocketConnection } from '#network/SocketConnection';
import { handleEntry } from '#server/core/handlers';
import { playerValueOf } from '#server/core/profile';
import type { Player } from '#server/core/state';

export const game = GlobalModel.instance;

export const { enter } = named({ enter: request(9300, 1, Empty, enterGameResponse, { bar: false }) });

/** A login without accounts: whoever connects is in the game. */
class LoginModule extends Module {
  constructor() {
    super('Login');
  }
  protected make() {
    const model = Object.assign(new Model(), { getChannelByServerId: () => undefined });
    model['register'](enter, ({ playerValue }) => {
      DataManager.userValue.setValue(playerValue!);
      this.dispatchEvent('StartEnterGameEvent', this);
    });
    const controller = new (class extends Controller {
      requestLoginSocket(): void {
        const connection = SocketConnection.instance;
        if (connection.isConnected) return model.request(enter);
        connection.once('connect', controller, () => model.request(enter));
        connection.connect();
      }
    })();
    return { model, controller };
  }
}

/** Countdowns stand still and no day ends, so that what two answers say can be compared. */
export const stopClock = (): unknown =>
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-06-01T12:00:00') });

let player: Player | undefined;
let begin: (player: Player) => void;

/** Enters the game with the character that `start` makes ready, as the program's start does. */
export async function enterGame(start: (player: Player) => void): Promise<Player> {
  begin = start;
  handleEntry(enter, (_request, session) => {
    if (!player) begin((player = session.world.addPlayer()));
    session.enter(player);
    return { playerValue: playerValueOf(player) };
  });
  game.initialize();
  ModuleManager.provide('Login', () => Promise.resolve(LoginModule));
  const login = await ModuleManager.registerModule('Login');
  login!.once('StartEnterGameEvent', undefined, () => {
    game.startHeartbeat();
    game.DoInitializeData();
  });
  await after('EnterGameRequestCompleteEvent', () =>
    ModuleManager.getControllerByName('Login')!.requestLoginSocket(),
  );
  return player!;
}

/** Enters the game again after the connection was lost; somebody else does so when `start` makes another character ready. */
export async function enterAgain(start?: (player: Player) => void): Promise<Player> {
  if (start) {
    begin = start;
    player = undefined;
  }
  await after('EnterGameRequestCompleteEvent', () => game.reEnterGame());
  return player!;
}

/** Does something and gives what the next event of this name carries. */
export function after<Name extends keyof GlobalEvents>(
  event: Name,
  act: () => unknown,
): Promise<GlobalEvents[Name]> {
  return new Promise((resolve, reject) => {
    const late = setTimeout(() => reject(new Error(`"${event}" was not heard`)), 15_000);
    game.once(event, {}, (...values: GlobalEvents[Name]) => {
      clearTimeout(late);
      resolve(values);
    });
    act();
  });
}
