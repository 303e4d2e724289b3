import { now } from './clock';
import { type Player, record } from './state';

export interface Mail {
  pid: number;
  title: string;
  text: string;
  /** "kind,id,count|…"; empty when there is nothing in it. */
  rewards: string;
  time: number;
  isRead: boolean;
  isClaimed: boolean;
}

/** The player's mail, the newest first. */
export const mailsOf = record('mails', () => ({ nextPid: 1, mails: [] as Mail[] }));

/** Puts a letter into the player's mailbox, with things in it or without. */
export function sendMail(player: Player, title: string, text: string, rewards = ''): Mail {
  const box = mailsOf(player);
  const mail = { pid: box.nextPid++, title, text, rewards, time: now(), isRead: false, isClaimed: false };
  box.mails.unshift(mail);
  return mail;
}
