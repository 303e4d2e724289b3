/*
 * Keeps the list of daily dungeons and talks to the server about them. The do-methods only send;
 * granted replies update the list or pass rewards on, and listeners learn of it through "changed"
 * and "swept".
 */
import { FightRequest } from '#controls/FightRequest';
import { dailyTreasure } from '#data/addresses/dailyTreasure';
import type { ResourceValue } from '#data/messages/common';
import type { DayTreasureValue } from '#data/messages/modules/dailyTreasure';
import { Model } from '#framework/Model';
import { DataManager } from '#managers/DataManager';

interface Events {
  changed: [];
  swept: [rewards: ResourceValue[]];
}

/** Where the player stands in each daily dungeon. */
export class DailyTreasureModel extends Model<Events> {
  dailyTreasureArray: DayTreasureValue[] = [];
  /** `fight.send({ type })` fights the floor where the player stands. */
  readonly fight = new FightRequest(this, dailyTreasure.challenge, {
    signed: ({ type }, cpid) => [type, cpid, DataManager.userValue.id],
  });

  override initialize(): void {
    this.onGranted(dailyTreasure.dailytreasure, (reply) => {
      // Sorting by type keeps each dungeon in the same row, whatever order the reply has.
      this.dailyTreasureArray = reply.values.sort((one, other) => one.type - other.type);
      this.dispatchEvent('changed');
    });
    this.onGranted(dailyTreasure.purchases, ({ value }) => {
      // A purchase brings back one dungeon, which replaces the entry of its type in place. With no
      // value or an unknown type the list stays as it is, but "changed" is fired all the same.
      const at = this.dailyTreasureArray.findIndex(({ type }) => type === value?.type);
      if (value && at >= 0) this.dailyTreasureArray[at] = value;
      this.dispatchEvent('changed');
    });
    this.onGranted(dailyTreasure.sweeping, ({ values }) => this.dispatchEvent('swept', [values]));
  }

  doDailyTreasure(): void {
    this.request(dailyTreasure.dailytreasure);
  }
  doDailyTreasurePurchases(type: number, buyNum: number): void {
    this.request(dailyTreasure.purchases, { type, buyNum });
  }
  doDailyTreasureSweeping(type: number): void {
    this.request(dailyTreasure.sweeping, { type });
  }
}
