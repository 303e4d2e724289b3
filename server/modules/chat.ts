import { randomUUID } from 'node:crypto';
import { chat } from '#data/addresses/chat';
import { global } from '#data/addresses/global';
import type { Values } from '#data/codec';
import { chatRecord, content, type PushMessageValue } from '#data/messages/chat';
import type { RoleValue } from '#data/messages/common';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { later } from '../core/later';
import { profileOf } from '../core/profile';
import { entering, leaving } from '../core/Session';
import { type Player, record, type World } from '../core/state';
import { guildOf, guildsIn, memberOf } from '../guild/guilds';
import { serverOf } from '../players/characters';
import { applyAsFriend, contactsOf } from '../players/friends';
import { roleOf, type Stranger, strangers, strangerWith } from '../players/strangers';

const Channel = { shownWorld: 1, private: 2, world: 3, guild: 5 } as const;
const MessageType = { plain: 1, recruiting: 4, announcement: 7 } as const;
const LONGEST = 100;
const KEPT = 60;
/** So many lines may a player write in so many seconds. */
const HASTE = { lines: 8, seconds: 10 };

interface ChatLine {
  /** The sender. */
  id: number;
  text: string;
  sendTime: number;
}

interface PrivateLine extends ChatLine {
  /** Whom it was written to. */
  target?: number;
  /** The client knows by it a line that it has heard already, just before the connection was lost. */
  sign?: string;
}

const sayings = [
  ...['有人一起打副本吗？', '终于抽到心仪的武将了！', '新人求好友，每天互赠礼物。', '这一关的守将好难对付……'],
  ...[
    '记得领每日任务的奖励。',
    '前排加个盾将，稳多了。',
    '谁家的青龙偃月刀肯卖？',
    '校场的阵法升一级，战力涨一截！',
  ],
  ...[
    '通宵练兵，明天再战虎牢关。',
    '刚才那波暴击，漂亮！',
    '谋士配治疗，越打越顺手。',
    '集市上的贼价，真黑……',
  ],
  ...[
    '蜀将克谁来着？有懂的吗？',
    '今天的签到领了没？',
    '赵云碎片还差三个，急！',
    '打不过的关，先强化装备再来。',
  ],
  ...[
    '九州侦察回来了，收获不错。',
    '军团商店里什么最值得换？',
    '元宝留着十连，别乱花。',
    '招降了一员名将，捆仙索真好用！',
  ],
  ...['早，各位主公。', '这天下，终究要一统。', '卧龙先生何时肯出山啊……', '竞技场又被人超了，不服！'],
];

/** Some of these have just said something, so that nobody finds a silent place. */
const talkOf = (speakers: readonly Stranger[]): ChatLine[] =>
  speakers.slice(0, 3).map(({ id }, index) => ({ id, text: sayings[index]!, sendTime: now() - 300 + index }));

/** What was said in the world's channel and in those of the guilds, the newest last. */
const chatsOf = record('chats', (world: World) => ({
  world: talkOf(strangers.filter((_stranger, index) => index % 5 === 0)),
  guilds: Object.fromEntries(
    guildsIn(world).map((guild) => [guild.id, talkOf(strangers.filter(({ id }) => memberOf(guild, id)))]),
  ) as Record<number, ChatLine[]>,
}));

/** Private lines that haven't arrived, the latest of them. */
const waitingFor = record('privateLines', () => ({ lines: [] as PrivateLine[] }));

/** What each player has missed: whatever is said later comes by itself. */
const missed = new WeakMap<Player, { world: ChatLine[]; guild: { id: number; lines: ChatLine[] } }>();

/** What the player's guild had said before the player came, to the game or to the guild. */
function missedInGuild(player: Player): ChatLine[] {
  const past = missed.get(player);
  const id = profileOf(player).family_id;
  if (past && past.guild.id !== id) past.guild = { id, lines: [...(chatsOf(player.world).guilds[id] ?? [])] };
  return past?.guild.lines ?? [];
}

entering.push((player) => {
  missed.set(player, { world: [...chatsOf(player.world).world], guild: { id: 0, lines: [] } });
  missedInGuild(player);
  for (const line of waitingFor(player).lines) deliver(player, line);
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
handle(global.getChatRecordFamily, (_request, player) => told(player, missedInGuild(player)));

handle(chat.getChat, ({ message = '', channel, targetPlayerId }, player) => {
  const text = message.trim();
  if (!text || text.length > LONGEST) refuse('请求无法读取');
  if (Object.hasOwn(conditions, text))
    refuse(text as keyof typeof conditions, conditions[text as keyof typeof conditions]);
  slowDown(player);
  if (channel === Channel.private) writeTo(player, targetPlayerId, text);
  else if (channel === Channel.world) writeToWorld(player.world, player.id, text);
  else if (channel === Channel.guild) {
    const guild = profileOf(player).family_id || refuse('该军团不存在');
    writeToGuild(player.world, guild, player.id, text);
  } else refuse('请求无法读取');
});

/** Everybody may write here. Who writes one of these codes learns what it would say where that is not so. */
const conditions = {
  '27_1_8': { level: 30 },
  '27_1_10': { gold: 60 },
  '27_1_11': { level: 30, exp: 3 },
  '27_1_12': { level: 30, gold: 60, exp: 3 },
} as const;

/** When each player has written last. */
const written = new WeakMap<Player, number[]>();

function slowDown(player: Player): void {
  const recent = (written.get(player) ?? []).filter((time) => time + HASTE.seconds > now());
  if (recent.length >= HASTE.lines) refuse('27_1_9', { orders: recent[0]! + HASTE.seconds - now() });
  written.set(player, [...recent, now()]);
}

/** Shows a player what somebody has written. */
function tell(
  player: Player,
  sender: number,
  message: string,
  { target, channel, sign = '' }: { target?: number; channel?: number; sign?: string } = {},
): void {
  const line: Values<PushMessageValue> = {
    message,
    sign,
    type: MessageType.plain,
    ownPlayer: cardFor(player, sender),
    channel: channel ?? (target === undefined ? Channel.shownWorld : Channel.private),
    ...(target !== undefined && { targetPlayer: cardFor(player, target) }),
  };
  player.pushAfterReply(global.pushMessage, line);
}

function keep(lines: ChatLine[], line: ChatLine): void {
  lines.push(line);
  lines.splice(0, lines.length - KEPT);
}

const hears = (player: Player, sender: number): boolean =>
  player.session !== undefined && !contactsOf(player).blacklist.includes(sender);

function writeToWorld(world: World, sender: number, text: string): void {
  keep(chatsOf(world).world, { id: sender, text, sendTime: now() });
  for (const player of world.players.values()) if (hears(player, sender)) tell(player, sender, text);
}

export function writeToGuild(world: World, guild: number, sender: number, text: string): void {
  const members = [...world.players.values()].filter((player) => profileOf(player).family_id === guild);
  for (const member of members) missedInGuild(member);
  keep((chatsOf(world).guilds[guild] ??= []), { id: sender, text, sendTime: now() });
  for (const member of members)
    if (hears(member, sender)) tell(member, sender, text, { channel: Channel.guild });
}

/** Everybody in the game reads this as the system's own words. */
export function announce(world: World, message: string): void {
  for (const player of world.players.values())
    player.pushAfterReply(global.pushMessage, { message, sign: '', type: MessageType.announcement });
}

/** A member looks for others. */
export function recruit(world: World, { id }: Pick<Stranger, 'id'>): void {
  const guild = guildOf(world, id);
  if (!guild) return;
  for (const player of world.players.values())
    if (hears(player, id))
      player.pushAfterReply(global.pushMessage, {
        message: `${guild.name}军团招人，有意者速来！`,
        sign: '',
        type: MessageType.recruiting,
        ownPlayer: cardFor(player, id),
        otherId: String(guild.id),
      });
}

/** Shows a player a private line, which waits until it has arrived. */
function deliver(player: Player, line: PrivateLine): void {
  const { id, text, target = player.id, sign } = line;
  tell(player, id, text, { target, sign });
  player.session!.whenHeard(() => {
    const { lines } = waitingFor(player);
    if (lines.includes(line)) lines.splice(lines.indexOf(line), 1);
  });
}

function writeTo(player: Player, id: number, text: string): void {
  const partner = player.world.players.get(id);
  if (id === player.id || !roleOf(player.world, id)) refuse('该玩家不存在');
  if (partner && contactsOf(partner).blacklist.includes(player.id)) refuse('27_1_5');
  const line = { id: player.id, target: id, text, sendTime: now(), sign: randomUUID() };
  for (const reader of partner ? [player, partner] : [player]) {
    // A connection can be lost before the server hears of it.
    keep(waitingFor(reader).lines, line);
    if (reader.session) deliver(reader, line);
  }
  if (!partner && hears(player, id))
    later(player, ANSWER, () => tell(player, id, pick(answers), { target: player.id }));
}

// Made-up players, so that nobody is alone

/** Seconds after which they answer, and those between two of their own words. */
const ANSWER = 1.5;
const COMPANY = 40;
const answers = [
  '主公好！今日的关卡打到哪里了？',
  '哈哈，改日切磋一番！',
  '我正在攒将令，晚些再聊。',
  '多谢提醒，这就去领俸禄。',
];
const pick = <T>(all: readonly T[]): T => all[Math.floor(Math.random() * all.length)]!;

const company = new WeakMap<Player, ReturnType<typeof setInterval>>();
entering.push((player) => {
  clearInterval(company.get(player));
  company.set(player, setInterval(keepCompany, COMPANY * 1000, player));
});
leaving.push((player) => clearInterval(company.get(player)));

/** Somebody writes, looks for members or wants to be a friend. */
function keepCompany(player: Player): void {
  const others = [...player.world.players.values()].filter((other) => other !== player && other.session);
  if (others.length) return;
  const { friends, applications, blacklist } = contactsOf(player);
  const known = new Set([...friends, ...applications, ...blacklist]);
  const strange = strangers.filter(({ id }) => !known.has(id));
  if (!strange.length) return;
  const stranger = pick(strange);
  const { id } = stranger;
  const [own, guild] = [player.id, id].map((member) => guildOf(player.world, member));
  if (!applications.length && Math.random() < 0.3) applyAsFriend(player, id);
  else if (own && own === guild) writeToGuild(player.world, own.id, id, pick(sayings));
  else if (!own && guild && Math.random() < 0.2) recruit(player.world, stranger);
  else writeToWorld(player.world, id, pick(sayings));
  player.world.save();
}
