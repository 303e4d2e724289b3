import { Connection } from './Connection';

/** The one connection to the chat server. Nobody waits for an answer on it. */
export const SocketChatConnection = { instance: new Connection(() => false) };
