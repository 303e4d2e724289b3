import { FightRequest } from '#controls/FightRequest';
import { goOnAt, GuidePopup } from '#controls/GuidePopup';
import { mine } from '#data/addresses/mine';
import type { ResourceValue } from '#data/messages/common';
import type { OreHoleInfoResponse, OreHolePageInfoValue } from '#data/messages/modules/mine';
import type { Spot } from '#data/mines';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { arrived } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

interface Events {
  /** A page has come, or some of what came with it has changed. */
  changed: [];
  /** More is known of the mine that the player looks at. */
  seen: [];
  /** The player has tried to take a mine. */
  tried: [won: boolean];
  left: [gains: ResourceValue[]];
}

/** What a card does, as requests name it. */
const Card = { gain: 1, protection: 2 } as const;

const steps = { page: [12902, 12903], taken: 12905 };

/** Mines that players of all servers hold, each at most one, and take from each other. */
export class MineModel extends Model<Events> {
  /** The page that came last, and what the player has. */
  mine: OreHoleInfoResponse | undefined;
  /** Whether that was on this visit, and nothing newer is waited for: prices begin anew every day. */
  isTold = false;
  #page = { regionId: 1, pageId: 1 };
  #next: ((known: OreHoleInfoResponse) => void) | undefined;
  /** The mine that the player looked at last. */
  pageValue: OreHolePageInfoValue | undefined;
  /** The mine that the player wants to take. */
  sought: Spot | undefined;

  /** Takes a mine; one that nobody holds, whose `pid` is 0, without a fight. */
  readonly fight = new FightRequest(this, mine.getOccupyMine, {
    signed: ({ regionId, pageId, pagePos, pid }, cpid, teamPid) => [
      ...[cpid, regionId, pageId, pagePos, pid, teamPid, DataManager.userValue.id],
    ],
    refused: () => {
      GuidePopup.Hide();
      this.dispatchEvent('tried', [false]);
    },
    begun: () => goOnAt(steps.taken),
    isWon: (request) => request?.pid === 0,
    over: (won) => {
      // Nobody leaves it unasked for another one before the answer comes.
      if (won) Object.assign(this.mine?.ownInfo ?? {}, this.sought, { hasTime: 0 });
      this.dispatchEvent('tried', [won]);
      // Without a fight nothing has begun that would have told so.
      goOnAt(steps.taken);
    },
  });

  override initialize(): void {
    this.onGranted(mine.getMine, (reply) => {
      this.mine = reply;
      this.isTold = true;
      reply.pageInfo.forEach(arrived);
      this.dispatchEvent('changed');
      goOnAt(...steps.page);
      const next = this.#next;
      this.#next = undefined;
      next?.(reply);
    });
    this.onGranted(mine.getSeeMine, ({ pageValue }) => {
      if (pageValue) arrived(pageValue);
      this.pageValue = pageValue;
      this.dispatchEvent('seen');
    });
    this.onGranted(
      mine.getRetreatMine,
      ({ values }) => this.dispatchEvent('left', [values]),
      // Somebody has taken it meanwhile.
      () => this.dispatchEvent('tried', [false]),
    );
    this.onGranted(mine.getBuyMineOccupyTimes, ({ fightNum, buyNum }) => {
      this.#change({ fightNum, buyNum });
      speaker.toast(text('mine_occupytimeadd'));
    });
    this.onGranted(mine.getMineGainOrProtect, ({ addNum, addNumTime }, request) => {
      const isGain = request?.type === Card.gain;
      if (isGain) this.#change({ addNum, addNumTime });
      speaker.toast(text(isGain ? 'mine_profitsuccess' : 'mine_protectsuccess'));
      if (this.pageValue) this.doGetSeeMine(this.pageValue);
    });
    this.onGranted(mine.getMinePromotePublicPraise, ({ focuNum }) => {
      this.#change({ focuNum });
      speaker.toast(text('mine_publicpraiseadd'));
    });
  }

  get hasMine(): boolean {
    return Boolean(this.mine?.ownInfo?.regionId);
  }

  /** On display, or in the game again after a lost connection. */
  beginVisit(): void {
    this.isTold = false;
    this.#next = undefined;
  }
  doGetMine(regionId: number, pageId: number): void {
    this.#page = { regionId, pageId };
    this.request(mine.getMine, this.#page);
  }
  /** Acts on what is so at this moment, unless the answer is lost with the connection. */
  lookFirst(act: (known: OreHoleInfoResponse) => void): void {
    this.isTold = false;
    this.#next = act;
    this.request(mine.getMine, this.#page);
  }
  doGetSeeMine({ regionId, pageId, pagePos }: Spot): void {
    this.request(mine.getSeeMine, { regionId, pageId, pagePos });
  }
  doGetRetreatMine({ regionId, pageId, pagePos }: Spot): void {
    this.request(mine.getRetreatMine, { regionId, pageId, pagePos });
  }
  doGetBuyOccupyTimes(): void {
    this.request(mine.getBuyMineOccupyTimes);
  }
  protect(): void {
    this.request(mine.getMineGainOrProtect, { type: Card.protection, itemId: 0 });
  }
  /** Lets the own mine bring more, by a card of this grade. */
  boost(grade: number): void {
    this.request(mine.getMineGainOrProtect, { type: Card.gain, itemId: grade });
  }
  doGetPromotePublicPraise(): void {
    this.request(mine.getMinePromotePublicPraise);
  }

  #change(values: Partial<OreHoleInfoResponse>): void {
    if (this.mine) Object.assign(this.mine, values);
    this.dispatchEvent('changed');
  }
}
