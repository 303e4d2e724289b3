import { MAX_FRAME_LENGTH, readFrame } from '#data/frame';
import { Dispatcher } from '#engine/Dispatcher';
import { host as device, type Socket, type SocketReports } from '#engine/host';
import { Logger } from '#engine/Logger';
import { GameConfig } from '#managers/GameConfig';
import type { Request } from './Request';
import { Response } from './Response';
import { callback } from './routing';

/**
 * A web socket to one server. It fires "connect", "error" and "close", and "unanswered" when somebody asks something, or
 * has asked, and no answer can come. It never connects again by itself. A socket that was given up is forgotten at once:
 * whatever it still reports changes nothing.
 */
export class Connection extends Dispatcher {
  #host = '';
  #port = 0;
  #socket: Socket | undefined;
  /** Belongs to the current socket; reports of older ones are ignored. */
  #reports: SocketReports | undefined;
  #isOpen = false;
  #lost: () => boolean;

  /** `lost` runs whenever no more answers can come, and tells whether any was awaited. */
  constructor(lost: () => boolean) {
    super();
    this.#lost = lost;
  }

  get isConnected(): boolean {
    return this.#isOpen;
  }
  /** Neither open nor on the way to it. */
  get isClosed(): boolean {
    return this.#socket === undefined;
  }

  /** Without an address it connects to the last one. */
  connect(host = '', port = 0): void {
    if (this.#isOpen) return;
    if (host && port > 0) {
      this.#host = host;
      this.#port = port;
    }
    this.#drop();
    Logger.log(`Socket开始连接:${this.#host}:${this.#port}`);
    this.#socket = device.openSocket(socketUrl(this.#host, this.#port), this.#listen());
  }

  disconnect(): void {
    this.#drop();
  }

  /** Tells whether the request went out. One that can't be written is its sender's fault, and fails there. */
  send(request: Request): boolean {
    const message = request.toByteArray();
    if (!this.#isOpen) {
      Logger.log('socket未连接,无法发送消息至服务器.');
      this.dispatchEvent('unanswered');
      return false;
    }
    try {
      this.#socket!.send(message);
      const { dest, cmd, sn, time } = request;
      this.#report(
        'SendMessage',
        `发送(dest:${dest}  cmd${cmd}  sn:${sn}  time:${time}  length:${message.length})`,
      );
      return true;
    } catch (error) {
      Logger.log(error);
      this.dispatchEvent('ErrorMessage', `发送失败: ${String(error)}`);
      return false;
    }
  }

  #listen(): SocketReports {
    const ifCurrent =
      <Values extends unknown[]>(report: (...values: Values) => void) =>
      (...values: Values): void => {
        if (this.#reports === reports) report(...values);
      };
    const reports: SocketReports = {
      opened: ifCurrent(() => {
        this.#isOpen = true;
        Logger.log('Socket连接成功');
        this.dispatchEvent('connect');
      }),
      received: ifCurrent((message: Uint8Array) => this.#receive(message)),
      failed: ifCurrent(() => {
        Logger.log('connect io error.');
        this.dispatchEvent('error');
      }),
      closed: ifCurrent(() => {
        const wasOpen = this.#isOpen;
        const isAwaited = this.#drop();
        if (!wasOpen) return;
        Logger.log('socket disconnect.');
        this.dispatchEvent('close');
        if (isAwaited) this.dispatchEvent('unanswered');
      }),
    };
    this.#reports = reports;
    return reports;
  }

  #receive(message: Uint8Array): void {
    if (message.length > MAX_FRAME_LENGTH) {
      Logger.log(`读取value失败: 数据过长(${message.length})`);
      return;
    }
    const frame = readFrame(message);
    if (!frame) {
      Logger.log('读取value失败: 数据小于len小于len');
      this.dispatchEvent('ErrorMessage', '读取value失败，数据小于len');
      return;
    }
    const { dest, cmd, sn, time } = frame;
    this.#report(
      'RecvMessage',
      `返回(dest:${dest}  cmd:${cmd}  sn:${sn}  time:${time}  length:${message.length})`,
    );
    try {
      callback(new Response(frame));
    } catch (error) {
      Logger.log(error);
    }
  }

  #report(event: string, text: string): void {
    if (GameConfig.isSocketLogger) this.dispatchEvent(event, text);
  }

  /** Tells whether an answer was awaited. */
  #drop(): boolean {
    const socket = this.#socket;
    this.#socket = undefined;
    this.#reports = undefined;
    this.#isOpen = false;
    if (!socket) return false;
    const isAwaited = this.#lost();
    socket.close();
    return isAwaited;
  }
}

function socketUrl(host: string, port: number): string {
  const isSecure = device.isSecure || GameConfig.usercenterUrl('').startsWith('https:');
  return `${isSecure ? 'wss' : 'ws'}://${host}:${port}`;
}
