/*
 * Runs the whole client without a page and lets a test act as its player, who reads, taps, types
 * and answers alerts. startClient replaces the outlets of the speaker and the host's way to open
 * sockets, asks the server for its channel data, and then shows the game. An interval keeps the
 * stage moving, and the player's waits depend on it. The wire is one object shared by the player
 * and all sockets, so a test can disturb a connection that is already open.
 */
import { vi } from 'vitest';
import { connectSpeaker } from '#controls/speech';
import { host, type Socket } from '#engine/host';
import { Label } from '#engine/Label';
import { Stage } from '#engine/Stage';
import { TextInput } from '#engine/TextInput';
import { Tween } from '#engine/Tween';
import type { LoadTask } from '#framework/loadTasks';
import { type Alert, speakThrough } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { ModuleManager, type ModuleClass } from '#managers/ModuleManager';
import type { ModuleName } from '#managers/ModuleName';
import CreateCharacterModule from '#modules/createCharacter/CreateCharacterModule';
import HangupThreeModule from '#modules/hangupThree/HangupThreeModule';
import LoginModule from '#modules/login/LoginModule';
import { Game } from '../../src/Game';
import { readableTexts } from '../../src/inspect/drawn';
import { findTapPoint, named } from '../../src/inspect/tap';
import { loadContent, loadScenes } from '../content';
import { type GameServer, until } from '../gameServer';

const modules: [ModuleName, ModuleClass][] = [
  ['Login', LoginModule],
  ['CreateCharacter', CreateCharacterModule],
  ['HangupThree', HangupThreeModule],
];

/** Code is there already, and so are all scenes. */
const load = async (tasks: readonly LoadTask[]): Promise<void> => {
  // One after the other, since a later task may need what an earlier one has done. Tasks without
  // run are passed over.
  for (const task of tasks) if ('run' in task) await task.run();
};

/** A player before the login screen of the whole client, which runs without a page. */
export class Player {
  readonly stage = new Stage(640, 1136);
  /** The alerts that wait for an answer. */
  readonly alerts: Alert[] = [];
  /** The wire to the server: it can lead elsewhere, be cut by the first word, and fall silent. */
  readonly wire = {
    sockets: [] as (Socket & { hangUp(): void })[],
    url: undefined as string | undefined,
    isCut: false,
    isSilent: false,
    sent: 0,
  };
  isWaiting = false;

  /** All letters that could be read so far, by the font that they are meant for. */
  readonly letters: Record<'text' | 'brush', Set<string>> = { text: new Set(), brush: new Set() };

  /**
   * Reading also collects: each letter found is noted under its font. Since sees asks here again
   * and again, texts that are shown only on the way are noted as well.
   */
  texts(): string[] {
    return readableTexts(this.stage).map(({ text, node }) => {
      const hand = node instanceof Label && node.font === 'brush' ? 'brush' : 'text';
      for (const letter of text) this.letters[hand].add(letter);
      return text;
    });
  }

  /**
   * A string has to equal a whole text, while a pattern may match a part of it. A pattern with the
   * g flag would remember its position from one text to the next and could miss a match.
   */
  sees = (wanted: string | RegExp): Promise<unknown> =>
    until(() =>
      this.texts().some((text) => (typeof wanted === 'string' ? text === wanted : wanted.test(text))),
    );

  async tap(textOrName: string): Promise<void> {
    // Nobody hits what is still moving.
    await until(() => Tween.count === 0 && findTapPoint(this.stage, textOrName) !== undefined);
    const { x, y } = findTapPoint(this.stage, textOrName)!;
    this.stage.pointerDown(x, y);
    this.stage.pointerUp(x, y);
  }

  async type(name: string, text: string): Promise<void> {
    await this.tap(name);
    // Several nodes may bear the name, so the first text input among them is taken. If there is
    // none, the next line throws.
    const field = named(this.stage, name).find((node) => node instanceof TextInput);
    field!.type(text);
  }

  /** Answers the oldest alert. */
  async confirm(): Promise<void> {
    await until(() => this.alerts.length > 0);
    // Taken off the list before it is answered, so an alert raised by the answer queues up behind
    // those still waiting.
    this.alerts.shift()!.done?.(true);
  }
}

export async function startClient(server: GameServer): Promise<Player> {
  const player = new Player();
  const { alerts, wire } = player;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'info').mockImplementation(() => {});
  await loadScenes();
  await loadContent();
  connectSpeaker();
  speakThrough({
    load,
    alert: (alert) => void alerts.push(alert),
    showWaiting: () => (player.isWaiting = true),
    hideWaiting: () => (player.isWaiting = false),
  });
  const { openSocket } = host;
  host.openSocket = (url, reports) => {
    // The address is read when a socket opens, so a change counts from the next connection on.
    // isSilent and isCut are read for each message and work at once.
    const socket = openSocket(wire.url ?? url, {
      ...reports,
      received: (message) => {
        if (!wire.isSilent) reports.received(message);
      },
    });
    // Closes the socket and tells the client right away, without waiting for the network to report
    // it.
    const hangUp = (): void => {
      socket.close();
      reports.closed();
    };
    const send = (message: Uint8Array): void => {
      // Counts attempts: the message that cuts the wire is counted too, although it never goes
      // out.
      wire.sent += 1;
      if (wire.isCut) hangUp();
      else socket.send(message);
    };
    wire.sockets.push({ send, close: () => socket.close(), hangUp });
    return wire.sockets.at(-1)!;
  };

  const list = await fetch(`http://localhost:${server.port}/serverlist/channel`);
  DataManager.channelJson = (await list.json()) as typeof DataManager.channelJson;
  GameConfig.preHost = DataManager.channelJson!.dataset.prehost!;
  for (const [name, Class] of modules) ModuleManager.provide(name, () => Promise.resolve(Class));
  await ModuleManager.registerModule('Login', load);
  player.stage.addChild(new Game());
  // Every 4 ms the stage moves on by 16, so animations run about four times as fast as in play.
  // unref lets the process end although nobody clears the interval.
  setInterval(() => player.stage.update(16), 4).unref();
  await player.tap('好的');
  return player;
}
