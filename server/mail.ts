import { global } from '#data/addresses/global';
import { MailValue } from '#data/messages/mail';
import { now, onClocks } from './core/clock';
import { type Player, record } from './core/state';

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
}

const LIFE = 7 * 24 * 3600;
/** As long as that, letters wait for who is away. */
const WAITING = 60 * 24 * 3600;

const kept = record('mails', () => ({ nextPid: 1, mails: [] as Mail[] }));

/** The player's mail; letters go after seven days. */
export function mailsOf(player: Player): Mail[] {
  const box = kept(player);
  box.mails = box.mails.filter(({ time, isNew }) => time + (isNew ? WAITING : LIFE) > now());
  return box.mails;
}

/** Whoever comes back has seven days for what came meanwhile. */
export function deliverMails(player: Player): void {
  for (const mail of mailsOf(player)) if (mail.isNew) Object.assign(mail, { isNew: false, time: now() });
}

export const isWaiting = ({ type, isClaimed }: Mail): boolean => type === MailType.rewards && !isClaimed;

export const mailValue = ({ pid, type, title, text, info, time, isClaimed }: Mail): MailValue =>
  new MailValue({
    pid,
    type,
    title,
    text,
    info,
    time: onClocks(time),
    id: templates[type],
    state: type === MailType.rewards ? 1 + Number(isClaimed) : 0,
  });

/** Puts a letter into the player's mailbox and tells of it. `info` is what its type says. */
export function sendMail(player: Player, title: string, text: string, info = '', type?: 0 | 1 | 2): void {
  const box = kept(player);
  const kind = type ?? (info ? MailType.rewards : MailType.text);
  const mail = {
    pid: box.nextPid++,
    type: kind,
    title,
    text,
    info,
    time: now(),
    isClaimed: false,
    isNew: !player.session,
  };
  box.mails.unshift(mail);
  player.push(global.pushMail, { values: [mailValue(mail)] });
}

export function deleteMails(player: Player, isGone: (mail: Mail) => boolean): void {
  const box = kept(player);
  box.mails = box.mails.filter((mail) => !isGone(mail));
}
