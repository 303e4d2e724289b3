/*
 * Plays the chat through against a test server: sending, private conversations, lost connections,
 * guild talk, drawing and the notices for refused lines. All tests share the game, model and view
 * that beforeAll starts, so what one leaves behind meets the next. That is why many end by closing
 * the chat, by blacklisting a partner to drop his conversation, or by setting the guild back to 0.
 * Messages come either from the server, through other players, or straight from push.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { chat } from '#data/addresses/chat';
import { JoinBy } from '#data/guild';
import { chatRecord, content, PushMessageValue } from '#data/messages/chat';
import { ActionResult, RoleValue } from '#data/messages/common';
import { DataManager } from '#managers/DataManager';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { pass } from '#server/core/clock';
import { profileOf } from '#server/core/profile';
import { guildOf, remove } from '#server/guild/guilds';
import { recruit } from '#server/modules/chat';
import { startGrownPlayer } from '#server/players/grownPlayer';
import { strangers } from '#server/players/strangers';
import { startFeature } from '../../../test/feature';
import { askAs, otherPlayer } from '../../../test/otherPlayer';
import { Wire } from '../../../test/wire';
import type { ChatMessageRenderer } from './ChatMessageRenderer';
import type { ChatModel } from './ChatModel';
import type { ChatView } from './ChatView';

let game: Awaited<ReturnType<typeof startFeature>>;
let model: ChatModel;
let view: ChatView;
beforeAll(async () => {
  game = await startFeature(
    (player) => {
      startGrownPlayer(player);
      // The player starts without a guild, so the tab strip begins with the world alone and a
      // later test can join one.
      remove(player.world, guildOf(player.world, player.id)!, player.id);
      pass(1);
    },
    'Contact',
    'Chat',
  );
  const module = ModuleManager.getModuleByName('Chat')!;
  model = module.model as ChatModel;
  view = module.view as ChatView;
});

/**
 * The id is of a player the server knows, while the nickname is made up. A test can thus tell when
 * the server's record has taken the place of this one.
 */
const friend = new RoleValue({ id: strangers[3]!.id, nickname: '李,破虏', level: 9 });
const other = new RoleValue({ id: 5002, nickname: '世界', level: 7 });
/**
 * A function, because the player's id is known only once beforeAll has started the game.
 */
const own = (): RoleValue => new RoleValue({ id: DataManager.userValue.id, nickname: '我' });
/**
 * Delivers a message without the server. The event carries no value, so the message has to be in
 * GlobalModel before it is fired.
 */
const push = (values: Partial<PushMessageValue>): void => {
  GlobalModel.instance.chatMessage = new PushMessageValue({ type: 1, channel: 3, message: '…', ...values });
  GlobalModel.instance.dispatchEvent('GetChatSuccessEvent');
};
/**
 * Waits before typing as well as after the tap, so that lines go out one at a time.
 */
const write = async (text: string): Promise<void> => {
  await answered();
  view.ChatInput.type(text);
  game.tapAll('发送');
  await answered();
};
/**
 * Moves the screen on by 20 at each check until the loading notice is gone.
 */
const answered = (): Promise<unknown> =>
  vi.waitUntil(() => {
    game.screen.pass(20);
    return !game.screen.texts().includes('加载中，请稍候…');
  });

test('a line to the world is shown as it was written, and read when the chat closes', async () => {
  game.open('Contact');
  await game.see('发送');
  // Tags and entities have to appear as typed, neither applied as markup nor decoded.
  await write('<b>&lt;大家好');
  await game.see('<b>&lt;大家好');
  // A name that every plain object inherits, so a careless lookup by the text would find
  // something.
  await write('constructor');
  await game.see('constructor');
  view.ChatInput.type('早');
  // Two taps in a row: the first sends and empties the field, and the second has to be swallowed
  // rather than bring up the notice about an empty line.
  game.screen.tap('发送', 2);
  game.screen.pass(100);
  expect(game.screen.texts()).not.toContain('请输入要发送的内容');
  await game.see('早');
  // Enough time has passed for the guard to let this tap through, and now the notice is right.
  game.tapAll('发送');
  expect(game.screen.texts()).toContain('请输入要发送的内容');
  expect(GlobalConst.ChatRed).toBe(1);
  game.tapAll('BtnClose');
  expect(GlobalConst.ChatRed).toBe(0);
});

test('a private line reaches the player who is named above, whoever wrote meanwhile', async () => {
  // Chosen before the chat is open, so the chat opens at this conversation.
  model.chatPrivate(friend);
  game.open('Contact');
  await game.see('李,破虏');
  // Nothing is being written yet, so a private line from someone else takes over the open
  // conversation, and the friend's line then takes it back.
  push({ channel: 2, ownPlayer: other, targetPlayer: own() });
  expect(model.partner?.nickname).toBe('世界');
  push({ channel: 2, ownPlayer: friend, targetPlayer: own() });
  expect(model.isOpen({ place: 'private', partner: friend })).toBe(true);
  await answered();
  view.ChatInput.type('你好');
  // Now the field holds text. Neither writer may become the partner, or the draft would go to the
  // wrong player.
  for (const ownPlayer of [other, new RoleValue({ id: 5003, nickname: '生客', level: 3 })])
    push({ channel: 2, ownPlayer, targetPlayer: own() });
  game.tapAll('发送');
  await game.see('你好');
  // The name above is now the one from the server, no longer the made-up one.
  expect(view.Name.text).toBe(strangers[3]!.nickname);
  // The world and three private conversations; without a guild there is no tab for it.
  expect(model.tabs).toHaveLength(4);
  // Blacklisting a partner closes his conversation. After the last one the model falls back to the
  // world and no private lines remain.
  for (const { id } of [friend, other, { id: 5003 }])
    GlobalModel.instance.dispatchEvent('GetAddPlayerBlackSuccessEvent', [id]);
  expect([model.place, model.tabs.length, model.lines.private]).toEqual(['world', 1, []]);

  // Begun in the chat itself, it is not what the chat opens at the next time.
  game.tapAll('BtnClose');
  game.open('Contact');
  await game.see('发送');
  model.chatPrivate(friend);
  expect([GlobalConst.ChatRed, model.place]).toEqual([1, 'private']);
  game.tapAll('BtnClose');
  game.open('Contact');
  await game.see('发送');
  expect(model.place).toBe('world');
});

test('a private line that is lost with the connection is read once the player is back, and once', async () => {
  const { world, id: targetPlayerId } = game.player;
  const writer = otherPlayer(world, '望江南');
  const writeOn = (message: string): void =>
    void writer.ask(chat.getChat, { message, type: 1, channel: 2, targetPlayerId });
  const heard = () => model.lines.private.map(({ message }) => message);
  await game.loseAnswer(
    () => writeOn('渡口见'),
    () => true,
  );
  // Waits until the line is there, since it arrives only after the connection is back.
  await expect.poll(heard).toEqual(['渡口见']);
  // This one arrives, but the server doesn't hear of it.
  const unheard = vi.spyOn(Wire.prototype, 'pong').mockReturnValue();
  writeOn('别忘了酒');
  await expect.poll(heard).toEqual(['渡口见', '别忘了酒']);
  await game.loseAnswer(
    () => {
      unheard.mockRestore();
      writeOn('还有鱼');
    },
    () => true,
  );
  await expect.poll(heard).toEqual(['渡口见', '别忘了酒', '还有鱼']);
  // Closes the conversation, so the next test starts without it.
  GlobalModel.instance.dispatchEvent('GetAddPlayerBlackSuccessEvent', [writer.player.id]);
});

test('a line that the server never got is given back to its writer, but none that it took', async () => {
  const { player } = otherPlayer(game.player.world, '守夜人');
  game.open('Contact');
  await game.see('发送');
  model.chatPrivate(new RoleValue({ id: player.id, nickname: '守夜人', level: 1 }));
  await game.see('守夜人');
  await answered();
  view.ChatInput.type('今晚攻城');
  // While this stands the line never leaves the client. It is lifted right after the tap, so the
  // new connection can work.
  const lost = vi.spyOn(Wire.prototype, 'send').mockReturnValue();
  game.tapAll('发送');
  lost.mockRestore();
  expect(view.ChatInput.text).toBe('');
  await game.loseAnswer(
    () => {},
    () => true,
  );
  // The server never had the line, so it is back in the field. The next step sends it from there
  // without typing.
  expect(view.ChatInput.text).toBe('今晚攻城');

  // This time the answer is lost only once the line is in the other player's records, so it must
  // not be given back and must be listed once.
  await game.loseAnswer(
    () => game.tapAll('发送'),
    () => JSON.stringify(player.records).includes('今晚攻城'),
  );
  await game.see('今晚攻城');
  expect([view.ChatInput.text, model.lines.private.length]).toEqual(['', 1]);

  // Only made-up players are answered for.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  askAs(game.player, chat.getChat, { message: '在吗', type: 1, channel: 2, targetPlayerId: player.id });
  vi.advanceTimersByTime(2000);
  vi.useRealTimers();
  // Serves as a marker: a made-up reply to the line before would stand between the two in the
  // list.
  askAs(game.player, chat.getChat, { message: '算了', type: 1, channel: 2, targetPlayerId: player.id });
  await game.see('算了');
  expect(model.lines.private.map(({ message }) => message)).toEqual(['今晚攻城', '在吗', '算了']);
  GlobalModel.instance.dispatchEvent('GetAddPlayerBlackSuccessEvent', [player.id]);
  game.tapAll('BtnClose');
});

test('a line that looks for members leads into their guild, whose talk goes and comes with it', async () => {
  const { player, screen } = game;
  game.open('Contact');
  await game.see('发送');
  await answered();
  const recruiter = strangers[1]!;
  const guildOfOthers = guildOf(player.world, recruiter.id)!;
  // The tap then sends an application instead of joining at once, so the test waits for that
  // notice before it looks for the guild's tab.
  guildOfOthers.applyType = JoinBy.consent;
  const { name } = guildOfOthers;
  recruit(player.world, recruiter);
  // The two spaces before the link are non-breaking, and the text has to match exactly.
  await game.see(`${name}军团招人，有意者速来！\u00a0\u00a0申请加入`);
  game.tapAll('OtherLabel');
  await vi.waitUntil(() => game.said.includes('申请已发送，请等待军团答复'));
  await game.see('军团');
  expect(profileOf(player).family_name).toBe(name);
  game.tapAll('军团');
  await write('兄弟们好');
  await game.see('兄弟们好');

  const own = profileOf(player).family_id;
  // Another guild first, then the old one: the line has to vanish and come back. Server and client
  // are both changed by hand.
  for (const guild of [own + 1, own]) {
    profileOf(player).family_id = DataManager.userValue.family_id = guild;
    game.tapAll('军团');
    await answered();
    expect(screen.texts().includes('兄弟们好')).toBe(guild === own);
    // An empty list would pass the check above for the other guild as well, so this makes sure
    // that its own talk was loaded.
    expect(model.lines.guild.length).toBeGreaterThan(0);
  }
  profileOf(player).family_id = DataManager.userValue.family_id = 0;
});

test('who writes too fast is told for how long to wait', async () => {
  game.open('Contact');
  await game.see('发送');
  // Which of the nine lines is refused isn't fixed, and the notice is matched with any number of
  // seconds.
  for (let line = 1; line <= 9; line += 1) await write(`${line}`);
  expect(game.screen.texts().some((text) => /^发言太快了，请\d+秒后再试$/.test(text))).toBe(true);
  game.tapAll('BtnClose');
});

test('joining or leaving a guild never changes who reads a line', () => {
  // Stands in for the request, so nothing is sent and the arguments can be compared: message,
  // type, channel and target.
  const sent = vi.spyOn(model, 'doGetChat').mockReturnValue();
  model.chatPrivate(friend);
  DataManager.userValue.family_id = 12;
  model.send('a');
  model.select({ place: 'guild' });
  model.send('b');
  DataManager.userValue.family_id = 0;
  model.send('c');
  // The first stays private although a guild was joined meanwhile. The second goes to guild 12 on
  // channel 5. The third, written after leaving, goes out on channel 3 with target 0.
  expect(sent.mock.calls).toEqual([
    ['a', 1, 2, friend.id],
    ['b', 1, 5, 12],
    ['c', 1, 3, 0],
  ]);
  sent.mockRestore();
});

test('what was said earlier stands above what has come since', async () => {
  game.open('Contact');
  await game.see('发送');
  await answered();
  // Drops what is held, so the list ends up with just the two lines of this test.
  model.forgetHistories();
  push({ ownPlayer: other, message: '刚才' });
  game.screen.pass(40);
  const before = new chatRecord({ role: friend, cont: new content({ text: '早先', sendTime: 1 }) });
  model.takeHistory('world', [before]);
  game.screen.pass(40);
  // Children stand in the order they were added, and the row of the earlier line may have been
  // added last, so they are sorted by their position.
  const rows = view.ChatPanel.children.toSorted((one, other) => one.y - other.y) as ChatMessageRenderer[];
  expect(rows.map(({ Data }) => Data.message)).toEqual(['早先', '刚才']);
  game.tapAll('BtnClose');
});

test('a flood is drawn frame by frame, and 60 lines are kept', async () => {
  game.open('Contact');
  await game.see('发送');
  await answered();
  const drawn = vi.spyOn(view, 'commitData');
  for (let line = 1; line <= 100; line += 1) push({ ownPlayer: other, message: `第${line}句` });
  game.screen.pass(40);
  expect(drawn.mock.calls.length).toBeLessThan(3);
  expect(model.lines.world).toHaveLength(60);
  expect(view.ChatPanel.children).toHaveLength(60);
  expect(game.screen.texts()).toContain('第100句');
  game.tapAll('BtnClose');
});

// Type goes before channel: type 4 is shown in the world even on channel 5, and type 5 nowhere. A
// private line that names no target isn't shown either.
test.for<[Partial<PushMessageValue>, string | undefined]>([
  [{ channel: 1 }, 'world'],
  [{ channel: 5 }, 'guild'],
  [{ channel: 2 }, undefined],
  [{ type: 4, channel: 5, otherId: '12' }, 'world'],
  [{ type: 7, ownPlayer: undefined }, 'world'],
  [{ type: 5, channel: 5 }, undefined],
])('the message %o is shown in: %s', ([values, place]) => {
  // The lists are copied, since the model may change them in place and would then change this
  // record too.
  const before = { ...model.lines, world: [...model.lines.world], guild: [...model.lines.guild] };
  push({ ownPlayer: other, ...values });
  const changed = (['world', 'guild', 'private'] as const).find(
    (one) => model.lines[one].at(-1) !== before[one].at(-1),
  );
  expect(changed).toBe(place);
});

// The numbers of the answer fill the sentence: level 30, gold 5 and exp 99 give a level, a
// recharge or a VIP rank to reach. Without the numbers nothing is said.
test.for<[Partial<ActionResult>, string | undefined]>([
  [{ result: true, exp: 1 }, '请文明发言'],
  [{ msg: '27_1_8', level: 12 }, '达到12级后才能发言'],
  [{ msg: '27_1_11', level: 30, exp: 3 }, '发言条件：等级30级,VIP3'],
  [{ msg: '27_1_12', level: 30, gold: 5, exp: 99 }, '发言条件：等级30级或充值5元宝或VIP99'],
  [{ msg: '27_1_11' }, undefined],
  [{ msg: '27_1_2' }, undefined],
])('the answer %o says: %s', ([result, said]) => {
  // Lets earlier notices fade, as the same text still on screen would be filtered out below.
  game.screen.pass(5000);
  const before = game.screen.texts();
  // The brackets reach a method that TypeScript wouldn't let a test call with a dot.
  model['onAnswer'](new ActionResult({ result: false, msg: '', ...result }));
  game.screen.pass(200);
  expect(game.screen.texts().filter((text) => !before.includes(text))).toEqual(said ? [said] : []);
});
