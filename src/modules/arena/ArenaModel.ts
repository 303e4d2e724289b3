import { FightRequest } from '#controls/FightRequest';
import { arena } from '#data/addresses/arena';
import type { ActionResult, ResourceValue } from '#data/messages/common';
import type { ArenaInfoResponse, ArenaValue } from '#data/messages/modules/arena';
import { isGranted, Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';

interface Events {
  changed: [];
  rewarded: [rewards: ResourceValue[]];
}

/** The ladder of the server, as far as the player sees it. */
export class ArenaModel extends Model<Events> {
  arenaInfo: ArenaInfoResponse | undefined;
  /** `fight.send({ id, rank, type, mineRank })` */
  readonly fight = new FightRequest(this, arena.challenge, {
    signed: ({ id, rank }, cpid) => [cpid, id, rank, DataManager.userValue.id],
    answered: (reply) => {
      // A lesson that waits for the fight would keep all taps.
      if (!reply.result) ModuleManager.getViewByName('HangupThree')?.userInfoView?.isGuiTimeBool(false);
      this.#renew(reply);
    },
    begun: () => this.#useUp(1),
    over: () => this.doGetArena(),
  });

  override initialize(): void {
    this.onGranted(arena.arena, (reply) => {
      this.arenaInfo = reply;
      this.dispatchEvent('changed');
    });
    this.register(arena.arenaAllChallenge, (reply, request) => {
      const { values, actionResult } = reply;
      if (!isGranted(reply)) return this.#renew(actionResult!);
      this.#useUp(request?.num ?? 0);
      this.dispatchEvent('rewarded', [values]);
    });
    this.onGranted(arena.arenaBuyNum, ({ bnum, rmFreeNum, values }) => {
      this.dispatchEvent('rewarded', [values]);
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

  /** Asks anew where the places have changed since the player saw them, which only this reason for a refusal tells. */
  #renew({ result, coldTime }: ActionResult): void {
    if (result || !coldTime) return;
    speaker.toast(text('arena_rankingchange'));
    this.doGetArena();
  }

  /** Free tries go first; what is beyond them was paid with letters. */
  #useUp(count: number): void {
    const { arenaInfo: info } = this;
    if (info) info.rmFreeNum = Math.max(0, info.rmFreeNum - count);
    this.dispatchEvent('changed');
  }
}
