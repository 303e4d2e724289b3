import { list } from '#content/items';
import { global } from '#data/addresses/global';
import { MailValue } from '#data/messages/mail';
import { amountsOf, textOf } from './amounts';
import { now, onClocks, REMEMBERED } from './core/clock';
import { type Player, record } from './core/state';
import { merged } from './rewards';

/** As letters come: told, with things in them, or with the key of a fight to look at. */
export const MailType = { text: 0, rewards: 1, report: 2 } as const;
const templates = { [MailType.text]: 1, [MailType.rewards]: 2, [MailType.report]: 3 };

interface Mail {
  pid: number;
  type: 0 | 1 | 2;
  title: string;
  text: string;
  /** "kind,id,count|…", or the key of a fight. */
  info: string;
  time: number;
  isClaimed: boolean;
  /** It came while the player was away. */
  isNew?: boolean;
  /** So many that said the same have become this one. */
  count?: number;
  /** The player had not taken out what was in it when its time was over, and got it then. */
  isHandedOver?: boolean;
  /** The player has not opened the mail since then. */
  isUnread?: boolean;
}

const DAY = 24 * 3600;
const LIFE = 7 * DAY;
/** As long as that, letters wait for who is away. */
const WAITING = REMEMBERED * DAY;

const kept = record('mails', () => ({ nextPid: 1, mails: [] as Mail[] }));

const isOver = ({ time, isNew }: Mail): boolean => time + (isNew ? WAITING : LIFE) <= now();

/** The player's mail; letters go after seven days, but never with something in them. */
export function mailsOf(player: Player): Mail[] {
  const box = kept(player);
  box.mails = box.mails.filter((mail) => isWaiting(mail) || !isOver(mail));
  return box.mails;
}

/** Takes all out of the letters whose time is over. They stay a while longer, and tell what came of it. */
export function emptyOldMails(player: Player): string {
  const old = mailsOf(player).filter((mail) => isWaiting(mail) && isOver(mail));
  for (const mail of old)
    Object.assign(mail, { isClaimed: true, isHandedOver: true, isUnread: true, time: now() });
  if (old.length) tell(player, old[0]!);
  return list(...old.map(({ info }) => info));
}

/** Whoever comes back has seven days for what came meanwhile. */
export function deliverMails(player: Player): void {
  for (const mail of mailsOf(player)) if (mail.isNew) Object.assign(mail, { isNew: false, time: now() });
}

export const isWaiting = ({ type, isClaimed }: Mail): boolean => type === MailType.rewards && !isClaimed;

/** Whether there is something to take out, or to read of what came by itself. */
export const hasNews = (player: Player): boolean =>
  mailsOf(player).some((mail) => isWaiting(mail) || mail.isUnread);

export function markRead(player: Player): void {
  for (const mail of mailsOf(player)) if (mail.isUnread) mail.isUnread = false;
}

const wordsOf = ({ text, count = 1, isHandedOver }: Mail): string => {
  const merging = count > 1 ? `（共${count}封，奖励已合计）` : '';
  return text + merging + (isHandedOver ? '（已到期，物品自动领取）' : '');
};

export const mailValue = (mail: Mail): MailValue => {
  const { pid, type, title, info, time, isClaimed } = mail;
  return new MailValue({
    pid,
    type,
    title,
    text: wordsOf(mail),
    info,
    time: onClocks(time),
    id: templates[type],
    state: type === MailType.rewards ? 1 + Number(isClaimed) : 0,
  });
};

const tell = (player: Player, mail: Mail): void =>
  player.push(global.pushMail, { values: [mailValue(mail)] });

/**
 * Puts a letter into the player's mailbox and tells of it. `info` is what its type says. What says the same as one that still
 * waits comes into that one, so that nobody who was away finds a letter for every day.
 */
export function sendMail(player: Player, title: string, text: string, info = '', type?: 0 | 1 | 2): void {
  const box = kept(player);
  const kind = type ?? (info ? MailType.rewards : MailType.text);
  const isNew = !player.session;
  // Once nobody is waited for any more, one takes in the other whatever it says, or that player's mail would grow for good.
  const isForgotten = ({ time }: Mail): boolean => time + WAITING <= now();
  const equal = mailsOf(player).find(
    (one) => isWaiting(one) && one.title === title && (one.text === text || isForgotten(one)),
  );
  if (equal && kind === MailType.rewards) {
    const isTold = equal.time === now();
    const all = textOf(merged(amountsOf(list(equal.info, info))));
    Object.assign(equal, { text, info: all, count: (equal.count ?? 1) + 1, time: now(), isNew });
    if (!isTold) tell(player, equal);
    return;
  }
  const mail = {
    pid: box.nextPid++,
    type: kind,
    title,
    text,
    info,
    time: now(),
    isClaimed: false,
    isNew,
  };
  box.mails.unshift(mail);
  tell(player, mail);
}

export function deleteMails(player: Player, isGone: (mail: Mail) => boolean): void {
  const box = kept(player);
  box.mails = box.mails.filter((mail) => !isGone(mail));
}
