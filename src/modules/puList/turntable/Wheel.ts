import { ground } from '#controls/kit';
import { box, dialog, each, view } from '#engine/layout';
import { sound } from '#engine/Sound';
import { timer } from '#engine/Timer';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { GameConfig } from '#managers/GameConfig';
import { route, type Step } from './route';
import { SLOT, WheelSlot } from './WheelSlot';

const SIZE = { width: 588, height: 352 } as const;
/** From the edge to the slots, and from them to what stands in the middle. */
const GAP = 9;
const MIDDLE = { x: SLOT.width + 2 * GAP, y: SLOT.height + 2 * GAP } as const;
/** While nobody turns it, the highlight strolls along. */
const STROLL = 1200;
/** While the server is asked. */
const RUN = 40;

/** How many slots lie side by side and below each other around the middle. */
const shapes = { 10: { columns: 4, rows: 3 }, 14: { columns: 5, rows: 4 } } as const;

/** The places of a ring, clockwise from the upper left corner. */
function ring({ columns, rows }: { columns: number; rows: number }): [column: number, row: number][] {
  const [right, bottom] = [columns - 1, rows - 1];
  return [
    ...Array.from({ length: right }, (_, at): [number, number] => [at, 0]),
    ...Array.from({ length: bottom }, (_, at): [number, number] => [right, at]),
    ...Array.from({ length: right }, (_, at): [number, number] => [right - at, bottom]),
    ...Array.from({ length: bottom }, (_, at): [number, number] => [0, bottom - at]),
  ];
}

export interface Prize {
  rewards?: string;
  /** In per cent. */
  rangValue?: string;
}

/** A ring of prizes with a highlight that goes round. The server decides where it comes to rest. */
export class Wheel extends viewOf(
  dialog(
    'Wheel',
    SIZE,
    ground('plate_ink'),
    ground('row', { left: MIDDLE.x, right: MIDDLE.x, top: MIDDLE.y, bottom: MIDDLE.y }),
    each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14] as const, (slot) =>
      view(`Border${slot}`, WheelSlot),
    ),
    box('Skip', { left: 0, right: 0, top: 0, bottom: 0, tappable: true, visible: false }),
  ),
) {
  declare Data: readonly Prize[];
  #slots: WheelSlot[] = [];
  #at = 1;
  #steps: Step[] = [];
  #done: (() => void) | undefined;

  /** Whether the highlight is on its way to prizes. */
  get isTurning(): boolean {
    return this.#done !== undefined;
  }

  /** 10 or 14. */
  set slots(count: keyof typeof shapes) {
    const { columns, rows } = shapes[count];
    const all = numbered<Wheel, 'Border'>(this, 'Border', 1, 14);
    for (const slot of all.splice(count)) slot.visible = false;
    this.#slots = all;
    ring({ columns, rows }).forEach(([column, row], at) =>
      Object.assign(all[at]!, {
        x: GAP + Math.round((column * (SIZE.width - 2 * GAP - SLOT.width)) / (columns - 1)),
        y: GAP + Math.round((row * (SIZE.height - 2 * GAP - SLOT.height)) / (rows - 1)),
      }),
    );
  }

  override initEvent(): void {
    this.Skip.addEventListener('click', this, this.finish);
    this.addEventListener('removed', this, this.stop);
  }

  override commitData(): void {
    this.#slots.forEach((slot, at) => {
      const { rewards, rangValue } = this.Data[at] ?? {};
      slot.Data = ResourceHelper.itemStrToValueAtOnce(rewards);
      slot.GlNum.text = rangValue ? `${rangValue}%` : '';
    });
  }

  /** Nobody turns it. */
  stroll(): void {
    this.stop();
    this.#light(this.#at);
    timer.loop(STROLL, this, this.goOn);
  }

  /** It turns until the prizes are known. */
  run(): void {
    this.stop();
    timer.loop(RUN, this, this.goOn);
  }

  /** Turns to the slots of the prizes, one after the other; `done` runs once the last one is reached. */
  turnTo(targets: readonly number[], done: () => void): void {
    this.stop();
    this.#steps = route(this.#slots.length, this.#at, targets);
    this.#done = done;
    this.Skip.visible = true;
    this.#waitForNext();
  }

  /** Who doesn't want to wait sees at once where it comes to rest. */
  finish(): void {
    const done = this.#done;
    const last = this.#steps.at(-1);
    this.stop();
    if (last) this.#light(last.slot);
    done?.();
  }

  stop(): void {
    timer.clearAll(this);
    for (const slot of this.#slots) slot.rest();
    this.#steps = [];
    this.#done = undefined;
    this.Skip.visible = false;
  }

  protected goOn(): void {
    this.#light((this.#at % this.#slots.length) + 1);
  }

  protected step(): void {
    const { slot, lands } = this.#steps[0]!;
    this.#light(slot);
    const isLast = this.#steps.length === 1;
    if (lands) {
      sound.playSound(GameConfig.getSoundPath('build_up'));
      this.#slots[slot - 1]!.celebrate(() => isLast && this.finish());
    }
    if (isLast) return;
    this.#steps.shift();
    this.#waitForNext();
  }

  #waitForNext(): void {
    timer.once(this.#steps[0]!.wait, this, this.step);
  }

  #light(slot: number): void {
    this.#slots[this.#at - 1]!.Select.visible = false;
    this.#slots[slot - 1]!.Select.visible = true;
    this.#at = slot;
  }
}
