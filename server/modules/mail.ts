import { amount, inGold, inSilver, list } from '#content/items';
import { mail } from '#data/addresses/mail';
import { MailValue } from '#data/messages/modules/mail';
import { Slot } from '#data/Slot';
import { handle, refuse } from '../core/handlers';
import { light, updateRedDots } from '../core/redDots';
import { answered, entering } from '../core/Session';
import { record } from '../core/state';
import {
  deleteMails,
  deliverMails,
  emptyOldMails,
  hasNews,
  isWaiting,
  mailsOf,
  mailValue,
  markRead,
  sendMail,
} from '../mail';
import { give } from '../rewards';

const greeted = record('greeting', () => ({ isDone: false }));

/** The first letters, so that nobody finds an empty box. */
entering.push((player) => {
  const greeting = greeted(player);
  if (greeting.isDone) return;
  greeting.isDone = true;
  sendMail(
    player,
    '欢迎来到霜岚纪元',
    '主公，乱世已至！任务、活动与竞赛的奖励都会送到这里，信件保留七天，到期时其中的物品自动归你。',
  );
  sendMail(
    player,
    '启程之礼',
    '些许薄礼，助主公招兵买马。',
    list(inGold(100), inSilver(10_000), amount('item', 12082)),
  );
});

entering.push(deliverMails);
// By then also who has just come in can be told what there is more of. Full bags take it, too.
answered.push((player) => {
  const rewards = emptyOldMails(player);
  if (!rewards) return;
  give(player, rewards);
  updateRedDots(player);
});

light(Slot.mail, hasNews);

handle(mail.mail, (_request, player) => {
  markRead(player);
  return { values: mailsOf(player).map((one) => new MailValue(mailValue(one))) };
});

handle(mail.mailreward, ({ pid }, player) => {
  const claimed = mailsOf(player).find((one) => one.pid === pid && isWaiting(one));
  if (!claimed) return refuse('没有可领取的奖励');
  // First, since a contest that ends just now would put its rewards into a letter that still waits.
  claimed.isClaimed = true;
  return { values: give(player, claimed.info) };
});
handle(mail.mailallreward, (_request, player) => {
  const waiting = mailsOf(player).filter(isWaiting);
  if (!waiting.length) refuse('没有可领取的奖励');
  return {
    values: waiting.flatMap((one) => {
      one.isClaimed = true;
      return give(player, one.info);
    }),
  };
});

handle(mail.maildelete, ({ pid }, player) =>
  deleteMails(player, (one) => one.pid === pid && !isWaiting(one)),
);
handle(mail.mailalldelete, (_request, player) => {
  if (mailsOf(player).some(isWaiting)) refuse('mail_haveuncollected');
  deleteMails(player, () => true);
});
