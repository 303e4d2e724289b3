import { claimCell } from '#controls/claimCell';
import type { ClaimCaptions } from '#controls/claims';
import { countdownLabel } from '#controls/Countdown';
import { hearCells, showRows } from '#controls/lists';
import { showPopup } from '#controls/popups';
import type { RequestAddress } from '#data/addresses/address';
import { ClaimState } from '#data/ClaimState';
import type { Message } from '#data/codec';
import type { TextKey } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import type { Label } from '#engine/Label';
import { list } from '#engine/layout';
import type { List } from '#engine/List';
import { type View, type ViewClass, viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { byClaim } from '#helpers/order';
import { partOf } from '#helpers/parts';
import { text } from '#helpers/text';
import { activityLayout, type ActivityPage, activityPage } from './activityPage';
import { BANNER, banner, periodLine, showPeriod, timeLeft, timeLine } from './banner';

interface Key {
  pid: number;
  activityId: number;
  isTotal: number;
}
/** An amount to be reached, which names it, too. */
interface Goal {
  state: number;
  needNum: number;
  rewards?: string;
}
interface Info extends Message {
  /** How much was recharged or spent. */
  chargeNum: number;
  /** The day that it was counted for, where every day counts anew. */
  day?: number;
  startTime?: number;
  /** Seconds since 1970 beside a `startTime`, otherwise the seconds that are left. */
  endTime: number;
  name?: string;
  desc?: string;
  values: Goal[];
}
interface Row {
  goal: Goal;
  chargeNum: number;
}

interface Goals {
  /** What its goals are called, with a place for the amount. */
  title: TextKey;
  /** What the button says before, while and after a reward can be claimed. */
  captions: readonly [open: TextKey, claim: TextKey, claimed: TextKey];
  /** Whether the button only says what is missing instead of leading to where it is to be had. */
  explains?: boolean;
  /** The names of its nodes; `time` is the time that is left, `period` caption, start and end. */
  names: { desc: string; list: string; time?: string; period?: readonly [string, string, string] };
  cell: Parameters<typeof claimCell>[1] & { name: string };
}

interface GoalPage extends ActivityPage<Info> {
  /** What the player can do for a goal that is not reached yet: by default, recharge. */
  lead(): void;
}

const labelOf = (view: View, name: string): Label => partOf(view, name) as Label;

/** The screen of an activity that pays for amounts which the player recharges or spends. */
export function goalPage<Reply extends Info>(
  name: string,
  info: RequestAddress<Message & Key, Reply>,
  claim: RequestAddress<Message & Key & { needNum: number }, Message & { values: ResourceValue[] }>,
  { title, captions, explains = false, names, cell }: Goals,
): ViewClass<GoalPage> {
  const Cell = claimCell(cell.name, cell, ({ goal, chargeNum }: Row) => ({
    title: text(title, goal.needNum),
    progress: [chargeNum, goal.needNum],
    rewards: goal.rewards ?? '',
    state: goal.state,
    explains,
    leads: !explains,
    captions: captions.map((caption) => text(caption)) as unknown as ClaimCaptions,
  }));
  const Base = viewOf(
    activityLayout(
      name,
      banner(
        names.desc,
        ...(names.time ? [timeLine(names.time)] : []),
        ...(names.period ? [periodLine(...names.period)] : []),
      ),
      list(names.list, { left: 2, right: 2, top: BANNER, bottom: 0, itemRender: Cell, repeatX: 1, gapY: 8 }),
    ),
  );
  const Asking = activityPage(info, Base) as unknown as ViewClass<GoalPage>;

  return class extends Asking {
    #left = names.time ? countdownLabel(labelOf(this, names.time), () => this.ask(), timeLeft) : undefined;

    get #list(): List<View & { Data: Row }> {
      return partOf(this, names.list) as never;
    }

    override initEvent(): void {
      hearCells(this.#list, 'claim', this, this.onGoal);
    }

    override commitData(): void {
      const { chargeNum, desc = '', values, startTime = 0, endTime } = this.Data;
      labelOf(this, names.desc).text = desc;
      this.#left?.start(secondsLeft(this.Data, endTime));
      if (names.period) {
        const [, start, end] = names.period;
        showPeriod(labelOf(this, start), labelOf(this, end), { startTime, endTime });
      }
      const rows = byClaim(values).map((goal): Row => ({ goal, chargeNum }));
      showRows(this.#list, rows);
    }

    protected onGoal({ goal, chargeNum }: Row): void {
      if (goal.state === ClaimState.claimed) return speaker.toast(text('puList_gjlylq'));
      if (chargeNum < goal.needNum) return this.lead();
      const { day } = this.Data;
      const wish = { needNum: goal.needNum, ...(day !== undefined && { day }) };
      this.claim(claim, wish, { title: this.Data, change: () => (goal.state = ClaimState.claimed) });
    }

    override lead(): void {
      void showPopup('RechargePopup');
    }
  };
}
