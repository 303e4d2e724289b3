/*
 * Keeps the latest levy state and sends the requests that read or change it. A full reply replaces
 * the state, while replies to levying, buying and using cards bring a few fields that are merged
 * into it. The merge comes before the event of the action, so once the state is loaded, listeners
 * find it up to date.
 */
import { explore } from '#data/addresses/explore';
import { ALL_AT_ONCE_VIP } from '#data/levies';
import type { ResourceValue } from '#data/messages/common';
import type { ExploreInfoResponse } from '#data/messages/modules/explore';
import { Model } from '#framework/Model';
import { arrived } from '#helpers/arrivals';
import { DataManager } from '#managers/DataManager';

interface Events {
  changed: [];
  levied: [values: ResourceValue[]];
  bought: [];
  used: [];
}

/** Levies bring silver; they come back by themselves, and cards bring more of them. */
export class ExploreModel extends Model<Events> {
  info: ExploreInfoResponse | undefined;

  override initialize(): void {
    this.onGranted(explore.explore, (info) => {
      this.info = info;
      this.#change({});
    });
    this.onGranted(
      explore.explorebutton,
      ({ cnum, ctime, values }) => {
        this.#change({ cnum, ctime });
        this.dispatchEvent('levied', [values]);
      },
      this.doExplore,
    );
    this.onGranted(explore.buyexplore, ({ buyNum, buyGold }) => {
      this.#change({ buyNum, buyGold });
      this.dispatchEvent('bought');
    });
    this.onGranted(explore.usecard, ({ cnum, ctime }) => {
      this.#change({ cnum, ctime });
      this.dispatchEvent('used');
    });
  }

  /** Up to so many levies come back by themselves. */
  get most(): number {
    // Without a row for the VIP level this is 0, and the view then neither counts down nor offers
    // cards.
    return DataManager.getJsonItem('JsonVip', DataManager.userValue.vip)?.explore_max ?? 0;
  }
  get canLevyAll(): boolean {
    return DataManager.userValue.vip >= ALL_AT_ONCE_VIP;
  }

  doExplore(): void {
    this.request(explore.explore);
  }
  doExploreButton(isAll: boolean): void {
    this.request(explore.explorebutton, { isOne: Number(isAll) });
  }
  doBuyExplore(num: number): void {
    this.request(explore.buyexplore, { num });
  }
  doUsecard(num: number): void {
    this.request(explore.usecard, { num });
  }

  #change(values: Partial<ExploreInfoResponse>): void {
    // Until the first full reply there is nothing to merge into, so the values are dropped and no
    // redraw is asked for.
    if (!this.info) return;
    Object.assign(this.info, values);
    // A purchase carries no new ctime, so it must not count as a fresh arrival of one.
    if (values.buyNum === undefined) arrived(this.info);
    this.dispatchEvent('changed');
  }
}
