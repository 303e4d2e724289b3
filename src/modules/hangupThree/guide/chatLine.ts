/*
 * Turns a chat message into one short line of HTML for the strip. Type and channel choose the
 * label; without a label or any text there is no line.
 */
import type { PushMessageValue } from '#data/messages/chat';
import { HtmlTranslator } from '#helpers/HtmlTranslator';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

const LONGEST = 9;
const OWN = '#1ce701';
const OTHERS = '#fb893d';

/** The start of a chat message as HTML, with its channel and sender; nothing for what the strip does not show. */
export function chatLine({ type, channel, message = '', ownPlayer }: PushMessageValue): string | undefined {
  const label = labelOf(type, channel);
  // Splits by code points, so the cut never halves a character made of two code units.
  const letters = Array.from(message);
  if (!label || !letters.length) return undefined;
  // Nine letters stay whole; of ten, the first nine are shown with dots.
  const shown = letters.length > LONGEST ? `${letters.slice(0, LONGEST).join('')}...` : message;
  const { toFormat, escape, Space } = HtmlTranslator;
  const color = ownPlayer?.id === DataManager.userValue.id ? OWN : OTHERS;
  // Name and message are escaped, so "<b>" in a nickname appears as written.
  return toFormat(`[${label}]${escape(ownPlayer?.nickname ?? '')}`, color) + ':' + Space() + escape(shown);
}

function labelOf(type: number, channel: number): string | undefined {
  if (type === 5) return text('chat_union');
  if (type !== 1) return undefined;
  // Other channels find no entry, and the message is left out.
  return { 1: text('chat_world'), 2: text('chat_privatechat') }[channel];
}
