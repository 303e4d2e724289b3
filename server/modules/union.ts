import prices from '#content/tables/JsonConsumeItem';
import { global } from '#data/addresses/global';
import { union } from '#data/addresses/union';
import { FamilyApplyValue, FamilyValue } from '#data/messages/modules/union';
import { guildCard } from '../guildCards';
import {
  apply,
  found,
  type Guild,
  guildOf,
  guildsIn,
  guildWith,
  join,
  pauseOf,
  roomOf,
  withdraw,
} from '../guilds';
import { liveOn } from '../guildLife';
import { handle, refuse } from '../handlers';
import { profileOf } from '../profile';
import { take } from '../rewards';
import type { Player } from '../state';

/** What a tap on a guild's row does next, and how `familyApply` names it. */
const Application = { apply: 1, withdraw: 2 } as const;

/** Made-up officers need a moment. */
const ANSWER = 1500;
const FOUNDING = prices[7018]!.info;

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
  if (guildOf(player.world, player.id)) refuse('您已经加入了军团');
  if (pauseOf(player) > 0) refuse('刚退出军团，请稍后再试');
}

handle(union.unionInfoReq, (_request, player) => {
  liveOn(player.world);
  return { time: pauseOf(player), values: rowsFor(player, guildsIn(player.world)) };
});

handle(union.unionCreateReq, ({ name = '', desc = '', applyType, applyNum }, player) => {
  needFreedom(player);
  if (name.length < 2 || name.length > 7 || desc.length < 2 || desc.length > 50) refuse('请求无法读取');
  if (![0, 1].includes(applyType) || applyNum < 1 || applyNum > 100) refuse('请求无法读取');
  if (guildsIn(player.world).some((guild) => guild.name === name)) refuse('该名字已被使用');
  take(player, FOUNDING);
  found(player, { name, desc, applyType, applyNum });
});

handle(global.familyApply, ({ pid, type }, player) => {
  const { id, world } = player;
  const guild = guildWith(world, pid) ?? refuse('该军团不存在');
  if (type !== Application.apply) return withdraw(world, id, [guild]);
  needFreedom(player);
  if (guild.members.length >= roomOf(guild)) refuse('该军团人数已满');
  if (profileOf(player).level < guild.applyNum) refuse('等级不足');
  if (guild.applyType === 0) return join(world, guild, id);
  apply(world, guild, id);
  if (guild.members.some((member) => world.players.has(member.id))) return;
  setTimeout(() => {
    if (!guild.applicants.includes(id) || guild.members.length >= roomOf(guild)) return;
    join(world, guild, id);
    world.save();
  }, ANSWER);
});
