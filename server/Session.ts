import type { WebSocket } from 'ws';
import type { Address } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { Message, Values } from '#data/codec';
import { readFrame, writeFrame } from '#data/frame';
import { answer, messageOf } from './answer';
import { now } from './clock';
import { updateRedDots } from './redDots';
import type { Player, World } from './state';

/** No request comes near it. */
const MAX_REQUEST_LENGTH = 64 * 1024;

/** Bytes that may wait for a client that doesn't fetch its replies. */
const MAX_WAITING = 32 * 1024 * 1024;

/** What features prepare whenever a player enters the game, before the client gets the player's record. */
export const entering: ((player: Player) => void)[] = [];
/** What follows when a player has left. */
export const leaving: ((player: Player) => void)[] = [];

/** One connection of a client. */
export class Session {
  readonly world: World;
  /** Who has logged in, under the name that the login gives the account. */
  account: string | undefined;
  #player: Player | undefined;
  #socket: WebSocket;
  /** What has to follow the reply; only there while a request is being answered. */
  #afterReply: (() => void)[] | undefined;

  constructor(socket: WebSocket, world: World) {
    this.#socket = socket;
    this.world = world;
    socket.on('message', (message: Buffer) => this.#receive(message));
    socket.on('error', (error) => console.warn(`A connection failed: ${error.message}`));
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
    for (const prepare of entering) prepare(player);
    updateRedDots(player);
  }

  push<Push extends Message>(address: Address<Push>, values: Values<Push>): void {
    this.#send(address, 0, messageOf(address.reply, values).encode());
  }

  pushAfterReply<Push extends Message>(address: Address<Push>, values: Values<Push>): void {
    const body = messageOf(address.reply, values).encode();
    const send = (): void => this.#send(address, 0, body);
    if (this.#afterReply) this.#afterReply.push(send);
    else send();
  }

  #receive(message: Uint8Array): void {
    const frame = message.length <= MAX_REQUEST_LENGTH ? readFrame(message) : undefined;
    if (!frame) {
      console.warn(`A message of ${message.length} bytes is no request.`);
      return;
    }
    const afterReply: (() => void)[] = [];
    this.#afterReply = afterReply;
    // Time has passed since the last request, and this one may change more.
    this.#updateRedDots();
    const reply = answer(frame, this);
    this.#updateRedDots();
    this.#afterReply = undefined;
    this.world.save();
    this.#send(frame, frame.sn, reply);
    for (const send of afterReply) send();
  }

  #updateRedDots(): void {
    if (this.#player) updateRedDots(this.#player);
  }

  #send({ dest, cmd }: Pick<Address, 'dest' | 'cmd'>, sn: number, body: Uint8Array): void {
    if (this.#socket.bufferedAmount > MAX_WAITING) this.#socket.terminate();
    else this.#socket.send(writeFrame({ dest, cmd, sn, time: now(), body }));
  }

  #leave(): void {
    const player = this.#player;
    this.#player = undefined;
    if (player?.session !== this) return;
    player.session = undefined;
    for (const follow of leaving) follow(player);
  }
}
