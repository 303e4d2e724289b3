import { Connection } from './Connection';
import { expectNothing } from './routing';

/** The one connection to the game server. */
export const SocketConnection = { instance: new Connection(expectNothing) };
