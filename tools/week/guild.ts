/*
 * Takes the bot through one guild visit: it joins if needed, then donates, fights, shares red
 * gifts, raises the arrays and shops. Everything after joining depends on the profile's family_id,
 * which is read only once join has returned. Shopping comes last, so that what the earlier steps
 * earn can be spent in the same visit.
 */
import goods from '#content/tables/JsonFamilyShop';
import { global } from '#data/addresses/global';
import { union } from '#data/addresses/union';
import { unionJoin } from '#data/addresses/unionJoin';
import type { Bot } from './Bot';

const PLAIN = 1;
const DONATIONS = 3;

/** Joins a guild, helps it, and spends there what that has earned. */
export function helpGuild(bot: Bot): void {
  if (!bot.ask(unionJoin.unionJoinMaionInfoReq)) join(bot);
  if (!bot.profile.family_id) return;
  bot.repeat(unionJoin.familyConstructBuyReq, { gearId: PLAIN }, DONATIONS);
  for (const gearId of [1, 2, 3]) bot.ask(unionJoin.familyConstructRewReq, { gearId });
  const floor = bot.ask(unionJoin.familyCopyInfoReq, { foolt: 0, type: 0 })?.topFloor ?? 0;
  for (let fights = 0; fights < 3; fights += 1) bot.fight(unionJoin.familyCopyFightReq, { floor });
  for (const { bossPid } of bot.ask(unionJoin.familySecretInfoReq)?.familySecret ?? [])
    bot.fight(unionJoin.familySecretfightReq, { bossPid });
  for (const { redPid } of bot.ask(unionJoin.unionRobRedGiftInfoReq)?.values ?? [])
    bot.ask(unionJoin.unionRobRedGiftReq, { redPid });
  for (const arrayType of [1, 2, 3, 4]) bot.ask(unionJoin.familyArrayUpReq, { arrayType });
  // Goods at the end of the table are asked for first and so have first call on the earnings.
  for (const { id: commodityId } of Object.values(goods).toReversed())
    bot.repeat(unionJoin.familyShopBuyReq, { commodityId }, 5);
}

function join(bot: Bot): void {
  for (const { family } of bot.ask(union.unionRecommandInfohReq)?.values ?? []) {
    // A refused application moves on to the next recommended guild; the first accepted one ends
    // the search.
    if (!bot.ask(global.familyApply, { pid: family!.id, type: 1 })) continue;
    // Presidents take a moment to agree.
    bot.wait(2);
    return;
  }
}
