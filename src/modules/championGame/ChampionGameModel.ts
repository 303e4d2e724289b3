import { championGame } from '#data/addresses/championGame';
import type { PinnacleInfoResponse } from '#data/messages/modules/championGame';
import { Model } from '#framework/Model';

interface Events {
  /** It has begun, gone on, or is seen for the first time. */
  season: [];
}

/** Comments that are older have been read often enough. */
const REMEMBERED = 500;

/** The season, and what spectators say. What only one page shows, that page asks for. */
export class ChampionGameModel extends Model<Events> {
  season: PinnacleInfoResponse | undefined;
  /** They fly across the screen again and again, as long as the player wants to see them. */
  comments: string[] = [];
  isCommented = false;

  override initialize(): void {
    this.onGranted(championGame.FullChampionshipInfoReq, (reply) => {
      this.season = reply;
      this.dispatchEvent('season');
    });
  }

  askSeason(): void {
    this.request(championGame.FullChampionshipInfoReq);
  }

  askComments(): void {
    this.askServer(championGame.PinnacleGetBarrageReq, {}, ({ content }) => {
      this.comments.push(...content.map((comment) => comment.content ?? ''));
      this.comments.splice(0, this.comments.length - REMEMBERED);
    });
  }
}
