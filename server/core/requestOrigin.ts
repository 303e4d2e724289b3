import type { IncomingMessage } from 'node:http';

/** Scheme, name and port under which the page was opened: a proxy in front of the server speaks https for it. */
export function originOf({ headers }: IncomingMessage): string {
  const scheme = headers['x-forwarded-proto'] === 'https' ? 'https' : 'http';
  return `${scheme}://${headers.host ?? 'localhost'}`;
}

const THIS_MACHINE = /^(::1|(::ffff:)?127\.[\d.]+)$/;
const NAMES = /^(localhost|127\.[\d.]+|\[::1\])(:\d+)?$/i;
const PASSED_ON = /^(forwarded|via|x-real-ip|x-forwarded-.*)$/;

/**
 * Whether somebody on this machine asks, and neither a proxy for others nor a page of another place. Such a page can
 * give its own name the address of this machine, so the name that was asked for counts, too.
 */
export function asksFromHere({ socket, headers }: Pick<IncomingMessage, 'socket' | 'headers'>): boolean {
  const { host = '', origin } = headers;
  // Pictures and links of other pages ask without an origin.
  const asker = headers['sec-fetch-site'] ?? 'none';
  return (
    THIS_MACHINE.test(socket.remoteAddress ?? '') &&
    NAMES.test(host) &&
    (origin === undefined || origin === `http://${host}`) &&
    (asker === 'none' || asker === 'same-origin') &&
    !Object.keys(headers).some((name) => PASSED_ON.test(name))
  );
}
