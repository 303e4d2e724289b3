/*
 * Sends one made-up credential through the socket, HTTP and chat connections and checks that it
 * turns up in no console line of the client or the server. The console is caught before the server
 * starts, and both sides run in this process, so one list holds the lines of both. The handlers
 * return the credential or its length, so it is in the replies as well as the requests.
 */
import { expect, test, vi } from 'vitest';
import { named, request } from '#data/addresses/address';
import { ActionResult } from '#data/messages/common';
import { AccountValue, loginToChatServerRequest, loginToServerRequest } from '#data/messages/modules/login';
import { GameConfig } from '#managers/GameConfig';
import { handleEntry } from '#server/core/handlers';
import { route } from '#server/core/http';
import { startGameServer, until } from '../gameServer';
import { HttpService } from '#network/HttpService';
import { Request } from '#network/Request';
import { SocketChatConnection } from '#network/SocketChatConnection';
import { SocketChatService } from '#network/SocketChatService';
import { SocketService } from '#network/SocketService';

const secret = 'geheim';
const lines: unknown[][] = [];
for (const level of ['log', 'info', 'warn', 'error'] as const) {
  vi.spyOn(console, level).mockImplementation((...line) => void lines.push(line));
}

test('neither client nor server writes a credential to its log', async () => {
  const { whoAmI, chat } = named({
    whoAmI: request(9100, 1, loginToServerRequest, loginToServerRequest),
    chat: request(999, 77, loginToChatServerRequest, ActionResult),
  });
  handleEntry(whoAmI, (account) => account);
  // The length of the token shows that it arrived without putting it into the reply: 'geheim' has
  // six characters, which gives '关羽 5 6'.
  handleEntry(chat, ({ userid, characterId, token }) => ({
    msg: `${userid} ${characterId} ${token?.length}`,
  }));
  // The password comes back under another name, so the answer has to be kept out of the log as
  // well as the request.
  route('post', '/api/whoAmI', ['password'], ({ password }) => ({ data: { privatekey: password } }));
  const server = await startGameServer();
  GameConfig.usercenterHost = `localhost:${server.port}`;
  const heard: unknown[] = [];
  const listener = { hear: (answer: unknown) => void heard.push(answer) };

  await server.connect();
  new SocketService(whoAmI, listener, listener.hear).request({
    accountValue: new AccountValue({
      username: '张飞',
      password: secret,
      token: secret,
      pToken: secret,
      privateKey: secret,
      refreshKey: secret,
      veriCode: secret,
    }),
  });
  new HttpService({ name: 'whoAmI', domain: 'api/whoAmI' }, listener, listener.hear).request({
    username: '赵云',
    password: secret,
    ptoken: secret,
    verification_code: secret,
  });
  await until(() => heard.length === 2);

  // This text has no closing brace and can't be parsed. An error about broken JSON may easily
  // quote its input, so this path is tested too. The reply has result false, and the good request
  // behind it is still answered.
  const cut = new Request(chat.dest, chat.cmd, 0);
  cut.jsonValue = `{"token":${secret}`;
  SocketChatConnection.instance.connect('localhost', server.port);
  await until(() => SocketChatConnection.instance.isConnected);
  const chatService = new SocketChatService(chat, listener, listener.hear);
  SocketChatConnection.instance.send(cut);
  chatService.request({ userid: '关羽', characterId: 5, token: secret });
  await until(() => heard.length === 4);
  expect(heard.slice(2)).toMatchObject([{ result: false }, { result: true, msg: '关羽 5 6' }]);
  // The lines are read after the server has closed, so what it writes while closing is checked as
  // well.
  await server.close();

  const text = lines.join('\n');
  // An empty log would pass the last check. The two names prove that the socket and the HTTP
  // request were logged, the latter in URL encoding.
  expect(text).toContain('张飞');
  expect(text).toContain(encodeURIComponent('赵云'));
  expect(text).not.toContain(secret);
});
