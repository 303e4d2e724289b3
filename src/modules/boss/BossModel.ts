/*
 * Keeps the boss list and the damage ranking, and tells the view when either changes. A fight
 * takes one attempt off the stored list as it begins and asks for the ranking of its boss; when it
 * is over, the gains are shown as a toast and the ranking is dropped, which hides it in the view.
 */
import { FightRequest } from '#controls/FightRequest';
import { boss } from '#data/addresses/boss';
import type { GetCrusadeBossInfoResponse, GetCrusadeDamageRankResponse } from '#data/messages/modules/boss';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { ItemNameHelper } from '#helpers/ItemNameHelper';
import { text } from '#helpers/text';
import { ModuleManager } from '#managers/ModuleManager';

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
      // Counted down here so that the number is right before the next list arrives; it stops at 0.
      if (this.boss) this.boss.fightNum = Math.max(0, this.boss.fightNum - 1);
      this.dispatchEvent('getBossSuccess');
      // The ranking needs the bossPid of the request, so without a request none is asked for.
      if (request) this.request(boss.getBossRank, { bossPid: request.bossPid });
    },
    over: () => {
      this.#tellGains();
      this.#rank(undefined);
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

  /** These fights end without a result screen. */
  #tellGains(): void {
    const gains = ModuleManager.getModelByName('Battle')?.rewardValue?.rewards ?? [];
    // A reward without a name adds nothing, since flatMap drops the empty array; with no names
    // left there is no toast.
    const names = gains.flatMap((value) => ItemNameHelper.GetNameColor(value, true)[0] ?? []);
    if (names.length) speaker.toast(text('boss_gains', names.join('、')));
  }

  #rank(ranking: GetCrusadeDamageRankResponse | undefined): void {
    this.bossRank = ranking;
    this.dispatchEvent('getBossRankSuccess');
  }
}
