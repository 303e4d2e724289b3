import type { OpenSocket, SocketReports } from '../host';

/** Opens a web socket of the browser. Once it is closed, by either side, it reports nothing more. */
export const openWebSocket: OpenSocket = (url, reports) => {
  let listener: SocketReports | undefined = reports;
  const end = (): void => {
    const last = listener;
    listener = undefined;
    last?.closed();
  };
  let socket: WebSocket | undefined;
  try {
    socket = new WebSocket(url);
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => listener?.opened();
    socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) listener?.received(new Uint8Array(data));
    };
    socket.onerror = () => listener?.failed();
    socket.onclose = end;
  } catch {
    // No valid address, or one that this page may not use. The caller gets its socket before the report.
    queueMicrotask(() => {
      listener?.failed();
      end();
    });
  }
  return {
    send: (message) => socket?.send(message as Uint8Array<ArrayBuffer>),
    close() {
      listener = undefined;
      socket?.close();
    },
  };
};
