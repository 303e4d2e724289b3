import { global } from '#data/addresses/global';
import { chatRecord, content } from '#data/messages/chat';
import { HeroCheckInfo, HeroValue } from '#data/messages/player';
import { Slot } from '#data/Slot';
import { heroCardsOf } from '../cards';
import { fights } from '../fights';
import { handle, refuse } from '../handlers';
import { statsOf } from '../heroes';
import { light } from '../redDots';
import { type Player, record, type World } from '../state';
import { lineUpOf, roleOf, strangerWith } from '../strangers';

interface ChatLine {
  /** The sender. */
  id: number;
  text: string;
  sendTime: number;
}

/** What was said in the world's channel and in those of the guilds, the newest last. */
const chatsOf = record('chats', (_world: World) => ({
  world: [] as ChatLine[],
  guilds: {} as Record<number, ChatLine[]>,
}));

/** Other players by their numbers. */
const contactsOf = record('contacts', () => ({
  friends: [] as number[],
  /** Who wants to be a friend. */
  applications: [] as number[],
  blacklist: [] as number[],
}));

light(Slot.friendApplications, (player) => contactsOf(player).applications.length > 0);

const add = (list: number[], id: number): unknown => list.includes(id) || list.push(id);
const drop = (list: number[], id: number): unknown => list.includes(id) && list.splice(list.indexOf(id), 1);

handle(global.checkInfo, ({ characterId }, { world }) => ({
  role: roleOf(world, characterId) ?? refuse('该玩家不存在'),
  floor: 0,
  arena: 0,
  heros: heroCardsOf(world, characterId),
}));

handle(global.checkPlayerSimple, ({ characterId }, { world }) => ({
  role: roleOf(world, characterId) ?? refuse('该玩家不存在'),
  heros: lineUpOf(world, characterId).map(
    (hero) => new HeroCheckInfo({ heroValue: new HeroValue({ ...hero, ...statsOf(hero) }) }),
  ),
}));

const COMPARISON = 17;

handle(global.playerBattle, ({ characterId, cpid = '' }, player) => {
  const { nickname = '' } = roleOf(player.world, characterId) ?? refuse('该玩家不存在');
  const enemy = { nickname, heroes: lineUpOf(player.world, characterId) };
  fights.start(player, { battleType: COMPARISON, chosen: cpid, enemy, decided: () => '' });
});

const told = (world: World, lines: ChatLine[] = []): { record: chatRecord[] } => ({
  record: lines.map(
    ({ id, text, sendTime }) =>
      new chatRecord({ role: roleOf(world, id), cont: new content({ text, sendTime }) }),
  ),
});
handle(global.getChatRecord, (_request, { world }) => told(world, chatsOf(world).world));
handle(global.getChatRecordFamily, ({ familyId }, { world }) => told(world, chatsOf(world).guilds[familyId]));

handle(global.getFriendAdd, ({ characterId }, player) => {
  if (characterId === player.id) refuse('friend_own');
  if (contactsOf(player).friends.includes(characterId)) refuse('friend_already');
  const asked = player.world.players.get(characterId);
  if (asked && contactsOf(asked).blacklist.includes(player.id)) refuse('对方不接受您的好友申请');
  if (asked) add(contactsOf(asked).applications, player.id);
  else acceptFriend(player, characterId);
});

/** Invented players are friendly. */
function acceptFriend(player: Player, id: number): void {
  const stranger = strangerWith(id) ?? refuse('该玩家不存在');
  add(contactsOf(player).friends, id);
  player.pushAfterReply(global.pushFriendApply, {
    characterId: id,
    playerId: player.id,
    name: stranger.nickname,
    type: 1,
  });
}

handle(global.addPlayerBlack, ({ characterId }, player) => {
  const { friends, applications, blacklist } = contactsOf(player);
  if (!roleOf(player.world, characterId) || characterId === player.id) refuse('该玩家不存在');
  drop(friends, characterId);
  drop(applications, characterId);
  add(blacklist, characterId);
});

// Nobody has founded a guild yet.
handle(global.familyApply, () => refuse('该军团不存在'));

// There is one text for all, so nobody asks twice.
handle(global.marquee, () => ({ content: '欢迎来到霜岚纪元！' }));
