/*
 * Sends a call through the browser's fetch, which itself rejects on network errors and the time
 * limit, but not on an error status.
 */
import type { SendHttp } from '../host';

export const sendHttp: SendHttp = async ({ url, method, body, timeout }) => {
  const answer = await fetch(url, {
    method: method.toUpperCase(),
    signal: AbortSignal.timeout(timeout),
    ...(body !== undefined && {
      body,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
    }),
  });
  if (!answer.ok) throw new Error(`Status ${answer.status}`);
  return answer.text();
};
