import type { Address } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { Message, Values } from '#data/codec';
import { readFrame, writeFrame } from '#data/frame';
import type { WebSocket } from 'ws';
import { answer, messageOf } from './answer';
import { now } from './clock';
import { handlerOf } from './handlers';
import { log } from './log';
import { Receipts } from './Receipts';
import { updateRedDots } from './redDots';
import type { Answering, Connection, Player, World } from './state';

/** No request comes near it. */
const MAX_REQUEST_LENGTH = 64 * 1024;

/** Bytes that may wait for a client that doesn't fetch its replies. */
const MAX_WAITING = 32 * 1024 * 1024;

/** What features prepare whenever a player enters the game, before the client gets the player's record. */
export const entering: ((player: Player) => void)[] = [];
/** What follows when a player has left. */
export const leaving: ((player: Player) => void)[] = [];

/** What a request may have brought about, once its reply has gone. */
export const answered: ((player: Player) => void)[] = [];

/** One connection of a client. */
export class Session implements Connection {
  readonly world: World;
  /** Who has logged in, under the name that the login gives the account. */
  account: string | undefined;
  #player: Player | undefined;
  #socket: WebSocket;
  /** Only there while a request is being answered. */
  #answering: Answering | undefined;
  #receipts: Receipts;

  constructor(socket: WebSocket, world: World) {
    this.#socket = socket;
    this.world = world;
    this.#receipts = new Receipts(socket);
    socket.on('message', (message: Buffer) => this.#receive(message));
    socket.on('error', (error) => log.warn(`A connection failed: ${error.message}`));
    socket.on('close', () => this.#leave());
  }

  get player(): Player | undefined {
    return this.#player;
  }

  /** Ends the connection: the game enters again and asks for everything anew. */
  close(): void {
    this.#leave();
    this.#socket.close();
  }

  /** From now on this is the character's connection. An older one is told so and closed. */
  enter(player: Player): void {
    this.#leave();
    const older = player.session;
    if (older) {
      older.push(global.pushOtherDeviceLogin, { msg: '您的账号已在其他设备登录' });
      older.close();
    }
    this.#player = player;
    player.session = this;
    this.#repeat(player);
    for (const prepare of entering) prepare(player);
    updateRedDots(player);
  }

  /** Calls back once all that was said until now has reached the client; never when the connection is lost before. */
  whenHeard(follow: () => void): void {
    const ask = (): void =>
      this.#receipts.whenHeard(() => {
        follow();
        this.world.save();
      });
    if (this.#answering) this.#answering.afterReply.push(ask);
    else ask();
  }

  push<Push extends Message>(address: Address<Push>, values: Values<Push>): void {
    this.#send(address, 0, messageOf(address.reply, values).encode());
  }

  pushAfterReply<Push extends Message>(address: Address<Push>, values: Values<Push>): void {
    const body = messageOf(address.reply, values).encode();
    const send = (): void => this.#send(address, 0, body);
    if (this.#answering) this.#answering.afterReply.push(send);
    else send();
  }

  #receive(message: Uint8Array): void {
    const frame = message.length <= MAX_REQUEST_LENGTH ? readFrame(message) : undefined;
    if (!frame) {
      log.warn(`A message of ${message.length} bytes is no request.`);
      return;
    }
    const answering: Answering = { sn: frame.sn, said: [], afterReply: [] };
    this.#answering = answering;
    // Time has passed since the last request, and this one may change more.
    this.#updateRedDots();
    const { size } = this.world.players;
    const reply = answer(frame, this);
    this.#updateRedDots();
    this.world.save();
    if (this.world.players.size > size && !this.#player) {
      // Nothing but replies is said to whoever isn't in the game yet.
      this.#answering = undefined;
      void this.world.saveFirst().then(() => this.#send(frame, frame.sn, reply));
      return;
    }
    this.#send(frame, frame.sn, reply);
    this.#answering = undefined;
    if (handlerOf(frame.dest, frame.cmd)?.address.costs) this.#keepUntilHeard(answering);
    for (const send of answering.afterReply) send();
    this.#follow();
  }

  #follow(): void {
    const player = this.#player;
    if (!player) return;
    for (const follow of answered) follow(player);
    this.world.save();
  }

  /** Whoever pays wants to know what came of it, also when the connection is lost with the answer. */
  #keepUntilHeard(answer: Answering): void {
    const player = this.#player;
    if (!player) return;
    player.unheard.add(answer);
    this.whenHeard(() => player.unheard.delete(answer));
  }

  /** Says again what got lost, to the client that had asked: one that has just started counts its requests anew. */
  #repeat(player: Player): void {
    const lost = [...player.unheard];
    player.unheard.clear();
    for (const answer of lost) {
      if (answer.sn > (this.#answering?.sn ?? 0)) continue;
      for (const frame of answer.said) this.#socket.send(frame);
      this.#keepUntilHeard(answer);
    }
  }

  #updateRedDots(): void {
    if (this.#player) updateRedDots(this.#player);
  }

  #send({ dest, cmd }: Pick<Address, 'dest' | 'cmd'>, sn: number, body: Uint8Array): void {
    if (this.#socket.bufferedAmount > MAX_WAITING) return this.#socket.terminate();
    const frame = writeFrame({ dest, cmd, sn, time: now(), body });
    this.#answering?.said.push(frame);
    this.#socket.send(frame);
  }

  #leave(): void {
    const player = this.#player;
    this.#player = undefined;
    if (player?.session !== this) return;
    player.session = undefined;
    for (const follow of leaving) follow(player);
  }
}
