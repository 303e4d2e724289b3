import { leaderboard } from '#data/addresses/leaderboard';
import type { ResourceValue } from '#data/messages/common';
import type { RanklistResponse } from '#data/messages/modules/leaderboard';
import { Ranking } from '#data/rankings';
import { Model } from '#framework/Model';

interface Events {
  changed: [];
  liked: [rewards: ResourceValue[]];
}

/** One ranking of players at a time. */
export class LeaderboardModel extends Model<Events> {
  /** Which one it is, as `JsonRankList` numbers them. */
  type: number = Ranking.level;
  /** None until the server has answered. */
  rank: RanklistResponse | undefined;

  override initialize(): void {
    this.onGranted(leaderboard.Rankl, (reply, request) => {
      // The player may have turned to another one meanwhile.
      if (request && request.type !== this.#ranking) return;
      this.rank = reply;
      this.dispatchEvent('changed');
    });
    this.onGranted(
      leaderboard.RanklDz,
      ({ values }, request) => {
        if (this.rank && request?.type === this.#ranking) this.rank.isLike = 1;
        this.dispatchEvent('changed');
        this.dispatchEvent('liked', [values]);
      },
      this.doRankl,
    );
  }

  doRankl(): void {
    this.request(leaderboard.Rankl, { type: this.#ranking });
  }

  /** Likes the first of the ranking. */
  doRanklistGift(pid: number): void {
    this.request(leaderboard.RanklDz, { type: this.#ranking, pid });
  }

  /** The next time it begins anew. */
  clear(): void {
    this.rank = undefined;
    this.type = Ranking.level;
  }

  /** The last two tabs show the same. */
  get #ranking(): number {
    return Math.min(this.type, Ranking.offices);
  }
}
