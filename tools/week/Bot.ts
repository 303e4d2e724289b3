import { mock } from 'node:test';
import type { WebSocket } from 'ws';
import resourceRows from '#content/tables/JsonResBase';
import { addresses } from '#data/addresses';
import type { Address, RequestAddress } from '#data/addresses/address';
import { BattleAction } from '#data/battles';
import type { Message, Values } from '#data/codec';
import { heroesOf } from '#server/belongings/heroes';
import { stackKinds } from '#server/belongings/kinds';
import { stacksOf } from '#server/belongings/things';
import { answer } from '#server/core/answer';
import { now, pass } from '#server/core/clock';
import { type Profile, profileOf, resources } from '#server/core/profile';
import { Session } from '#server/core/Session';
import type { Player } from '#server/core/state';
import { fight } from '#server/fight/Fight';
import { finish, runningFight } from '#server/fights';
import type { Habits } from './habits';

/** What can be had in any number, by its name. */
export type Goods = Record<string, number>;

/** What a feature has given, or taken where it is negative. */
export interface Purse {
  gold: number;
  silver: number;
  souls: number;
  heroes: number;
}

interface Fought {
  won: boolean;
  rounds: number;
}

const socket = { on() {}, send() {}, close() {}, bufferedAmount: 0 } as unknown as WebSocket;

/** The areas of these modules are features of their own. */
const mixed = ['global', 'puList'];
const sources = new Map(
  Object.entries(addresses).flatMap(([module, rows]) =>
    Object.values<Address>(rows).map((row) => [
      keyOf(row),
      mixed.includes(module) ? `${module}.${row.name}` : module,
    ]),
  ),
);
function keyOf({ dest, cmd }: Pick<Address, 'dest' | 'cmd'>): string {
  return `${dest},${cmd}`;
}

function nameIn(row: object): string {
  const { name, frag_name = '' } = row as { name?: string; frag_name?: string };
  return name ?? frag_name;
}

/** Plays without a screen: asks the local server what the game would ask, and keeps accounts of what comes of it. */
export class Bot {
  readonly player: Player;
  readonly habits: Habits;
  /** By day, what each feature has given. */
  accounts: Record<string, Purse> = {};
  /** By day, what has come in and what was used. */
  income: Goods = {};
  used: Goods = {};
  #isNoting = false;

  constructor(player: Player, habits: Habits) {
    this.player = player;
    this.habits = habits;
  }

  get profile(): Profile {
    return profileOf(this.player);
  }

  enter(): void {
    new Session(socket, this.player.world).enter(this.player);
  }

  /** Stays away until this hour of the day. */
  leaveUntil(hour: number): void {
    this.player.session?.close();
    const date = new Date(now() * 1000);
    const hours = hour - date.getHours() - date.getMinutes() / 60 - date.getSeconds() / 3600;
    pass(hours > 0 ? hours : hours + 24);
    this.enter();
  }

  /** Stays, and lets time go by. */
  wait(seconds: number): void {
    mock.timers.tick(seconds * 1000);
  }

  /** Whether this player bothers to do something that can be left out. */
  cares(): boolean {
    return Math.random() < this.habits.care;
  }

  /** The reply, or nothing when the server has refused. */
  ask<Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply>,
    values: Values<Request> = {},
  ): Reply | undefined {
    const { dest, cmd, request, reply } = address;
    // The team fights as it stands.
    const body = new request({ cpid: '', token: '', ...values }).encode();
    const told = this.noting(sources.get(keyOf(address))!, () =>
      reply.decode(answer({ dest, cmd, sn: 1, time: 0, body }, this.player.session!)),
    );
    const { result, actionResult } = told as { result?: boolean; actionResult?: { result: boolean } };
    return (actionResult?.result ?? result) === false ? undefined : told;
  }

  /** As often as the server grants it. */
  repeat<Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply>,
    values: Values<Request> = {},
    most = 100,
  ): number {
    let times = 0;
    while (times < most && this.ask(address, values)) times += 1;
    return times;
  }

  /** Begins a fight and watches it to its end. */
  fight<Request extends Message, Reply extends Message>(
    address: RequestAddress<Request, Reply>,
    values: Values<Request> = {},
  ): Fought | undefined {
    return this.ask(address, values) && this.watch(sources.get(keyOf(address))!);
  }

  watch(source: string): Fought | undefined {
    const running = this.#running();
    if (!running) return undefined;
    const { winner, courses } = fight(running.setup, running.choices, true);
    this.noting(source, () => finish(this.player, running));
    return {
      won: winner === 1,
      rounds: courses.filter(({ action }) => action === BattleAction.nextRound).length,
    };
  }

  #running(): ReturnType<typeof runningFight> | undefined {
    try {
      return runningFight(this.player);
    } catch {
      return undefined;
    }
  }

  /** Puts down to this source what the player has more or less afterwards. */
  noting<Result>(source: string, act: () => Result): Result {
    if (this.#isNoting) return act();
    this.#isNoting = true;
    const before = this.#purse();
    const owned = this.goods();
    const result = act();
    this.#isNoting = false;
    const after = this.#purse();
    this.#count(owned, this.goods());
    const account = (this.accounts[source] ??= { gold: 0, silver: 0, souls: 0, heroes: 0 });
    for (const kind of ['gold', 'silver', 'souls', 'heroes'] as const)
      account[kind] += after[kind] - before[kind];
    return result;
  }

  /** Resources and what lies in the bag. */
  goods(): Goods {
    const goods: Goods = {};
    for (const [id, field] of Object.entries(resources))
      if (field !== 'exp') goods[resourceRows[id]!.name] = Number(this.profile[field]);
    for (const [kind, { table }] of Object.entries(stackKinds))
      for (const { id, num } of stacksOf(this.player, Number(kind))) goods[nameIn(table[id]!)] = num;
    return goods;
  }

  #count(before: Goods, after: Goods): void {
    for (const name of new Set([...Object.keys(before), ...Object.keys(after)])) {
      const change = (after[name] ?? 0) - (before[name] ?? 0);
      const side = change > 0 ? this.income : this.used;
      if (change) side[name] = (side[name] ?? 0) + Math.abs(change);
    }
  }

  get heroes(): number {
    return heroesOf(this.player).heroes.length;
  }

  #purse(): Purse {
    const { gold, silver, hero_soul: souls } = this.profile;
    return { gold, silver, souls, heroes: this.heroes };
  }
}
