/** What a socket tells its owner. Nothing comes after `closed`, which a failed connection reports too. */
export interface SocketReports {
  opened(): void;
  received(message: Uint8Array): void;
  failed(): void;
  closed(): void;
}

export interface Socket {
  send(message: Uint8Array): void;
  close(): void;
}

/** Opens a web socket for binary messages. */
export type OpenSocket = (url: string, reports: SocketReports) => Socket;

export interface HttpCall {
  url: string;
  method: string;
  /** Form-encoded. */
  body?: string;
  /** Milliseconds until the call is given up. */
  timeout: number;
}

/** Gives the text of the answer. Fails on a network error, an error status and when the time is up. */
export type SendHttp = (call: HttpCall) => Promise<string>;
