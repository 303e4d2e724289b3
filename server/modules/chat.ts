import { chat } from '#data/addresses/chat';
import { global } from '#data/addresses/global';
import type { Values } from '#data/codec';
import { chatRecord, content, type PushMessageValue } from '#data/messages/chat';
import type { RoleValue } from '#data/messages/common';
import { serverOf } from '../characters';
import { now } from '../clock';
import { applyAsFriend, contactsOf } from '../friends';
import { handle, refuse } from '../handlers';
import { profileOf } from '../profile';
import { entering, leaving } from '../Session';
import { type Player, record, type World } from '../state';
import { roleOf, strangers, strangerWith } from '../strangers';

const Channel = { shownWorld: 1, private: 2, world: 3, guild: 5 } as const;
const PLAIN = 1;
const LONGEST = 100;
const KEPT = 60;

interface ChatLine {
  /** The sender. */
  id: number;
  text: string;
  sendTime: number;
}

const sayings = [
  '有人一起打副本吗？',
  '终于抽到心仪的武将了！',
  '新人求好友，每天互赠礼物。',
  '这一关的守将好难对付……',
  '记得领每日任务的奖励。',
];

/** What was said in the world's channel and in those of the guilds, the newest last. Nobody finds an empty world. */
const chatsOf = record('chats', (_world: World) => ({
  world: sayings
    .slice(0, 3)
    .map((text, index): ChatLine => ({ id: strangers[index * 5]!.id, text, sendTime: now() - 300 + index })),
  guilds: {} as Record<number, ChatLine[]>,
}));

/** Private lines that have found nobody, until their player comes. */
const waitingFor = record('privateLines', () => ({ lines: [] as ChatLine[] }));

/** What each player has missed: whatever is said later comes by itself. */
const missed = new WeakMap<Player, { world: ChatLine[]; guilds: Record<number, ChatLine[]> }>();

entering.push((player) => {
  const { world, guilds } = chatsOf(player.world);
  const guild = profileOf(player).family_id;
  missed.set(player, { world: [...world], guilds: { [guild]: [...(guilds[guild] ?? [])] } });
  const waiting = waitingFor(player);
  for (const { id, text } of waiting.lines) tell(player, id, text, player.id);
  waiting.lines = [];
});

/** Somebody as this player meets them; made-up players live on everybody's own server. */
function cardFor(player: Player, id: number): RoleValue | undefined {
  const role = roleOf(player.world, id);
  if (role && strangerWith(id)) role.serverId = serverOf(player);
  return role;
}

const told = (player: Player, lines: ChatLine[] = []): { record: chatRecord[] } => ({
  record: lines
    .filter(({ id }) => !contactsOf(player).blacklist.includes(id))
    .map(
      ({ id, text, sendTime }) =>
        new chatRecord({ role: cardFor(player, id), cont: new content({ text, sendTime }) }),
    ),
});
handle(global.getChatRecord, (_request, player) => told(player, missed.get(player)?.world));
handle(global.getChatRecordFamily, (_request, player) =>
  told(player, missed.get(player)?.guilds[profileOf(player).family_id]),
);

handle(chat.getChat, ({ message = '', channel, targetPlayerId }, player) => {
  const text = message.trim();
  if (!text || text.length > LONGEST) refuse('请求无法读取');
  if (channel === Channel.private) writeTo(player, targetPlayerId, text);
  else if (channel === Channel.world) writeToWorld(player.world, player.id, text);
  else if (channel === Channel.guild) writeToGuild(player, text);
  else refuse('请求无法读取');
});

/** Shows a player what somebody has written. */
function tell(player: Player, sender: number, message: string, target?: number, channel?: number): void {
  const line: Values<PushMessageValue> = {
    ...{ message, sign: '', type: PLAIN, ownPlayer: cardFor(player, sender) },
    channel: channel ?? (target === undefined ? Channel.shownWorld : Channel.private),
    ...(target !== undefined && { targetPlayer: cardFor(player, target) }),
  };
  player.pushAfterReply(global.pushMessage, line);
}

function keep(lines: ChatLine[], id: number, text: string): void {
  lines.push({ id, text, sendTime: now() });
  lines.splice(0, lines.length - KEPT);
}

const hears = (player: Player, sender: number): boolean =>
  player.session !== undefined && !contactsOf(player).blacklist.includes(sender);

function writeToWorld(world: World, sender: number, text: string): void {
  keep(chatsOf(world).world, sender, text);
  for (const player of world.players.values()) if (hears(player, sender)) tell(player, sender, text);
}

function writeToGuild(player: Player, text: string): void {
  const guild = profileOf(player).family_id;
  if (guild <= 0) refuse('该军团不存在');
  keep((chatsOf(player.world).guilds[guild] ??= []), player.id, text);
  for (const member of player.world.players.values())
    if (profileOf(member).family_id === guild && hears(member, player.id))
      tell(member, player.id, text, undefined, Channel.guild);
}

function writeTo(player: Player, id: number, text: string): void {
  const partner = player.world.players.get(id);
  if (id === player.id || !roleOf(player.world, id)) refuse('该玩家不存在');
  if (partner && contactsOf(partner).blacklist.includes(player.id)) refuse('27_1_5');
  tell(player, player.id, text, id);
  if (partner?.session) tell(partner, player.id, text, id);
  else if (partner) keep(waitingFor(partner).lines, player.id, text);
  else if (hears(player, id)) later(player, ANSWER, () => tell(player, id, pick(answers), player.id));
}

// Made-up players, so that nobody is alone

const ANSWER = 1500;
const COMPANY = 40_000;
const answers = [
  '主公好！今日的关卡打到哪里了？',
  '哈哈，改日切磋一番！',
  '我正在攒将令，晚些再聊。',
  '多谢提醒，这就去领俸禄。',
];
const pick = <T>(all: readonly T[]): T => all[Math.floor(Math.random() * all.length)]!;

/** Does something if the player is still there then. */
function later(player: Player, ms: number, act: () => void): void {
  const { session } = player;
  setTimeout(() => session && player.session === session && act(), ms);
}

const company = new WeakMap<Player, ReturnType<typeof setInterval>>();
entering.push((player) => {
  clearInterval(company.get(player));
  company.set(player, setInterval(keepCompany, COMPANY, player));
});
leaving.push((player) => clearInterval(company.get(player)));

/** Somebody writes to the world, or wants to be a friend. */
function keepCompany(player: Player): void {
  const others = [...player.world.players.values()].filter((other) => other !== player && other.session);
  if (others.length) return;
  const { friends, applications, blacklist } = contactsOf(player);
  const known = new Set([...friends, ...applications, ...blacklist]);
  const strange = strangers.filter(({ id }) => !known.has(id));
  if (!strange.length) return;
  const { id } = pick(strange);
  if (!applications.length && Math.random() < 0.3) applyAsFriend(player, id);
  else writeToWorld(player.world, id, pick(sayings));
  player.world.save();
}
