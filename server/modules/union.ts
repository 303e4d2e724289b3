/*
 * Shows guilds to players and carries them from browsing to membership. The listings all pass
 * through rowsFor, which marks for the asking player whether a tap applies or withdraws. Founding
 * and applying both start with needFreedom, while withdrawing needs no such check. An application
 * either joins at once or, where the guild decides by consent, waits among its applicants until
 * admit runs ANSWER seconds later.
 */
import { global } from '#data/addresses/global';
import { union } from '#data/addresses/union';
import { isGuildName, JoinBy } from '#data/guild';
import { FamilyApplyValue, FamilyValue } from '#data/messages/modules/union';
import { priceAt } from '../amounts';
import { handle, refuse } from '../core/handlers';
import { afterwards } from '../core/later';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { requireOpen } from '../gates';
import { guildCard } from '../guild/cards';
import {
  apply,
  found,
  type Guild,
  guildOf,
  guildsIn,
  guildWith,
  isCondition,
  isFit,
  join,
  pauseOf,
  roomOf,
  showOthers,
  withdraw,
} from '../guild/guilds';
import { admit, liveOn } from '../guild/life';
import { take } from '../rewards';

/** What a tap on a guild's row does next, and how `familyApply` names it. */
const Application = { apply: 1, withdraw: 2 } as const;

/** Seconds that a made-up president needs. */
const ANSWER = 1.5;
/** What opens guilds, by its row in JsonOpenConditions. */
const GUILDS = 73;
const FOUNDING = priceAt(7018);

/**
 * The state depends on who asks: the same guild reads as withdraw for its applicants and as apply
 * for everybody else.
 */
const rowsFor = (player: Player, guilds: readonly Guild[]): FamilyApplyValue[] =>
  guilds.map(
    (guild) =>
      new FamilyApplyValue({
        state: guild.applicants.includes(player.id) ? Application.withdraw : Application.apply,
        family: new FamilyValue(guildCard(player.world, guild)),
      }),
  );

/** Only who has no guild, and has not just left one. */
function needFreedom(player: Player): void {
  requireOpen(player, GUILDS);
  if (guildOf(player.world, player.id)) refuse('您已经加入了军团');
  if (pauseOf(player) > 0) refuse('刚退出军团，请稍后再试');
}

handle(union.unionInfoReq, (_request, player) => {
  liveOn(player.world);
  return { time: pauseOf(player), values: rowsFor(player, guildsIn(player.world)) };
});

handle(union.unionCreateReq, ({ name = '', desc = '', applyType, applyNum }, player) => {
  needFreedom(player);
  if (!isGuildName(name) || desc.length < 2 || desc.length > 50) refuse('请求无法读取');
  // The condition is stored with the guild and later decides who fits, so it is checked before
  // anything is paid.
  if (!isCondition({ applyType, applyNum })) refuse('请求无法读取');
  if (guildsIn(player.world).some((guild) => guild.name === name)) refuse('该名字已被使用');
  // Refusing ends the request, so the price is taken only once every check above has passed.
  take(player, FOUNDING);
  found(player, { name, desc, applyType, applyNum });
});

const MOST_FOUND = 20;

handle(union.unionSearcInfohReq, ({ name = '' }, player) => {
  const wanted = name.trim();
  // A name of nothing but spaces is trimmed away and finds nothing; without the first test it
  // would match every guild.
  const found = guildsIn(player.world).filter((guild) => wanted && guild.name.includes(wanted));
  return { values: rowsFor(player, found.slice(0, MOST_FOUND)) };
});

/** Those that the player can join, the strongest first. */
handle(union.unionRecommandInfohReq, (_request, player) => {
  const open = guildsIn(player.world).filter(
    (guild) => guild.members.length < roomOf(guild) && isFit(profileOf(player), guild),
  );
  // Sorted before it is cut to MOST_FOUND, or strong guilds late in the list would be lost.
  const best = open.toSorted((one, other) => other.level - one.level);
  return { values: rowsFor(player, best.slice(0, MOST_FOUND)) };
});

handle(global.familyApply, ({ pid, type }, player) => {
  const { id, world } = player;
  const guild = guildWith(world, pid) ?? refuse('该军团不存在');
  // Every type but apply withdraws, and does so ahead of the checks below, so a full guild or a
  // raised condition keeps nobody from withdrawing.
  if (type !== Application.apply) return withdraw(world, id, [guild]);
  needFreedom(player);
  if (guild.members.length >= roomOf(guild)) refuse('该军团人数已满');
  if (!isFit(profileOf(player), guild)) refuse('union_tjbz');
  const isAsked = guild.applyType === JoinBy.consent;
  if (isAsked) {
    apply(world, guild, id);
    // The reply goes out before this runs, so the client first shows the application as sent.
    afterwards(world, ANSWER, () => admit(world, guild));
  } else join(world, guild, id);
  showOthers(player, guild);
  return { msg: isAsked ? '申请已发送，请等待军团答复' : '' };
});
