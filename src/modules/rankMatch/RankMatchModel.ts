import { FightRequest } from '#controls/FightRequest';
import { rankMatch } from '#data/addresses/rankMatch';
import { BattleType } from '#data/battles';
import type { RankMatchingInfoResponse, RankMatchingRecordValue } from '#data/messages/modules/rankMatch';
import { Model } from '#framework/Model';
import { now } from '#helpers/clock';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';

/** The only mode that the game offers. */
const type = 2;
/** The kinds of battles that a match can be. */
const matches: readonly number[] = [BattleType.match, BattleType.rankedMatch];

interface Events {
  /** How the player stands. */
  changed: [];
  /** The player waits, fights, or does neither any more. */
  turned: [];
  recorded: [records: RankMatchingRecordValue[]];
}

/** Matches against whoever waits at the same time, for a level that counts in a season. */
export class RankMatchModel extends Model<Events> {
  rankInfo: RankMatchingInfoResponse | undefined;
  state: 'idle' | 'waiting' | 'fighting' = 'idle';
  #since = 0;
  #match = new FightRequest(this, rankMatch.rankMatch, {
    signed: (_request, cpid) => [cpid, DataManager.userValue.id, type],
    begun: () => this.#turn('waiting'),
  });

  /** How long the player has been waiting. */
  get seconds(): number {
    return Math.round((now() - this.#since) / 1000);
  }

  override initialize(): void {
    this.onGranted(rankMatch.rankMatchInfo, (reply) => {
      this.rankInfo = reply;
      DataManager.RankLevel = reply.rankLevel;
      this.dispatchEvent('changed');
    });
    // Whoever was matched before the server heard of it fights.
    this.onGranted(rankMatch.rankMatchCancel, () => this.state === 'waiting' && this.#turn('idle'));
    this.onGranted(rankMatch.rankMatchBuy, ({ rankNum, remainBuyRankNum }) => {
      if (!this.rankInfo) return;
      Object.assign(this.rankInfo, { rankNum, remainBuyRankNum });
      this.dispatchEvent('changed');
    });
    this.onGranted(rankMatch.rankMatchRecord, ({ values }) => this.dispatchEvent('recorded', [values]));

    GlobalModel.instance.addEventListener('battleStart', this, this.onBattleStart);
    GlobalModel.instance.addEventListener('battleFinish', this, this.onBattleFinish);
    GlobalModel.instance.addEventListener('reEntered', this, this.onReEntered);
  }

  doRankMatchInfo(): void {
    this.request(rankMatch.rankMatchInfo);
  }
  doRankMatch(): void {
    this.#match.send({ type });
  }
  doCancelRankMatch(): void {
    this.request(rankMatch.rankMatchCancel, { type });
  }
  doRankMatchRecord(): void {
    this.request(rankMatch.rankMatchRecord);
  }
  doRankMatchBuy(num: number): void {
    this.request(rankMatch.rankMatchBuy, { type, num });
  }

  /** Replays and stories go on beside the waiting. */
  protected onBattleStart(): void {
    const battle = ModuleManager.getModelByName('Battle');
    if (this.state !== 'waiting' || !battle || battle.isReplay || !matches.includes(battle.battleType))
      return;
    if (this.rankInfo) this.rankInfo.rankNum = Math.max(0, this.rankInfo.rankNum - 1);
    this.#turn('fighting');
    this.dispatchEvent('changed');
  }

  protected onBattleFinish(): void {
    if (this.state !== 'fighting') return;
    this.#turn('idle');
    this.doRankMatchInfo();
  }

  /** The server lets nobody wait whose connection was lost. */
  protected onReEntered(): void {
    if (this.state === 'waiting') this.#turn('idle');
  }

  #turn(state: RankMatchModel['state']): void {
    this.state = state;
    this.#since = now();
    DataManager.isMathQueue = state === 'waiting';
    this.dispatchEvent('turned');
  }
}
