/*
 * Collects a player's waiting rewards through a list of steps that each take the bot and send
 * requests through it. Some steps ask with fixed arguments; others first ask for a list, keep the
 * rows whose state marks them as ready, and send one request per row. The steps share no state of
 * their own: what they know comes from the bot or from a fresh answer. A visit in days.ts walks
 * the list in order after its floor fights and skips a step when bot.cares() is false, so no step
 * may rely on an earlier one having run.
 */
import starRows from '#content/tables/JsonHangupStar';
import { checkIn } from '#data/addresses/checkIn';
import { global } from '#data/addresses/global';
import { handbook } from '#data/addresses/handbook';
import { hangupThree } from '#data/addresses/hangupThree';
import { mail } from '#data/addresses/mail';
import { mission } from '#data/addresses/mission';
import { pass } from '#data/addresses/pass';
import { puList } from '#data/addresses/puList';
import { sevenDayCarnival } from '#data/addresses/sevenDayCarnival';
import { FLOOR_BASE } from '#data/floors';
import { ResourceType } from '#data/ResourceType';
import { floorOf, floorsWon } from '#server/floors';
import type { Bot } from './Bot';

interface Row {
  state: number;
}
const CLAIMABLE = 1;
/**
 * The default turns a missing answer into no rows, so callers can pass the result of an optional
 * chain directly. The type parameter keeps each row's own fields, such as id, day or level, for
 * destructuring.
 */
const claimable = <One extends Row>(rows: readonly One[] = []): One[] =>
  rows.filter(({ state }) => state === CLAIMABLE);

/** Everything that waits for a tap. */
export const claims: ((bot: Bot) => void)[] = [
  (bot) => bot.ask(hangupThree.getHangupReward, { getType: 1 }),
  (bot) => bot.ask(hangupThree.levelPresent),
  readMails,
  (bot) => {
    for (const { id } of claimable(bot.ask(checkIn.checkIn)?.values))
      bot.ask(checkIn.signNorma, { day: id, isPatch: 0 });
  },
  (bot) => {
    for (const { day } of claimable(bot.ask(puList.accSignInfo)?.values))
      bot.ask(puList.accSignGet, { day, isPro: 0 });
  },
  (bot) => bot.ask(global.OnlineRewardsReceive),
  (bot) => {
    // These rows carry giftStatus instead of state, so claimable can't filter them.
    for (const { redgiftPid, giftStatus } of bot.ask(global.redBag)?.redValues ?? [])
      if (giftStatus === CLAIMABLE) bot.ask(global.redBagReceive, { redgiftPid });
  },
  (bot) => bot.ask(global.getBuyShopSilver, { id: 1 }),
  (bot) => {
    for (const { id } of claimable(bot.ask(global.guideInfo)?.values))
      bot.ask(global.guideReward, { step: id });
  },
  (bot) =>
    bot.ask(hangupThree.getHangupFloorMopup, { floor: FLOOR_BASE + Math.max(1, floorsWon(bot.player)) }),
  claimStars,
  (bot) => bot.ask(global.achievementGet, { id: 0 }),
  (bot) => [30, 50, 70, 100].forEach((id) => bot.ask(mission.taskNormalGet, { id })),
  (bot) => bot.ask(mission.taskActiveGet, { id: 0 }),
  (bot) => bot.ask(pass.battlePassGetReq, { id: 0 }),
  visitCarnival,
  (bot) => {
    for (const { level } of claimable(bot.ask(puList.accLevelGift)?.values))
      bot.ask(puList.accLevelGiftReceive, { level });
  },
  (bot) => {
    for (const { id } of claimable(bot.ask(puList.accMultipleHero)?.values))
      bot.ask(puList.accRecomTeamGet, { id });
  },
  (bot) => {
    bot.repeat(puList.TurntableAccBuyReq, { type: 1, num: 1 });
    // Asked after the repeated type 1 requests, so the list already shows what they have changed.
    for (const { pro } of claimable(bot.ask(puList.TurntableAccReq)?.proValues))
      bot.ask(puList.TurntableAccBuyReq, { type: 2, num: pro });
  },
  (bot) => bot.repeat(puList.accCornucopiaBuy),
  (bot) =>
    [ResourceType.HeroBid, ResourceType.EquipBid].forEach((bid) =>
      bot.repeat(handbook.getHandbookReward, { bid }),
    ),
];

/** Letters tell what has sent them. */
function readMails(bot: Bot): void {
  for (const { pid, title } of bot.ask(mail.mail)?.values ?? [])
    bot.noting(`mail: ${title}`, () => bot.ask(mail.mailreward, { pid }));
}

function claimStars(bot: Bot): void {
  for (;;) {
    const info = bot.ask(hangupThree.getHangupFloorInfo, { floor: floorOf(bot.player), difficulty: 1 });
    // A starCollect of zero or none asks for 20 stars; otherwise the row under that number names
    // the next threshold. Since info is fetched anew each round, a granted reward moves the
    // threshold on, and the first refusal ends the loop.
    const next = info?.starCollect ? starRows[info.starCollect]!.next_star : 20;
    if (!bot.ask(hangupThree.getHangupFloorStar, { star: next, isUp: 0 })) return;
  }
}

const Gift = { login: 1, achievement: 3 };

function visitCarnival(bot: Bot): void {
  for (let day = 1; day <= 7; day += 1) {
    const { loginValue, achi1Values } = bot.ask(sevenDayCarnival.accSevenCarnival, { day }) ?? {};
    const claim = (type: number, id: number) =>
      bot.ask(sevenDayCarnival.accSevenCarnivalGet, { type, id, day });
    // The login gift is a single row, not a list, so it is wrapped for claimable; when it is
    // missing, undefined passes through and yields nothing.
    for (const { id } of claimable(loginValue && [loginValue])) claim(Gift.login, id);
    for (const { id } of claimable(achi1Values)) claim(Gift.achievement, id);
  }
}
