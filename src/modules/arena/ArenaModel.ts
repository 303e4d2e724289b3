import { FightRequest } from '#controls/FightRequest';
import { arena } from '#data/addresses/arena';
import type { ResourceValue } from '#data/messages/common';
import type { ArenaInfoResponse, ArenaValue } from '#data/messages/modules/arena';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';

interface Events {
  changed: [];
  swept: [rewards: ResourceValue[]];
}

/** The ladder of the server, as far as the player sees it. */
export class ArenaModel extends Model<Events> {
  arenaInfo: ArenaInfoResponse | undefined;
  /** `fight.send({ id, rank, type, mineRank })` */
  readonly fight = new FightRequest(this, arena.challenge, {
    signed: ({ id, rank }, cpid) => [cpid, id, rank, DataManager.userValue.id],
    // The places have changed since the player saw them.
    answered: ({ result, coldTime }) => {
      // A lesson that waits for the fight would keep all taps.
      if (!result) ModuleManager.getViewByName('HangupThree')?.userInfoView?.isGuiTimeBool(false);
      if (result || !coldTime) return;
      speaker.toast(text('arena_rankingchange'));
      this.doGetArena();
    },
    begun: () => this.#useUp(1),
    over: () => this.doGetArena(),
  });

  override initialize(): void {
    this.onGranted(arena.arena, (reply) => {
      this.arenaInfo = reply;
      this.dispatchEvent('changed');
    });
    this.onGranted(arena.arenaAllChallenge, ({ values }, request) => {
      this.#useUp(request?.num ?? 0);
      this.dispatchEvent('swept', [values]);
    });
    this.onGranted(arena.arenaBuyNum, ({ bnum, rmFreeNum }) => {
      if (!this.arenaInfo) return;
      Object.assign(this.arenaInfo, { rmBuyNum: bnum, rmFreeNum });
      this.dispatchEvent('changed');
    });
  }

  doGetArena(): void {
    this.request(arena.arena);
  }

  doChallenge({ arenaId: id, rank, type }: ArenaValue): void {
    this.fight.send({ id, rank, type, mineRank: this.arenaInfo?.rank });
  }

  doGetArenaAllChallenge({ arenaId: id, rank }: ArenaValue, num: number): void {
    this.request(arena.arenaAllChallenge, { id, rank, num, mineRank: this.arenaInfo?.rank });
  }

  doGetArenaBuyNum(buyNum: number): void {
    this.request(arena.arenaBuyNum, { buyNum });
  }

  /** Free tries go first; what is beyond them was paid with letters. */
  #useUp(count: number): void {
    const { arenaInfo: info } = this;
    if (info) info.rmFreeNum = Math.max(0, info.rmFreeNum - count);
    this.dispatchEvent('changed');
  }
}
