/*
 * Holds what the server last told of the world boss. A full reply replaces bossInfo and fires
 * 'arrived', while the short replies to inspiring, buying and refreshing are merged into it and
 * fire 'changed'. An answered fight asks for the full state again.
 */
import { FightRequest } from '#controls/FightRequest';
import { mapBoss } from '#data/addresses/mapBoss';
import type { GetBossInfoResponse } from '#data/messages/modules/mapBoss';
import { Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';

/** What `openState` tells. */
export const BossState = { away: 0, here: 1, fallen: 2 } as const;

/** The screen asks anew so many seconds before the boss goes. */
const AHEAD = 2;

interface Events {
  /** All of it is new. */
  arrived: [];
  /** Only some of its numbers are. */
  changed: [];
}

/** The boss whom the whole world strikes. */
export class MapBossModel extends Model<Events> {
  bossInfo: GetBossInfoResponse | undefined;
  /** `fight.send({})` */
  readonly fight = new FightRequest(this, mapBoss.GetBossFight, {
    signed: (_request, cpid) => [cpid, DataManager.userValue.id],
    answered: () => this.doGetBossInfo(),
  });

  override initialize(): void {
    this.onGranted(mapBoss.GetBossInfo, (reply) => {
      // The view fills its places by position in this array, so the order matters.
      reply.rankInfo.sort((one, other) => one.rank - other.rank);
      // A nextTime of 1000 becomes 998. A boss that is away or fallen keeps the time as sent.
      if (reply.openState === BossState.here) reply.nextTime -= AHEAD;
      this.bossInfo = reply;
      this.dispatchEvent('arrived');
    });
    this.onGranted(mapBoss.GetBossIns, ({ inspireNum }) => this.#change({ inspireNum }));
    // The fights left come with the reply, but the purchases left are counted down here: 3 becomes
    // 2.
    this.onGranted(mapBoss.GetBossBuy, ({ remainFightNum }) =>
      this.#change({ remainFightNum, remainBuyNum: (this.bossInfo?.remainBuyNum ?? 1) - 1 }),
    );
    this.onGranted(mapBoss.GetBossRefresh, ({ remainHp, rankInfo }) => this.#change({ remainHp, rankInfo }));
  }

  doGetBossInfo(): void {
    this.request(mapBoss.GetBossInfo);
  }
  doGetBossIns(): void {
    this.request(mapBoss.GetBossIns);
  }
  doGetBossBuy(): void {
    this.request(mapBoss.GetBossBuy);
  }
  doGetBossRefresh(): void {
    this.request(mapBoss.GetBossRefresh);
  }

  #change(values: Partial<GetBossInfoResponse>): void {
    // Before the first full reply there is nothing to merge into and the values are dropped; the
    // event still fires, and drawNumbers then returns at once.
    if (this.bossInfo) Object.assign(this.bossInfo, values);
    this.dispatchEvent('changed');
  }
}
