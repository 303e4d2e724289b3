import { host, type OpenSocket } from '#engine/host';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { SocketConnection } from '#network/SocketConnection';
import { playerValueOf } from '#server/core/profile';
import { Session } from '#server/core/Session';
import { World } from '#server/core/state';
import { startGrownPlayer } from '#server/players/grownPlayer';

// Examples are shown to the grown player of the local server. It runs in the page and answers what the screens ask.

/** Those that keep accounts and files belong to the way into the game. */
const handlers = import.meta.glob(['../../server/modules/*.ts', '!**/*.test.ts', '!**/userCentre*.ts']);

let session: Session | undefined;

/** Enters the game with a new copy of the player, whatever the example before has changed. */
export async function becomeSamplePlayer(): Promise<void> {
  const { instance } = GlobalModel;
  if (!session) {
    await Promise.all(Object.values(handlers).map((load) => load().catch(console.error)));
    host.openSocket = openLocally;
    instance.initialize();
    await new Promise<void>((connected) => {
      SocketConnection.instance.once('connect', undefined, connected);
      SocketConnection.instance.connect('sample', 1);
    });
  }
  const player = session!.world.addPlayer();
  startGrownPlayer(player);
  session!.enter(player);
  DataManager.userValue.setValue(playerValueOf(player));
  await new Promise<void>((entered) => {
    instance.once('EnterGameRequestCompleteEvent', undefined, entered);
    instance.DoInitializeData();
  });
}

const openLocally: OpenSocket = (_url, { opened, received }) => {
  let receive = (_message: Uint8Array): void => {};
  const socket = {
    bufferedAmount: 0,
    on: (event: string, listener: typeof receive) => {
      if (event === 'message') receive = listener;
    },
    send: (message: Uint8Array) => queueMicrotask(() => received(message)),
    close: () => {},
    ping: () => {},
  };
  session = new Session(socket as never, new World());
  queueMicrotask(opened);
  return { send: (message) => queueMicrotask(() => receive(message)), close: () => {} };
};
