import { FightRequest } from '#controls/FightRequest';
import { boss } from '#data/addresses/boss';
import type { GetCrusadeBossInfoResponse, GetCrusadeDamageRankResponse } from '#data/messages/modules/boss';
import { Model } from '#framework/Model';

interface Events {
  getBossSuccess: [];
  /** There is a ranking to show, or none any more. */
  getBossRankSuccess: [];
}

/** Bosses whom many players attack together. */
export class BossModel extends Model<Events> {
  boss: GetCrusadeBossInfoResponse | undefined;
  /** Of the boss that is being fought. */
  bossRank: GetCrusadeDamageRankResponse | undefined;
  /** `fight.send({ bossPid })` */
  readonly fight = new FightRequest(this, boss.getBossAttack, {
    signed: ({ bossPid }, cpid) => [bossPid, cpid],
    begun: (_reply, request) => {
      if (this.boss) this.boss.fightNum = Math.max(0, this.boss.fightNum - 1);
      this.dispatchEvent('getBossSuccess');
      if (request) this.request(boss.getBossRank, { bossPid: request.bossPid });
    },
    over: () => {
      this.#rank(undefined);
      this.doGetBoss();
    },
  });

  override initialize(): void {
    this.onGranted(boss.getBoss, (reply) => {
      this.boss = reply;
      this.dispatchEvent('getBossSuccess');
    });
    this.onGranted(boss.getBossRank, (reply) => this.#rank(reply));
  }

  doGetBoss(): void {
    this.request(boss.getBoss);
  }

  #rank(ranking: GetCrusadeDamageRankResponse | undefined): void {
    this.bossRank = ranking;
    this.dispatchEvent('getBossRankSuccess');
  }
}
