/*
 * Takes a connection from login to a character in the world. Logging in to a server checks the
 * account's key and remembers the connection as a visitor; creating a character and entering the
 * game look that visitor up, so they are refused before a login. A character is a player of the
 * world plus an entry in a list that ties its id to an account and a server, and both are written
 * together. The chat login comes on another connection and is checked against the visitor of the
 * game connection.
 */
import { createCharacter } from '#data/addresses/createCharacter';
import { login } from '#data/addresses/login';
import { LoginValue } from '#data/messages/modules/login';
import { signatureOf } from '#data/signature';
import { handleEntry, refuse } from '../core/handlers';
import { playerValueOf, profileOf } from '../core/profile';
import type { Connection, Player, World } from '../core/state';
import { charactersOf } from '../players/characters';
import { startGrownPlayer } from '../players/grownPlayer';
import { startNewPlayer } from '../players/newPlayer';
import { officeIn } from '../players/ranks';
import { nameProblem } from '../players/strangers';
import { settleSeasons } from '../seasons';
import { serverNames } from '../servers';
import { type Account, findAccount, hasKey } from './userCentreAccounts';

/** The tutorial begins with the gift for new characters. */
const FIRST_STEP = 10401;

/** Who speaks on a connection: the account, the key that its login was given, and the server it has chosen. */
interface Visitor {
  account: Account;
  key: string;
  serverId: number;
}

/**
 * Weak keys let an entry go with its connection, so nothing has to clear it. Another login on the
 * same connection replaces the entry.
 */
const visitors = new WeakMap<Connection, Visitor>();

/** Characters that the ready accounts find on every server. */
const readyCharacters = new Map<string, (player: Player) => void>([
  ['young001', (player) => startNewPlayer(player, { nickname: `小将${player.id}`, sex: 1, role: 1 })],
  ['grown001', startGrownPlayer],
]);

handleEntry(login.loginToServer, ({ accountValue }, session) => {
  const { userid = '', privateKey: key = '', token, serverid: serverId = 0 } = accountValue ?? {};
  const account = findAccount(session.world, { userid });
  // Here the token signs the key alone. Later requests sign the userid and the key, and the chat
  // puts the character's id between them.
  if (!account || !hasKey(account, key) || token !== signatureOf(key))
    return refuse('登录已过期，请重新登录');
  // Each one brings another character.
  if (!serverNames[serverId - 1]) return refuse('该服务器不存在');
  const visitor = { account, key, serverId };
  visitors.set(session, visitor);
  session.account = userid;
  // A ready account gets its character at the first login to a server; from then on characterOf
  // finds it.
  const character = characterOf(session.world, visitor) ?? readyCharacter(session.world, visitor);
  return {
    loginValue: new LoginValue({
      status: character ? 2 : 1,
      serverId,
      userid,
      characterId: character?.id ?? 0,
      isGuest: Number(account.isGuest),
    }),
  };
});

handleEntry(createCharacter.createCharacter, ({ nickname = '', sex, role, loginToken }, session) => {
  const visitor = visitorOf(session, loginToken);
  // The answer to an earlier request may have been lost.
  const existing = characterOf(session.world, visitor);
  // One account has one character on a server, so a repeated request gets the same id instead of a
  // second character.
  if (existing) return { characterId: existing.id };
  const problem = nameProblem(session.world, nickname);
  if (problem) refuse(problem);
  // The name is checked before this, so a refused one leaves no half-made character behind.
  const player = addCharacter(session.world, visitor);
  startNewPlayer(player, { nickname, sex, role });
  profileOf(player).step_point = FIRST_STEP;
  return { characterId: player.id };
});

handleEntry(login.enterGame, ({ enterValue }, session) => {
  const visitor = visitorOf(session, enterValue?.loginToken);
  const player = characterOf(session.world, visitor);
  // The id sent must be the one that belongs to the visitor's account and server.
  if (!player || player.id !== enterValue?.characterId) return refuse('角色不存在');
  session.enter(player);
  const officerLevel = officeIn(player.world, player.id);
  return { playerValue: Object.assign(playerValueOf(player), { officerLevel }) };
});

/** The chat connection proves itself by the key of the game's. */
handleEntry(login.loginToChatServer, ({ userid = '', characterId, token }, { world }) => {
  const game = world.players.get(characterId)?.session;
  const visitor = game && visitors.get(game);
  // Without a visitor the left side is undefined, which differs from any userid, even the default
  // '', so the key is not read.
  const isRight =
    visitor?.account.userid === userid && token === signatureOf(userid + characterId + visitor.key);
  if (!isRight) refuse('聊天服务器登录失败');
});

function visitorOf(session: Connection, token: string | undefined): Visitor {
  const visitor = visitors.get(session);
  if (!visitor || token !== signatureOf(visitor.account.userid + visitor.key)) return refuse('请先登录');
  return visitor;
}

function characterOf(world: World, { account: { userid }, serverId }: Visitor): Player | undefined {
  const { list } = charactersOf(world);
  const found = list.find((character) => character.userid === userid && character.serverId === serverId);
  return found && world.players.get(found.id);
}

function addCharacter(world: World, { account: { userid }, serverId }: Visitor): Player {
  // Contests that are over would count the newcomer among their players.
  settleSeasons(world);
  const player = world.addPlayer();
  // characterOf searches this list. A player without an entry here would not be found at the next
  // login.
  charactersOf(world).list.push({ id: player.id, userid, serverId });
  return player;
}

function readyCharacter(world: World, visitor: Visitor): Player | undefined {
  // Other accounts get undefined, which the login reports as status 1 with character id 0.
  const start = readyCharacters.get(visitor.account.username);
  if (!start) return undefined;
  const player = addCharacter(world, visitor);
  start(player);
  return player;
}
