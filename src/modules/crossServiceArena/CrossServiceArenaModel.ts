/*
 * Keeps the arena's state and ranking, and sends the player's actions to the server. Granted
 * replies either replace the state or adjust it in place, using the values of the request where
 * the reply is not enough. After that `changed` makes the view redraw, and `rewarded` hands over
 * what was won. A refresh and a finished fight both fetch the whole state anew.
 */
import { FightRequest } from '#controls/FightRequest';
import { crossServiceArena as arena } from '#data/addresses/crossServiceArena';
import { ClaimState } from '#data/ClaimState';
import type { ResourceValue } from '#data/messages/common';
import type {
  CrossArenaInfoResponse,
  CrossArenaRankResponse,
  CrossArenaValue,
} from '#data/messages/modules/crossServiceArena';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

interface Events {
  /**
   * Carries no data, so the fields must be up to date before it is dispatched.
   */
  changed: [];
  rewarded: [rewards: ResourceValue[]];
}

/** The contest between servers, as far as the player sees it. */
export class CrossServiceArenaModel extends Model<Events> {
  crossServiceInfo: CrossArenaInfoResponse | undefined;
  /** The first place first. */
  crossServiceArenaRank: CrossArenaRankResponse | undefined;
  /**
   * The rewards come with the reply that begins the fight, but are held in DataManager until it is
   * over, so the popup doesn't give the result away. The count of free fights is lowered locally
   * at the start, and the state fetched at the end replaces that value.
   */
  readonly fight = new FightRequest(this, arena.getCrossServiceArenaChallenge, {
    signed: ({ playerArenaId, type, ppid = '' }, cpid) => [playerArenaId, type, cpid, ppid],
    begun: ({ values }) => {
      const { crossServiceInfo: info } = this;
      // From 3 the count goes to 2, while 0 stays 0 and doesn't turn negative.
      if (info) info.fightNumFree = Math.max(0, info.fightNumFree - 1);
      DataManager.crossServiceArenaReward = values;
      this.dispatchEvent('changed');
    },
    // The result screen doesn't tell what the challenge has brought.
    over: () => {
      this.dispatchEvent('rewarded', [DataManager.crossServiceArenaReward]);
      this.doGetCrossServiceArena();
    },
  });

  override initialize(): void {
    this.onGranted(arena.getCrossServiceArena, (reply) => {
      this.crossServiceInfo = reply;
      this.dispatchEvent('changed');
    });
    this.onGranted(arena.getCrossServiceArenaRefersh, () => this.doGetCrossServiceArena());
    this.onGranted(arena.getCrossServiceArenaBoxReward, ({ values }, request) => {
      // The box is found by the id in the request. If the state or the box is absent, the rewards
      // are still announced.
      const box = this.crossServiceInfo?.dailyBox.find(({ boxId }) => boxId === request?.boxId);
      if (box) box.boxState = ClaimState.claimed;
      this.dispatchEvent('changed');
      this.dispatchEvent('rewarded', [values]);
    });
    this.onGranted(arena.getCrossServiceArenaBuy, (_reply, request) => {
      const { crossServiceInfo: info } = this;
      const count = request?.buyNum ?? 0;
      if (!info) return;
      info.fightNumFree += count;
      // Lowered only when enough is left: 5 with a purchase of 2 gives 3, and the number can't
      // fall below zero here.
      if (info.remainBuyNum >= count) info.remainBuyNum -= count;
      speaker.toast(text('crossservicearena_buysuccess'));
      this.dispatchEvent('changed');
    });
    this.onGranted(arena.getCrossServiceArenaWors, ({ values }, request) => {
      // Changes the entries of the loaded ranking in place, so no new ranking is fetched; a
      // `worsNum` of 4 becomes 5. Without a ranking the loop has nothing to do, and the rewards
      // are announced all the same.
      for (const one of this.crossServiceArenaRank?.rankInfo ?? [])
        if (one.arenaId === request?.arenaPid) Object.assign(one, { isWors: 1, worsNum: one.worsNum + 1 });
      this.dispatchEvent('changed');
      this.dispatchEvent('rewarded', [values]);
    });
  }

  doGetCrossServiceArena(): void {
    this.request(arena.getCrossServiceArena);
  }

  /** `then` runs once the ranking is there. */
  doGetCrossServiceArenaRank(then?: (ranking: CrossArenaRankResponse) => void): void {
    this.askServer(arena.getCrossServiceArenaRank, {}, (reply) => {
      // Sorted before it is stored, so listeners and `then` both find ranks 3, 1, 2 as 1, 2, 3.
      reply.rankInfo.sort((one, other) => one.rank - other.rank);
      this.crossServiceArenaRank = reply;
      this.dispatchEvent('changed');
      then?.(reply);
    });
  }

  doChallenge({ arenaId: playerArenaId, type, heroPids: ppid }: CrossArenaValue): void {
    this.fight.send({ playerArenaId, type, ppid });
  }

  doGetCrossServiceArenaRefersh(): void {
    this.request(arena.getCrossServiceArenaRefersh);
  }

  doGetCrossServiceArenaBoxReward(boxId: number): void {
    this.request(arena.getCrossServiceArenaBoxReward, { boxId });
  }

  doGetCrossServiceArenaBuy(buyNum: number): void {
    this.request(arena.getCrossServiceArenaBuy, { buyNum });
  }

  doGetCrossServiceArenaWors(arenaPid: number): void {
    this.request(arena.getCrossServiceArenaWors, { arenaPid });
  }
}
