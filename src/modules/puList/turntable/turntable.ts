import { fit } from '#controls/items/itemCell';
import { kit, mainButton, numberText, paperText, plainButton, softText } from '#controls/kit';
import { countdownLabel } from '#controls/Countdown';
import { RewardPopup } from '#controls/rewards/RewardPopup';
import type { RequestAddress } from '#data/addresses/address';
import type { Message } from '#data/codec';
import type { TextKey } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import { box, caption, checkBox, type Definition, type FieldsOf, group, view } from '#engine/layout';
import { type ViewClass, viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import { ModuleManager } from '#managers/ModuleManager';
import { activityLayout, type ActivityPage, activityPage } from '../activityPage';
import { timeLeft } from '../banner';
import { type Prize, Wheel } from './Wheel';

interface Key extends Message {
  pid: number;
  activityId: number;
  isTotal: number;
}
export interface Info extends Message {
  desc?: string;
  endTime?: number;
  turnValues: readonly Prize[];
}
interface Turn extends Key {
  num: number;
}
interface Turned extends Message {
  values: ResourceValue[];
}

/** What tells the turntables apart. */
export interface Kind<I extends Info> {
  name: string;
  info: RequestAddress<Key, I>;
  turn: RequestAddress<Turn, Turned>;
  slots: 10 | 14;
  /** How many turns the second button makes at a stroke, and what it says. */
  many: 5 | 10;
  caption: TextKey;
  isEndless?: boolean;
}

const bar = () => ModuleManager.getViewByName('HangupThree')?.userInfoView;

const WHEEL_TOP = 54;
/** Where what belongs to one turntable alone begins: below the ring. */
export const BELOW = 410;

const layout = (slots: 10 | 14, many: TextKey) =>
  group(
    softText('Desc', { left: 4, top: 0 }),
    numberText('Time', { left: 4, top: 27, fontSize: 20 }),
    softText('SelectLabel', { text: caption('puList_tgdh'), right: 56, top: 14 }),
    checkBox('SelectA', { skin: kit('check'), right: 0, top: 0, width: 50, height: 50 }),
    view('Wheel', Wheel, { top: WHEEL_TOP, slots }),
    box(
      'Middle',
      { centerX: 0, top: WHEEL_TOP + 98, width: 352, height: 160 },
      paperText('TurntabNum', { centerX: 0, top: 12, bold: true }),
      plainButton('Ybuy1', caption('puList_yyc'), { centerX: -85, top: 48, width: 160 }),
      mainButton('Ybuy2', caption(many), { centerX: 85, top: 48, width: 160 }),
      numberText('YbuyNum1', { centerX: -85, top: 116, fontSize: 20 }),
      numberText('YbuyNum10', { centerX: 85, top: 116, fontSize: 20 }),
      softText('Hint', { text: caption('puList_tzhj'), centerX: 0, top: 14 }),
    ),
  );
type Nodes = FieldsOf<ReturnType<typeof layout>>;

interface Members<I extends Info> extends ActivityPage<I> {
  /** Whether the player can pay for so many turns; tells why not. */
  canTurn(count: number): boolean;
  /** Asks for the turns; by default it does so at once. */
  pay(count: number): void;
  /** Sends the request for them. */
  send(count: number): void;
  /** Nobody turns the ring: it can be turned again. */
  rest(): void;
}
/** Whether so many turns are left; the player reads when they aren't. */
export function hasTurns(left: number, count: number): boolean {
  if (left < count) speaker.toast(text('puList_newcisbz'));
  return left >= count;
}

export type TurntablePage<I extends Info> = Members<I> & Nodes;

/**
 * A turntable. It starts with the tap and comes to rest on what the server gives; a tap shows that at once, and so does leaving
 * it. The class that extends this says what a turn takes, and draws what lies below the ring.
 */
export function turntable<I extends Info, Below extends object>(
  { name, info, turn, slots, many, caption: captionOfMany, isEndless }: Kind<I>,
  below: Definition<Below>,
): ViewClass<TurntablePage<I> & Below> {
  const Base = activityPage(info, viewOf(activityLayout(name, layout(slots, captionOfMany), below as never)));

  class Turntable extends (Base as unknown as ViewClass<TurntablePage<I>>) {
    #left = countdownLabel(this.Time, () => this.ask(), timeLeft);
    #prizes: ResourceValue[] = [];

    override initEvent(): void {
      this.Ybuy1.addEventListener('click', this, this.onTurn, [1]);
      this.Ybuy2.addEventListener('click', this, this.onTurn, [many]);
      this.addEventListener('added', this, this.rest);
      this.addEventListener('removed', this, this.showPrizes);
      this.hear(GlobalModel.instance, 'askAgain', this.onReturn);
    }

    override commitData(): void {
      const { desc = '', endTime = 0, turnValues } = this.Data;
      this.Desc.text = desc;
      fit(this.Desc, 420, [20, 18]);
      this.Wheel.Data = turnValues;
      if (!isEndless) this.#left.start(secondsLeft(this.Data, endTime));
    }

    protected onTurn(count: number): void {
      if (!this.Data || !this.canTurn(count)) return;
      this.#setBusy(true);
      this.pay(count);
    }

    override pay(count: number): void {
      this.send(count);
    }

    override send(num: number): void {
      if (!this.SelectA.selected) {
        this.Wheel.run();
        bar()?.holdMoney();
      }
      this.claim(turn, { type: 1, num } as never, {
        change: (_info, { values }) => this.#land(values),
        refused: () => this.rest(),
      });
    }

    override rest(): void {
      this.#setBusy(false);
      this.Wheel.stroll();
      bar()?.showMoney();
    }

    /** The connection may have been lost with the answer that the ring waits for. */
    protected onReturn(): void {
      if (!this.Wheel.isTurning) this.rest();
    }

    #land(values: ResourceValue[]): void {
      this.ask();
      const targets = values.map(({ tid }) => tid);
      // In rewards it means something else.
      for (const value of values) value.tid = 0;
      this.#prizes = values;
      const areSlots = targets.length > 0 && targets.every((target) => target >= 1 && target <= slots);
      if (this.SelectA.selected || !areSlots) return this.#finish();
      this.#setHint(true);
      this.Wheel.turnTo(targets, () => this.#finish());
    }

    #finish(): void {
      this.showPrizes();
      this.rest();
    }

    /** Who leaves in the middle sees them, too. */
    protected showPrizes(): void {
      const prizes = this.#prizes;
      this.#prizes = [];
      bar()?.showMoney();
      RewardPopup.Show(prizes, text('puList_hqjl'), text('puList_jl'));
    }

    #setHint(isShown: boolean): void {
      this.Hint.visible = isShown;
      this.TurntabNum.visible = !isShown;
    }

    #setBusy(isBusy: boolean): void {
      this.#setHint(false);
      for (const button of [this.Ybuy1, this.Ybuy2]) button.disabled = isBusy;
    }
  }
  return Turntable as never;
}
