import type { RequestAddress } from '#data/addresses/address';
import type { Message, MessageClass, Values } from '#data/codec';
import type { ResourceValue } from '#data/messages/common';
import { addActivity, type Activity, timesOf } from './activities';
import { onceEach } from './claims';
import { everyDays } from './core/clock';
import { handle } from './core/handlers';
import { type Player, record } from './core/state';

/** What the player gets for each yuan, and how activities count payments. */
export const GOLD_PER_YUAN = 10;

interface Row extends Message {
  state: number;
  needNum: number;
  rewards?: string;
}
interface Info extends Message {
  chargeNum: number;
  values: Row[];
}

interface Goals<Reply extends Info> extends Pick<Activity, 'activityId' | 'name' | 'type' | 'days'> {
  desc: string;
  /** By the amount that has to be reached. */
  rewards: Readonly<Record<number, string>>;
  /** How much the player has recharged or spent. */
  count(player: Player): number;
  info: RequestAddress<Message, Reply>;
  claim: RequestAddress<Message & { needNum: number }, Message & { values: ResourceValue[] }>;
  Row: MessageClass<Reply['values'][number]>;
  /** What the answer says besides that. */
  more?(): Partial<Reply>;
}

/** An activity that pays for amounts that are reached within a round; one without rounds goes on for good. */
export function payForGoals<Reply extends Info>(activity: Goals<Reply>): void {
  const { activityId, name, type, days, desc, rewards, count, info, claim, Row, more } = activity;
  const goals = onceEach(
    `goals${activityId}`,
    rewards,
    (player, needNum) => count(player) >= needNum,
    days ? everyDays(days) : record,
  );
  addActivity({ activityId, name, type, ...(days && { days, close: goals.collect }), red: goals.isWaiting });
  handle(
    info,
    (_request, player) =>
      ({
        name,
        desc,
        chargeNum: count(player),
        ...(days && timesOf(days)),
        ...more?.(),
        values: goals.rows(player).map(({ id: needNum, ...row }) => new Row({ needNum, ...row } as never)),
      }) as unknown as Values<Reply>,
  );
  handle(claim, ({ needNum }, player) => ({ values: goals.claim(player, needNum) }));
}
