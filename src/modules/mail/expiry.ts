import { text } from '#helpers/text';

const DAY = 24 * 3600;
const LIFE = 7 * DAY;

/** How long a letter of this time is still kept; empty when it should be gone. */
export function expiryOf(time: number, now = Date.now() / 1000): string {
  const left = time + LIFE - now;
  if (left < 0) return '';
  if (left >= DAY) return `${Math.ceil(left / DAY)}${text('mail_remainingday')}`;
  const hours = Math.floor(left / 3600);
  return hours < 1 ? text('mail_expire') : `${hours}${text('mail_remaininghour')}`;
}
